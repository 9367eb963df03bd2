/*
 * Tests the player's store: amounts, items, energy, timed periods, rewards, unlocks and the guid.
 * Many tests are tables of cases that act on an emptied store and then compare the saved content
 * and the events raised. The others move the clock with Wait and switch networkTimeValid, so that
 * the same period is seen by a phone's clock that is ahead, behind or in another zone, and by the
 * server's time. Where a test calls onServerTime, it sets networkTimeValid first, since the call
 * settles periods that were won or suspended while the time was unproven.
 */
#include "PlayerTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ClockHooks.h"
#include "player/EnergySystem.h"
#include "player/rewards/ZQRewardHelper.h"

namespace
{

class GUserDataTest : public PlayerTest
{
protected:
    static constexpr int MaxInt = 2147483647;

    // A case without reports expects that nothing was raised, and empty content means that nothing
    // was written.
    struct Case
    {
        std::string what;
        std::function<void()> act;
        std::string content; // of the file, afterwards
        Story reported{};
    };
    // Runs each case on an empty store.
    void RunCases(const std::vector<Case>& cases)
    {
        for (const auto& [what, act, content, expectedReports] : cases)
        {
            // Defaults don't appear in the content, so after this the file holds just what the
            // case wrote.
            user.Clear();
            reported.clear();
            act();
            EXPECT_EQ(Content(), content) << what;
            EXPECT_EQ(reported, expectedReports) << what;
        }
    }
    static void Raise(GameEvent<int> event, int value) { ZQEventDispatcher::DoEventAction(event, value); }
};
} // namespace

TEST_F(GUserDataTest, EveryChangeIsInTheFileAtOnce)
{
    // Both amounts come from the game's table, as nothing has been saved yet. The second argument
    // of the getter is used when the table has no row either.
    const int diamonds = user.GetConfigValueIntP1(Key::S_Diamond), cookers = user.GetItemCount(Item::UltraCooker);
    EXPECT_EQ(std::pair(diamonds, cookers), std::pair(30, 3));
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Banknote, 7), 7) << "no row";
    EXPECT_EQ(user.GetConfigValueIntP2(Key::PropTimedParams, 109201, -1), -1);

    // Coins are kept per world, and an event names none, so they go to the world of the latest
    // level, here 2.
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{.world = 2}; });
    // Changes start from the table's defaults: 30 diamonds and 5 make 35, written as one entry.
    // Taking 50 from 30 stops at 0 but reports the 50 asked for. Adding 0 writes nothing, and a
    // sum beyond MaxInt stays at MaxInt. Clearing a booster writes zeros for its two times instead
    // of deleting them, and the counted item's id is enough to find them.
    RunCases({
        {"reading writes nothing", [&] { user.GetConfigValueIntP1(Key::S_Diamond); }, ""},
        {"diamonds", [&] { Raise(GameEvents::AddDiamond, 5); }, "k.119003=35", {"DiamondsEarned 5"}},
        {"spent",
         [&] { Raise(GameEvents::AddDiamond, -10); },
         "k.119003=20",
         {"DiamondsSpent 10", "diamonds: 30 to 20"}},
        {"more than there is",
         [&] { user.AddConfigValueIntP1(Key::S_Diamond, -50); },
         "k.119003=0",
         {"DiamondsSpent 50"}},
        {"nothing", [&] { user.AddConfigValueIntP1(Key::S_Diamond, 0); }, ""},
        {"saturates",
         [&] { user.SetConfigValueIntP1(Key::S_Banknote, MaxInt), Raise(GameEvents::AddBanknote, MaxInt); },
         "k.119005=" + std::to_string(MaxInt)},
        {"coins of the latest world", [&] { Raise(GameEvents::AddCoin, 50); }, "k.119001,p1.2=50", {"CoinsEarned 50"}},
        {"coins of another",
         [&] { user.AddConfigValueIntP2(Key::S_Coin, 3, -5); },
         "k.119001,p1.3=0",
         {"CoinsSpent 5"}},
        {"an item", [&] { user.AddItemCount(Item::UltraCooker, 2); }, "k.119102,p1.109101=5"},
        {"an item used",
         [&] { user.AddItemCount(Item::UltraCooker, -1); },
         "k.119102,p1.109101=2",
         {"109101 used: 3 to 2"}},
        {"a skip", [&] { user.AddItemCount(Item::SkipAd, 1); }, "k.119102,p1.109141=1", {"skip chances"}},
        {"two indices", [&] { user.AddConfigValueIntP3(Key::S_Star, 1, 2, 3); }, "k.119002,p1.1,p2.2=3"},
        {"a text", [&] { user.SetConfigValueStringP1(Key::S_CurrentLanguage, "jp"); }, "k.119020=jp"},
        {"deleting keys",
         [&] {
             // Fills two indices for each kind of key, so that one can be deleted and the other
             // must remain.
             for (const int index : {1, 2})
             {
                 user.SetConfigValueIntP2(Key::S_Coin, index, 7);
                 user.SetConfigValueIntP3(Key::S_Star, 1, index, 7);
                 user.SetConfigValueIntP2(Key::PropTimedParams, index, 7);
             }
             user.SetConfigValueIntP1(Key::S_Coin, 7);
             // Deletes the exact key alone: "k.119001" goes, while "k.119001,p1.2" stays.
             GUserData::DeleteKeyP1(user.GetDataBase(), Key::S_Coin);
             GUserData::DeleteKeyP2(user.GetDataBase(), Key::S_Coin, 1);
             GUserData::DeleteKeyP3(user.GetDataBase(), Key::S_Star, 1, 1);
             // Both timed entries begin with this prefix, so neither is left in the content.
             GUserData::DeleteKeyByPrefix(user.GetDataBase(), "k.119105");
         },
         "k.119001,p1.2=7 k.119002,p1.1,p2.2=7"},
        {"the debug view", [&] { user.SetCanShowDebugView(true); }, "KEY_SHOW_DEBUG_VIEW=true"},
        {"clearing a booster by its counted variant",
         [&] { user.AddItemUnlimited(Item::UltraCooker, 60), user.ClearItemUnlimitedById(Item::UltraCooker); },
         "k.119106,p1.109111=0 k.119107,p1.109111=0"},
        {"an item without a period", [&] { user.ClearItemUnlimitedById(Item::Cake); }, ""},
    });
    // The one fault comes from taking 50 diamonds out of 30. Taking 5 coins from none also ends at
    // 0, but without a fault.
    EXPECT_EQ(Faults(), Story{"AddConfigValueIntP1 value<0!"});
}

TEST_F(GUserDataTest, EnergyHasItsLimits)
{
    const std::string now = std::to_string(ZQTimeSystem::GetTimeStamp());
    const std::string end = std::to_string(ZQTimeSystem::GetTimeStamp() + 600);
    const auto reserve = [&] { user.IncreaseTempThewCostValue(); };
    // The maximum is 5. With one unit reserved, the event's 3 units raise the stored value to 6,
    // while EnergySystem::AddEnergy stops at 5 unless clamping is switched off, which gives 8.
    // Setting 6 directly is refused and writes nothing. The reserve doesn't fall below zero, so a
    // second win leaves it at 0.
    RunCases({
        {"a level costs one", [&] { user.CostIthew(1); }, "k.119004=4"},
        {"not more than there is", [&] { Raise(GameEvents::AddEnergy, -10); }, "k.119004=0"},
        {"a reserved unit raises the limit", [&] { reserve(), Raise(GameEvents::AddEnergy, 3); },
         "KEY_TEMP_THEW_COST_VALUE=1 k.119004=6"},
        {"a gift is clamped to the maximum", [&] { reserve(), EnergySystem::AddEnergy(3); },
         "KEY_TEMP_THEW_COST_VALUE=1 k.119004=5"},
        {"unless it may exceed it", [&] { EnergySystem::AddEnergy(3, /*clampToMax=*/false); }, "k.119004=8"},
        {"won twice", [&] { user.SubtractTempThewCostValue(); }, "KEY_TEMP_THEW_COST_VALUE=0"},
        {"more than fits", [&] { user.SetCurrentThewValue(6); }, ""},
        {"too expensive", [&] { EXPECT_FALSE(EnergySystem::TryConsume(6)); }, ""},
        {"all reserved",
         [&] {
             // The single unit is already reserved for a level in progress, so another level can't
             // be started.
             user.SetCurrentThewValue(1), reserve();
             EXPECT_FALSE(user.HaveEnoughIthewToPlay());
         },
         "KEY_TEMP_THEW_COST_VALUE=1 k.119004=1"},
        {"a restart with the last unit has reserved one that isn't there, and what comes in doesn't pay for that",
         [&] {
             // Two units are reserved but just one exists. When a unit comes in, the reserve is
             // cut to 1, so of 2 units one is free to play with.
             user.SetCurrentThewValue(1), reserve(), reserve(), Raise(GameEvents::AddEnergy, 1);
             EXPECT_TRUE(user.HaveEnoughIthewToPlay());
         },
         "KEY_TEMP_THEW_COST_VALUE=1 k.119004=2"},
        {"unlimited energy costs nothing",
         [&] {
             // Starting the unlimited period drops the reserve, and neither the second reserve nor
             // the cost of a level is written while it runs.
             reserve(), Raise(GameEvents::AddUnlimitedEnergyTime, 600);
             reserve(), user.CostIthew(1);
         },
         "k.119121=" + end + " k.119123=" + now},
    });

    user.Clear();
    // The first 600 seconds end at 10:10. After 500 of them 100 are left, and 600 more make 700,
    // ending at 10:20:00.
    user.AddIthewTime(600, true);
    Wait(500);
    user.AddIthewTime(600);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 700) << "added to what was left";
    Wait(701);
    reported.clear();
    EXPECT_FALSE(user.IsIthewInInfinite());
    // The check itself ends the period, one second after its time. The purchase mark of the first
    // part still holds, although the second part was a gift.
    EXPECT_EQ(reported,
              Story{"清空用户无限体力,当前时间:20260105102001,到期时间:20260105102000,是否为内购无限体力:True"});
    user.AddIthewTime(60);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 60) << "a new period";
    // Going back 2 seconds turns the 60 left into 62, to which 60 are added. So small a step must
    // not count as a clock that was set back.
    Wait(-2);
    user.AddIthewTime(60);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 122) << "the phone's clock was a little ahead of the server's";
    Wait(2);
    // Closing the stores forces the next read to come from the file, where an end time has to be
    // told apart from an old version's.
    PlayerStore::CloseAll();
    EXPECT_EQ(user.GetIthewTimeSeconds(), 120) << "not converted as an old version's value";

    // An old version's end time, counted from 2021.
    const auto since2021 =
        static_cast<int>((DateTime(2026, 1, 5, 12) - DateTime(2021, 1, 1)) / std::chrono::seconds(1));
    user.Clear();
    // The end is noon. The waits above add up to 1201 seconds after ten, so two hours less 1201
    // seconds are left.
    user.SetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp, since2021);
    PlayerStore::CloseAll();
    EXPECT_EQ(user.GetIthewTimeSeconds(), 2 * 3600 - 1201);
}

TEST_F(GUserDataTest, AnOldVersionsRegenerationContinues)
{
    for (const auto& [energy, afterwards] : {std::pair(1, 3), std::pair(5, 1)})
    {
        user.Clear();
        // Puts the old base two intervals and a minute back, so two units are due: 1 becomes 3.
        user.GetDataBase().WriteLong("KEY_THEW_LAST_UPDATE_TIME", ZQTimeSystem::GetTimeStamp() - 2 * 1800 - 60);
        user.SetCurrentThewValue(energy);
        EnergySystem::Instance().Tick();
        // The first tick has seen full energy and dropped the old base. Had it been kept, the two
        // units would now be added to this 1.
        if (energy == 5) user.SetCurrentThewValue(1);
        // Ticking twice more shows that the old base doesn't pay out a second time.
        for (int tick = 0; tick < 2; tick++) EnergySystem::Instance().Tick();
        EXPECT_EQ(EnergySystem::GetCurrentEnergy(), afterwards) << "an old base is dropped while energy is full";
    }
}

TEST_F(GUserDataTest, RewardsAreWrittenAsTheyAreGranted)
{
    Replace(PlayerHooks::isPassRunning, [] { return true; });
    Replace(PlayerHooks::addPassScore, [&](int score) { reported.push_back("pass " + std::to_string(score)); });
    Replace(PlayerHooks::addSeasonScore, [&](int score) { reported.push_back("season " + std::to_string(score)); });
    // Returns an action that keeps its own copies of reward and world, since it runs later in
    // RunCases. World 0 stands for the latest one, here world 1.
    const auto grant = [](CommomRewardData reward, int world = 0) {
        return [=] { ZQRewardHelper::GrantRewards(reward, world); };
    };
    const std::string now = std::to_string(ZQTimeSystem::GetTimeStamp());
    const std::string end = std::to_string(ZQTimeSystem::GetTimeStamp() + 1800);
    // Boosters save their times as seconds since the start of 2022, unlike unlimited energy, which
    // saves timestamps as given by GetTimeStamp.
    const auto since2022 = [](int seconds) {
        return std::to_string((DateTime(2026, 1, 5, 10) - DateTime(2022, 1, 1)) / std::chrono::seconds(1) + seconds);
    };
    // Amounts of zero or less and the avatar 7 leave no trace. Counted items add to the default, 3
    // and 2 making 5. Periods save an end and a start: 60 seconds for the booster, while 30 of the
    // one-minute energy items make the 1800 seconds in `end`.
    RunCases({
        {"nothing", grant({.coin = -5, .PropsDictionary = {{Item::Cake, 0}, {Item::Candy, -2}}, .AvatarIds = {7}}), ""},
        {"coins and diamonds",
         grant({.diamond = 5, .coin = 100}),
         "k.119001,p1.1=100 k.119003=35",
         {"CoinsEarned 100", "DiamondsEarned 5"}},
        {"coins of a world", grant({.coin = 100}, 4), "k.119001,p1.4=100", {"CoinsEarned 100"}},
        {"scores", grant({.goldenTicketScore = 7, .seasonPlacementScore = 9}), "", {"pass 7", "season 9"}},
        {"items", grant({.PropsDictionary = {{Item::UltraCooker, 2}, {Item::CardPack3Star, 1}}}),
         "k.119102,p1.109101=5 k.119102,p1.109903=1"},
        {"a booster's seconds", grant({.PropsDictionary = {{Item::UltraCookerTimed, 600}}}), "k.119105,p1.109201=600"},
        {"an unlimited booster", grant({.PropsDictionary = {{Item::DoubleScoreSeconds, 60}}}),
         "k.119106,p1.109150=" + since2022(60) + " k.119107,p1.109150=" + since2022(0)},
        {"unlimited energy, in minutes", grant({.PropsDictionary = {{Item::UnlimitedEnergyOneMinute, 30}}}),
         "k.119121=" + end + " k.119123=" + now},
        {"an avatar", grant({.AvatarIds = {8011}}),
         "AvatarUnlockedPrefix8011=true AvatarUnlockedTimestampKey8011=" + now},
    });
}

TEST_F(GUserDataTest, UnlimitedBoostersRunUntilTheirTimeAndNotLonger)
{
    // The first value is what a screen shows, the second what a level goes by.
    const auto runs = [&] {
        return std::pair(user.HaveItemUnlimited(Item::UltraCooker, GUserData::For::Screen),
                         user.HaveItemUnlimited(Item::UltraCooker));
    };
    const auto left = [&] { return user.GetItemBufSeconds(Item::UltraCookerUnlimited); };
    constexpr std::pair Yes(true, true), No(false, false);
    EXPECT_EQ(runs(), No);
    user.AddItemUnlimited(Item::UltraCooker, 600);
    Wait(100);
    user.AddItemBuf(Item::UltraCookerUnlimited, 600);
    EXPECT_EQ(left(), 1100);
    // The end is 10:20, twice 600 seconds after ten. The timed variant is asked here, so the
    // variants share one period.
    EXPECT_EQ(user.GetItemUnlimitedDateTime(Item::UltraCookerTimed), DateTime(2026, 1, 5, 10, 20));
    // This is 3 seconds past the end, still within a level's extra time; 3 seconds later that is
    // over too.
    Wait(1103);
    EXPECT_EQ(runs(), std::pair(false, true)) << "a level gets a few seconds more";
    Wait(3);
    EXPECT_EQ(runs(), No);

    user.AddItemUnlimited(Item::UltraCooker, 15 * 3600);
    // Thirty hours are asked for in two parts, and the total is cut to twenty.
    user.AddItemUnlimited(Item::UltraCooker, 15 * 3600);
    EXPECT_EQ(left(), 20 * 3600) << "more would count as tampering";
    EXPECT_EQ(runs(), Yes);

    for (const int zone : {-8 * 3600, 9 * 3600})
    {
        // The stores are closed before the zone changes, so the saved times are read again under
        // the new one, as after a restart.
        PlayerStore::CloseAll();
        Clock::SetSecondsAheadOfUtc(zone);
        EXPECT_EQ(runs(), Yes) << "a new time zone takes nothing away";
        EXPECT_EQ(left(), 20 * 3600);
    }
    EXPECT_EQ(Faults(), Story{});
}

TEST_F(GUserDataTest, WhatIsWonAfterAJourneyLengthensWhatRuns)
{
    for (const int zone : {3600, 9 * 3600})
    {
        // From the first zone to the second the local time jumps 8 hours, though no time passes.
        // If ends were compared by local time, the first hour would seem over and 3600 would be
        // left instead of 7200.
        Clock::SetSecondsAheadOfUtc(zone);
        user.AddItemUnlimited(Item::UltraCooker, 3600);
        user.AddIthewTime(3600);
    }
    EXPECT_EQ(user.GetItemBufSeconds(Item::UltraCookerUnlimited), 7200);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 7200);
}

TEST_F(GUserDataTest, SettingTheClockBackNeverReplaysABooster)
{
    constexpr int Hour = 3600;
    // What is left follows from the moment the screen read the booster, not from the clock after
    // it was set back. Half an hour played leaves 1800 seconds, and one more is expected; 60
    // seconds played leave 3540, expected as 3541.
    const struct
    {
        const char* what;
        int played, setBack; // seconds; a screen reads the booster in between
        int left;            // once the server has told the time
    } cases[] = {
        {"while it runs", Hour / 2, Hour / 4, Hour / 2 + 1},
        {"by days", 60, 48 * Hour, Hour - 59},
        {"by an honest clock's error", Hour / 2, 200, Hour / 2 + 1},
    };
    for (const bool isOnline : {true, false})
        for (const auto& [what, played, setBack, left] : cases)
        {
            SCOPED_TRACE(Format("{0}, online: {1}", what, isOnline));
            Replace(ClockHooks::networkTimeValid, [isOnline] { return isOnline; });
            Clock::SetLocalTime({2026, 1, 5, 10});
            logged.clear();
            // Sets the period rather than adding to it, so each pass starts with one hour although
            // the store isn't cleared in between.
            user.SetItemUnlimited(Item::UltraCooker, Hour);
            Wait(played);
            // The result is dropped, as the read is what marks how far the booster has run before
            // the clock goes back.
            user.GetItemUnlimitedDateTime(Item::UltraCooker);
            Wait(-setBack);
            // Offline, a step back of up to 300 seconds is taken for a clock's error and the
            // booster runs on; 900 seconds or two days suspend it. With the server's time it runs
            // in each case.
            EXPECT_EQ(user.HaveItemUnlimited(Item::UltraCooker), isOnline || setBack <= 300);
            Replace(ClockHooks::networkTimeValid, [] { return true; });
            EXPECT_TRUE(user.HaveItemUnlimited(Item::UltraCooker));
            EXPECT_EQ(user.GetItemBufSeconds(Item::UltraCookerUnlimited), left);
        }
}

// An hour of boosters and energy, won at ten.
TEST_F(GUserDataTest, AClockThatIsAheadTakesNothing)
{
    bool isOnline = true;
    Replace(ClockHooks::networkTimeValid, [&] { return isOnline; });
    const auto win = [&] {
        user.AddItemUnlimited(Item::UltraCooker, 3600);
        user.AddIthewTime(3600);
    };
    // Reads the end first, as a screen would, and counts a period that isn't running as 0, so that
    // one pair shows both booster and energy.
    const auto left = [&] {
        user.GetItemUnlimitedDateTime(Item::UltraCooker);
        const int booster = user.HaveItemUnlimited(Item::UltraCooker, GUserData::For::Screen)
                                ? user.GetItemBufSeconds(Item::UltraCookerUnlimited)
                                : 0;
        return std::pair(booster, user.IsIthewInInfinite() ? user.GetIthewTimeSeconds() : 0);
    };
    win();
    isOnline = false;
    Wait(14 * 86400);
    EXPECT_EQ(left(), std::pair(0, 0));
    // The clock returns to ten minutes after the win. The periods looked over while it was two
    // weeks ahead, but that was not proven time, so 3000 of the 3600 seconds are left.
    Wait(-14 * 86400 + 600);
    isOnline = true;
    EXPECT_EQ(left(), std::pair(3000, 3000));
    Wait(3600);
    EXPECT_EQ(left(), std::pair(0, 0));
    // By this clock it is 10:40, before the original end at eleven. The end was already reached
    // under the server's time, so it stays final.
    Wait(-1800);
    EXPECT_EQ(left(), std::pair(0, 0)) << "no clock brings them back";

    isOnline = false;
    // The hour is won while the clock is 240 days ahead. Once the clock is back, the win seems to
    // lie in the future, so it is suspended until onServerTime dates it anew with its full 3600
    // seconds.
    Wait(240 * 86400);
    win();
    Wait(-240 * 86400);
    EXPECT_EQ(left(), std::pair(0, 0)) << "until the server tells the time";
    isOnline = true;
    ClockHooks::onServerTime();
    EXPECT_EQ(left(), std::pair(3600, 3600));

    isOnline = false;
    // Half an hour passes by an unproven clock alone and is taken back again, so the look in
    // between must not use up any of the hour.
    Wait(1800);
    left(); // a screen looks at it
    Wait(-1800);
    isOnline = true;
    ClockHooks::onServerTime();
    EXPECT_EQ(left(), std::pair(3600, 3600));
}

TEST_F(GUserDataTest, WhatIsWonUnderAClockThatIsBehindRunsForAllItsTime)
{
    bool isOnline = false;
    Replace(ClockHooks::networkTimeValid, [&] { return isOnline; });
    user.AddItemUnlimited(Item::UltraCooker, 3600);
    user.AddIthewTime(3600);
    // By the saved dates the hour would have ended 23 hours ago. It was won while the server's
    // time was unknown, so it starts to count when that time arrives.
    Wait(86400);
    isOnline = true;
    ClockHooks::onServerTime();
    EXPECT_TRUE(user.HaveItemUnlimited(Item::UltraCooker));
    EXPECT_EQ(user.GetItemBufSeconds(Item::UltraCookerUnlimited), 3600);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 3600);
}

// Two hours, and on a clock that is two weeks behind another hour. Then the server tells the time.
TEST_F(GUserDataTest, WhatASetBackClockSuspendsIsNeverOverwritten)
{
    constexpr int Hour = 3600, Weeks = 14 * 86400;
    // Two hours are won online and one more under the set-back clock. A purchase makes the whole 3
    // hours run at once. A gift on top of a purchase runs nothing yet, and a gift on top of a gift
    // runs its own hour while the two wait. With the server's time the sum is 3 hours in each
    // case, so no part may replace another.
    const struct
    {
        const char* what;
        bool isFirstBought, isSecondBought;
        int atOnce, later; // seconds
    } cases[] = {
        {"a gift waits with what was bought", true, false, 0, 3 * Hour},
        {"a purchase brings it back", true, true, 3 * Hour, 3 * Hour},
        {"also what was won", false, true, 3 * Hour, 3 * Hour},
        {"a gift after a gift doesn't", false, false, Hour, 3 * Hour},
    };
    for (const auto& [what, isFirstBought, isSecondBought, atOnce, later] : cases)
    {
        SCOPED_TRACE(what);
        bool isOnline = true;
        Replace(ClockHooks::networkTimeValid, [&] { return isOnline; });
        user.Clear();
        user.AddIthewTime(2 * Hour, isFirstBought);
        isOnline = false;
        Wait(-Weeks);
        user.AddIthewTime(Hour, isSecondBought);
        EXPECT_EQ(user.GetIthewTimeSeconds(), atOnce);
        EXPECT_EQ(user.IsIthewInInfinite(), atOnce > 0);
        Wait(Weeks);
        isOnline = true;
        ClockHooks::onServerTime();
        EXPECT_EQ(user.GetIthewTimeSeconds(), later);
    }
}

// Who restarts the game gets the last order before the server's first answer.
TEST_F(GUserDataTest, WhatComesBeforeTheServersFirstAnswerLengthensWhatRuns)
{
    constexpr int Hour = 3600;
    // Covers clocks weeks ahead, ahead by more or less than the running hour, right, slightly
    // behind and far behind. One hour is bought online, two under the wrong clock and one after it
    // is put right.
    for (const int ahead : {14 * 86400, 3 * Hour, Hour / 2, 0, -100, -2 * Hour, -14 * 86400})
    {
        SCOPED_TRACE(ahead);
        bool isOnline = true;
        Replace(ClockHooks::networkTimeValid, [&] { return isOnline; });
        user.Clear();
        const auto buy = [&] {
            user.AddItemUnlimited(Item::UltraCooker, Hour);
            user.AddIthewTime(Hour, /*fromPurchase=*/true);
        };
        buy();
        isOnline = false;
        Wait(ahead);
        buy();
        buy();
        // Three hours have been bought so far, so by the present clock the end may be three hours
        // away at the most. The difference between the clocks must not become part of the period.
        EXPECT_LE(user.GetItemUnlimitedDateTime(Item::UltraCooker),
                  ZQTimeSystem::GetCurrentDateTime() + std::chrono::hours(3));
        // Undoes the earlier wait, so no time has passed since the first purchase and four whole
        // hours have to be left.
        Wait(-ahead);
        buy();
        isOnline = true;
        ClockHooks::onServerTime();
        EXPECT_TRUE(user.HaveItemUnlimited(Item::UltraCooker));
        // A booster may be off by up to 2 seconds here, while energy has to match exactly.
        EXPECT_NEAR(user.GetItemBufSeconds(Item::UltraCookerUnlimited), 4 * Hour, 2);
        EXPECT_EQ(user.GetIthewTimeSeconds(), 4 * Hour);
    }
}

// By a clock that is weeks ahead, the bought hour and then each gift are over when the next one comes. It has also dated their ends.
TEST_F(GUserDataTest, GiftsBeforeTheServersFirstAnswerBringNoWeeks)
{
    constexpr int Hour = 3600, Weeks = 14 * 86400, Gift = 120;
    for (const int bought : {0, Hour})
    {
        SCOPED_TRACE(bought);
        bool isOnline = true;
        Replace(ClockHooks::networkTimeValid, [&] { return isOnline; });
        user.Clear();
        const auto grant = [&](int seconds) {
            user.AddItemUnlimited(Item::UltraCooker, seconds);
            user.AddIthewTime(seconds);
        };
        if (bought > 0) grant(bought);
        isOnline = false;
        Wait(Weeks);
        for (int gift = 0; gift < 3; gift++)
        {
            grant(Gift);
            // One second more than the gift lasts, so that by this clock it is over before the
            // next one is granted.
            Wait(Gift + 1);
        }
        // Takes back the weeks and the three waits of 121 seconds. The clock is again where it was
        // when the hour was bought, so 3600 and three times 120 seconds, 3960, must be left.
        Wait(-Weeks - 3 * (Gift + 1));
        isOnline = true;
        ClockHooks::onServerTime();
        for (const int left : {user.GetItemBufSeconds(Item::UltraCookerUnlimited), user.GetIthewTimeSeconds()})
            EXPECT_EQ(left, bought + 3 * Gift); // no real time has passed
    }
}

TEST_F(GUserDataTest, OnceTheServersTimeWasKnownNoClockSuspendsWhatRuns)
{
    const DateTime server = ZQTimeSystem::GetCurrentDateTime();
    Replace(ClockHooks::networkTimeValid, [] { return false; });
    // The time now is unproven, but the game remembers a time the server once gave. That is enough
    // for periods to keep running under a clock that has moved.
    Replace(ClockHooks::lastKnownServerTime, [&] { return server; });
    // The steps add up: the clock stands right, then 14 days ahead, then 14 days behind. An hour
    // is added at each, and all three must be running at the end.
    for (const int days : {0, 14, -28})
    {
        Wait(days * 86400.0);
        user.AddItemUnlimited(Item::UltraCooker, 3600);
        user.AddIthewTime(3600, /*fromPurchase=*/true);
    }
    EXPECT_TRUE(user.HaveItemUnlimited(Item::UltraCooker) && user.IsIthewInInfinite());
    EXPECT_EQ(user.GetItemBufSeconds(Item::UltraCookerUnlimited), 3 * 3600);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 3 * 3600);
}

TEST_F(GUserDataTest, BoostersHaveVariants)
{
    using enum Enum_CD0_GConfig_data;
    const struct
    {
        // An item without variants, such as Cake, maps to itself in both directions and is not a
        // base item. UltraCooker is one because it has variants. The unlimited variant doesn't
        // count as timed; just the one with seconds in stock does.
        Item item, counted, unlimited;
        bool isBase, isTimed;
    } cases[] = {
        {UltraCooker, UltraCooker, UltraCookerUnlimited, true, false},
        {DoubleProfitUnlimited, DoubleProfit, DoubleProfitUnlimited, false, false},
        {AutoServingTimed, AutoServing, AutoServingUnlimited, false, true},
        {Cake, Cake, Cake, false, false},
        {Item{}, Item{}, Item{}, false, false}, // not the timed double profit, which doesn't exist
    };
    for (const auto& [item, counted, unlimited, isBase, isTimed] : cases)
        EXPECT_EQ(std::tuple(GUserData::GetRealItemEnum(item), GUserData::GetItemUnlimited(item),
                             GUserData::IsBaseItem(item), GUserData::IsBufItem(item)),
                  std::tuple(counted, unlimited, isBase, isTimed))
            << NameOf(item);
}

TEST_F(GUserDataTest, ItemsUnlockWithMapProgress)
{
    // Places are compared by world first: MagicHat opens at level 8 of shop 3 in world 1, and the
    // first level of world 2 is beyond that although its shop and level are lower. The timed
    // variant opens with its base item. SkipAd stays closed even at a very late place.
    const std::tuple<Item, LevelPlace, bool> cases[] = {
        {Item::UltraCooker, {1, 1, 12, 3}, false}, {Item::UltraCookerTimed, {1, 1, 13}, true},
        {Item::MagicHat, {1, 3, 7}, false},        {Item::MagicHat, {1, 3, 8}, true},
        {Item::MagicHat, {2, 1, 1}, true},         {Item::SkipAd, {9, 9, 9}, false},
    };
    for (const auto& [item, place, isOpen] : cases)
    {
        Replace(PlayerHooks::latestLevel, [place = place] { return place; });
        EXPECT_EQ(GUserData::IsItemUnlock(item), isOpen) << NameOf(item);
    }
}

TEST_F(GUserDataTest, KeepsTheGuidAndThePurchaseTime)
{
    const std::string guid = user.GetGUID();
    // The prefix takes 3 characters and the guid's usual text form the other 36.
    EXPECT_EQ(guid.size(), 39u);
    EXPECT_EQ(guid.substr(0, 3), "VM_");
    // The guid has to be in the file by now, as the reopened store must return the same one. After
    // Clear a new one is made.
    PlayerStore::CloseAll();
    EXPECT_EQ(user.GetGUID(), guid);
    user.Clear();
    EXPECT_NE(user.GetGUID(), guid);

    user.UpdateLastPurchaseTime({2026, 2, 3, 4, 5, 6});
    EXPECT_EQ(user.GetLastPurchaseDateTime(), DateTime(2026, 2, 3, 4, 5, 6));
    // There is no month 13, so the text can't be read and the getter falls back to the default
    // DateTime.
    user.GetDataBase().WriteString("KEY_LAST_PURCHASE_TIMESTAMP", "2026-13-01 00:00:00");
    EXPECT_EQ(user.GetLastPurchaseDateTime(), DateTime());
}
