#include "Cook.h"

#include "AssetsTest.h"
#include "config/KeyTable.h"
#include "config/ZQPADManager.h"
#include "engine/base/Folders.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "framework/assets/ZQGameResManager.h"
#include "level/engine/run/ZQ_DynamicDifficulty.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/UserStore.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "services/ZQPlayAssetDeliveryManager.h"
#include "ui/dialogs/ZQUIDialogManager.h"

#include <nlohmann/json.hpp>

namespace
{
constexpr double FrameTime = 0.1, LongestFrame = 0.3;

struct Kitchen
{
    int world, number, levels;
    LevelType type = LevelType::Main;
    float paidUpgrades = 0; // what its first stars pay of the cost of all its upgrades
    float income = 1;       // what he has for them, for each coin of a first star: more stars, events and ads pay, too
};
constexpr Kitchen Kitchens[] = {
    {1, 1, 15, LevelType::Main, 2.0f / 3},     // crêpes
    {1, 2, 25, LevelType::Main, 2.0f / 3},     // burgers
    {1, 3, 40, LevelType::Main, 0.3f, 1.2f},   // pizzas
    {1, 4, 40, LevelType::Main, 0.22f, 1.5f},  // sushi
    {2, 1, 40, LevelType::Main, 0.08f, 1.05f}, // tacos
};
// Event levels have one star grade, and their upgrades come by themselves.
constexpr Kitchen EventKitchens[] = {
    {900, 1, 20, LevelType::Yacht},      // pizzas
    {900, 2, 20, LevelType::Yacht},      // burgers
    {1, 2, 5, LevelType::DiningCar},     // burgers
    {1, 3, 5, LevelType::DiningCar},     // pizzas
    {1, 4, 5, LevelType::DiningCar},     // sushi
    {2, 1, 5, LevelType::DiningCar},     // tacos
    {1, 2, 10, LevelType::StarChefShow}, // burgers
    {1, 3, 10, LevelType::StarChefShow}, // pizzas
    {1, 4, 10, LevelType::StarChefShow}, // sushi
    {902, 1, 40, LevelType::Season},     // the fair
    {902, 6, 40, LevelType::Season},     // the bazaar
};
const std::span SeasonKitchens = std::span(EventKitchens).last(2);

struct Player
{
    const char* name;
    Cook::Skill skill;
    bool buysUpgrades = true;
};
const Player Newcomer{"newcomer", {.secondsPerTap = 2}, false}, Hesitant{"hesitant", {.secondsPerTap = 2.6f}, false},
    Careful{"careful", {.secondsPerTap = 1.3f}}, Usual{"usual", {.secondsPerTap = 0.75f, .cooksAhead = true}},
    Perfect{"perfect", {.secondsPerTap = 0.25f, .cooksAhead = true}}, Slow{"slow", {.secondsPerTap = 2}},
    Leisurely{"leisurely", {.secondsPerTap = 1.6f}}, Clumsy{"clumsy", {.secondsPerTap = 1.2f, .mistakes = 0.08f}},
    Average{"average", {.secondsPerTap = 0.6f, .cooksAhead = true, .mistakes = 0.06f}};

// A player's games of one level.
struct Result
{
    ZQ_FightManager::Level level;
    int firstDeal = 0; // the seed of the first game; each further one has the next
    int goal = 0, thirdGoal = 0;
    bool isHard = false;                       // as its map shows it
    int games = 0, won = 0, atThirdGoal = 0;   // counts of games
    std::vector<int> scores;                   // what each game has reached; 0 if it broke a rule
    std::vector<int> earlyScores;              // and at the moment before which its first goal shouldn't be reached
    float reached = 0, coins = 0, seconds = 0; // averages

    std::string Text() const
    {
        return Format("{0}-{1}-{2}, star {3}: won {4} of {5}, {6} of {7}, {8} coins, {9} s", level.worldId,
                      level.kitchenId, level.level, level.star, won, games, std::lround(reached), goal,
                      std::lround(coins), std::lround(seconds));
    }
};

// Games take long under the sanitizers, so a level is played once, and again only if the result is in doubt.
struct Series
{
    int star = 1, lastLevel = 99;
    int stride = 1; // only every nth level is played, and pays for its neighbours too
    int firstDeal = 0;
    std::function<bool(const Result&)> playsAgain = [](const Result&) { return false; };
};

class LevelsTest : public AssetsTest
{
protected:
    LevelsTest()
    {
        Folders::SetPlayer(testing::TempDir() + "cook"); // a new player
        Files::Remove(testing::TempDir() + "cook");
        ZQ_DynamicDifficulty::Instance().Enable = false; // the levels as they are authored
        ZQUIDialogManager::SetGameResManager(std::make_shared<ZQGameResManager>());
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        Template::Parse("player", R"(<node><camera/><node add="ZorquinInputModule"/></node>)")->Instantiate();
        InstallPacks();
        LoadKeyTable(); // it names borrowed kitchens
        ClearForTest(LevelHooks::conditionOffers);
        ClearForTest(LevelHooks::endOffers);
    }

    static void InstallPacks()
    {
        ZQPlayAssetDeliveryManager::Instance().SetFolders(Folders::Art("/packs"), Folders::Art("/packs"));
        ZQPADManager& packs = ZQPADManager::Instance();
        packs.Init();
        for (const ZQGooglePlayAssetPackCfg& pack : packs.PADPackList()) EXPECT_TRUE(packs.IsPackReady(pack.PackName));
    }

    // Plays the levels of a kitchen in order, and spends their coins on upgrades.
    std::vector<Result> PlayKitchen(const Player& player, const Kitchen& kitchen, const Series& series)
    {
        std::vector<Result> results;
        float coins = 0;
        GUserFightData::Instance().ClearAllUpgradeStar(kitchen.world, kitchen.number);
        m_type = kitchen.type;
        for (int lv = 1 + series.stride / 2; lv <= std::min(kitchen.levels, series.lastLevel); lv += series.stride)
        {
            Result result{{.worldId = kitchen.world, .kitchenId = kitchen.number, .level = lv, .star = series.star},
                          series.firstDeal};
            do Play(player, result);
            while (series.playsAgain(result));
            coins += kitchen.income * result.coins * static_cast<float>(series.stride);
            if (player.buysUpgrades) BuyUpgrades(kitchen, coins);
            results.push_back(result);
        }
        return results;
    }

    // Adds one game to the result.
    void Play(const Player& player, Result& result)
    {
        Random::Seed(result.firstDeal + result.games);
        const Task<bool> start = fight.StartFight(result.level, {.type = m_type});
        while (!start.IsOver()) scene.Frame(LongestFrame);
        while (fight.FightState() == ZQ_FightState::Init) scene.Frame(LongestFrame);
        ZQUIDialogManager::OnCloseAllDialog(); // the previous level's result
        const double startedAt = Clock::GameNow();
        result.isHard = fight.FightData()->LevelCfg().lt == Enum_CF2_1_lt::MainHard;
        result.earlyScores.push_back(0);
        PlayToTheEnd(player.skill, [&] {
            constexpr float EarlyNormal = 1.0f / 2, EarlyHard = 2.0f / 3;
            if (ShareThatIsOver() < (result.isHard ? EarlyHard : EarlyNormal))
                result.earlyScores.back() = fight.FightData()->GetProgress().ReachedWithFlying;
        });

        const auto games = static_cast<float>(++result.games);
        const auto add = [games](float& average, double value) {
            average += (static_cast<float>(value) - average) / games;
        };
        const ZQ_FightDataManager::Progress& end = fight.FightData()->GetProgress();
        result.won += fight.FightState() != ZQ_FightState::WaitQuit;
        if (ZQ_DynamicDifficulty::Instance().Enable)
            for (int frame = 0; frame < 30; frame++) scene.Frame(FrameTime); // until it knows the result
        add(result.reached, end.ReachedWithFlying);
        add(result.coins, end.BasicCoin + end.CoinCombo);
        add(result.seconds, Clock::GameNow() - startedAt);
        result.goal = end.Target;
        const bool hasBrokenRule = fight.LoseConditionType() != Enum_CF2_1_lc::None;
        result.scores.push_back(hasBrokenRule ? 0 : end.ReachedWithFlying);
        const CF2_1* third = fight.FightConfig()->GetLevelConfigByLevelStar(result.level.level, 3);
        if (!third) return;
        result.thirdGoal = third->t1;
        result.atThirdGoal += end.ReachedWithFlying >= result.thirdGoal;
    }

    // Of the level's time or guests.
    float ShareThatIsOver() const
    {
        const ZQ_FightDataManager& run = *fight.FightData();
        const auto all = static_cast<float>(run.LevelCfg().m1);
        if (run.LevelCfg().m == Enum_CF2_1_m::TimeMode) return 1 - run.GetProgress().SecondsLeft / all;
        const auto here = static_cast<int>(run.CustomerListInFight().size());
        return 1 - static_cast<float>(run.GetProgress().GuestsToCome + here) / all;
    }

    void PlayToTheEnd(const Cook::Skill& skill, const std::function<void()>& afterEachTap)
    {
        constexpr double GlancesPerTap = 5; // how often a cook with nothing to do looks again
        Cook cook(skill);
        while (fight.FightState() < ZQ_FightState::End)
        {
            const double now = Clock::GameNow();
            const Cook::Tap tap = cook.NextTap(*fight.FightData());
            for (int press = 0; press < tap.times; press++)
            {
                if (press > 0) scene.Frame(FrameTime);
                Input::TouchBegins(0, Camera::Main()->ToScreen(tap.slot->ToolObject()->GetNode().Position().xy()));
                scene.Frame(FrameTime);
                Input::TouchEnds(0);
            }
            RunUntil(now + (tap.slot ? skill.secondsPerTap : skill.secondsPerTap / GlancesPerTap));
            afterEachTap();
        }
    }

    // In as few frames as possible, and at least one.
    void RunUntil(double time)
    {
        do
            scene.Frame(
                std::clamp(std::ceil((time - Clock::GameNow()) / FrameTime) * FrameTime, FrameTime, LongestFrame));
        while (Clock::GameNow() < time && fight.FightState() < ZQ_FightState::End);
    }

    // The cheapest one first, as long as there is money.
    void BuyUpgrades(const Kitchen& kitchen, float& coins)
    {
        GUserFightData& player = GUserFightData::Instance();
        const auto starOf = [&](const CF6& upgrade) {
            return std::max(1, player.GetUpgradeStar(kitchen.world, kitchen.number, upgrade.id));
        };
        const auto priceOf = [&](const CF6& upgrade) {
            return starOf(upgrade) == 1 ? upgrade.priceOfSecondStar : upgrade.priceOfThirdStar;
        };
        for (;;)
        {
            const CF6* best = nullptr;
            for (const CF6& upgrade : fight.FightConfig()->GetUpgradeConfigList())
                if (fight.FightData()->GetDeviceById(upgrade.device) && starOf(upgrade) < 3 &&
                    priceOf(upgrade) <= coins && (!best || priceOf(upgrade) < priceOf(*best)))
                    best = &upgrade;
            if (!best) return;
            coins -= static_cast<float>(priceOf(*best));
            player.SetUpgradeStar(kitchen.world, kitchen.number, best->id, starOf(*best) + 1);
        }
    }

    ZQ_FightManager& fight = ZQ_FightManager::Instance();

private:
    LevelType m_type = LevelType::Main;
};

TEST_F(LevelsTest, ANewcomerWinsTheFirstFive)
{
    for (const Result& result : PlayKitchen(Newcomer, Kitchens[0], {.lastLevel = 5}))
        EXPECT_TRUE(result.won) << "too hard: " << result.Text();
}

// Before level 6, a lesson leads to the upgrades again. Who has bought the one that it teaches must find another that he can pay for.
TEST_F(LevelsTest, FiveWinsPayForOneUpgradeMoreThanTheLessonsTeach)
{
    constexpr int CoffeeMachine = 60;
    PlayKitchen(Slow, Kitchens[0], {.lastLevel = 5});
    EXPECT_EQ(GUserFightData::Instance().GetUpgradeStar(1, 1, CoffeeMachine), 2);
}

TEST_F(LevelsTest, LosingMakesALevelEasierAndWinningHarder)
{
    using Band = DifficultyBand;
    ZQ_DynamicDifficulty::Instance().Enable = true;
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{1, 2, 3}; });
    const auto play = [this](const Player& player) {
        Result result{{.kitchenId = 2, .level = 1}};
        Play(player, result);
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

// One check of one kitchen's balance. Any change of the rules deals each seed anew, so the bounds must hold for any seeds.
class BalanceTest : public LevelsTest
{
public:
    using Check = void (BalanceTest::*)();
    BalanceTest(const Kitchen& kitchen, const Player& player, Check check)
        : m_kitchen(kitchen), m_player(player), m_check(check)
    {
    }

    // The careful player wins 99 % of the games, and reaches the third goal in about 10 %.
    void WinsWithOneStarButRarelyReachesTheThirdGoal()
    {
        constexpr int Games = 3, EasyLevels = 5;
        constexpr float MostLost = 0.15f, MostAtThirdGoal = 0.25f, MostOfThirdGoal = 1.15f;
        const auto isInDoubt = [](const Result& result) {
            const bool looksEasy = result.atThirdGoal > 0 && result.level.level > EasyLevels;
            return result.games < Games && (result.won < result.games || looksEasy);
        };
        int lost = 0, levelsAtThirdGoal = 0;
        for (const Result& result : PlayKitchen(m_player, m_kitchen, {.playsAgain = isInDoubt}))
        {
            lost += result.games - result.won;
            EXPECT_GT(result.won, 0) << "too hard: " << result.Text();
            if (result.level.level <= EasyLevels) continue;
            levelsAtThirdGoal += 2 * result.atThirdGoal > result.games;
            EXPECT_LT(result.reached, MostOfThirdGoal * result.thirdGoal) << "too easy: " << result.Text();
        }
        EXPECT_LE(lost, MostLost * m_kitchen.levels) << "too hard";
        EXPECT_LE(levelsAtThirdGoal, MostAtThirdGoal * (m_kitchen.levels - EasyLevels)) << "too easy";
    }

    void EarnsItsShareOfTheUpgradesWithFirstStars()
    {
        const float share = m_kitchen.paidUpgrades, tolerance = 0.15f * share;
        const auto shareOfEvery = [this](int stride) {
            return ShareOfUpgrades(PlayKitchen(m_player, m_kitchen, {.stride = stride}));
        };
        const float estimate = shareOfEvery(3);
        EXPECT_NEAR(std::abs(estimate - share) <= tolerance ? estimate : shareOfEvery(1), share, tolerance);
    }

    // In a few levels, about one deal in twenty leaves even the perfect player a single like or coin short.
    void WinsEveryThirdStarInTwoAttempts()
    {
        const auto hasLostOnce = [](const Result& result) { return result.games == 1 && result.won == 0; };
        for (const Result& result : PlayKitchen(m_player, m_kitchen, {.star = 3, .playsAgain = hasLostOnce}))
            EXPECT_TRUE(result.won) << "too hard: " << result.Text();
    }

    // Mistakes cost some games, but a level that isn't marked as hard must never hold a clumsy cook up for long.
    void WinsNormalLevelsInAFewAttempts()
    {
        constexpr int Attempts = 4;
        const auto hasNeverWon = [](const Result& result) { return result.won == 0 && result.games < Attempts; };
        for (const Result& result : PlayKitchen(m_player, m_kitchen, {.stride = 3, .playsAgain = hasNeverWon}))
            EXPECT_TRUE(result.won || result.isHard) << "too hard: " << result.Text();
    }

    void WinsMostThirdStars()
    {
        constexpr float FewestWon = 0.6f; // of 85 %; hard ones are left out
        int won = 0, games = 0;
        for (const Result& result : PlayKitchen(m_player, m_kitchen, {.star = 3, .stride = 3}))
            if (!result.isHard) won += result.won, games += result.games;
        EXPECT_GE(won, FewestWon * games) << "too hard";
    }

    void WinsEachLevelOfTheEvent()
    {
        constexpr int Games = 3;
        constexpr float MostLost = 0.2f;
        const auto isInDoubt = [](const Result& result) { return result.games < Games && result.won < result.games; };
        int lost = 0;
        for (const Result& result : PlayKitchen(m_player, m_kitchen, {.playsAgain = isInDoubt}))
        {
            lost += result.games - result.won;
            EXPECT_GT(result.won, 0) << "too hard: " << result.Text();
        }
        EXPECT_LE(lost, MostLost * m_kitchen.levels) << "too hard";
    }

    // For balancing: run these with --gtest_also_run_disabled_tests.
    void ReportTheEvent()
    {
        const auto fiveGames = [](const Result& result) { return result.games < 5; };
        for (const Result& result : PlayKitchen(m_player, m_kitchen, {.playsAgain = fiveGames}))
            std::cout << m_player.name << " " << result.Text() << std::endl;
    }
    void Report()
    {
        const auto fiveGames = [](const Result& result) { return result.games < 5; };
        for (const int star : {1, 2, 3})
        {
            const auto results = PlayKitchen(m_player, m_kitchen, {.star = star, .playsAgain = fiveGames});
            for (const Result& result : results) std::cout << m_player.name << " " << result.Text() << "\n";
            std::cout << "These pay " << std::lround(100 * ShareOfUpgrades(results)) << " % of the upgrades"
                      << std::endl;
        }
    }

    // For script/balance, which reads these lines.
    template <int Star, int LastLevel = 99>
    void ReportStar()
    {
        constexpr int Games = 8;
        const auto playsAgain = [](const Result& result) { return result.games < Games; };
        const Series series{.star = Star, .lastLevel = LastLevel, .playsAgain = playsAgain};
        for (const Result& result : PlayKitchen(m_player, m_kitchen, series))
            Print({{"level", result.level.level},
                   {"star", Star},
                   {"isHard", result.isHard},
                   {"goal", result.goal},
                   {"won", result.won},
                   {"games", result.games},
                   {"scores", result.scores},
                   {"earlyScores", result.earlyScores}});
    }

    // Five people play each level until it is won, with the help that losses bring.
    void ReportTries()
    {
        constexpr int MostTries = 10;
        ZQ_DynamicDifficulty::Instance().Enable = true;
        Replace(PlayerHooks::latestLevel, [this] {
            const ZQ_FightManager::Level& level = fight.CurrentLevel();
            return LevelPlace{level.worldId, level.kitchenId, level.level};
        });
        const auto playsAgain = [](const Result& result) { return result.won == 0 && result.games < MostTries; };
        std::vector<std::vector<int>> tries(m_kitchen.levels);
        for (int person = 0; person < People; person++)
        {
            UserStore().WriteInt("FDD_Kitchen", 0); // who comes from another kitchen has no help yet
            for (const Result& result :
                 PlayKitchen(m_player, m_kitchen, {.firstDeal = person * Deals, .playsAgain = playsAgain}))
                tries[result.level.level - 1].push_back(result.games);
        }
        for (int lv = 1; lv <= m_kitchen.levels; lv++) Print({{"level", lv}, {"tries", tries[lv - 1]}});
        if (m_kitchen.type == LevelType::Yacht) ReportBoxes();
    }

private:
    static constexpr int People = 5, Deals = 100; // each person has deals of their own

    void TestBody() override { (this->*m_check)(); }

    // On the yacht a box waits behind each five levels, and a loss leads back to the first of them.
    void ReportBoxes()
    {
        constexpr int LevelsOfABox = 5, MostGames = 40;
        for (int box = 1; box * LevelsOfABox <= m_kitchen.levels; box++)
        {
            std::vector<int> gamesToIt;
            for (int person = 0; person < People; person++)
            {
                int games = 0;
                for (int won = 0; won < LevelsOfABox && games < MostGames;)
                {
                    const int lv = (box - 1) * LevelsOfABox + won + 1;
                    Result result{{.worldId = m_kitchen.world, .kitchenId = m_kitchen.number, .level = lv, .star = 1},
                                  person * Deals + games++};
                    Play(m_player, result);
                    won = result.won ? won + 1 : 0;
                }
                gamesToIt.push_back(games);
            }
            Print({{"box", box}, {"games", gamesToIt}});
        }
    }

    void Print(nlohmann::json report) const
    {
        report.update({{"player", m_player.name}, {"world", m_kitchen.world}, {"kitchen", m_kitchen.number}});
        if (m_kitchen.type != LevelType::Main) report["event"] = NameOf(m_kitchen.type);
        std::cout << report << std::endl;
    }

    // What all levels of the kitchen pay, in relation to the cost of all its upgrades. The levels that weren't played are taken
    // to pay as much for each guest as these.
    float ShareOfUpgrades(const std::vector<Result>& results) const
    {
        float coins = 0, served = 0, allGuests = 0, cost = 0;
        for (const Result& result : results)
        {
            coins += result.coins;
            served += GuestsOf(result.level.level);
        }
        for (int lv = 1; lv <= m_kitchen.levels; lv++) allGuests += GuestsOf(lv);
        for (const CF6& upgrade : fight.FightConfig()->GetUpgradeConfigList())
            cost += upgrade.priceOfSecondStar + upgrade.priceOfThirdStar;
        return coins / served * allGuests / cost;
    }

    float GuestsOf(int lv) const
    {
        constexpr float SecondsPerGuest = 5;
        const CF2_1& row = *fight.FightConfig()->GetLevelConfigByLevelStar(lv, 1);
        return row.m == Enum_CF2_1_m::TimeMode ? row.m1 / SecondsPerGuest : row.m1;
    }

    const Kitchen& m_kitchen;
    const Player& m_player;
    Check m_check;
};

// Suites run side by side, so each kitchen has one for each player: LevelsTest_1_2_careful, LevelsTest_DiningCar_1_2_careful.
void RegisterBalanceTest(const Player& player, const char* name, BalanceTest::Check check,
                         std::span<const Kitchen> kitchens = Kitchens)
{
    for (const Kitchen& kitchen : kitchens)
    {
        const std::string event = kitchen.type == LevelType::Main ? "" : std::string(NameOf(kitchen.type)) + "_";
        const std::string suite =
            Format("LevelsTest_{0}{1}_{2}_{3}", event, kitchen.world, kitchen.number, player.name);
        testing::RegisterTest(suite.c_str(), name, nullptr, nullptr, __FILE__, __LINE__,
                              [&kitchen, &player, check] { return new BalanceTest(kitchen, player, check); });
    }
}

[[maybe_unused]] const bool AreBalanceTestsRegistered = [] {
    RegisterBalanceTest(Careful, "WinsWithOneStarButRarelyReachesTheThirdGoal",
                        &BalanceTest::WinsWithOneStarButRarelyReachesTheThirdGoal);
    RegisterBalanceTest(Usual, "EarnsItsShareOfTheUpgradesWithFirstStars",
                        &BalanceTest::EarnsItsShareOfTheUpgradesWithFirstStars);
    RegisterBalanceTest(Perfect, "WinsEveryThirdStarInTwoAttempts", &BalanceTest::WinsEveryThirdStarInTwoAttempts);
    RegisterBalanceTest(Clumsy, "WinsNormalLevelsInAFewAttempts", &BalanceTest::WinsNormalLevelsInAFewAttempts);
    RegisterBalanceTest(Average, "WinsMostThirdStars", &BalanceTest::WinsMostThirdStars);
    for (const Player* player : {&Careful, &Usual, &Perfect})
        RegisterBalanceTest(*player, "DISABLED_Report", &BalanceTest::Report);
    for (const Player* player : {&Clumsy, &Usual})
    {
        RegisterBalanceTest(*player, "DISABLED_ReportStars", &BalanceTest::ReportStar<1>);
        RegisterBalanceTest(*player, "DISABLED_ReportStars", &BalanceTest::ReportStar<1>, SeasonKitchens);
    }
    RegisterBalanceTest(Average, "DISABLED_ReportStars", &BalanceTest::ReportStar<3>);
    RegisterBalanceTest(Hesitant, "DISABLED_ReportStars", &BalanceTest::ReportStar<1, /*LastLevel*/ 1>);
    RegisterBalanceTest(Slow, "DISABLED_ReportStars", &BalanceTest::ReportTries);
    RegisterBalanceTest(Leisurely, "DISABLED_ReportStars", &BalanceTest::ReportTries, EventKitchens);
    RegisterBalanceTest(Careful, "WinsEachLevelOfTheEvent", &BalanceTest::WinsEachLevelOfTheEvent, EventKitchens);
    for (const Player* player : {&Careful, &Usual})
        RegisterBalanceTest(*player, "DISABLED_Report", &BalanceTest::ReportTheEvent, EventKitchens);
    return true;
}();
} // namespace
