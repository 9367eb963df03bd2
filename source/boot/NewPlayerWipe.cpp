#include "boot/NewPlayerWipe.h"

#include "account/cloud/ZQRemoteStorage.h"
#include "map/progress/GUserMapData.h"
#include "map/root/SMain.h"
#include "platform/NativeHooks.h"
#include "player/stores/UserStore.h"
#include "player/stores/ZQGameUserData.h"

namespace
{
constexpr const char* KeepSaveKey = "KEY_KEEP_SAVE";

bool HasWonSecondLevel()
{
    constexpr LevelPlace ThirdLevel{.level = 3};
    GUserMapData& map = GUserMapData::Instance();
    return map.GetLevelStarNum(1, 1, 2) > 0 || map.GetLatestLevel() >= ThirdLevel;
}

// The mark is in another file than the stars, so it still spares the rest of the save when the map's file is lost.
bool KeepSaveOfVeteran()
{
    if (!HasWonSecondLevel()) return false;
    NewPlayerWipe::KeepSave();
    return true;
}
} // namespace

PLUG_IN(NewPlayerWipe)
{
    for (NativeHooks::TextHook* gain : {&NativeHooks::onPurchaseSucceed, &NativeHooks::onUseCDKEYSucceed})
        gain->Add("NewPlayerWipe", [](const std::string&) { NewPlayerWipe::KeepSave(); });
    SMain::onMapEntered.Add("NewPlayerWipe", [] { KeepSaveOfVeteran(); });
}

bool NewPlayerWipe::KeepSave() { return UserStore().WriteBool(KeepSaveKey, true); }

void NewPlayerWipe::Run()
{
    const ZQKVDataBase& player = UserStore();
    if (KeepSaveOfVeteran() || player.ReadBool(KeepSaveKey)) return;
    if (ZQRemoteStorage::HasCopyOfCloud()) return; // all that is left of a save from another phone
    if (!player.OpenedCleanly() || !GUserMapData::Instance().GetDataBase().OpenedCleanly())
    {
        KeepSave(); // opening has repaired the file, so the next launch would see nothing wrong with it
        return;
    }
    ZQGameUserData::ClearCurrentDataFile();
}
