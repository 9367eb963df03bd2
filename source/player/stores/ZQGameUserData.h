#pragma once

#include <string>

// The folders of the player's files.
namespace ZQGameUserData
{
std::string gamePersistentDataPath();
std::string gameOldVersionPersistentDataPath(); // the save folder of old versions
std::string authenticationPersistentDataPath(); // for identity records, which outlive a save

// These wipe a save folder. A file that can't be deleted is skipped.
void ClearCurrentDataFile();
void ClearAllOldVersionDataFile();
} // namespace ZQGameUserData
