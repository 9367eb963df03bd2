#include "PlayerTest.h"

#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ClockHooks.h"
#include "player/EnergySystem.h"
#include "player/rewards/ZQRewardHelper.h"

namespace
{

class GUserDataTest : public PlayerTest
{
protected:
    static constexpr int Most = 2147483647;

    struct Case
    {
        std::string what;
        std::function<void()> act;
        std::string content; // of the file, afterwards
        Story told{};
    };
    // Each begins with a new player.
    void Try(const std::vector<Case>& cases)
    {
        for (const auto& [what, act, content, toldThen] : cases)
        {
            user.Clear();
            told.clear();
            act();
            EXPECT_EQ(Content(), content) << what;
            EXPECT_EQ(told, toldThen) << what;
        }
    }
    static void Raise(GameEvent<int> event, int value) { ZQEventDispatcher::DoEventAction(event, value); }
};
} // namespace

TEST_F(GUserDataTest, EveryChangeIsInTheFileAtOnce)
{
    const int diamonds = user.GetConfigValueIntP1(Key::S_Diamond), cookers = user.GetItemCount(Item::UltraCooker);
    EXPECT_EQ(std::pair(diamonds, cookers), std::pair(30, 3));
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Banknote, 7), 7) << "no row";
    EXPECT_EQ(user.GetConfigValueIntP2(Key::PropTimedParams, 109201, -1), -1);

    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{.world = 2}; });
    Try({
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
        {"the richest stays it",
         [&] { user.SetConfigValueIntP1(Key::S_Banknote, Most), Raise(GameEvents::AddBanknote, Most); },
         "k.119005=" + std::to_string(Most)},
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
        {"with two numbers", [&] { user.AddConfigValueIntP3(Key::S_Star, 1, 2, 3); }, "k.119002,p1.1,p2.2=3"},
        {"a text", [&] { user.SetConfigValueStringP1(Key::S_CurrentLanguage, "jp"); }, "k.119020=jp"},
    });
    EXPECT_EQ(Faults(), Story{"AddConfigValueIntP1 value<0!"});
}

TEST_F(GUserDataTest, EnergyHasItsLimits)
{
    const std::string now = std::to_string(ZQTimeSystem::GetTimeStamp());
    const std::string end = std::to_string(ZQTimeSystem::GetTimeStamp() + 600);
    const auto reserve = [&] { user.IncreaseTempThewCostValue(); };
    Try({
        {"a level costs one", [&] { user.CostIthew(1); }, "k.119004=4"},
        {"not more than there is", [&] { Raise(GameEvents::AddEnergy, -10); }, "k.119004=0"},
        {"one more while a level holds one", [&] { reserve(), Raise(GameEvents::AddEnergy, 3); },
         "KEY_TEMP_THEW_COST_VALUE=1 k.119004=6"},
        {"a present stops at the top", [&] { reserve(), EnergySystem::AddEnergy(3); },
         "KEY_TEMP_THEW_COST_VALUE=1 k.119004=5"},
        {"won twice", [&] { user.SubtractTempThewCostValue(); }, "KEY_TEMP_THEW_COST_VALUE=0"},
        {"more than fits", [&] { user.SetCurrentThewValue(6); }, ""},
        {"too expensive", [&] { EXPECT_FALSE(EnergySystem::TryConsume(6)); }, ""},
        {"all reserved",
         [&] {
             user.SetCurrentThewValue(1), reserve();
             EXPECT_FALSE(user.HaveEnoughIthewToPlay());
         },
         "KEY_TEMP_THEW_COST_VALUE=1 k.119004=1"},
        {"for a while all is free",
         [&] {
             reserve(), Raise(GameEvents::AddUnlimitedEnergyTime, 600);
             reserve(), user.CostIthew(1);
         },
         "k.119121=" + end + " k.119123=" + now},
    });

    user.Clear();
    user.AddIthewTime(600, true);
    Wait(500);
    user.AddIthewTime(600);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 700) << "added to what was left";
    Wait(701);
    told.clear();
    EXPECT_FALSE(user.IsIthewInInfinite());
    EXPECT_EQ(told, Story{"清空用户无限体力,当前时间:20260105102001,到期时间:20260105102000,是否为内购无限体力:True"});
    user.AddIthewTime(60);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 60) << "begun anew";
    Wait(-2);
    user.AddIthewTime(60);
    EXPECT_EQ(user.GetIthewTimeSeconds(), 122) << "the phone's clock was a little ahead of the server's";
    Wait(2);
    PlayerStore::CloseAll();
    EXPECT_EQ(user.GetIthewTimeSeconds(), 120) << "this is no early version's";

    // What an early version has left, counted from 2021.
    const auto since2021 =
        static_cast<int>((DateTime(2026, 1, 5, 12) - DateTime(2021, 1, 1)) / std::chrono::seconds(1));
    user.Clear();
    user.SetConfigValueIntP1(Key::UnlimitedEnergyExpireTimestamp, since2021);
    PlayerStore::CloseAll();
    EXPECT_EQ(user.GetIthewTimeSeconds(), 2 * 3600 - 1201);
}

TEST_F(GUserDataTest, EnergyOfAnOldVersionGoesOn)
{
    for (const auto& [energy, afterwards] : {std::pair(1, 3), std::pair(5, 1)})
    {
        user.Clear();
        user.GetDataBase().WriteLong("KEY_THEW_LAST_UPDATE_TIME", ZQTimeSystem::GetTimeStamp() - 2 * 1800 - 60);
        user.SetCurrentThewValue(energy);
        EnergySystem::Instance().Tick();
        if (energy == 5) user.SetCurrentThewValue(1);
        for (int tick = 0; tick < 2; tick++) EnergySystem::Instance().Tick();
        EXPECT_EQ(EnergySystem::GetCurrentEnergy(), afterwards) << "what was full doesn't come back at once";
    }
}

TEST_F(GUserDataTest, RewardsAreWrittenAsTheyAreGranted)
{
    Replace(PlayerHooks::isPassRunning, [] { return true; });
    Replace(PlayerHooks::addPassScore, [&](int score) { told.push_back("pass " + std::to_string(score)); });
    Replace(PlayerHooks::addSeasonScore, [&](int score) { told.push_back("season " + std::to_string(score)); });
    const auto grant = [](CommomRewardData reward, int world = 0) {
        return [=] { ZQRewardHelper::GrantRewards(reward, world); };
    };
    const std::string now = std::to_string(ZQTimeSystem::GetTimeStamp());
    const std::string end = std::to_string(ZQTimeSystem::GetTimeStamp() + 1800);
    const auto since2022 = [](int seconds) {
        return std::to_string((DateTime(2026, 1, 5, 10) - DateTime(2022, 1, 1)) / std::chrono::seconds(1) + seconds);
    };
    Try({
        {"nothing", grant({.coin = -5, .propsDictionary = {{Item::Cake, 0}, {Item::Candy, -2}}, .avatarIds = {7}}), ""},
        {"coins and diamonds",
         grant({.diamond = 5, .coin = 100}),
         "k.119001,p1.1=100 k.119003=35",
         {"CoinsEarned 100", "DiamondsEarned 5"}},
        {"coins of a world", grant({.coin = 100}, 4), "k.119001,p1.4=100", {"CoinsEarned 100"}},
        {"scores", grant({.goldenTicketScore = 7, .seasonPlacementScore = 9}), "", {"pass 7", "season 9"}},
        {"items", grant({.propsDictionary = {{Item::UltraCooker, 2}, {Item::CardPack3Star, 1}}}),
         "k.119102,p1.109101=5 k.119102,p1.109903=1"},
        {"a booster's seconds", grant({.propsDictionary = {{Item::UltraCookerTimed, 600}}}), "k.119105,p1.109201=600"},
        {"an unlimited booster", grant({.propsDictionary = {{Item::DoubleScoreSeconds, 60}}}),
         "k.119106,p1.109150=" + since2022(60) + " k.119107,p1.109150=" + since2022(0)},
        {"unlimited energy, in minutes", grant({.propsDictionary = {{Item::UnlimitedEnergyOneMinute, 30}}}),
         "k.119121=" + end + " k.119123=" + now},
        {"an avatar", grant({.avatarIds = {8011}}),
         "AvatarUnlockedPrefix8011=true AvatarUnlockedTimestampKey8011=" + now},
    });
}

TEST_F(GUserDataTest, UnlimitedBoostersRunUntilTheirTimeAndNotLonger)
{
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
    EXPECT_EQ(user.GetItemUnlimitedDateTime(Item::UltraCookerTimed), DateTime(2026, 1, 5, 10, 20));
    Wait(1103);
    EXPECT_EQ(runs(), std::pair(false, true)) << "a level gets a few seconds more";
    Wait(3);
    EXPECT_EQ(runs(), No);

    user.AddItemUnlimited(Item::UltraCooker, 15 * 3600);
    user.AddItemUnlimited(Item::UltraCooker, 15 * 3600);
    EXPECT_EQ(left(), 20 * 3600) << "more would look like a moved clock";
    EXPECT_EQ(runs(), Yes);

    for (const int zone : {-8 * 3600, 9 * 3600})
    {
        PlayerStore::CloseAll();
        Clock::SetSecondsAheadOfUtc(zone);
        EXPECT_EQ(runs(), Yes) << "a journey takes nothing away";
        EXPECT_EQ(left(), 20 * 3600);
    }

    // The phone's clock is wrong, and the server hasn't said so yet.
    Replace(ClockHooks::networkTimeValid, [] { return false; });
    Wait(-3600);
    EXPECT_EQ(runs(), No);
    Wait(3600);
    EXPECT_EQ(runs(), Yes);
    Replace(ClockHooks::networkTimeValid, [] { return true; });
    Wait(-2);
    for (int look = 0; look < 2; look++)
    {
        EXPECT_EQ(runs(), Yes) << "it was only a little ahead of the server's";
        user.GetItemUnlimitedDateTime(Item::UltraCooker);
    }
    Wait(2);
    EXPECT_TRUE(Faults().empty());

    Wait(-3600);
    EXPECT_EQ(runs(), No);
    Wait(3600);
    EXPECT_EQ(runs(), No) << "who moves the clock loses it";
    EXPECT_EQ(Faults().size(), 1u);
}

TEST_F(GUserDataTest, ItemsOpenOnTheMap)
{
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

TEST_F(GUserDataTest, RemembersItsPlayer)
{
    const std::string guid = user.GetGUID();
    EXPECT_EQ(guid.size(), 39u);
    EXPECT_EQ(guid.substr(0, 3), "VM_");
    PlayerStore::CloseAll();
    EXPECT_EQ(user.GetGUID(), guid);
    user.Clear();
    EXPECT_NE(user.GetGUID(), guid);

    user.UpdateLastPurchaseTime({2026, 2, 3, 4, 5, 6});
    EXPECT_EQ(user.GetLastPurchaseDateTime(), DateTime(2026, 2, 3, 4, 5, 6));
    user.GetDataBase().WriteString("KEY_LAST_PURCHASE_TIMESTAMP", "2026-13-01 00:00:00");
    EXPECT_EQ(user.GetLastPurchaseDateTime(), DateTime());
}
