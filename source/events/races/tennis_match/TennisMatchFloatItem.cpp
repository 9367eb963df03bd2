/*
 * Chooses the look of the icon and the page behind it from the state of the match, and animates a
 * change in what the next win is worth. The collection animation of the base runs first, then the
 * board compares the level last shown here with the current one. Only a difference leads on to the
 * gift and the change of numbers. Both the shown level and the gift's flag are kept by the
 * manager, not by this item.
 */
#include "events/races/tennis_match/TennisMatchFloatItem.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/animation/Animator.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "events/races/tennis_match/TennisMatchPages.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "player/rewards/RewardClaim.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_COMPONENT(TennisMatchFloatItem);

TennisMatchFloatItem::TennisMatchFloatItem() : RaceFloatItem(TheMatch()) {}

void TennisMatchFloatItem::Bind(Binder& b)
{
    RaceFloatItem::Bind(b);
    b.Node("board", _boardAnimator);
    b.Node("board/main/unlimited", _rewardNode);
    b.Node("board/main/unlimited/icon", _rewardIcon);
    b.Node("board/main/txt_old", _levelOld);
    b.Node("board/main/txt_new", _levelNew);
    for (const char* state : {"reward_in", "reward_out", "level"}) b.Animation("board", state);
}

RaceFloatItem::Look TennisMatchFloatItem::CurrentLook() const
{
    if (!Config()->IsAvailable()) return {Time::Over, /*hasRank=*/false};
    const bool isOpened = TheMatch().TennisMatchOpened();
    return {isOpened ? Time::Left : Time::NotJoined, isOpened};
}

void TennisMatchFloatItem::SimulatedTouch()
{
    // Both are needed: a match that was started but has no win yet still leads to the popup.
    if (TheMatch().IsUserStartTennisMatch() && TheMatch().TennisMatchOpened())
        TennisMatchMainPage::Show();
    else
        TennisMatchPopup::Show();
}

bool TennisMatchFloatItem::NeedsRedDot() const
{
    // A prize for the rank doesn't count here, only what else can be claimed.
    return Config()->IsAvailable() && m_race.ExsitNotObtainedAward(/*checkRankingReward=*/false);
}

// ---- what the next win is worth

Task<> TennisMatchFloatItem::CheckCollectionAnimation()
{
    co_await RaceFloatItem::CheckCollectionAnimation();
    co_await CheckBoardAnimation();
}

Task<> TennisMatchFloatItem::CheckBoardAnimation()
{
    const int before = TheMatch().GetLastFloatUserLevel(), now = TheMatch().GetUserLevel();
    _levelOld->SetText("×" + std::to_string(before));
    _levelNew->SetText("×" + std::to_string(now));
    _rewardNode->SetActive(false);
    // After a win at level 1 the texts read "×1" and "×5". A broken streak is a difference too, so
    // the board also plays on the way down.
    if (before == now) co_return;
    co_await ShowReward();
    // Stored ahead of the last animation, so the same change isn't played again if that one is cut
    // short.
    TheMatch().UpdateLastFloatUserLevel(now);
    co_await ZQAnimatorExt::PlayAsync(*_boardAnimator, "level");
}

Task<> TennisMatchFloatItem::ShowReward()
{
    constexpr int GiftMinutes = 15;
    constexpr float UntilBoardGoesOn = 1;
    // Held until the coroutine ends, so it spans the animations below as well as the claim.
    const CurrencyFreeze freeze;
    const auto receipt =
        RewardClaim::Claim({.PropsDictionary = {{Props::Item::UnlimitedEnergyOneMinute, GiftMinutes}}}, [] {
            // Test and flag belong together in the claim: once the flag is set, later changes of
            // level get no receipt and skip the gift.
            if (TheMatch().TennisMatchRewardObtained()) return false;
            TheMatch().SetTennisMatchRewardObtained(true);
            return true;
        });
    if (!receipt) co_return;
    _rewardNode->SetActive(true);
    co_await ZQAnimatorExt::PlayAsync(*_boardAnimator, "reward_in");
    _rewardNode->SetActive(false);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::TennisUnlimitedEnergy30m);
    // There may be no bar. The flight is left out then, but the board keeps its timing.
    const CurrencyBar* bar = CurrencyBar::Existing();
    using namespace ZQIconAnimationHelper;
    if (bar && HasAny(bar->CurrentDisplayType(), CurrencyType::THEW)) // card packs that open meanwhile hide it
        ShowPropsFlyAnimation(nullptr, _rewardIcon->GetSprite(), _rewardIcon->GetNode().Position().xy(),
                              PropTarget::Energy);
    co_await Seconds(UntilBoardGoesOn);
    co_await ZQAnimatorExt::PlayAsync(*_boardAnimator, "reward_out");
}
