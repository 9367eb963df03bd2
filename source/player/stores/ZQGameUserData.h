#pragma once

#include <string>

// Where the player's files are.
namespace ZQGameUserData
{
std::string gamePersistentDataPath();
std::string gameOldVersionPersistentDataPath(); // as early versions of the game left it
std::string authenticationPersistentDataPath(); // what belongs to the person and not to the save

// What can't be deleted stays, and the rest goes.
void ClearCurrentDataFile();
void ClearAllOldVersionDataFile();
} // namespace ZQGameUserData
