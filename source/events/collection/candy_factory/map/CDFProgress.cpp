/*
 * Shows the player's candies as a share of the current milestone, and pays the milestones that
 * they pass. The manager's counts are running totals, so the candies of the earlier milestones are
 * subtracted before anything is shown. UpdateView draws the last animated count at once;
 * UpdateProgress goes on from there to the real total, with one turn of its loop for each
 * milestone reached. ProgressNumber carries the shown number from one step to the next.
 */
#include "events/collection/candy_factory/map/CDFProgress.h"

#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFRewardItem.h"
#include "framework/core/Guarded.h"
#include "framework/events/ZQEventDispatcher.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/widgets/ZQTweenProgressBar.h"

REGISTER_COMPONENT(CDFProgress);

namespace
{
// 30 of 40 gives 75, and 50 of 40 stays at 100. A milestone that needs 0 counts as needing 1,
// which avoids a division by zero.
float PercentOf(int candies, int needed)
{
    return 100 * Clamp01(static_cast<float>(candies) / static_cast<float>(std::max(needed, 1)));
}
} // namespace

void CDFProgress::Bind(Binder& b)
{
    b.Node("", _progressBar);
    b.Node("propsItem", _rewardItem);
    b.Node("txt_progress", _text);
    b.Node("eff_glow", _particle);
}

void CDFProgress::Created()
{
    BindNode(*this, GetNode());
    ZQEventDispatcher::AddEventAction(AlbumCollectionManager::AlbumCollectionCompleteDelegate, this,
                                      &CDFProgress::OnAlbumCompleted);
}

// From now on, card packs are exchanged.
void CDFProgress::OnAlbumCompleted()
{
    if (const CDFRewardConfig* target = TheCandies().GetCurrentTargetRewardConfig()) UpdateTargetReward(*target);
}

void CDFProgress::UpdateView()
{
    const CDFRewardConfig* target = TheCandies().GetCurrentTargetRewardConfig();
    if (!target) return; // the event is about to end
    UpdateTargetReward(*target);
    ShowCandies(TheCandies().GetLastAnimatedCandyCount() - TheCandies().GetTotalCandyBeforeCfg(*target), target->heart);
}

void CDFProgress::UpdateTargetReward(const CDFRewardConfig& cfg) { _rewardItem->SetReward(cfg.GetRewardData()); }

// The difference is negative when the last count lies below the earlier milestones' total: 100
// counted with 120 before the target gives -20, shown as 0.
void CDFProgress::ShowCandies(int candies, int needed)
{
    ProgressNumber = static_cast<float>(std::max(candies, 0));
    _text->SetText(Format("{0}/{1}", std::max(candies, 0), needed));
    _progressBar->SetPercent(PercentOf(candies, needed));
}

// A filling for each milestone. It is paid before the bar begins to fill, so an interruption neither loses nor repeats a reward.
Task<> CDFProgress::UpdateProgress()
{
    TheCandies().ClearActivityCollectCount();
    const CDFRewardConfig* target = TheCandies().GetCurrentTargetRewardConfig();
    // The target is read again after each payment, so candies that pass several milestones at once
    // are paid one by one.
    for (; target; target = TheCandies().GetCurrentTargetRewardConfig())
    {
        UpdateView();
        if (!target->isAwardAvailable()) break;
        if (!TheCandies().ProcessRewards(*target)) co_return; // the store refuses it
        // Fills to exactly the milestone's need. Any surplus appears in the next turn or in the
        // last count below.
        co_await CountTo(target->heart, target->heart);
        co_await HandOut();
    }
    if (!target) co_return TheCandies().Finish();
    const int candies = TheCandies().GetUserCurrentCandy();
    if (candies == TheCandies().GetLastAnimatedCandyCount()) co_return;
    // Stored before the animation, so one that is cut short is not played again and UpdateView
    // already shows the new count.
    TheCandies().UpdateLastAnimatedCandyCount(candies);
    co_await CountTo(candies - TheCandies().GetTotalCandyBeforeCfg(*target), target->heart);
}

Task<> CDFProgress::CountTo(int candies, int needed)
{
    constexpr float CountSeconds = 0.5f;
    const auto show = [this, needed](float shown) {
        ProgressNumber = shown;
        _text->SetText(Format("{0}/{1}", std::lround(shown), needed));
    };
    // Number and bar take the same half second, but it is the bar's callback that lets the
    // coroutine go on.
    Tween(*this).Then(ValueTo([this] { return ProgressNumber; }, show, static_cast<float>(candies)), CountSeconds);
    const Completion<bool> isFull;
    _progressBar->SetPercentWithDuration(PercentOf(candies, needed), CountSeconds, [isFull] { isFull.Set(true); });
    co_await isFull;
}

// The reward jumps out of its cell, which makes room for the next.
Task<> CDFProgress::HandOut()
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::CandyFactoryReward);
    _particle->SetActive(true);
    const Node& cell = _rewardItem->GetNode();
    // The copy does the jumping, as its animation destroys the node it runs on. The cell itself
    // must stay for the next reward.
    Node& copy = cell.Copy(&GetNode());
    copy.SetPosition(cell.Position());
    Task<> jump = copy.Get<CDFRewardItem>()->ShowCollectAnimation();
    if (TheCandies().IsAllAwardObtained())
        co_await Guarded(std::move(jump));
    else
    {
        // The copy keeps its own jump while the cell moves on. After the last milestone no reward
        // follows, so there the jump itself is awaited.
        std::move(jump).BelongTo(copy);
        co_await Guarded(_rewardItem->ShowOutAnimation());
        // Changes the reward between the exit and the entrance, when the old one has left.
        UpdateView();
        Guarded(_rewardItem->ShowInAnimation());
    }
    _particle->SetActive(false);
}
