#include "config/AddressableAssetManager.h"
#include "events/races/ranking/CDRank.h"
#include "events/races/ranking/CDRankC.h"
#include "events/races/ranking/RankingRewardConfig.h"

PLUG_IN(Ranking) { AddToCatalogue<CDRank, CDRankC, RankingRewardConfig>(); }
