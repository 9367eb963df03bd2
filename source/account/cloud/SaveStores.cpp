// The stores of the layers below, which can't add themselves.

#include "account/cloud/SaveStores.h"

#include "account/cloud/ZQRemoteStorage.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "level/engine/run/ZQ_DynamicDifficulty.h"
#include "map/progress/GUserMapData.h"
#include "player/stores/GUserActivityData.h"
#include "player/stores/GUserData.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/GUserFlagSata.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/GUserLocalData.h"
#include "player/stores/SGameLevelStats.h"

namespace
{
SaveStore MainStore()
{
    SaveStore store = SaveStore::Of<GUserData>(ZQRemoteStorage::KEY_GUserData);
    store.filter = [](ZQKVDataBase& copy) {
        GUserData::DeleteKeyP1(copy, GUserData::Key::UnlimitedEnergyExpireTimestamp);
        GUserData::DeleteKeyByPrefix(copy, "KEY_DINING");
        GUserData::DeleteKeyByPrefix(copy, "CDKEY_USE_RECORD_PREFIX");
        GUserData::DeleteKeyByPrefix(copy, "GrantedOrder_"); // another phone would take its own orders for delivered
        ZQ_DynamicDifficulty::SaveTime(copy);
    };
    store.recognises = [](SaveStore::Image image) { return ZQKVDataBase(image).HasKey("FDD_ActTime"); };
    return store;
}

// Win streaks and the yacht's run don't move to another device.
SaveStore StatisticsStore()
{
    SaveStore store = SaveStore::Of<SGameLevelStats>(ZQRemoteStorage::KEY_SGameLevelStats);
    store.filter = [](ZQKVDataBase& copy) {
        using enum Enum_CD0_GEnum_stats;
        for (const auto stat :
             {YachtKitchen, YachtKitchenLevel, YachtKitchenStageCount, YachtKitchenGuideDoneLevel, CakeStreakCount,
              CakeStreakStage, CakeStreakStageCount, IceCreamStreakCount, IceCreamStreakStage, IceCreamStreakStageCount,
              MusicStreakCount, MusicStreakStage, MusicStreakStageCount, LevelStarts})
            SGameLevelStats::DeleteKey(copy, stat);
        copy.DeleteAll("WinStreakAwardObtainPrefix_");
    };
    return store;
}

SaveStore MapStore()
{
    SaveStore store = SaveStore::Of<GUserMapData>(ZQRemoteStorage::KEY_GUserMapData);
    store.open = []() -> ZQKVDataBase& {
        GUserMapData::Instance()
            .GetLatestGlobalLevelString(); // writes a new player's, by which the image is recognised
        return GUserMapData::Instance().GetDataBase();
    };
    store.recognises = [](SaveStore::Image image) {
        return GUserMapData::ReadFromMemory(image).GetLatestGlobalLevelInt() > 0;
    };
    return store;
}

SaveStore ActivityStore()
{
    return {.slot = ZQRemoteStorage::KEY_GUserActivityData,
            .open = []() -> ZQKVDataBase& {
                GUserActivityData::Instance().SyncZQGiftData();
                return GUserActivityData::Instance().GetDataBase();
            },
            .replace =
                [](SaveStore::Image image) {
                    if (!GUserActivityData::Instance().WriteFileFromMemory(image)) return false;
                    GUserActivityData::Instance().RestoreZQGiftData();
                    return true;
                }};
}
} // namespace

PLUG_IN(SaveStores)
{
    saveStores.Add("Player", MainStore());
    saveStores.Add("Upgrades", SaveStore::Of<GUserFightData>(ZQRemoteStorage::KEY_GUserLevelData));
    saveStores.Add("Statistics", StatisticsStore());
    saveStores.Add("Lessons", SaveStore::Of<GUserGuideData>(ZQRemoteStorage::KEY_GUserGuideData));
    saveStores.Add("Map", MapStore());
    saveStores.Add("Activities", ActivityStore());

    saveStores.Add("LocalData", SaveStore::Of<GUserLocalData>());
    saveStores.Add("Flags", SaveStore::Of<GUserFlagSata>());
    saveStores.Add("DailyStatistics",
                   {.open = []() -> ZQKVDataBase& { return SGameLevelStats::Instance().GetDataBaseDaily(); }});
}
