#include "popups/rewards/RewardQueue.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/core/Singletons.h"
#include "framework/math/ZQMath.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/rewards/RewardClaim.h"
#include "player/rewards/ZQPropHelper.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/rewards/RewardFlights.h"
#include "presentation/input/GlobalEventInterrupter.h"

#include <algorithm>

namespace
{
// Guard: a request's place in the queue.
class Turn
{
public:
    Turn() { Places().push_back(m_place); }

    static bool IsAnyTaken() { return !Places().empty(); }
    bool HasCome() const
    {
        const auto isUncovered = [](const auto& place) { return !place.lock()->isCovered; };
        return std::ranges::find_if(Places(), isUncovered)->lock() == m_place;
    }
    // A view that a dialog has hidden lets others pass, because that dialog may itself be waiting for a reward.
    void SetCovered(bool covered) const { m_place->isCovered = covered; }

private:
    struct Place
    {
        bool isCovered = false;
    };
    struct Line
    {
        std::vector<std::weak_ptr<Place>> places;
    };
    static std::vector<std::weak_ptr<Place>>& Places()
    {
        auto& places = Singletons::The<Line>().places;
        std::erase_if(places, [](const auto& place) { return place.expired(); });
        return places;
    }

    const std::shared_ptr<Place> m_place = std::make_shared<Place>();
};

int DiamondsOf(const RewardReceipt& receipt)
{
    return ZQMath::Saturate(receipt.Reward().diamond +
                            std::ssize(receipt.ExchangedAvatars()) * RewardClaim::DiamondsPerOwnedAvatar);
}

Task<> ShowInTurn(RewardReceipt receipt, RewardQueue::View view)
{
    const CommomRewardData& reward = receipt.Reward();
    const Turn turn;
    if (!turn.HasCome() || RewardFlights::AreAny())
    {
        const CurrencyOwed diamonds(CurrencyType::DIAMOND, DiamondsOf(receipt)), coins(CurrencyType::COIN, reward.coin);
        while (!turn.HasCome()) co_await NextFrame();
        const InputBlock block;
        while (RewardFlights::AreAny()) co_await NextFrame(); // they release the bar as they land
    }
    const CurrencyTouchOff touchOff;
    CurrencyFreeze freeze;
    freeze.Withhold(CurrencyType::DIAMOND, DiamondsOf(receipt));
    freeze.Withhold(CurrencyType::COIN, reward.coin);
    if (const int minutes = reward.PropsDictionary.Count(Props::Item::UnlimitedEnergyOneMinute))
        freeze.Withhold(CurrencyType::THEW, ZQMath::Saturate(minutes * ZQTimeSystem::SecondsPerMinute));

    // It polls, because awaiting a task of the view's would cancel the caller when the view is destroyed.
    const Ref<Node> node = co_await view.open(receipt);
    while (node && !node->IsActive()) co_await NextFrame();
    while (node)
    {
        turn.SetCovered(!node->IsActive());
        co_await NextFrame();
    }
    // Whoever granted the reward may have frozen the bar for this view, without a guard.
    if (CurrencyBar* bar = CurrencyBar::Existing()) bar->ReleaseUnguarded(CurrencyType::ALL);
}
} // namespace

Task<> RewardQueue::Show(RewardReceipt receipt, View view)
{
    co_await ShowInTurn(receipt, view);
    // The turn is over by now: opening packs can complete a set, which shows a reward of its own.
    if (CardPacksIn(receipt.Reward()).empty()) co_return;
    const RewardHooks::CardPacks packs = view.packsToOpen();
    const Completion<bool> opened;
    if (packs.empty() || !RewardHooks::openCardPacks(packs, [opened] { opened.Set(true); })) co_return;
    while (!opened.IsSet()) co_await NextFrame(); // a wait on the clock, so that it ends with the game
}

bool RewardQueue::IsBusy() { return Turn::IsAnyTaken(); }

RewardHooks::CardPacks RewardQueue::CardPacksIn(const CommomRewardData& reward)
{
    RewardHooks::CardPacks packs;
    std::ranges::copy_if(ZQPropHelper::GetAlbumPackPropsIds(), std::back_inserter(packs),
                         [&](Props::Item pack) { return reward.PropsDictionary.Count(pack) > 0; });
    return packs;
}

bool RewardQueue::HasGoods(const CommomRewardData& reward)
{
    return reward.diamond > 0 || reward.coin > 0 || !reward.PropsDictionary.empty();
}
