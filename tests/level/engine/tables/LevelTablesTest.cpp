/*
 * Checks the lookups and rolls of level tables on rows written in the tests, and what the fight
 * screen derives from screen size, level type and world. The table tests share one order: fill
 * `data`, call CacheData, then query. The screen tests depend on state that outlives a call:
 * InitScreen and SetFightCoinIcon set it, and the getters read it.
 */
#include "SceneTest.h"

#include "engine/drawing/Screen.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "level/engine/tables/CF0_7.h"
#include "level/engine/tables/CF0_8.h"
#include "level/engine/tables/CF1.h"
#include "popups/currency/CurrencyHooks.h"

#include <set>

using LevelTablesTest = SceneTest;

TEST_F(LevelTablesTest, PoolRowsAreGrouped)
{
    CF1::Helper table;
    constexpr Enum_CF1_p Dish = Enum_CF1_p::RandomDishPool, Patience = Enum_CF1_p::PatienceDifficulty;
    // Here p1 is the key of a lookup and p10 the group within it. Pool 5 has groups 1, 1 and 2,
    // hence the sizes 2 and 1. For a patience row, a second use of key 1 is a duplicate, which is
    // logged and leaves row 5 in place.
    const auto row = [](int id, Enum_CF1_p kind, int key, int group = 0) {
        return CF1{.id = id, .kind = kind, .p1 = key, .p10 = group};
    };
    table.data = {row(1, Dish, 5, 1), row(2, Dish, 5, 1),  row(3, Dish, 5, 2),
                  row(4, Dish, 6, 2), row(5, Patience, 1), row(6, Patience, 1)};
    table.CacheData();

    std::vector<std::size_t> sizes;
    for (const CF1::Helper::Rows& group : table.GetParamFood(5)) sizes.push_back(group.size());
    EXPECT_EQ(sizes, (std::vector<std::size_t>{2, 1}));
    EXPECT_EQ(table.GetParamFood(6).size(), 1u);
    EXPECT_TRUE(table.GetParamFood(7).empty());
    EXPECT_EQ(table.GetParam1(1)->id, 5) << "the first one counts";
    EXPECT_EQ(logged, std::vector<std::string>{"CF1 [PatienceDifficulty]重复数据！ID:6,P1:1"});
}

TEST_F(LevelTablesTest, RolledValuesStayInRange)
{
    using Lose = Enum_CF2_1_lc;
    constexpr auto Customers = Enum_CF2_1_m::CustomerMode;
    struct Case
    {
        CF2_1 row;
        int leastGoal, mostGoal;
        Lose firstLose, lastLose;
    };
    // With four customers, a goal of 15 to 20 dishes is cut down to 12 and one of 3 to 9 likes to
    // at most 4, while coins keep their range. TimeMode doesn't cut the 15 dishes despite the same
    // m1, and without t2 the goal is exactly t1.
    const Case cases[] = {
        {{.m = Customers, .m1 = 4, .t = Enum_CF2_1_t::ServeDishes, .t1 = 15, .t2 = 20}, 12, 12, Lose::None, Lose::None},
        {{.m = Customers, .m1 = 4, .t = Enum_CF2_1_t::EarnLikes, .t1 = 3, .t2 = 9}, 3, 4, Lose::None, Lose::None},
        {{.m = Customers, .m1 = 4, .t = Enum_CF2_1_t::EarnCoins, .t1 = 15, .t2 = 20, .lc = Lose::RandomTwo},
         15,
         20,
         Lose::Angry_Burnt,
         Lose::Burnt_Trash},
        {{.m = Enum_CF2_1_m::TimeMode, .m1 = 4, .t = Enum_CF2_1_t::ServeDishes, .t1 = 15, .lc = Lose::RandomOne},
         15,
         15,
         Lose::Angry,
         Lose::Trash},
    };
    for (const auto& [row, leastGoal, mostGoal, firstLose, lastLose] : cases)
    {
        CF2_1::Helper table;
        table.data = {row};
        table.CacheData();
        std::set<Lose> loseConditions;
        for (int i = 0; i < 50; i++)
        {
            // Init rolls on a copy, so each round starts from the row as it is in the table.
            CF2_1 rolled = table.data[0];
            rolled.Init();
            EXPECT_EQ(rolled.m1_Real, 4);
            EXPECT_TRUE(rolled.t1_Real >= leastGoal && rolled.t1_Real <= mostGoal) << rolled.t1_Real;
            loseConditions.insert(rolled.lc_Real);
        }
        // The set is sorted by enum value, so its ends are the lowest and the highest condition
        // rolled. Both must turn up within the 50 rounds, whereas goals are only held to their
        // bounds.
        EXPECT_EQ(std::pair(*loseConditions.begin(), *loseConditions.rbegin()), std::pair(firstLose, lastLose));
    }
}

TEST_F(LevelTablesTest, LookupsFallBackToDefaultRows)
{
    using Kind = Enum_CF0_7_t;
    CF0_7::Helper customers;
    // The most specific row wins: level 5 of kitchen 3 has its own row, and level 6 takes the one
    // for world 2 as a whole. World 1 has no row for special customers, and ComboDefault doesn't
    // stand in for one, hence null, without a log line.
    customers.data = {{.id = 1, .kind = Kind::ComboDefault},
                      {.id = 2, .kind = Kind::ComboKitchen, .world = 1, .kitchen = 12},
                      {.id = 3, .kind = Kind::ComboKitchen, .world = 2, .kitchen = 2},
                      {.id = 4, .kind = Kind::SpecialCustomer, .world = 2},
                      {.id = 5, .kind = Kind::SpecialCustomer, .world = 2, .kitchen = 3, .level = 5}};
    customers.CacheData();
    EXPECT_EQ(customers.GetComboConfig(1, 12)->id, 2);
    EXPECT_EQ(customers.GetComboConfig(2, 2)->id, 3);
    EXPECT_EQ(customers.GetComboConfig(1, 3)->id, 1);
    EXPECT_EQ(customers.GetSpecialCustomerConfigById(2, 3, 5)->id, 5);
    EXPECT_EQ(customers.GetSpecialCustomerConfigById(2, 3, 6)->id, 4);
    EXPECT_EQ(customers.GetSpecialCustomerConfigById(1, 1, 1), nullptr);

    CF0_8::Helper bands;
    bands.data = {{.id = 1}, {.id = 2, .world = 1}};
    bands.CacheData();
    EXPECT_EQ(bands.Get(1, 4, 7)->id, 2);
    EXPECT_EQ(bands.Get(2, 1, 1)->id, 1);
    EXPECT_TRUE(logged.empty());
}

TEST_F(LevelTablesTest, SeatsFitTheScreenUntilTheNextLevel)
{
    EXPECT_EQ(ZQ_FightScreen::CustomerScaleConfig().CInLeft, -11.7f);
    // The layout follows the screen in InitScreen, not on a resize, so the seats stay put while a
    // level runs.
    Screen::SetSize({1600, 1000});
    EXPECT_EQ(ZQ_FightScreen::CustomerScaleConfig().CInLeft, -11.7f) << "resized while a level runs";
    ZQ_FightScreen::InitScreen();
    EXPECT_EQ(ZQ_FightScreen::CustomerScaleConfig().CInLeft, -8.6f);
    Screen::SetSize({1610, 1000});
    EXPECT_FALSE(ZQ_FightScreen::IsPad());
}

TEST_F(LevelTablesTest, EveryIconExists)
{
    for (int lc = 1; lc <= 7; lc++)
        EXPECT_TRUE(Sprite::Exists(ZQ_FightScreen::GetConditionIconAddress(Enum_CF2_1_lc{lc})));
    // There is no icon for RandomOne, which stands for a choice: Init puts a definite condition
    // into lc_Real.
    EXPECT_EQ(ZQ_FightScreen::GetConditionIconAddress(Enum_CF2_1_lc::RandomOne), "");
    for (const auto mode : {Enum_CF2_1_m::CustomerMode, Enum_CF2_1_m::TimeMode})
        EXPECT_TRUE(Sprite::Exists(ZQ_FightScreen::GetModeIconAddress(mode)));
    for (const auto goal : {Enum_CF2_1_t::EarnCoins, Enum_CF2_1_t::EarnLikes, Enum_CF2_1_t::ServeDishes})
        EXPECT_TRUE(Sprite::Exists(ZQ_FightScreen::GetTargetIconAddress(goal)));
}

TEST_F(LevelTablesTest, GuestsPayWithTheCoinOfTheWorldOnScreen)
{
    ZQ_FightScreen::SetFightCoinIcon(LevelType::Main);
    // SetFightCoinIcon ran once, yet the icon changes with the world: GetFightCoinIcon asks
    // worldOnScreen anew at each call.
    for (const auto& [world, coin] : {std::pair{1, "coin"}, {2, "coin_world_2"}})
    {
        Replace(CurrencyHooks::worldOnScreen, [world] { return world; });
        EXPECT_EQ(ZQ_FightScreen::GetFightCoinIcon()->Name(), coin);
    }
}

TEST_F(LevelTablesTest, AnEventWithoutItsCoinIconFallsBackToTheCoin)
{
    ZQ_FightScreen::SetFightCoinIcon(LevelType::Pink);
    EXPECT_TRUE(ZQ_FightScreen::ShowFightCoinIcon());
    // ShowFightCoinIcon tells that the event has no icon of its own, but the getter still returns
    // one, so its result isn't null even then.
    ZQ_FightScreen::SetFightCoinIcon(LevelType::StarChefShow);
    EXPECT_FALSE(ZQ_FightScreen::ShowFightCoinIcon());
    EXPECT_NE(ZQ_FightScreen::GetFightCoinIcon(), nullptr);
}
