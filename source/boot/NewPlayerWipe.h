#pragma once

// A player who hasn't won level 1-1-2 starts from nothing at every launch, so that the first lessons are always whole.
namespace NewPlayerWipe
{
// Wipes the save folder, unless there is any doubt that it is a new player's.
void Run();
// Spares this save for good, because it holds something that the player can't earn again. False when it can't be written.
bool KeepSave();
} // namespace NewPlayerWipe
