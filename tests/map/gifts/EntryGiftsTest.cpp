/*
 * Tests the two gifts that can await a player: one for a long absence and one for installing an
 * update. Claim pays a gift that is due and returns its receipt, or nothing; the dialogs' Show is
 * a task that lasts until the player is done with the gift. Time and network come from the
 * schedule fixture, so an absence of days is a jump of its clock.
 */
#include "map/gifts/EntryGifts.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/system/Device.h"
#include "map/gifts/GiftDialog.h"
#include "platform/update/ZQUpdateCheck.h"
#include "popups/rewards/RewardHooks.h"
#include "popups/schedule/ScheduleTest.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/tips/MessageTips.h"

namespace
{
class EntryGiftsTest : public ScheduleFixture
{
protected:
    using enum Props::Item;
    EntryGiftsTest()
    {
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        ZQLanguageManager::Instance().Init();
    }
    // The absence counts from the recorded exit, so the record comes first; negative hours set the
    // clock back.
    static void StayAway(double hours)
    {
        ReturnReward::UpdateExitTime();
        Wait(hours * 3600);
    }
    // Makes the installed version the latest and the recorded one too, which is what a version
    // reward needs to be due.
    static void InstallUpdateWith(ZQVersionConfig config)
    {
        config.latestVersion = Device::AppVersion();
        ZQUpdateCheck::Instance().CurrentVersionConfig = config;
        ZQUpdateCheck::SetUpdatedVersion(config.latestVersion);
    }
};

TEST_F(EntryGiftsTest, TheReturnRewardGrowsWithTheAbsenceAndIsPaidOnce)
{
    const Props small{{UnlimitedEnergyOneMinute, 30}};
    const Props medium{{UnlimitedEnergyOneMinute, 30},
                       {DoubleProfitUnlimited, 300},
                       {UltraCookerUnlimited, 600},
                       {InstantCookUnlimited, 600}};
    const Props large{{UnlimitedEnergyOneMinute, 60},
                      {DoubleProfitUnlimited, 600},
                      {UltraCookerUnlimited, 2700},
                      {InstantCookUnlimited, 1800}};
    // Just beside and at each limit: 72 hours are enough for the small gift, while 144 and 336
    // still give the smaller of the two gifts they divide.
    const std::pair<double, Props> cases[] = {{71.99, {}},      {72, small},   {144, small},
                                              {144.01, medium}, {336, medium}, {336.01, large}};
    for (const auto& [hours, gift] : cases)
    {
        At("2026-02-01");
        StayAway(hours);
        ReturnReward::UpdateExitTime(); // the game was paused before the gift's turn
        EXPECT_EQ(ReturnReward::Claim().value_or(RewardReceipt()).Reward().PropsDictionary, gift) << hours;
        EXPECT_FALSE(ReturnReward::Claim()) << hours;
    }
    EXPECT_TRUE(user.IsIthewInInfinite());
}

TEST_F(EntryGiftsTest, WhoPlaysEachDayInAWindowThatStaysOpenIsntMissed)
{
    ReturnReward::UpdateExitTime();
    for (int day = 1; day <= 4; day++)
    {
        Wait(24 * 3600);
        // On day 3 the recorded exit is 72 hours old, enough for the small gift; nothing is due
        // because each claim counts as a sign of presence.
        EXPECT_FALSE(ReturnReward::Claim()) << day;
    }
}

TEST_F(EntryGiftsTest, TheDevicesClockNeitherPaysNorMovesTheExitTime)
{
    EXPECT_FALSE(ReturnReward::Claim()) << "no exit yet";
    // A record that is no time counts as none.
    user.GetDataBase().WriteString(ReturnReward::KEY_LATEST_EXIT_TIME_KEY, "long ago");
    EXPECT_FALSE(ReturnReward::Claim());
    StayAway(-100);
    EXPECT_FALSE(ReturnReward::Claim()) << "the clock was set back";
    StayAway(100);
    hasNetworkTime = false;
    EXPECT_FALSE(ReturnReward::Claim());
    // Without network time this leaves the exit where it was, so the 100 hours are still due once
    // the network is back.
    ReturnReward::UpdateExitTime();
    hasNetworkTime = true;
    ReturnReward::UpdateExitTime(); // the connection was back before the player paused the game
    EXPECT_TRUE(ReturnReward::Claim());
}

TEST_F(EntryGiftsTest, TheVersionRewardNeedsTheRecordedVersionToBeInstalledAndTheLatest)
{
    const std::string installed = Device::AppVersion();
    const struct
    {
        std::string recorded, latest;
        int diamond;
        bool isDue;
    } cases[] = {{"", installed, 5, false},
                 {"99.0.0", "99.0.0", 5, false},
                 {installed, "99.0.0", 5, false},
                 {installed, installed, 0, false},
                 {installed, installed, 5, true}};
    for (const auto& one : cases)
    {
        ZQUpdateCheck::Instance().CurrentVersionConfig = {.latestVersion = one.latest, .diamond = one.diamond};
        ZQUpdateCheck::SetUpdatedVersion(one.recorded);
        EXPECT_EQ(NewVersionReward::Claim().has_value(), one.isDue) << one.recorded << " " << one.latest;
        // Only a payment clears the record; until then the reward can still fall due.
        EXPECT_EQ(ZQUpdateCheck::getRecordedUpdatedVersion(), one.isDue ? "" : one.recorded);
    }
    // One of the five cases pays: 30 + 5.
    EXPECT_EQ(OwnedDiamonds(), 35);
}

TEST_F(EntryGiftsTest, ADialogAboveTheGiftDoesNotPayItAgain)
{
    StayAway(80);
    const Task<> showing = RerunRewardDialog::Show();
    Run(1);
    const std::string paid = Content();
    // Covers the gift's dialog and, once closed, uncovers it; being shown again mustn't claim
    // again.
    MessageTips::ShowMessage(MessageTips::Sample());
    Run(1);
    ZQUIDialogManager::GetDialog<MessageTips>()->OnClose();
    Run(1);
    EXPECT_EQ(Content(), paid);
    EXPECT_FALSE(showing.IsOver());
    ZQUIDialogManager::GetDialog<RerunRewardDialog>()->OnEscapePressed();
    Run(4);
    EXPECT_TRUE(showing.await_ready());
}

TEST_F(EntryGiftsTest, WithoutItsDialogTheGiftIsPaidAndTheCallerGoesOn)
{
    // Text that is no prefab, so the dialog can't open.
    Write(ZQNewVersionRewardDialog::Prefab, "{<");
    InstallUpdateWith({.diamond = 5});
    const Task<> showing = ZQNewVersionRewardDialog::Show();
    Run(0.5);
    EXPECT_TRUE(showing.await_ready());
    EXPECT_EQ(OwnedDiamonds(), 35);
}

TEST_F(EntryGiftsTest, TheVersionRewardEndsOnlyWhenItsCardPacksAreOpened)
{
    Action<> packsOpened;
    Replace(RewardHooks::ownedCardPacks, [] { return RewardHooks::CardPacks{CardPack4Star}; });
    // Keeps the callback that reports the packs as opened, so the test decides when that happens.
    Replace(RewardHooks::openCardPacks, [&](const RewardHooks::CardPacks&, Action<>, Action<> done) {
        packsOpened = done;
        return true;
    });
    InstallUpdateWith({.props = "109904_1"});
    const Task<> showing = ZQNewVersionRewardDialog::Show();
    Run(1);
    ZQUIDialogManager::GetDialog<ZQNewVersionRewardDialog>()->OnEscapePressed();
    Run(4);
    ASSERT_TRUE(packsOpened);
    EXPECT_FALSE(showing.IsOver());
    packsOpened();
    Run(0.1);
    EXPECT_TRUE(showing.await_ready());
}
} // namespace
