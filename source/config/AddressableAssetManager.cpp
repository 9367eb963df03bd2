/*
 * Loads the catalogue's tables side by side and files each under its own C++ type. A name from
 * Catalogue becomes a path in AddressOf, LoadAssetConfig loads that path, and the templates in the
 * header find the result by row type. A table is therefore reached by name only while it loads.
 * Until LoadConfigs has finished, some lookups may still come back empty.
 */
#include "config/AddressableAssetManager.h"

#include "framework/assets/ZQAsyncLoader.h"

// Created at the first call, so features can add their tables during startup, whatever the order
// in which files are initialised.
PlugList<const TableKind*>& AddressableAssetManager::Catalogue()
{
    // Only names stand here. The TableKind itself comes from AddToCatalogue, which adds it under
    // its row type's name, so a name must match that type exactly.
    static PlugList<const TableKind*> catalogue{"CD0_GConfig",
                                                "ShopDataConfig",
                                                "PopupDataConfig",
                                                "CD19_Statistics",
                                                "AchievementConfig",
                                                "DailyAwardConfig",
                                                "RewardAdsDataConfig",
                                                "QtrProConfig",
                                                "WinStreakConfig",
                                                "YachtRewardConfig",
                                                "WheelRewardConfig",
                                                "PermanentPackConfig",
                                                "AvatarConfig",
                                                "MapWorldConfig",
                                                "MapKitchenConfig",
                                                "DailyTaskConfig",
                                                "NoviceAwardConfig",
                                                "NotificationConfig",
                                                "GoldenTicketActivityConfig",
                                                "GoldenTicketRewardConfig",
                                                "GoldenTicketFinalRewardConfig",
                                                "SeasonActivityRewardConfig",
                                                "SeasonWheelConfig",
                                                "CDRank",
                                                "CDRankC",
                                                "EndlessPartyRewardConfig",
                                                "RankingRewardConfig",
                                                "DecorationConfig",
                                                "CDFRewardConfig",
                                                "TreasureHuntTypeConfig",
                                                "TreasureHuntRewardConfig",
                                                "DrinkMixerConfig",
                                                "ConversationConfig",
                                                "TreasureQuestConfig",
                                                "TreasureQuestEmptyReward",
                                                "AlbumCardConfig",
                                                "AlbumSetConfig",
                                                "AlbumPackConfig",
                                                "AlbumChestConfig",
                                                "AlbumGiftBagConfig",
                                                "AlbumNameMap"};
    return catalogue;
}

// The name must be that of the file: "CDRank" gives "Assets/Duviriz/CD/Assets/CDRank.asset".
std::string AddressableAssetManager::AddressOf(std::string_view table)
{
    return "Assets/Duviriz/CD/Assets/" + std::string(table) + ".asset";
}

Task<> AddressableAssetManager::LoadConfigs()
{
    std::vector<Task<>> loads;
    // Each load is begun before any is awaited, so the tables don't wait for one another, and none
    // may count on another being there.
    for (const TableKind* table : Catalogue().Members()) loads.push_back(LoadAssetConfig(AddressOf(table->name)));
    co_await AllOf(std::move(loads));
}

// Takes the key by value, because the caller's temporary string may be gone when the load resumes.
Task<> AddressableAssetManager::LoadAssetConfig(std::string key)
{
    const std::shared_ptr<Table> table = co_await ZQAsyncLoader::LoadAssetAsync<Table>(key);
    if (!table) co_return;
    // typeid of the object gives its real type, TableAsset of some row, which is the key that
    // GetAssets looks for and its cast relies on. A first load gets null back and keeps nothing.
    // On a reload the old table moves to m_replaced, so spans that GetRows handed out earlier
    // still point to living rows.
    if (const auto replaced = std::exchange(m_cachedAssetsData[typeid(*table)], table)) m_replaced.push_back(replaced);
}
