/*
 * Plays avatars, frames and player names against a small table of seven rows. The tests act
 * through the singletons AvatarDataManager and ZQRandomName, and read the database directly where
 * what is saved can differ from what is returned. Expiry depends on two things that the tests set
 * apart: the clock, moved by Wait, and whether the network time is valid, which is a replaced
 * hook.
 */
#include "player/PlayerTest.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "config/ZQGameConfigManager.h"
#include "engine/drawing/FontLetters.h"
#include "framework/time/ClockHooks.h"
#include "player/profile/AvatarDataManager.h"
#include "player/profile/ZQRandomName.h"

#include <set>

namespace
{
class ProfileTest : public PlayerTest
{
protected:
    ProfileTest()
    {
        // Has to be written before LoadConfigs reads it. 8011 and 8012 carry both prices, so
        // charging the wrong column would show: 8011 costs 20 diamonds, not 7 coins, and 8012
        // costs 100 coins, not 7 diamonds.
        WriteTable("AvatarConfig", R"({"id":8010,"Type":1001},
            {"id":8011,"Type":1001,"diamon":20,"coin":7,"UnlockType":20001},
            {"id":8012,"Type":1001,"coin":100,"diamon":7,"UnlockType":20002},
            {"id":8013,"Type":1001,"level":"12-2","UnlockType":20003},
            {"id":8014,"Type":1001,"UnlockType":20005,"expireDate":"20260104"},
            {"id":9010,"Type":1002},
            {"id":9101,"Type":1002,"UnlockType":20004,"PurchaseResetType":3001})");
        AddressableAssetManager::Instance().LoadConfigs();
    }
    int Stored(const char* key) { return user.GetDataBase().ReadInt(key); }

    AvatarDataManager& avatars = AvatarDataManager::Instance();
};

TEST_F(ProfileTest, OpponentsWearAnythingButThePlayersSelection)
{
    EXPECT_EQ(avatars.GetAIAvatarIds(), (std::vector{8011, 8012, 8013, 8014}));
    EXPECT_EQ(avatars.GetAIAvatarFrameIds(), std::vector{9101});
    EXPECT_EQ(Stored("SelectedAvatarIdKey"), 8010);
    EXPECT_EQ(Stored("SelectedAvatarFrameIdKey"), 9010);
    avatars.SetSelectedAvatarId(8012);
    EXPECT_EQ(avatars.GetAIAvatarIds(), (std::vector{8010, 8011, 8013, 8014}));
}

TEST_F(ProfileTest, BuyingChargesTheRowsOwnCurrencyOnce)
{
    // One coin short of the price of 8012. The other refusals don't depend on money: 8013 needs a
    // level, 8014 has expired, 8010 has no price and 1 has no row.
    user.SetConfigValueIntP2(Key::S_Coin, 1, 99);
    for (const int refused : {8010, 8012, 8013, 8014, 1}) EXPECT_FALSE(avatars.Buy(refused)) << refused;
    user.SetConfigValueIntP2(Key::S_Coin, 1, 250);
    user.SetConfigValueIntP1(Key::S_Diamond, 50);
    for (const int id : {8011, 8012})
    {
        EXPECT_TRUE(avatars.Buy(id) && avatars.IsAvatarUnlocked(id));
        EXPECT_FALSE(avatars.Buy(id));
    }
    // 50 less 20 and 250 less 100: the refused second Buy has charged nothing.
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Diamond), 30);
    EXPECT_EQ(user.GetConfigValueIntP2(Key::S_Coin, 1), 150);
    EXPECT_EQ(avatars.GetSelectedAvatarId(), 8010);
}

TEST_F(ProfileTest, WhatIsUnlockedIsListedAndIsNewUntilViewed)
{
    const auto listed = [&] { return avatars.GetAvailableConfigsByType(Enum_AvatarConfig_Type::Avatar).size(); };
    avatars.UnlockItemById(1);
    EXPECT_FALSE(avatars.ExistUnViewdUnlockItem());
    EXPECT_EQ(listed(), 4u) << "8014 is no longer offered";
    avatars.UnlockItemById(8014);
    EXPECT_EQ(listed(), 5u);
    EXPECT_TRUE(avatars.ExistUnViewdUnlockItem());
    avatars.GetAvatar(8014)->SetViewed();
    EXPECT_FALSE(avatars.ExistUnViewdUnlockItem());
    // Reaching 12-2 unlocks 8013 without a call of UnlockItemById, and that counts as new as well.
    Replace(PlayerHooks::latestGlobalLevel, [] { return GlobalLevel{12, 2}; });
    EXPECT_TRUE(avatars.ExistUnViewdUnlockItem());
}

TEST_F(ProfileTest, AMonthlyFrameOutlastsAFlightToTheMonthBeforeAndAWrongClock)
{
    // Both cases unlock at a later time than that of the check: 27 days on and then 11 hours back
    // across the start of a month, or with a clock 5000 hours fast that is then put right. Such an
    // unlocking must count as current.
    const std::pair<int, int> cases[] = {{27 * 24, -11}, {5000, -5000}}; // hours to its unlocking, and from there
    for (const auto& [before, after] : cases)
    {
        Wait(before * 3600);
        avatars.UnlockItemById(9101);
        Wait(after * 3600);
        Replace(ClockHooks::networkTimeValid, [] { return true; });
        EXPECT_TRUE(avatars.IsAvatarUnlocked(9101)) << before;
    }
}

TEST_F(ProfileTest, AMonthlyFrameIsNotBackAYearLater)
{
    avatars.UnlockItemById(9101);
    // The calendar month is the same again, so a comparison of months without their years would
    // fail here.
    Wait(365 * 86400);
    EXPECT_FALSE(avatars.IsAvatarUnlocked(9101));
}

TEST_F(ProfileTest, AMonthlyFrameIsTakenOffForGoodOnlyOnNetworkTime)
{
    avatars.UnlockItemById(9101);
    avatars.SetSelectedAvatarFrameId(9101);
    Wait(30 * 86400);
    // Offline has to come first. The default frame is shown then but 9101 stays saved, because the
    // clock may be wrong; with network time the default is saved too.
    for (const bool isOnline : {false, true})
    {
        Replace(ClockHooks::networkTimeValid, [isOnline] { return isOnline; });
        EXPECT_EQ(avatars.GetSelectedAvatarFrameId(), 9010);
        EXPECT_EQ(Stored("SelectedAvatarFrameIdKey"), isOnline ? 9010 : 9101);
    }
    avatars.SetSelectedAvatarFrameId(9999);
    EXPECT_EQ(avatars.GetSelectedAvatarFrameId(), 9999);
    EXPECT_EQ(Faults().size(), 1u);
}

TEST_F(ProfileTest, AMissingNameIsDrawnFromTheChannelsPlayerListAndKept)
{
    const ZQRandomName& names = ZQRandomName::Instance();
    for (const CHANNEL channel : {CHANNEL::ZQ_GOOGLEPLAY, CHANNEL::ZQ_IOS_CN})
    {
        ZQGameConfigManager::Instance().SetChannel(channel);
        avatars.SetUserName("");
        const std::string name = avatars.GetUserName();
        EXPECT_EQ(std::ranges::count(channel == CHANNEL::ZQ_IOS_CN ? names.CN_User() : names.EN_User(), name, &CDRN::n),
                  1);
        EXPECT_EQ(avatars.GetUserName(), name);
    }
}

TEST_F(ProfileTest, AStoredNameThatWouldBeAnEmptyRowIsReplaced)
{
    for (const char* name : {"Nguyễn Đức", "😀 Anna", "料理人"})
    {
        avatars.SetUserName(name);
        EXPECT_EQ(avatars.GetUserName(), name);
    }
    // The last one is a Hangul filler and a zero width joiner, which draw nothing. In the list
    // above, some showable letters beside an emoji were enough.
    for (const char* name : {"😀😀", "  ", "\u3164\u200d"})
    {
        avatars.SetUserName(name);
        EXPECT_NE(avatars.GetUserName(), name);
        EXPECT_TRUE(FontLetters::CanShow(avatars.GetUserName()));
    }
}

TEST_F(ProfileTest, NamesAreSortedIntoFourLists)
{
    ZQRandomName& names = ZQRandomName::Instance();
    // An l of 1 sends a row to the CN lists and other values to the EN lists; a t of 1 means users
    // and other values AI. Hence c, with l 10, joins e in the third list.
    names.Init(R"({"data":[{"id":1,"n":"a","t":1,"l":1}, {"id":2,"n":"b","t":0,"l":1}, {"id":3,"n":"c","t":1,"l":10},
        {"id":4,"n":"d","t":2,"l":2}, {"id":5,"n":"e","t":1,"l":2}]})");
    // Text that can't be parsed leaves the four lists as they were.
    names.Init("{broken");
    std::string sorted;
    for (const auto& list : {names.CN_User(), names.CN_AI(), names.EN_User(), names.EN_AI()})
    {
        for (const CDRN& row : list) sorted += row.n;
        sorted += " ";
    }
    EXPECT_EQ(sorted, "a b ce d ");
}

TEST_F(ProfileTest, DrawnNamesDifferWhileTheListIsLongEnough)
{
    const ZQRandomName& names = ZQRandomName::Instance();
    const int all = static_cast<int>(names.EN_AI().size());
    std::set<std::string> different;
    for (const CDRN& row : names.GetRandom_AI(all - 1)) different.insert(row.n);
    EXPECT_EQ(std::ssize(different), all - 1);
    // More names than the list holds are still delivered, so some must repeat; an empty list gives
    // none, whatever the count.
    EXPECT_EQ(std::ssize(names.GetRandom_AI(all + 5)), all + 5);
    EXPECT_TRUE(ZQRandomName::GetRandomList(3, {}).empty());
}
} // namespace
