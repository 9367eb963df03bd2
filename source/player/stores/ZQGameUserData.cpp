#include "player/stores/ZQGameUserData.h"

#include "engine/base/Folders.h"
#include "engine/system/Files.h"
#include "framework/core/ZQDebug.h"
#include "player/stores/PlayerStore.h"

namespace
{
void Wipe(const std::string& folder)
{
    for (const std::string& name : Files::List(folder)) Files::Remove(folder + "/" + name);
    Files::Remove(folder);
}
} // namespace

std::string ZQGameUserData::gamePersistentDataPath() { return Folders::Player("/__pElmarDataV2__"); }
std::string ZQGameUserData::gameOldVersionPersistentDataPath() { return Folders::Player("/__pElmarData__"); }
std::string ZQGameUserData::authenticationPersistentDataPath() { return Folders::Player(); }

void ZQGameUserData::ClearCurrentDataFile()
{
    PlayerStore::CloseAll(); // an open store would go on writing into its deleted file
    Wipe(gamePersistentDataPath());
    ZQDebug::Log("游戏内本地所有数据清除...");
}

void ZQGameUserData::ClearAllOldVersionDataFile()
{
    Wipe(gameOldVersionPersistentDataPath());
    ZQDebug::Log("游戏内本地所有旧版本数据清除...");
}
