#include "player/stores/ZQGameUserData.h"

#include "engine/base/Folders.h"
#include "engine/system/Files.h"
#include "framework/core/ZQDebug.h"
#include "player/PlayerHooks.h"
#include "player/stores/PlayerStore.h"

namespace
{
void RemoveWhatCanBe(const std::string& folder)
{
    if (!Files::IsLink(folder)) // else it holds what is elsewhere
        for (const std::string& name : Files::List(folder)) Files::Remove(folder + "/" + name);
    Files::Remove(folder);
}

std::string WipedFolder() { return Folders::Player("/wiped"); }

// The rename takes all files away at once, so a kill can't leave half a save.
void Wipe(const std::string& folder)
{
    const std::string wiped = WipedFolder();
    RemoveWhatCanBe(wiped);
    if (Files::Exists(folder)) RemoveWhatCanBe(Files::Rename(folder, wiped) ? wiped : folder);
}

// Where the old save waits while the new one is written. The next start puts it back, so no player may give this name to a copy.
std::string OldSaveFolder() { return Folders::Player("/unfinished_restore"); }
} // namespace

std::string ZQGameUserData::gamePersistentDataPath() { return Folders::Player("/__pElmarDataV2__"); }
std::string ZQGameUserData::gameOldVersionPersistentDataPath() { return Folders::Player("/__pElmarData__"); }

void ZQGameUserData::ClearCurrentDataFile()
{
    PlayerStore::CloseAll(); // an open store would go on writing into its deleted file
    Wipe(gamePersistentDataPath());
    ZQDebug::Log("游戏内本地所有数据清除...");
    PlayerHooks::onSaveReplaced();
}

bool ZQGameUserData::ReplaceCurrentDataFile(const std::function<bool()>& write)
{
    const std::string folder = gamePersistentDataPath();
    if (!ZQKVDataBase::SaveAll()) return false; // closing would lose what a full disk has kept in memory
    PlayerStore::CloseAll();
    if (!Files::MakeFolder(folder) || !Files::Rename(folder, OldSaveFolder())) return false;
    const bool isWritten = Files::MakeFolder(folder) && write();
    if (isWritten)
        Wipe(OldSaveFolder());
    else
        UndoUnfinishedReplace();
    PlayerHooks::onSaveReplaced();
    return isWritten;
}

void ZQGameUserData::UndoUnfinishedReplace()
{
    RemoveWhatCanBe(WipedFolder()); // a kill has left it, and the disk may need the room
    if (!Files::Exists(OldSaveFolder())) return;
    PlayerStore::CloseAll();
    Wipe(gamePersistentDataPath());
    Files::Rename(OldSaveFolder(), gamePersistentDataPath());
}

void ZQGameUserData::ClearAllOldVersionDataFile()
{
    Wipe(gameOldVersionPersistentDataPath());
    ZQDebug::Log("游戏内本地所有旧版本数据清除...");
}
