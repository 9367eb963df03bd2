#include "Cook.h"

#include "AssetsTest.h"
#include "engine/base/Folders.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/scene/Template.h"
#include "framework/assets/ZQGameResManager.h"
#include "level/engine/run/ZQ_DynamicDifficulty.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserFightData.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/dialogs/ZQUIDialogManager.h"

namespace
{
constexpr double FrameTime = 1.0 / 10;

struct Kitchen
{
    int world, number, levels;
};
constexpr Kitchen Kitchens[] = {
    {1, 1, 15}, // crêpes
    {1, 2, 25}, // burgers
    {1, 3, 40}, // pizzas
};

struct Player
{
    const char* name;
    Cook::Skill skill;
    bool buysUpgrades = true;
};
const Player Newcomer{"newcomer", {.secondsPerTap = 2}, false}, Careful{"careful", {.secondsPerTap = 1.3f}},
    Usual{"usual", {.secondsPerTap = 0.75f, .cooksAhead = true}},
    Perfect{"perfect", {.secondsPerTap = 0.25f, .cooksAhead = true}};

// A player's result in one level, averaged over the games played.
struct Result
{
    ZQ_FightManager::Level level;
    int games = 0, won = 0, atThirdGoal = 0; // counts of games
    int goal = 0, thirdGoal = 0;
    float reached = 0, coins = 0, seconds = 0;

    std::string Text() const
    {
        return Format("{0}-{1}-{2}, star {3}: won {4} of {5}, {6} of {7}, {8} coins, {9} s", level.worldId,
                      level.kitchenId, level.level, level.star, won, games, std::lround(reached), goal,
                      std::lround(coins), std::lround(seconds));
    }
};

struct Series
{
    Kitchen kitchen;
    int star, games = 1, lastLevel = 99;
    bool retriesALoss = false; // once, with other seeds
};

class LevelsTest : public AssetsTest
{
protected:
    LevelsTest()
    {
        Folders::SetPlayer(testing::TempDir() + "cook"); // a new player
        Files::Remove(testing::TempDir() + "cook");
        Screen::SetSize({1440, 720});
        ZQ_DynamicDifficulty::Instance().Enable = false; // the levels as they are authored
        ZQUIDialogManager::SetGameResManager(std::make_shared<ZQGameResManager>());
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        Template::Parse("player", R"(<node><camera/><node add="ZorquinInputModule"/></node>)")->Instantiate();
    }

    // Plays the levels of a kitchen in order, and spends their coins on upgrades.
    std::vector<Result> PlayKitchen(const Player& player, Series series)
    {
        const auto [kitchen, star, games, lastLevel, retriesALoss] = series;
        std::vector<Result> results;
        float coins = 0;
        GUserFightData::Instance().ClearAllUpgradeStar(kitchen.world, kitchen.number);
        for (int lv = 1; lv <= std::min(kitchen.levels, lastLevel); lv++)
        {
            const ZQ_FightManager::Level level{
                .worldId = kitchen.world, .kitchenId = kitchen.number, .level = lv, .star = star};
            Result result = PlayLevel(player, level, games, /*firstSeed=*/0);
            if (retriesALoss && result.won == 0) result = PlayLevel(player, level, games, /*firstSeed=*/games);
            coins += result.coins;
            if (player.buysUpgrades) BuyUpgrades(kitchen, coins);
            results.push_back(result);
        }
        return results;
    }

    Result PlayLevel(const Player& player, const ZQ_FightManager::Level& level, int games, int firstSeed)
    {
        Result result{.level = level, .games = games};
        for (int game = 0; game < games; game++) Play(player, firstSeed + game, result);
        return result;
    }

    void Play(const Player& player, int seed, Result& result)
    {
        Random::Seed(seed);
        const Task<bool> start = fight.StartFight(result.level);
        while (!start.IsOver()) scene.Frame(FrameTime);
        while (fight.FightState() == ZQ_FightState::Init) scene.Frame(FrameTime);
        ZQUIDialogManager::OnCloseAllDialog(); // the previous level's result
        const float seconds = PlayToTheEnd(Cook(player.skill));

        const auto share = [&result](float value) { return value / static_cast<float>(result.games); };
        const ZQ_FightDataManager::Progress& end = fight.FightData()->GetProgress();
        result.won += fight.FightState() != ZQ_FightState::WaitQuit;
        result.reached += share(end.ReachedWithFlying);
        result.coins += share(end.BasicCoin + end.CoinCombo);
        result.seconds += share(seconds);
        result.goal = end.Target;
        result.thirdGoal = fight.FightConfig()->GetLevelConfigByLevelStar(result.level.level, 3)->t1;
        result.atThirdGoal += end.ReachedWithFlying >= result.thirdGoal;
    }

    float PlayToTheEnd(Cook cook)
    {
        float seconds = 0;
        Cook::Tap tap;
        bool isPressed = false;
        for (; fight.FightState() < ZQ_FightState::End; seconds += FrameTime)
        {
            if (tap.times == 0) tap = cook.NextTap(*fight.FightData());
            if (isPressed)
                Input::TouchEnds(0);
            else if (tap.times > 0)
                Input::TouchBegins(0, Camera::Main()->ToScreen(tap.slot->ToolObject()->GetNode().Position().xy()));
            isPressed = !isPressed && tap.times > 0;
            tap.times -= isPressed;
            scene.Frame(FrameTime);
        }
        if (isPressed) Input::TouchEnds(0);
        return seconds;
    }

    // The cheapest one first, as long as there is money.
    void BuyUpgrades(const Kitchen& kitchen, float& coins)
    {
        GUserFightData& player = GUserFightData::Instance();
        const auto starOf = [&](const CF6& upgrade) {
            return std::max(1, player.GetUpgradeStar(kitchen.world, kitchen.number, upgrade.id));
        };
        const auto priceOf = [&](const CF6& upgrade) { return starOf(upgrade) == 1 ? upgrade.c1 : upgrade.c2; };
        for (;;)
        {
            const CF6* best = nullptr;
            for (const CF6& upgrade : fight.FightConfig()->GetUpgradeConfigList())
                if (fight.FightData()->GetDeviceById(upgrade.d) && starOf(upgrade) < 3 && priceOf(upgrade) <= coins &&
                    (!best || priceOf(upgrade) < priceOf(*best)))
                    best = &upgrade;
            if (!best) return;
            coins -= static_cast<float>(priceOf(*best));
            player.SetUpgradeStar(kitchen.world, kitchen.number, best->id, starOf(*best) + 1);
        }
    }

    ZQ_FightManager& fight = ZQ_FightManager::Instance();
};

TEST_F(LevelsTest, ANewcomerWinsTheFirstFive)
{
    for (const Result& result : PlayKitchen(Newcomer, {.kitchen = Kitchens[0], .star = 1, .lastLevel = 5}))
        EXPECT_TRUE(result.won) << "too hard: " << result.Text();
}

// Effects draw from the same random numbers as the rules, so any change deals each seed anew. The bounds are therefore on
// rates and averages, and hold for any seeds: this player wins 99 % of the games, and reaches the third goal in about 10 %.
TEST_F(LevelsTest, ACarefulPlayerWinsWithOneStarButRarelyReachesTheThirdGoal)
{
    constexpr int Games = 3, EasyLevels = 5;
    constexpr float LeastWon = 0.95f, MostAtThirdGoal = 0.25f, MostOfThirdGoal = 1.15f;
    for (const Kitchen& kitchen : Kitchens)
    {
        SCOPED_TRACE(Format("kitchen {0}-{1}", kitchen.world, kitchen.number));
        int won = 0, atThirdGoal = 0;
        for (const Result& result : PlayKitchen(Careful, {kitchen, 1, Games}))
        {
            won += result.won;
            EXPECT_GT(result.won, 0) << "too hard: " << result.Text();
            if (result.level.level <= EasyLevels) continue;
            atThirdGoal += result.atThirdGoal;
            EXPECT_LT(result.reached, MostOfThirdGoal * result.thirdGoal) << "too easy: " << result.Text();
        }
        EXPECT_GE(won, LeastWon * Games * kitchen.levels) << "too hard";
        EXPECT_LE(atThirdGoal, MostAtThirdGoal * Games * (kitchen.levels - EasyLevels)) << "too easy";
    }
}

// In a few levels, about one deal in twenty leaves even this player a single like or coin short.
TEST_F(LevelsTest, APerfectPlayerWinsEveryThirdStarInTwoAttempts)
{
    for (const Kitchen& kitchen : Kitchens)
        for (const Result& result : PlayKitchen(Perfect, {.kitchen = kitchen, .star = 3, .retriesALoss = true}))
            EXPECT_TRUE(result.won) << "too hard: " << result.Text();
}

TEST_F(LevelsTest, LosingMakesALevelEasierAndWinningHarder)
{
    using Band = DifficultyBand;
    ZQ_DynamicDifficulty::Instance().Enable = true;
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{1, 2, 3}; });
    const auto play = [this](const Player& player) {
        PlayLevel(player, {.kitchenId = 2, .level = 1}, /*games=*/1, /*firstSeed=*/0);
        for (int frame = 0; frame < 30; frame++) scene.Frame(FrameTime); // until the result is in
        return fight.DynamicDifficultyConfig().value().DiffType;
    };
    const Player idle{"idle", {.secondsPerTap = 999}};

    EXPECT_EQ(play(idle), Band::None);
    const int patience = fight.FightData()->PatienceSeconds();
    for (const Band band : {Band::None, Band::Easier}) EXPECT_EQ(play(idle), band);
    EXPECT_EQ(play(Perfect), Band::MuchEasier);
    EXPECT_GT(fight.FightData()->PatienceSeconds(), patience);
    for (const Band band : {Band::Easier, Band::None, Band::None, Band::Harder}) EXPECT_EQ(play(Perfect), band);
    EXPECT_LT(fight.FightData()->PatienceSeconds(), patience);
}

// The balancing report: run it after changes to the levels, with --gtest_also_run_disabled_tests.
TEST_F(LevelsTest, DISABLED_Report)
{
    for (const Player& player : {Newcomer, Careful, Usual, Perfect})
        for (const Kitchen& kitchen : Kitchens)
            for (const int star : {1, 2, 3})
                for (const Result& result : PlayKitchen(player, {kitchen, star, 10}))
                    std::cout << player.name << " " << result.Text() << "\n";
}
} // namespace
