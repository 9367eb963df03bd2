#include "config/Enum_CD0_GConfig_data.h"
#include "engine/scene/Template.h"
#include "events/races/tennis_match/TennisMatchPages.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/ScheduleTest.h"
#include "ui/sprites/ZQResourceLoader.h"

namespace
{
struct Prize
{
    const char* columns;
    bool hasBox;
};
void PrintTo(const Prize& prize, std::ostream* out) { *out << prize.columns; }

class RacePrizeTest : public ScheduleFixture, public testing::WithParamInterface<Prize>
{
protected:
    RacePrizeTest()
    {
        Load("PopupDataConfig", R"({"id":1,"resourceName":"TennisMatch","expireDate":"20260110"})");
        Load("RankingRewardConfig",
             R"({"id":1,"rankID":6001,"rankName":"TennisMatch","rankScope":"1_3","RewardType":1001,)" +
                 std::string(GetParam().columns) + "}");
        Load("CDRank", R"({"id":6001,"c":3,"p1":1,"h":72,"t1":"1-2-50-50","ct":1})");
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        ZQResourceLoader::Instance().LoadResourceAsync();
    }
};
} // namespace

TEST_P(RacePrizeTest, OnlyALonePropNeedsNoGiftBox)
{
    At("2026-01-09 10:00");
    TheMatch().IncreaseUserScore(0);
    At("2026-01-12 10:00");
    TennisMatchMainPage::Show();
    Run(3);
    EXPECT_EQ(user.GetItemCount(Item::Cake), 2);
    EXPECT_EQ(scene.Find<ZQGiftBoxRewardView>() != nullptr, GetParam().hasBox);
}
INSTANTIATE_TEST_SUITE_P(, RacePrizeTest,
                         testing::Values(Prize{R"("props":"109121_2")", false},
                                         Prize{R"("props":"109121_2","diamond_string":"5")", true},
                                         Prize{R"("props":"109121_2,109133_1")", true}));
