#include "events/collection/candy_factory/map/CDFProgress.h"

#include "engine/animation/Tween.h"
#include "engine/base/Format.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFRewardItem.h"
#include "framework/core/Guarded.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/RewardFlights.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/widgets/ZQTweenProgressBar.h"

REGISTER_COMPONENT(CDFProgress);

namespace
{
float PercentOf(int candies, int needed)
{
    return 100 * Clamp01(static_cast<float>(candies) / static_cast<float>(std::max(needed, 1)));
}

// Guard: the gifts that jump out of the cell. They lie outside the icon, which a rebuild of its strip may destroy meanwhile.
struct JumpingGifts
{
    std::vector<Ref<ZQRewardItem>> cells;
    ~JumpingGifts()
    {
        for (const Ref<ZQRewardItem>& cell : cells)
            if (cell) cell->GetNode().Destroy();
    }
};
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

void CDFProgress::ShowCandies(int candies, int needed)
{
    ProgressNumber = static_cast<float>(std::max(candies, 0));
    _text->SetText(Format("{0}/{1}", std::max(candies, 0), needed));
    _progressBar->SetPercent(PercentOf(candies, needed));
}

// What one win has reached comes in one filling. It is paid before the bar begins to fill, so an interruption neither loses nor
// repeats a reward.
Task<> CDFProgress::UpdateProgress()
{
    TheCandies().ClearActivityCollectCount();
    UpdateView();
    if (const CDFRewardConfig* reached = TheCandies().GetCurrentTargetRewardConfig();
        reached && reached->isAwardAvailable())
    {
        auto freeze = std::make_unique<CurrencyFreeze>();
        std::vector<RewardReceipt> gifts = TheCandies().PayReached();
        if (gifts.empty()) co_return; // the store refuses it
        co_await CountTo(reached->heart, reached->heart);
        co_await HandOut(std::move(gifts), std::move(freeze));
    }
    const CDFRewardConfig* target = TheCandies().GetCurrentTargetRewardConfig();
    if (!target) co_return TheCandies().Finish();
    const int candies = TheCandies().GetUserCurrentCandy();
    if (candies == TheCandies().GetLastAnimatedCandyCount()) co_return;
    TheCandies().UpdateLastAnimatedCandyCount(candies);
    co_await CountTo(candies - TheCandies().GetTotalCandyBeforeCfg(*target), target->heart);
}

Task<> CDFProgress::CountTo(int candies, int needed)
{
    constexpr float CountSeconds = 0.3f;
    const auto show = [this, needed](float shown) {
        ProgressNumber = shown;
        _text->SetText(Format("{0}/{1}", std::lround(shown), needed));
    };
    Tween(*this).Then(ValueTo([this] { return ProgressNumber; }, show, static_cast<float>(candies)), CountSeconds);
    const Completion<bool> isFull;
    _progressBar->SetPercentWithDuration(PercentOf(candies, needed), CountSeconds, [isFull] { isFull.Set(true); });
    co_await isFull;
}

// They jump up side by side, while the cell makes room for the next reward, and fly off. Nobody waits for their landing.
Task<> CDFProgress::HandOut(std::vector<RewardReceipt> gifts, std::unique_ptr<CurrencyFreeze> freeze)
{
    constexpr float Spacing = 120;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::CandyFactoryReward);
    _particle->SetActive(true);
    const Node& cell = _rewardItem->GetNode();
    JumpingGifts copies;
    std::vector<Task<>> jumps;
    for (const RewardReceipt& gift : gifts)
    {
        Node& copy = cell.Copy(&Canvas::Around(cell)->GetNode()); // the strip of icons would cut them off
        copy.SetPosition(cell.Position());
        copy.SetAt(copy.At() - Vec2{Spacing * static_cast<float>(copies.cells.size()), 0});
        auto& item = copy.GetOrAdd<CDFRewardItem>();
        item.SetReward(gift.Reward());
        copies.cells.emplace_back(&item);
        jumps.push_back(item.ShowJump());
    }
    co_await Guarded(_rewardItem->ShowOutAnimation());
    if (!TheCandies().IsAllAwardObtained())
    {
        UpdateView();
        Guarded(_rewardItem->ShowInAnimation());
    }
    for (Task<>& jump : jumps) co_await Guarded(std::move(jump));
    RewardFlights::Begin(copies.cells, std::move(freeze));
    _particle->SetActive(false);
}
