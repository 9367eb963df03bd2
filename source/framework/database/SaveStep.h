#pragma once

// While one lives, what is written to the stores stays in memory, where it can be read. At the end of the outermost it is
// saved as one: a killed game leaves all of it, or nothing. Each frame of the game is a step, so whatever a feature marks,
// charges and grants in one frame belongs together. Outside of a frame each write is a step of its own.
class SaveStep
{
public:
    SaveStep();
    ~SaveStep();
    SaveStep(const SaveStep&) = delete;
    SaveStep& operator=(const SaveStep&) = delete;

    // Ends the running step here, and begins the next: for what others are then told to rely on, such as the goods of a
    // payment before it is confirmed. True once all is on the disk, where it survives a power cut too.
    static bool SyncToDisk();
};
