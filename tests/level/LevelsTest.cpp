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
    } cooks[] = {{"perfect", {.secondsPerTap = 0.25f, .cooksAhead = true}},
                 {"usual", {.secondsPerTap = 0.6f, .cooksAhead = true}},
                 {"careful", {.secondsPerTap = 1}}};
    for (const auto& [kitchen, count] : {std::pair{1, 15}, {2, 25}})
        for (int lv = 1; lv <= count; lv++)
            for (int star = 1; star <= 3; star++)
            {
                printf("%d-%2d-%d ", kitchen, lv, star);
                for (const auto& cook : cooks)
                {
                    int won = 0, least = 9999, coins = 0;
                    float sum = 0, seconds = 0;
                    Result r{};
                    for (int seed = 1; seed <= seeds; seed++)
                    {
                        Random::Seed(seed);
                        r = Play({.kitchenId = kitchen, .level = lv, .star = star}, Cook(cook.skill));
                        won += r.isWon;
                        least = std::min(least, r.progress.Reached);
                        sum += r.progress.Reached;
                        seconds += r.seconds;
                        coins += r.progress.BasicCoin + r.progress.CoinCombo;
                    }
                    printf("| %s won %3d%% %3.0fs %4.0f (%4d) of %4d %4d ", cook.name, won * 100 / seeds, seconds / seeds,
                           sum / seeds, least, r.progress.Target, coins / seeds);
                }
                printf("\n");
            }
    for (const auto& line : std::set<std::string>(logged.begin(), logged.end())) puts(line.c_str());
}
} // namespace
