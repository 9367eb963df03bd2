/*
 * Loses a level and follows the player from the lose popup into a retry or out of the level. The
 * fixture's counter starts and its list left tell the two ways apart. A retry can be held up
 * twice, by missing energy and by an interstitial ad, and both are controlled here: the energy
 * dialog is replaced by a hook that keeps its action, and ad events are reported by hand.
 */
#include "level/popups/lose/LosePopup.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "level/popups/lose/LosingTest.h"
#include "level/popups/widgets/EnergyCheck.h"
#include "player/stores/GUserFightData.h"
#include "services/Phone.h"
#include "shop/ads/ZQInterstitialAdsManager.h"

namespace
{
class LosePopupTest : public LosingTest
{
protected:
    // Without this, an interstitial could come between a press on retry and the new start. The
    // test about such ads turns them on again.
    LosePopupTest() { GUserData::Instance().RemoveInterstitial(); }

    void Lose(LevelType type = LevelType::Main)
    {
        Open({.type = type});
        level.OnTriggerLose();
        Run(0.6);
    }
};

TEST_F(LosePopupTest, EverySecondLossPointsAtAnUpgradeOrElseABooster)
{
    std::string tips;
    Replace(LoseHooks::showUpgradeTip, [&](Node&, Action<>) { tips += "upgrade"; });
    Replace(LoseHooks::showItemTip, [&](const CF2_1&, ZQ_Com_ItemProp&) { tips += "booster"; });
    WriteRules(R"(,"up":1,"up1":"1_1")");
    for (int loss = 1; loss <= 4; loss++)
    {
        // At the second loss the upgrade named in the rules has 1 star and is pointed at. At the
        // fourth it has 2, so the tip falls back to a booster.
        GUserFightData::Instance().SetUpgradeStar(9, 1, 1, loss <= 2 ? 1 : 2);
        Lose();
        Press("Prop/props_text/btn_describ"); // coming back from another dialog is no new loss
        Press("btn_close");
        tips += ",";
    }
    EXPECT_EQ(tips, ",upgrade,,booster,");
    EXPECT_TRUE(left.empty());
}

TEST_F(LosePopupTest, ARetryWaitsForEnergyAndKeepsThePickedBoosters)
{
    Action<> play;
    Replace(EnergyCheck::showEnergyDialog, [&](Action<> action) { return play = action, true; });
    // The lost run uses up this one unit, so the retry has to ask for energy.
    GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Energy, 1);
    Lose();
    Press("PropsGroup/props4/normal");
    Press("btn_retry/retry", 2);
    ASSERT_TRUE(play);
    EXPECT_EQ(starts, 1);

    ZQUIDialogManager::OnCloseAllDialog();
    play();
    Run(3);
    EXPECT_EQ(starts, 2);
    EXPECT_TRUE(Data().IsUsingItem(Item::AutoServing));
    EXPECT_TRUE(left.empty());
}

TEST_F(LosePopupTest, AnAdThatDoesNotEndHoldsTheRetryForFiveSeconds)
{
    GUserData::Instance().GetDataBase().WriteBool("KEY_REMOVE_INTERSTITIAL", false);
    Replace(PlayerHooks::levelStars, [](int, int, int) { return 1; });
    const auto report = [](ZQAdsEventType type) {
        ZQInterstitialAdsManager::Instance().OnAdsEvent({ZQAdsType::INTERSTITIAL, type});
    };
    Lose();
    Phone::SetAnswers(Phone::Service::Ads, Phone::Answers::Silent);
    Press("btn_retry/retry");
    report(ZQAdsEventType::AD_SHOW);
    Run(4);
    // 4.5 seconds after the tap the popup still ignores its close button. Once the hold is over, a
    // second tap starts the level, and the late AD_CLOSE must not start it again.
    Press("btn_close", 0.6);
    EXPECT_EQ(PopupName(), "ZQ_Popup_Lose");
    Press("btn_retry/retry", 3);
    EXPECT_EQ(starts, 2);
    report(ZQAdsEventType::AD_CLOSE);
    Run(3);
    EXPECT_EQ(starts, 2) << "the first tap mustn't start the level again";
    EXPECT_TRUE(left.empty());

    Lose();
    Press("btn_retry/retry");
    report(ZQAdsEventType::AD_SHOW);
    Run(5);
    // Now the hold has ended, so the close works and also cancels the retry that was waiting for
    // the ad.
    Press("btn_close", 3);
    EXPECT_EQ(left, std::vector{ZQ_FightResultState::Fail});
    EXPECT_EQ(starts, 3) << "nor when the player leaves";

    Action<> play;
    Replace(EnergyCheck::showEnergyDialog, [&](Action<> action) { return play = action, true; });
    GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Energy, 1);
    Lose();
    Press("btn_retry/retry");
    ZQUIDialogManager::OnCloseAllDialog();
    play();
    report(ZQAdsEventType::AD_SHOW);
    Run(4);
    EXPECT_EQ(starts, 4);
    // With the popup closed there is no button left to press, so the retry starts by itself when
    // the hold ends.
    Run(2);
    EXPECT_EQ(starts, 5) << "after a refill, no popup is left to tap at";
}

TEST_F(LosePopupTest, APlayerWhoGotNoRefillCanStillLeave)
{
    ClearForTest(EnergyCheck::showEnergyDialog);
    GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Energy, 1);
    Lose();
    Press("btn_retry/retry");
    // The refused retry must leave the popup with working buttons.
    Press("btn_close");
    EXPECT_EQ(left, std::vector{ZQ_FightResultState::Fail});
}

// As the dining car's: no boosters and no retry.
struct PlainLosePopup final : LosePopup
{
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/lose_frame.prefab";
    PlainLosePopup() : LosePopup(Parts::Result) {}
};

TEST_F(LosePopupTest, AnEventsPopupNeedsOnlyTheFrameAndLeavesHoweverItIsClosed)
{
    ClearForTest(LevelHooks::popups);
    LevelHooks::popups.Add("Yacht", {.lose = LosePopup::Show<PlainLosePopup>});
    Lose(LevelType::Yacht);
    EXPECT_EQ(PopupName(), "LosePopup");
    // The reduced popup lacks the booster and retry parts on purpose, so nothing about it may be
    // logged as missing.
    EXPECT_EQ(
        std::ranges::count_if(logged, [](const std::string& line) { return line.find("PlainLosePopup") != line.npos; }),
        0);
    ZQUIDialogManager::OnCloseAllDialog();
    EXPECT_EQ(left, std::vector{ZQ_FightResultState::Fail});
}
} // namespace
