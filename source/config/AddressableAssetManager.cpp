#include "config/AddressableAssetManager.h"

#include "config/tables/AchievementConfig.h"
#include "config/tables/AlbumCardConfig.h"
#include "config/tables/AlbumChestConfig.h"
#include "config/tables/AlbumGiftBagConfig.h"
#include "config/tables/AlbumNameMap.h"
#include "config/tables/AlbumPackConfig.h"
#include "config/tables/AlbumSetConfig.h"
#include "config/tables/AvatarConfig.h"
#include "config/tables/CD0_GConfig.h"
#include "config/tables/CD11_Sounds.h"
#include "config/tables/CD19_Statistics.h"
#include "config/tables/CD2_1_Guide.h"
#include "config/tables/CDFRewardConfig.h"
#include "config/tables/CDRank.h"
#include "config/tables/CDRankC.h"
#include "config/tables/ConversationConfig.h"
#include "config/tables/DailyAwardConfig.h"
#include "config/tables/DailyTaskConfig.h"
#include "config/tables/DecorationConfig.h"
#include "config/tables/DrinkMixerConfig.h"
#include "config/tables/EndlessPartyRewardConfig.h"
#include "config/tables/GoldenTicketActivityConfig.h"
#include "config/tables/GoldenTicketFinalRewardConfig.h"
#include "config/tables/GoldenTicketRewardConfig.h"
#include "config/tables/MapKitchenConfig.h"
#include "config/tables/MapLevelConfig.h"
#include "config/tables/MapStageConfig.h"
#include "config/tables/MapWorldConfig.h"
#include "config/tables/NotificationConfig.h"
#include "config/tables/NoviceAwardConfig.h"
#include "config/tables/PermanentPackConfig.h"
#include "config/tables/PopupDataConfig.h"
#include "config/tables/QtrProConfig.h"
#include "config/tables/RankingRewardConfig.h"
#include "config/tables/RewardAdsDataConfig.h"
#include "config/tables/SeasonActivityRewardConfig.h"
#include "config/tables/SeasonWheelConfig.h"
#include "config/tables/ShopDataConfig.h"
#include "config/tables/TreasureHuntRewardConfig.h"
#include "config/tables/TreasureHuntTypeConfig.h"
#include "config/tables/TreasureQuestConfig.h"
#include "config/tables/TreasureQuestEmptyReward.h"
#include "config/tables/WheelRewardConfig.h"
#include "config/tables/WinStreakConfig.h"
#include "config/tables/YachtRewardConfig.h"
#include "framework/ZQAsyncLoader.h"
#include "ui/CD_LanCfg.h"

namespace
{
// What is loaded when the game starts, in this order.
const TableKind* const Catalogue[] = {
    &RegisterTable<CD0_GConfig>("CD0_GConfig"),
    &RegisterTable<ShopDataConfig>("ShopDataConfig"),
    &RegisterTable<PopupDataConfig>("PopupDataConfig"),
    &RegisterTable<CD19_Statistics>("CD19_Statistics"),
    &RegisterTable<AchievementConfig>("AchievementConfig"),
    &RegisterTable<DailyAwardConfig>("DailyAwardConfig"),
    &RegisterTable<RewardAdsDataConfig>("RewardAdsDataConfig"),
    &RegisterTable<QtrProConfig>("QtrProConfig"),
    &RegisterTable<WinStreakConfig>("WinStreakConfig"),
    &RegisterTable<YachtRewardConfig>("YachtRewardConfig"),
    &RegisterTable<WheelRewardConfig>("WheelRewardConfig"),
    &RegisterTable<PermanentPackConfig>("PermanentPackConfig"),
    &RegisterTable<AvatarConfig>("AvatarConfig"),
    &RegisterTable<MapWorldConfig>("MapWorldConfig"),
    &RegisterTable<MapKitchenConfig>("MapKitchenConfig"),
    &RegisterTable<DailyTaskConfig>("DailyTaskConfig"),
    &RegisterTable<NoviceAwardConfig>("NoviceAwardConfig"),
    &RegisterTable<NotificationConfig>("NotificationConfig"),
    &RegisterTable<GoldenTicketActivityConfig>("GoldenTicketActivityConfig"),
    &RegisterTable<GoldenTicketRewardConfig>("GoldenTicketRewardConfig"),
    &RegisterTable<GoldenTicketFinalRewardConfig>("GoldenTicketFinalRewardConfig"),
    &RegisterTable<SeasonActivityRewardConfig>("SeasonActivityRewardConfig"),
    &RegisterTable<SeasonWheelConfig>("SeasonWheelConfig"),
    &RegisterTable<CDRank>("CDRank"),
    &RegisterTable<CDRankC>("CDRankC"),
    &RegisterTable<EndlessPartyRewardConfig>("EndlessPartyRewardConfig"),
    &RegisterTable<RankingRewardConfig>("RankingRewardConfig"),
    &RegisterTable<DecorationConfig>("DecorationConfig"),
    &RegisterTable<CDFRewardConfig>("CDFRewardConfig"),
    &RegisterTable<TreasureHuntTypeConfig>("TreasureHuntTypeConfig"),
    &RegisterTable<TreasureHuntRewardConfig>("TreasureHuntRewardConfig"),
    &RegisterTable<DrinkMixerConfig>("DrinkMixerConfig"),
    &RegisterTable<ConversationConfig>("ConversationConfig"),
    &RegisterTable<TreasureQuestConfig>("TreasureQuestConfig"),
    &RegisterTable<TreasureQuestEmptyReward>("TreasureQuestEmptyReward"),
    &RegisterTable<AlbumCardConfig>("AlbumCardConfig"),
    &RegisterTable<AlbumSetConfig>("AlbumSetConfig"),
    &RegisterTable<AlbumPackConfig>("AlbumPackConfig"),
    &RegisterTable<AlbumChestConfig>("AlbumChestConfig"),
    &RegisterTable<AlbumGiftBagConfig>("AlbumGiftBagConfig"),
    &RegisterTable<AlbumNameMap>("AlbumNameMap"),
};

// What others load when they need it.
const TableKind* const Others[] = {
    &RegisterTable<CD_LanCfg>("CD9_Lan_*"),           &RegisterTable<CD11_Sounds>("CD11_Sounds"),
    &RegisterTable<CD2_1_Guide>("CD2_1_Guide"),       &RegisterTable<MapLevelConfig>("MapLevelConfig"),
    &RegisterTable<MapStageConfig>("MapStageConfig"),
};
} // namespace

Task<> AddressableAssetManager::LoadConfigs()
{
    std::vector<Task<>> loads;
    for (const TableKind* table : Catalogue)
        loads.push_back(LoadAssetConfig("Assets/Duviriz/CD/Assets/" + std::string(table->name) + ".asset"));
    for (Task<>& load : loads) co_await load;
}

Task<> AddressableAssetManager::LoadAssetConfig(std::string key)
{
    const std::shared_ptr<Table> table = co_await ZQAsyncLoader::LoadAssetAsync<Table>(key);
    if (table) m_cachedAssetsData[typeid(*table)] = table;
}
