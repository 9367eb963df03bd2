#include "engine/scene/Template.h"
#include "events/passes/lucky_wheel/LuckWheelDialog.h"
#include "events/season/state/SeasonHarvest.h"
#include "events/season/wheel/SeasonWheelDialog.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/ScheduleTest.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/sprites/ZQResourceLoader.h"

namespace
{
struct Wheel
{
    const char* name;
    void (*open)();
    Node* (*page)();
    const char *turning, *button; // nodes
    float leastTurns;
};

template <class Page>
Node* NodeOf()
{
    return ZQUIDialogManager::GetDialog<Page>()->GetNode();
}
void PrintTo(const Wheel& wheel, std::ostream* out) { *out << wheel.name; }

class WheelsTest : public ScheduleFixture, public testing::WithParamInterface<Wheel>
{
protected:
    WheelsTest()
    {
        LoadTables({"WheelRewardConfig", "SeasonWheelConfig"});
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        ZQResourceLoader::Instance().LoadResourceAsync();
    }
};
} // namespace

// At ten frames a second the last step of the turning comes after its end.
TEST_P(WheelsTest, TurnsAsFarEachTimeOnASlowPhone)
{
    constexpr double SlowFrame = 0.1;
    user.SetConfigValueIntP2(Key::S_Coin, 1, 100000);
    TheHarvest().IncreaseCurrentPlacementScore(1000);
    GetParam().open();
    Run(2);
    for (int spin = 1; spin <= 2; spin++)
    {
        const Node& wheel = *GetParam().page()->Find(GetParam().turning);
        const float before = wheel.Rotation().z;
        float farthest = 0;
        GetParam().page()->Find(GetParam().button)->Get<ZQUIButton>()->SimTouched();
        for (double time = 0; time < 9; time += SlowFrame)
        {
            scene.Frame(SlowFrame);
            farthest = std::max(farthest, std::abs(wheel.Rotation().z - before));
        }
        EXPECT_GE(farthest, 360 * GetParam().leastTurns) << spin;
        ZQUIDialogManager::GetDialog<CommonRewardDialog>()->OnClose(); // the wheel comes back
        Run(2);
    }
}
INSTANTIATE_TEST_SUITE_P(, WheelsTest,
                         testing::Values(Wheel{"lucky wheel", [] { LuckWheelDialog::Show({}); },
                                               NodeOf<LuckWheelDialog>, "Bg/wheel/rewardContainer",
                                               "Bg/btn/content/btn_cost", 7},
                                         Wheel{"season's wheel", [] { SeasonWheelDialog::Show(); },
                                               NodeOf<SeasonWheelDialog>, "Bg/content/bg_sub", "Bg/btn_cost", 14}));
