#pragma once

#include "engine/scene/Component.h"
#include "engine/time/Task.h"

// Records the exit time when the app quits, and from the first map on also when it is paused. Closes the stores on quit.
// Every few seconds it brings what they have saved on the disk, where it survives a power cut. While that is full or
// read-only, it tells the player and tries again.
class ZQSaveManager final : public Component
{
public:
    static void Start(); // creates the one instance, which lives as long as the game

    void Update() override;
    void Destroyed() override { CanUpdateExitTime = false; }
    void AppQuits() override;
    void AppPaused(bool paused) override;
    void AppFocused(bool focused) override; // raises GameEvents::OnApplicationFocus

    // Says that nothing can be saved, if that is so: once, until it can again.
    static Task<> WarnUntilRead();

    static inline bool CanUpdateExitTime = false; // set on the first map entry

private:
    void TellPlayer(bool hasFailed);

    double m_nextTry = 0;
};
