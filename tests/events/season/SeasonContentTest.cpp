/*
 * Checks the game's own tables and assets, not rows made up for a test, so that a season added to
 * one table is also present in the others. The fixture swaps its prepared tables for the real
 * ones. The main test walks from each season's popup row to its kitchen, packs, screens, tasks,
 * gifts, race prizes and conversation lines. The others check when a season may begin, the chances
 * of the wheel, and that the decorations can be finished. Most calls on TheSeason concern the
 * season set as current, so its name must be set first.
 */
#include "engine/assets/Assets.h"
#include "events/season/conversation/ConversationDataManager.h"
#include "events/season/conversation/ConversationView.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonWheel.h"
#include "events/season/state/Seasons.h"
#include "player/PlayerTest.h"
#include "player/rewards/AvatarConfig.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

namespace
{
class SeasonContentTest : public PlayerTest
{
protected:
    SeasonContentTest()
    {
        // These must go before the real tables are loaded, and the helper can cache its rows only
        // after that, because it is handed the loaded table.
        for (const char* table : {"CD0_GConfig", "AvatarConfig"}) RemoveTable(table); // the fixture's
        AddressableAssetManager::Instance().LoadConfigs();
        CD0_GConfig_Helper::Instance().CacheGConfig(AddressableAssetManager::Instance().GetAssets<CD0_GConfig>());
        ZQLanguageManager::Instance().Init();
    }

    // Goes on after a failure and prints the address, so one run lists every missing asset.
    static void ExpectAsset(const std::string& address) { EXPECT_TRUE(Assets::Exists(address)) << address; }

    // Its levels, and what the popups around them show.
    static void ExpectKitchen(const SeasonInfo& season)
    {
        EXPECT_TRUE(CD0_GConfig_Helper::Instance().IsSessonEnable(season.kitchen)) << "CD0_GConfig, key 110315";
        // Kitchen 7, for example, needs Fight_902_7/GameLv.prefab and the two pictures in
        // Sprites/7, all in the fight folder.
        const std::string fight = "Assets/Duviriz/Act_Season/Fight/", kitchen = std::to_string(season.kitchen);
        ExpectAsset(fight + "Fight_902_" + kitchen + "/GameLv.prefab");
        for (const char* picture : {"level_decorate", "win_icon"})
            ExpectAsset(fight + "Sprites/" + kitchen + "/" + picture + ".png");
    }

    // What is sold with a season comes and goes with it.
    static void ExpectPacks(const PopupDataConfig& row, const SeasonInfo& season)
    {
        // Generic because the two tables have unrelated row types that merely share the names of
        // these columns. Both dates are compared as one text, such as 20260101-20260131.
        const auto expectDates = [&](const auto& other, const char* table) {
            EXPECT_EQ(other.availableDate + "-" + other.expireDate, row.availableDate + "-" + row.expireDate)
                << table << " has other dates in row " << other.id << " than the season";
        };
        const auto* packs =
            PopupManager::Instance().GetPopupDataConfigByResourceName(season.name + std::string(Seasons::DoublePack));
        // A failed ASSERT leaves only this helper, so the remaining checks of the season still
        // run.
        ASSERT_TRUE(packs) << "PopupDataConfig lacks its " << Seasons::DoublePack;
        expectDates(*packs, "PopupDataConfig");
        // Zero stands for a season without an avatar in its pack, which has nothing more to
        // compare.
        if (season.highPackAvatar == 0) return;
        const auto avatars = AddressableAssetManager::Instance().GetRows<AvatarConfig>();
        const auto avatar = std::ranges::find(avatars, season.highPackAvatar, &AvatarConfig::id);
        ASSERT_NE(avatar, avatars.end()) << "AvatarConfig lacks " << season.highPackAvatar;
        expectDates(*avatar, "AvatarConfig");
        ExpectAsset("Assets/Duviriz/UI_Pub/Avatars/" + std::to_string(avatar->id) + ".png");
    }
};

// A season is found by its name in many tables and folders, so nothing but this test notices what was forgotten.
TEST_F(SeasonContentTest, EachSeasonIsComplete)
{
    const auto talk = Assets::LoadTemplate(ConversationView::Prefab);
    // Refers into the conversation template, whose sprites the lines at the end of the test are
    // checked against.
    const auto& pictures = *talk->Root().Get<ZQ_SpriteAtlas>();
    const auto prizes = AddressableAssetManager::Instance().GetRows<RankingRewardConfig>();
    constexpr int GiftsOnPath = 6; // in season_map.prefab
    int seasons = 0;
    for (const PopupDataConfig& row : PopupManager::Instance().PopupDataConfigs())
    {
        const std::string& name = row.resourceName;
        const SeasonInfo* season = Seasons::Find(name);
        // The table also holds popups that are no seasons.
        if (!season) continue;
        SCOPED_TRACE(name);
        seasons++;
        // Eight digits, as in 20260131. An empty date, which would leave the season without an
        // end, fails here.
        EXPECT_EQ(row.expireDate.size(), 8);
        EXPECT_FALSE(ZQLanguageManager::Instance().GetLanString(season->title).starts_with("Lan_"))
            << "no text " << season->title << ", its title";
        ExpectKitchen(*season);
        ExpectPacks(row, *season);
        for (const char* screen :
             {"MainPopup", "Complete", "DoublePackPopup", "DoublePackFloatItem", "SceneSeason", "ranking_popup"})
            ExpectAsset(Seasons::PrefabOf(name, screen) + ".prefab");
        ExpectAsset("Assets/Duviriz/UI_Float/Prefab/items/" + name + ".prefab");

        // The gifts, the number of levels and whether there is anything to decorate are asked of
        // the current season below, so each round has to switch to its own.
        TheSeason().SetCurrentSeasonActivityName(name);
        int stars = 0;
        for (const DecorationConfig& task : DecorationManager::Instance().DecorationConfigs())
        {
            if (task.activityName != name) continue;
            stars += task.costStar;
            // Each task has a prefab named after its id, in a folder named after its type.
            ExpectAsset(Seasons::PrefabOf(name, "decoration/") + task.decorateType + "/" + std::to_string(task.id) +
                        ".prefab");
        }
        EXPECT_EQ(TheSeason().GetRewardConfigs().size(), GiftsOnPath) << "SeasonActivityRewardConfig";
        EXPECT_GT(TheSeason().GetTotalNormalLevel(), 0);
        // The number of normal levels is the score of the last gift, and the stars for all tasks
        // must add up to the same number. With other sums the path of gifts and the decorating
        // would not end together.
        if (TheSeason().IsDecoratable())
            EXPECT_EQ(stars, TheSeason().GetTotalNormalLevel()) << "the tasks' stars, and the last gift's score";
        // One row is enough, but it needs both the season's name and a board within the range,
        // whose ends are included.
        EXPECT_TRUE(std::ranges::any_of(prizes,
                                        [&](const RankingRewardConfig& prize) {
                                            return prize.rankName == name &&
                                                   prize.rankID >= SeasonRankingManager::FirstBoard &&
                                                   prize.rankID <= SeasonRankingManager::LastBoard;
                                        }))
            << "RankingRewardConfig has no prizes for its race, on a board from " << SeasonRankingManager::FirstBoard
            << " to " << SeasonRankingManager::LastBoard;
    }
    // Had no row been recognised as a season, the loop would have checked nothing and passed.
    EXPECT_GT(seasons, 1);
    for (const ConversationConfig& line : AddressableAssetManager::Instance().GetRows<ConversationConfig>())
    {
        for (const std::string& picture : {line.avatar, line.dialog_bg})
            EXPECT_TRUE(pictures.GetSprite(picture)) << line.id << " " << picture;
        // A line belongs either to the opening or to a task of its own season. A task with the
        // right id in another season doesn't count.
        EXPECT_TRUE(line.taskID == ConversationDataManager::OpeningTask ||
                    std::ranges::any_of(DecorationManager::Instance().DecorationConfigs(),
                                        [&](const DecorationConfig& task) {
                                            return task.id == line.taskID && task.activityName == line.activityName;
                                        }))
            << "line " << line.id << " waits for a task that " << line.activityName << " doesn't have";
    }
}

// Without the server's time a season stays unsettled, while the phone's calendar shows the next one.
TEST_F(SeasonContentTest, TheNextSeasonWaitsForTheLastOne)
{
    // Allows the double pack, so that the race left open is the only thing that changes between
    // the two rounds.
    TheSeason().SetCanShowDoublePack(true);
    for (const auto& [entered, canBegin] : {std::pair{"Season_VelkoFair", false}, {"Season_Shwarma", true}})
        for (const char* name : {"Season_Shwarma", "Season_ShwarmaDoublePack"})
        {
            // While the race of Season_VelkoFair is still the opened one, neither the new season
            // nor its pack may show. Once the opened race is the season's own, both may.
            TheSeasonRace().SetOpenedRankingName(entered);
            PopupDataConfig& row = *PopupManager::Instance().GetPopupDataConfigByResourceName(name);
            EXPECT_EQ(row.Policy().CanShowFloat(row), canBegin) << name << " after " << entered;
        }
}

// The list of chances shows one row for each phase, at its first spin.
TEST_F(SeasonContentTest, TheWheelDrawsWithTheChancesThatItShows)
{
    std::map<std::pair<int, int>, int> sums;
    for (const SeasonWheelConfig& slot : TheSeasonWheel().GetWheelConfigs())
    {
        EXPECT_EQ(slot.probability, slot.display_probability) << slot.id;
        // A missing key starts at 0, so the slots of each wheel level and phase add up separately.
        sums[{slot.wheelLevel, slot.phase}] += slot.probability;
    }
    for (const auto& [phase, sum] : sums) EXPECT_EQ(sum, 100) << phase.first << "-" << phase.second;
}

// Whoever always spends the stars on the first task can finish the place.
TEST_F(SeasonContentTest, EveryTaskComesOnOffer)
{
    DecorationManager& spots = DecorationManager::Instance();
    TheSeason().SetCurrentSeasonActivityName("Season_VelkoFair");
    // As many stars as there are normal levels, given at once. They have to last for every task.
    TheSeason().IncreaseCurrentUserStar(TheSeason().GetTotalNormalLevel());
    // The first offer is taken each time. Decorating must succeed, or the test stops here, since a
    // refused task would be offered again without end.
    while (!spots.IsAllItemDecorated("Season_VelkoFair"))
        ASSERT_TRUE(TheSeason().Decorate(*spots.GetCurrentAvailableDecorations("Season_VelkoFair").front()));
    // A spot whose decoration is still 0 was never filled.
    for (const auto& [spot, record] : spots.GetKitchenDecorationRecords("Season_VelkoFair"))
        EXPECT_NE(record.decorationID, 0) << spot;
    // After all tasks the score has reached the last gift.
    EXPECT_EQ(TheSeason().GetCurrentUserScore(), TheSeason().GetTotalNormalLevel());
}
} // namespace
