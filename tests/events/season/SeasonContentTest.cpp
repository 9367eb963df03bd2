#include "engine/assets/Assets.h"
#include "events/season/conversation/ConversationView.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonWheel.h"
#include "events/season/state/Seasons.h"
#include "player/PlayerTest.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

namespace
{
class SeasonContentTest : public PlayerTest
{
protected:
    SeasonContentTest()
    {
        RemoveTable("CD0_GConfig"); // the fixture's
        AddressableAssetManager::Instance().LoadConfigs();
        CD0_GConfig_Helper::Instance().CacheGConfig(AddressableAssetManager::Instance().GetAssets<CD0_GConfig>());
    }
};

// A season is found by its name in many tables and folders, so nothing but this test notices what was forgotten.
TEST_F(SeasonContentTest, EachSeasonIsComplete)
{
    const auto hasAsset = [](const std::string& address) { EXPECT_TRUE(Assets::Exists(address)) << address; };
    const auto talk = Assets::LoadTemplate(ConversationView::Prefab);
    const auto& pictures = *talk->Root().Get<ZQ_SpriteAtlas>();
    int seasons = 0;
    for (const PopupDataConfig& row : PopupManager::Instance().PopupDataConfigs())
    {
        const std::string& name = row.resourceName;
        const SeasonInfo* season = Seasons::Find(name);
        if (!season) continue;
        seasons++;
        EXPECT_EQ(row.expireDate.size(), 8) << name;
        EXPECT_TRUE(CD0_GConfig_Helper::Instance().IsSessonEnable(season->kitchen)) << name;
        EXPECT_TRUE(PopupManager::Instance().GetPopupDataConfigByResourceName(name + std::string(Seasons::DoublePack)));
        for (const char* screen :
             {"MainPopup", "Complete", "DoublePackPopup", "DoublePackFloatItem", "SceneSeason", "ranking_popup"})
            hasAsset(Seasons::PrefabOf(name, screen) + ".prefab");
        hasAsset("Assets/Duviriz/UI_Float/Prefab/items/" + name + ".prefab");

        TheSeason().SetCurrentSeasonActivityName(name);
        int stars = 0;
        for (const DecorationConfig& task : DecorationManager::Instance().DecorationConfigs())
        {
            if (task.activityName != name) continue;
            stars += task.costStar;
            hasAsset(Seasons::PrefabOf(name, "decoration/") + task.decorateType + "/" + std::to_string(task.id) +
                     ".prefab");
        }
        EXPECT_GT(TheSeason().GetTotalNormalLevel(), 0) << name;
        if (TheSeason().IsDecoratable()) EXPECT_EQ(stars, TheSeason().GetTotalNormalLevel()) << name;
    }
    EXPECT_GT(seasons, 1);
    for (const ConversationConfig& line : AddressableAssetManager::Instance().GetRows<ConversationConfig>())
        for (const std::string& picture : {line.avatar, line.dialog_bg})
            EXPECT_TRUE(pictures.GetSprite(picture)) << line.id << " " << picture;
}

// Without the server's time a season stays unsettled, while the phone's calendar shows the next one.
TEST_F(SeasonContentTest, TheNextSeasonWaitsForTheLastOne)
{
    TheSeason().SetCanShowDoublePack(true);
    for (const auto& [entered, canBegin] : {std::pair{"Season_VelkoFair", false}, {"Season_Shwarma", true}})
        for (const char* name : {"Season_Shwarma", "Season_ShwarmaDoublePack"})
        {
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
        sums[{slot.wheelLevel, slot.phase}] += slot.probability;
    }
    for (const auto& [phase, sum] : sums) EXPECT_EQ(sum, 100) << phase.first << "-" << phase.second;
}

// Whoever always spends the stars on the first task can finish the place.
TEST_F(SeasonContentTest, EveryTaskComesOnOffer)
{
    DecorationManager& spots = DecorationManager::Instance();
    TheSeason().SetCurrentSeasonActivityName("Season_VelkoFair");
    TheSeason().IncreaseCurrentUserStar(TheSeason().GetTotalNormalLevel());
    while (!spots.IsAllItemDecorated("Season_VelkoFair"))
        ASSERT_TRUE(TheSeason().Decorate(*spots.GetCurrentAvailableDecorations("Season_VelkoFair").front()));
    for (const auto& [spot, record] : spots.GetKitchenDecorationRecords("Season_VelkoFair"))
        EXPECT_NE(record.decorationID, 0) << spot;
    EXPECT_EQ(TheSeason().GetCurrentUserScore(), TheSeason().GetTotalNormalLevel());
}
} // namespace
