/*
 * Runs the candy event's item on the map. CheckCollectionAnimation is its main sequence: it shows
 * the new candies, lets the bar catch up, opens the card packs and, if the event is over by then,
 * has the map's floats refreshed. Each stage is awaited, so they don't overlap. Touches lead to
 * one of the event's popups or to the tip for the next reward.
 */
#include "events/collection/candy_factory/map/CDFFloatItem.h"

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "events/collection/candy_factory/map/CDFPopup.h"
#include "events/collection/candy_factory/map/CDFProgress.h"
#include "events/collection/candy_factory/map/CDFRewardTipView.h"
#include "events/collection/candy_factory/map/CDFRewardsPopup.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "framework/scene/ZQGameUtil.h"
#include "popups/rewards/RewardHooks.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(CDFFloatItem);

void CDFFloatItem::Bind(Binder& b)
{
    FloatItem::Bind(b);
    b.Button("", this, &CDFFloatItem::OnButtonClicked, {.scale = false});
    b.Node("bg/bar", _progress);
    b.Node("rewardTipView", m_TipView);
    b.Node("candy/number", _collectCount);
    b.Animation("", Collects);
    b.Button("bg/bar/propsItem", this, &CDFFloatItem::OnRewardTouched, {.scale = false});
}

void CDFFloatItem::UpdateItem(PopupDataConfig& config)
{
    FloatItem::UpdateItem(config);
    _progress->UpdateView();
}

// Needs no item on the map, as it reads only the manager; the level's left icon uses it too. The
// first candy switches the target from CDFPopup to the rewards.
void CDFFloatItem::SimulatedTouch()
{
    if (TheCandies().GetUserCurrentCandy() < 1)
        CDFPopup::Show();
    else
        CDFRewardsPopup::Show();
}

void CDFFloatItem::OnRewardTouched()
{
    const CDFRewardConfig* target = TheCandies().GetCurrentTargetRewardConfig();
    // With no milestone left, or one that the tip isn't meant for, the touch counts as one on the
    // item itself.
    if (target && CDFRewardTipView::IsFor(*target)) return m_TipView->ShowTips();
    OnButtonClicked();
}

// The bar may have been interrupted the last time, and then goes on without new candies.
Task<> CDFFloatItem::CheckCollectionAnimation()
{
    if (!TheCandies().IsProgressDue()) co_return;
    if (const int count = TheCandies().GetActivityCollectCount(); count > 0) co_await ShowCollectedCandies(count);
    co_await _progress->UpdateProgress();
    co_await OpenCardPacks();
    // Asked only after the waits, because the event's state may have changed during them.
    if (!TheCandies().IsActAvailable()) ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

Task<> CDFFloatItem::ShowCollectedCandies(int count)
{
    constexpr float UntilCandiesArrive = 0.5f;
    _collectCount->SetText(std::to_string(count));
    // Isn't awaited, so the delay runs beside the animation and the sound comes half a second
    // after its start.
    ZQGameUtil::DelaySeconds(*this, UntilCandiesArrive,
                             [] { ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::CandyFactoryCandyToUi); });
    co_await ZQAnimatorExt::PlayAsync(*m_animator, Collects);
}

Task<> CDFFloatItem::OpenCardPacks()
{
    const RewardHooks::CardPacks packs = RewardHooks::ownedCardPacks();
    // The callback holds a copy, which shares its state with the one awaited here.
    const Completion<bool> opened;
    // Waits only when the opening was accepted. After a false the callback can't be counted on,
    // and waiting for it could hold up the refresh of the floats.
    if (!packs.empty() && RewardHooks::openCardPacks(packs, {}, [opened] { opened.Set(true); })) co_await opened;
}
