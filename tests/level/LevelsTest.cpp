#include "Cook.h"
#include "PlainViews.h"
#include "engine/base/Folders.h"
#include "engine/base/Random.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "level/view/ZQ_MonoDeviceTool.h"
#include "presentation/ZQKitchenSoundsManager.h"

#include <cstdlib>

namespace
{
constexpr double FrameTime = 1.0 / 20;

class LevelsTest : public AssetsTest
{
protected:
    LevelsTest()
    {
        Folders::SetPlayer(testing::TempDir() + "cook");
        Files::Remove(testing::TempDir() + "cook");
        Screen::SetSize({1440, 720});
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        Template::Parse("player", R"(<node><camera/><node add="ZorquinInputModule"/></node>)")->Instantiate();
        Write("Assets/Duviriz/RidurovOzaze/Fight.prefab", PlainFight);
    }

    struct Result
    {
        bool isWon;
        float seconds;
        ZQ_FightDataManager::Progress progress;
    };
    Result Play(ZQ_FightManager::Level which, Cook cook)
    {
        const Task<bool> start = level.StartFight(which);
        while (!start.IsOver()) scene.Frame(FrameTime);
        level.OnStart();
        float seconds = 0;
        for (; seconds < 600 && level.FightState() < ZQ_FightState::End; seconds += FrameTime)
        {
            if (ZQ_DeviceTool* slot = cook.Look(*level.FightData(), FrameTime)) Tap(*slot);
            scene.Frame(FrameTime);
        }
        return {level.FightData()->IsWin(), seconds, level.FightData()->GetProgress()};
    }

    void Tap(const ZQ_DeviceTool& slot)
    {
        const bool isBurnt = slot.Status() == ZQ_DeviceTool_Status::Cooking2_Done;
        for (int taps = isBurnt ? 2 : 1; taps > 0; taps--)
        {
            Input::TouchBegins(0, Camera::Main()->ToScreen(slot.View()->GetNode().Position().xy()));
            scene.Frame(0);
            Input::TouchEnds(0);
            scene.Frame(0);
        }
    }

    ZQ_FightManager& level = ZQ_FightManager::Instance();
};

TEST_F(LevelsTest, Report)
{
    const int seeds = std::getenv("SEEDS") ? std::atoi(std::getenv("SEEDS")) : 1;
    const struct
    {
        const char* name;
        Cook::Skill skill;
    } cooks[] = {{"perfect", {.secondsPerTap = 0.25f, .cooksAhead = true}}, {"careful", {.secondsPerTap = 1}}};
    for (const auto& [kitchen, count] : {std::pair{1, 15}, {2, 25}})
        for (int lv = 1; lv <= count; lv++)
            for (int star = 1; star <= 3; star++)
                for (const auto& cook : cooks)
                {
                    for (int seed = 1; seed <= seeds; seed++)
                    {
                        Random::Seed(seed);
                        const Result r = Play({.kitchenId = kitchen, .level = lv, .star = star}, Cook(cook.skill));
                        printf("%d-%d-%d %s %s %.0fs %d/%d coins %d+%d\n", kitchen, lv, star, cook.name,
                               r.isWon ? "won" : "LOST", r.seconds, r.progress.Reached, r.progress.Target,
                               r.progress.BasicCoin, r.progress.CoinCombo);
                    }
                }
    for (const auto& line : std::set<std::string>(logged.begin(), logged.end())) puts(line.c_str());
}
} // namespace
