#include "boot/NewPlayerWipe.h"

#include "map/progress/GUserMapData.h"
#include "platform/BootHooks.h"
#include "platform/NativeHooks.h"
#include "player/stores/GUserData.h"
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
} // namespace

PLUG_IN(NewPlayerWipe)
{
    NativeHooks::onPurchaseSucceed.Add("NewPlayerWipe", [](const std::string&) { NewPlayerWipe::KeepSave(); });
}

bool NewPlayerWipe::KeepSave() { return GUserData::Instance().GetDataBase().WriteBool(KeepSaveKey, true); }

void NewPlayerWipe::Run()
{
    const ZQKVDataBase& player = GUserData::Instance().GetDataBase();
    if (HasWonSecondLevel() || player.ReadBool(KeepSaveKey)) return;
    if (!player.OpenedCleanly() || !GUserMapData::Instance().GetDataBase().OpenedCleanly())
    {
        KeepSave(); // opening has repaired the file, so the next launch would see nothing wrong with it
        return;
    }
    BootHooks::beforeWipe();
    ZQGameUserData::ClearCurrentDataFile();
}
