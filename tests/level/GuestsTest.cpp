#include "framework/assets/ZQGameResManager.h"
#include "level/CookingTest.h"
#include "level/engine/customers/CustomerPlans.h"
#include "level/engine/tables/CF0_7.h"
#include "ui/dialogs/ZQUIDialogManager.h"

// Guests of the small kitchen: they have 40 seconds of patience, like what comes within the first 20, and pay 10 for a 1004,
// 5 for a 1008 and 3 for jam. They walk at the same speed.
class GuestsTest : public CookingTest
{
protected:
    GuestsTest()
    {
        ZQUIDialogManager::SetGameResManager(std::make_shared<ZQGameResManager>()); // for the news of the end
        WriteRows("CF4", R"({"id":1001}, {"id":1002,"d":1003}, {"id":1003,"t":1}, {"id":1004,"s":1,"us":1,"p1":10},
            {"id":1005,"p1":3}, {"id":1006,"s":1,"us":1,"r":"1004;1005"}, {"id":1007}, {"id":1008,"s":1,"us":1,"p1":5})");
        WriteGuests(R"({"id":90,"p":32,"p1":1,"p3":1,"p4":1004})");
    }

    void WriteGuests(const std::string& orders)
    {
        WriteRows(
            "CF1",
            R"({"id":1,"p":21,"p1":1,"p2":40,"p3":50,"p4":10}, {"id":2,"p":22,"p1":1,"p2":5}, {"id":3,"p":11,"p1":1,"p2":99},
            {"id":4,"p":201,"p1":10,"p2":1}, {"id":5,"p":201,"p1":20,"p2":1}, {"id":6,"p":201,"p1":30,"p2":1},
            {"id":7,"p":201,"p1":40,"p2":1}, {"id":10,"p":201,"p1":70,"p2":1}, )" +
                orders);
    }

    // `goal` is 100101 for coins, 100102 for likes and 100103 for dishes.
    void WriteLevel(const std::string& rules, int goal, const std::string& guests = R"("h4":1)")
    {
        WriteRows("CF2_1", R"({"id":11,"lv":1,"s":1,"h1":1,"h1a":1,"h2":1,)" + guests + "," + rules + R"(,"t":)" +
                               std::to_string(goal) + "}");
    }

    // Two plates have a 1004. Guests who sit there from the start: seat, patience, dishes.
    void WriteSeated(const std::vector<std::string>& guests)
    {
        std::string rows = R"({"id":11,"p":2,"p1":30,"p2":1004}, {"id":11,"p":2,"p1":30,"p2":1004})";
        for (const std::string& guest : guests)
        {
            rows += R"(, {"id":11,"p":1)";
            int column = 1;
            for (const std::string_view value : SplitList(guest, ','))
                rows += ",\"p" + std::to_string(column++) + "\":" + std::string(value);
            rows += "}";
        }
        WriteRows("CF2_2", rows);
    }

    // What each does and still wants: "comes, waits 1004 1008".
    std::string Guests() const
    {
        std::string all;
        for (const auto& guest : level.FightData()->CustomerListInFight())
        {
            const bool isComing = guest->Status() == ZQ_Customer_Status::MovingIn;
            const char* does = !guest->IsInFight() ? "goes" : isComing ? "comes" : guest->IsAngry() ? "fumes" : "waits";
            all += (all.empty() ? "" : ", ") + std::string(does);
            if (guest->Order())
                for (const int dish : guest->Order()->GetServeFoodList()) all += " " + std::to_string(dish);
        }
        return all;
    }
};

namespace
{
TEST_F(GuestsTest, ComeOrderLosePatienceAndGo)
{
    WriteLevel(R"("m":100001,"m1":2,"t1":50)", 100101);
    Open();
    const struct
    {
        double seconds;
        const char* guests;
        int shown; // still to come, on the top bar
    } steps[] = {{0.5, "", 2},         {1, "comes", 2},       {3, "waits 1004", 1}, {18, "waits 1004", 1},
                 {3, "fumes 1004", 1}, {16, "fumes 1004", 1}, {3, "goes", 1}};
    for (const auto& step : steps)
    {
        Run(step.seconds);
        EXPECT_EQ(Guests(), step.guests);
        EXPECT_EQ(level.FightData()->GetProgress().GuestsShown, step.shown);
    }
}

struct Serving
{
    const char* what;
    int goal;
    std::vector<std::string> guests; // seat, patience and dishes of those who sit there from the start
    const char *steps, *left;
    int reached, coins, comboCoins;
};
void PrintTo(const Serving& one, std::ostream* out) { *out << one.what; }

constexpr int Coins = 100101, Likes = 100102, Dishes = 100103;
const Serving Servings[] = {
    {"a guest pays for its dish", Coins, {"1,40,1004"}, "30", "goes", 10, 10, 0},
    {"a dish is a dish", Dishes, {"1,40,1004"}, "30", "goes", 1, 10, 0},
    {"who is served in time likes it", Likes, {"1,40,1004"}, "30", "goes", 1, 10, 0},
    {"nobody likes to wait", Likes, {"1,19,1004"}, "30", "goes", 0, 0, 0},
    {"all dishes must come", Likes, {"1,40,1004,1008"}, "30", "waits 1008", 0, 0, 0},
    {"what is on top costs too", Coins, {"1,40,1006"}, "40, 30", "goes", 13, 13, 0},
    {"nobody takes what he hasn't ordered", Coins, {"1,40,1006"}, "30", "waits 1006", 0, 0, 0},
    {"the least patient is first", Coins, {"1,40,1004", "2,20,1004,1008"}, "30", "waits 1004, waits 1008", 10, 10, 0},
    {"one dish serves one guest", Coins, {"1,40,1004", "2,20,1004"}, "30, 30", "waits 1004, goes", 10, 10, 0},
    {"who sees his dish coming stays", Coins, {"1,2,1004"}, "+0.6, 30", "goes", 10, 10, 0},
    {"three in a row", Coins, {"1,40,1004,1004,1008"}, "30, 30.2, 70", "goes", 35, 25, 10},
    {"combos bring no dishes", Dishes, {"1,40,1004,1004,1008"}, "30, 30.2, 70", "goes", 3, 30, 10},
    {"but not slowly", Coins, {"1,40,1004,1004,1008"}, "30, 30.2, +2.3, 70", "goes", 25, 25, 0},
};

class ServingTest : public GuestsTest, public testing::WithParamInterface<Serving>
{
};

TEST_P(ServingTest, BringsTheGoalNearer)
{
    const Serving& is = GetParam();
    WriteSeated(is.guests);
    WriteLevel(R"("m":100001,"m1":9,"t1":50)", is.goal, R"("h3":0)");
    Open();
    Run(1.2); // until the glass is full
    Do(is.steps);
    Run(1);
    const ZQ_FightDataManager::Progress& progress = level.FightData()->GetProgress();
    EXPECT_EQ(Guests(), is.left);
    EXPECT_EQ(progress.Reached, is.reached);
    EXPECT_EQ(progress.BasicCoin, is.coins);
    EXPECT_EQ(progress.CoinCombo, is.comboCoins);
    EXPECT_EQ(logged, std::vector<std::string>{});
}

INSTANTIATE_TEST_SUITE_P(Guests, ServingTest, testing::ValuesIn(Servings));

struct Ending
{
    const char *what, *rules; // columns of the level, with its goal in coins
    std::vector<std::string> guests;
    const char* steps;
    ZQ_FightState how;
    Enum_CF2_1_lc because{};
};
void PrintTo(const Ending& one, std::ostream* out) { *out << one.what; }

constexpr auto GoesOn = ZQ_FightState::Start, Won = ZQ_FightState::WaitEnd, Lost = ZQ_FightState::WaitQuit;
const Ending Endings[] = {
    {"the last guest has brought enough", R"("m":100001,"m1":1,"t1":10)", {"1,40,1004"}, "+3, 30, +1", Won},
    {"or not", R"("m":100001,"m1":1,"t1":11)", {"1,40,1004"}, "+3, 30, +1", Lost},
    {"others may still come", R"("m":100001,"m1":9,"t1":10)", {"1,40,1004"}, "+3, 30, +1", GoesOn},
    {"somebody is still there", R"("m":100001,"m1":2,"t1":10)", {"1,40,1004", "2,40,1004"}, "+3, 30, +1", GoesOn},
    {"time is to be used", R"("m":100002,"m1":9,"t1":10)", {"1,40,1004"}, "+3, 30, +1", GoesOn},
    {"time is up", R"("m":100002,"m1":5,"t1":10)", {"1,40,1004"}, "+3, 30, +3", Won},
    {"too early", R"("m":100002,"m1":5,"t1":20)", {"1,40,1004", "2,40,1004"}, "+3, 30, +4", Lost},
    {"what is served in time counts", R"("m":100002,"m1":5,"t1":10)", {"1,40,1004"}, "+5.2, 30, +1", Won},
    {"and nothing later", R"("m":100002,"m1":5,"t1":10)", {"1,40,1004"}, "+5.9, 30, +1.5", Lost},
    {"nobody may be angry", R"("m":100001,"m1":9,"t1":10,"lc":1)", {"1,3,1004"}, "+4", Lost, Enum_CF2_1_lc::Angry},
    {"nothing may burn", R"("m":100001,"m1":9,"t1":10,"lc":4)", {"1,40,1006"}, "10, +8", Lost, Enum_CF2_1_lc::Burnt},
    {"or be thrown away",
     R"("m":100001,"m1":9,"t1":10,"lc":3)",
     {"1,40,1006"},
     "10, +8, 20, 20, +0.1",
     Lost,
     Enum_CF2_1_lc::Trash},
    {"but elsewhere it may", R"("m":100001,"m1":9,"t1":10,"lc":1)", {"1,40,1006"}, "10, +8, 20, 20, +0.1", GoesOn},
    {"in the last moment nothing is forbidden",
     R"("m":100002,"m1":5,"t1":10,"lc":1)",
     {"1,5,1008", "2,40,1004"},
     "+3, 30.2, +3",
     Won},
};

class EndingTest : public GuestsTest, public testing::WithParamInterface<Ending>
{
};

TEST_P(EndingTest, IsAsTheLevelSays)
{
    const Ending& is = GetParam();
    WriteSeated(is.guests);
    WriteLevel(is.rules, Coins, R"("h3":0)");
    Open();
    Do(is.steps);
    EXPECT_EQ(level.FightState(), is.how) << NameOf(level.FightState());
    EXPECT_EQ(level.LoseConditionType(), is.because);
}

INSTANTIATE_TEST_SUITE_P(Guests, EndingTest, testing::ValuesIn(Endings));

TEST_F(GuestsTest, ComeAgainForAPlayerWhoGoesOn)
{
    WriteSeated({"1,40,1004"});
    WriteLevel(R"("m":100001,"m1":1,"t1":50)", Coins);
    Open();
    Do("10, +3, 30, +0.4");
    ASSERT_TRUE(level.IsPause()) << "he is about to be asked";
    level.OnShowPauseDialog();
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start) << "one question is enough";
    level.FightData()->OnUseItemTryagain(/*wad=*/false, 10);
    Run(2);
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    EXPECT_EQ(level.FightData()->GetProgress().GuestsShown, 3);
    EXPECT_EQ(Guests(), "goes, comes");
}

struct Menu
{
    const char *what, *level, *rows, *orders;
};
void PrintTo(const Menu& one, std::ostream* out) { *out << one.what; }

const Menu Menus[] = {
    {"fixed groups take turns", R"("h3":1)",
     R"({"id":90,"p":32,"p1":1,"p4":1004}, {"id":91,"p":32,"p1":1,"p4":1008}, {"id":92,"p":32,"p1":1,"p4":1006,"p10":1})",
     "1004, 1008, 1006, 1004, 1008, 1006"},
    {"some order the same", R"("h3":1)",
     R"({"id":90,"p":32,"p1":1,"p4":1004,"p7":2}, {"id":91,"p":32,"p1":1,"p4":1008,"p5":1006})",
     "1004, 1004, 1008 1006, 1004, 1004, 1008 1006"},
    {"then come the others", R"("h3":1,"h4":2)",
     R"({"id":90,"p":32,"p1":1,"p4":1004}, {"id":91,"p":32,"p1":2,"p4":1008})", "1004, 1008, 1008, 1008, 1008, 1008"},
    {"a pool is used up before it begins anew", R"("h4":1)",
     R"({"id":90,"p":32,"p1":1,"p8":7,"p9":1}, {"id":91,"p":31,"p1":7,"p2":1004,"p3":2}, {"id":92,"p":31,"p1":7,"p2":1008,"p3":1,"p10":1})",
     "1004, 1004, 1008, 1004, 1004, 1008"},
    {"pools in pools", R"("h4":1)",
     R"({"id":90,"p":32,"p1":1,"p8":7,"p9":2,"p6":1004}, {"id":91,"p":31,"p1":7,"p2":8,"p3":1}, {"id":92,"p":31,"p1":8,"p2":1008,"p3":1})",
     "1008 1008 1004, 1008 1008 1004, 1008 1008 1004, 1008 1008 1004, 1008 1008 1004, 1008 1008 1004"},
};

class MenuTest : public GuestsTest, public testing::WithParamInterface<Menu>
{
};

TEST_P(MenuTest, SaysWhatGuestsOrder)
{
    WriteGuests(GetParam().rows);
    WriteLevel(R"("m":100001,"m1":60,"t1":50)", Coins, GetParam().level);
    Open();
    const auto plans = MakeCustomerPlans(*level.FightData(), *level.FightConfig());
    std::string orders;
    for (std::size_t i = 0; i < 6; i++)
    {
        if (i > 0) orders += ",";
        for (const int dish : plans[i].Foods)
            if (dish > 0) orders += (orders.empty() ? "" : " ") + std::to_string(dish);
    }
    EXPECT_EQ(plans.size(), 120); // more than can come
    EXPECT_EQ(orders, GetParam().orders);
    EXPECT_EQ(logged, std::vector<std::string>{});
}

INSTANTIATE_TEST_SUITE_P(Guests, MenuTest, testing::ValuesIn(Menus));

// Two of them, who come late and not together, but surely.
TEST_F(GuestsTest, SomeAreRare)
{
    ZQ_FightSpecialCustomer rare;
    const auto asksUntilOneComes = [&rare](int guestsBefore, bool isOneThere) {
        for (int asks = 1; asks <= 20; asks++)
            if (rare.GetRandomSpecialCustomerId(guestsBefore, isOneThere) == 901) return asks;
        return 99;
    };
    rare.UpdateSpecialCustomerList({.p4 = 100, .p5 = 2, .p6 = 2, .CustomerIdList = {901}});
    EXPECT_EQ(asksUntilOneComes(4, false), 99);
    EXPECT_LE(asksUntilOneComes(5, false), 6);
    EXPECT_EQ(asksUntilOneComes(6, true), 99);
    EXPECT_LE(asksUntilOneComes(6, false), 7);
    EXPECT_EQ(asksUntilOneComes(7, false), 99);
}
} // namespace
