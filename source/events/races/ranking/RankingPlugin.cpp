/*
 * Registers the three tables behind the races with the catalogue, and the boards' store with the
 * cloud save.
 */
#include "account/cloud/SaveStores.h"
#include "account/cloud/ZQRemoteStorage.h"
#include "config/AddressableAssetManager.h"
#include "events/races/ranking/RankingRewardConfig.h"
#include "events/races/ranking/ZQLocRank.h"

PLUG_IN(Ranking)
{
    AddToCatalogue<CDRank, CDRankC, RankingRewardConfig>();
    saveStores.Add("Leaderboards", SaveStore::Of<ZQLocRank>(ZQRemoteStorage::KEY_RankData));
}
