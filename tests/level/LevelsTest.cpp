#include "Cook.h"

#include "AssetsTest.h"
#include "engine/base/Folders.h"
#include "engine/base/Random.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "level/engine/ZQ_FightManager.h"
#include "level/view/ZQ_MonoDeviceTool.h"
#include "player/GUserFightData.h"
#include "presentation/ZQKitchenSoundsManager.h"

namespace
{
constexpr double FrameTime = 1.0 / 20;

// Cooks play the game's levels in their order, and spend what a kitchen's first stars bring on its upgrades.
class LevelsTest : public AssetsTest
{
protected:
    LevelsTest()
    {
        Folders::SetPlayer(testing::TempDir() + "cook"); // with nothing yet
        Files::Remove(testing::TempDir() + "cook");
        Screen::SetSize({1440, 720});
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        Template::Parse("player", R"(<node><camera/><node add="ZorquinInputModule"/></node>)")->Instantiate();
    }

    struct Results
    {
        int games = 0, won = 0;
        float reached = 0, least = 99999, target = 0, seconds = 0, coins = 0, angry = 0;
    };
    Results Play(ZQ_FightManager::Level which, Cook::Skill skill, int games)
    {
        Results sum{.games = games};
        for (int game = 0; game < games; game++)
        {
            Random::Seed(game);
            sum.seconds += Play(which, Cook(skill)) / games;
            const ZQ_FightDataManager::Progress& end = level.FightData()->GetProgress();
            sum.won += end.ReachedWithFlying >= end.Target;
            sum.reached += static_cast<float>(end.ReachedWithFlying) / games;
            sum.least = std::min<float>(sum.least, end.ReachedWithFlying);
            sum.coins += static_cast<float>(end.BasicCoin + end.CoinCombo) / games;
            sum.target = end.Target;
            sum.angry += static_cast<float>(m_angry) / games;
        }
        return sum;
    }

    float Play(ZQ_FightManager::Level which, Cook cook)
    {
        const Task<bool> start = level.StartFight(which);
        while (!start.IsOver()) scene.Frame(FrameTime);
        while (level.FightState() == ZQ_FightState::Init) scene.Frame(FrameTime);
        float seconds = 0;
        m_angry = 0;
        std::set<std::uint32_t> waiting;
        for (; seconds < 600 && level.FightState() < ZQ_FightState::End; seconds += FrameTime)
        {
            if (ZQ_DeviceTool* slot = cook.Look(*level.FightData(), FrameTime)) Tap(*slot);
            scene.Frame(FrameTime);
            for (const auto& guest : level.FightData()->CustomerListInFight())
            {
                if (guest->Order() && guest->Order()->HasRequestFood())
                    waiting.insert(guest->InstanceId());
                else if (waiting.erase(guest->InstanceId()) && !guest->IsInFight())
                    m_angry++;
            }
        }
        return seconds;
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

    // What the level praises, else the cheapest.
    void Upgrade(int kitchen, float& purse)
    {
        GUserFightData& player = GUserFightData::Instance();
        for (;;)
        {
            const ZQ_FightConfig& config = *level.FightConfig();
            const CF6* best = nullptr;
            int price = 0;
            for (const CF6& upgrade : config.GetUpgradeConfigList())
            {
                if (!level.FightData()->GetDeviceById(upgrade.d)) continue;
                const int star = std::max(1, player.GetUpgradeStar(1, kitchen, upgrade.id));
                const int cost = star == 1 ? upgrade.c1 : upgrade.c2;
                if (star > 2 || cost > purse || (best && cost >= price)) continue;
                best = &upgrade;
                price = cost;
            }
            if (!best) return;
            purse -= price;
            player.SetUpgradeStar(1, kitchen, best->id, std::max(1, player.GetUpgradeStar(1, kitchen, best->id)) + 1);
        }
    }

    int m_angry = 0;
    ZQ_FightManager& level = ZQ_FightManager::Instance();
};

TEST_F(LevelsTest, DISABLED_Report)
{
    const struct
    {
        const char* name;
        Cook::Skill skill;
        bool buys = true;
    } cooks[] = {{"perfect", {.secondsPerTap = 0.25f, .cooksAhead = true}},
                 {"usual", {.secondsPerTap = 0.75f, .cooksAhead = true}},
                 {"careful", {.secondsPerTap = 1.3f}},
                 {"mean", {.secondsPerTap = 0.75f, .cooksAhead = true}, false}};
    constexpr int Games = 10;
    std::map<std::string, std::string> lines;
    for (const auto& cook : cooks)
        for (const auto& [kitchen, count] : {std::pair{1, 15}, {2, 25}})
        {
            float purse = 0;
            for (const CF6& upgrade : std::vector<CF6>{}) (void)upgrade;
            for (int id = 30; id <= 90; id += 10) GUserFightData::Instance().SetUpgradeStar(1, kitchen, id, 1);
            for (int lv = 1; lv <= count; lv++)
            {
                for (int star = 1; star <= 3; star++)
                {
                    const Results is = Play({.kitchenId = kitchen, .level = lv, .star = star}, cook.skill, Games);
                    char key[20], text[200];
                    snprintf(key, 20, "%d-%02d-%d", kitchen, lv, star);
                    snprintf(text, 200, " | %3d%% %3.0fs %4.0f (%3.0f) of %3.0f %4.0f a%.1f", 100 * is.won / Games, is.seconds,
                             is.reached, is.least, is.target, is.coins, is.angry);
                    lines[key] += text;
                    if (star == 1) purse += is.coins;
                }
                if (cook.buys) Upgrade(kitchen, purse);
            }
        }
    for (const auto& [key, text] : lines) printf("%s%s\n", key.c_str(), text.c_str());
}
} // namespace
