// The stores of the layers below, which can't add themselves.

#include "account/cloud/SaveStores.h"

#include "account/cloud/ZQRemoteStorage.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "level/engine/run/ZQ_DynamicDifficulty.h"
#include "map/progress/GUserMapData.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserActivityData.h"
#include "player/stores/GUserData.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/GUserFlagSata.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/GUserLocalData.h"
#include "player/stores/SGameLevelStats.h"

namespace
{
// The main store has a slot that every restore needs. The filter gets only the copy made for the
// upload, so what it deletes there stays in the store on the device.
SaveStore MainStore()
{
    SaveStore store = SaveStore::Of<GUserData>(ZQRemoteStorage::KEY_GUserData);
    store.filter = [](ZQKVDataBase& copy) {
        GUserData::DeleteKeyP1(copy, GUserData::Key::UnlimitedEnergyExpireTimestamp);
        PlayerHooks::trimCloudUser(copy);
        ZQ_DynamicDifficulty::SaveTime(copy);
    };
    // An image without this key counts as damaged, and a restore then stops before it replaces
    // anything.
    store.recognises = [](SaveStore::Image image) { return ZQKVDataBase(image).HasKey("FDD_ActTime"); };
    return store;
}

// Has no `recognises`, so a damaged slot doesn't stop a restore: the local statistics are kept
// instead.
SaveStore StatisticsStore()
{
    SaveStore store = SaveStore::Of<SGameLevelStats>(ZQRemoteStorage::KEY_SGameLevelStats);
    store.filter = [](ZQKVDataBase& copy) {
        SGameLevelStats::DeleteKey(copy, SGameLevelStats::Stat::LevelStarts);
        PlayerHooks::trimCloudStatistics(copy);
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
    // Level 0 or less means that the image holds no map progress. It is read into an object of its
    // own, so the check leaves the current map alone.
    store.recognises = [](SaveStore::Image image) {
        return GUserMapData::ReadFromMemory(image).GetLatestGlobalLevelInt() > 0;
    };
    return store;
}

// Gift data is kept apart from this store's database, so both directions need an extra step: it is
// synced in before the image is taken, and restored from the database after a replacement.
SaveStore ActivityStore()
{
    return {.slot = ZQRemoteStorage::KEY_GUserActivityData,
            .open = []() -> ZQKVDataBase& {
                GUserActivityData::Instance().SyncZQGiftData();
                return GUserActivityData::Instance().GetDataBase();
            },
            .replace =
                [](SaveStore::Image image) {
                    // If the write fails, the gift data isn't touched, and the false makes the
                    // restore end as DiskFull.
                    if (!GUserActivityData::Instance().WriteFileFromMemory(image)) return false;
                    GUserActivityData::Instance().RestoreZQGiftData();
                    return true;
                }};
}
} // namespace

PLUG_IN(SaveStores)
{
    saveStores.Add("Player", MainStore());
    // The key speaks of level data, but the slot holds GUserFightData; SaveGameLevel writes this
    // one.
    saveStores.Add("Upgrades", SaveStore::Of<GUserFightData>(ZQRemoteStorage::KEY_GUserLevelData));
    saveStores.Add("Statistics", StatisticsStore());
    saveStores.Add("Lessons", SaveStore::Of<GUserGuideData>(ZQRemoteStorage::KEY_GUserGuideData));
    saveStores.Add("Map", MapStore());
    saveStores.Add("Activities", ActivityStore());

    // These have no slot, so neither a commit nor the reading of slots in a restore touches them.
    saveStores.Add("LocalData", SaveStore::Of<GUserLocalData>());
    saveStores.Add("Flags", SaveStore::Of<GUserFlagSata>());
    // `replace` can stay unset because a restore calls it only for stores with a slot.
    saveStores.Add("DailyStatistics",
                   {.open = []() -> ZQKVDataBase& { return SGameLevelStats::Instance().GetDataBaseDaily(); }});
}
