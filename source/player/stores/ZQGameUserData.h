#pragma once

#include <functional>
#include <string>

// The folders of the player's files.
namespace ZQGameUserData
{
std::string gamePersistentDataPath();
std::string gameOldVersionPersistentDataPath(); // the save folder of old versions

// These wipe a save folder. A file that can't be deleted is skipped.
void ClearCurrentDataFile();
void ClearAllOldVersionDataFile();

// Replaces the whole save by the stores that `write` creates in an empty folder. If that fails, or the game is killed in
// it, the old save stays.
bool ReplaceCurrentDataFile(const std::function<bool()>& write);
void UndoUnfinishedReplace(); // at the start, before a store is opened

// asleep
std::string authenticationPersistentDataPath(); // for identity records, which outlive a save
} // namespace ZQGameUserData
