#include "popups/rewards/RewardQueue.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/core/Singletons.h"
#include "framework/math/ZQMath.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/rewards/RewardClaim.h"
#include "player/rewards/ZQPropHelper.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/rewards/RewardFlights.h"
#include "popups/rewards/RewardHooks.h"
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

// On a view that card packs follow.
class CardPacksNext final : public Component
{
public:
    Completion<bool> isCollected, isCovered;
};

int DiamondsOf(const RewardReceipt& receipt)
{
    return ZQMath::Saturate(receipt.Reward().diamond +
                            std::ssize(receipt.ExchangedAvatars()) * RewardClaim::DiamondsPerOwnedAvatar);
}

bool HasCardPacks(const CommomRewardData& reward)
{
    return std::ranges::any_of(ZQPropHelper::GetAlbumPackPropsIds(),
                               [&](Props::Item pack) { return reward.PropsDictionary.Count(pack) > 0; });
}

// Gives the view if it is still there, and waits for its card packs.
Task<Ref<Node>> ShowInTurn(RewardReceipt receipt, RewardQueue::View view)
{
    const CommomRewardData& reward = receipt.Reward();
    const Turn turn;
    if (!turn.HasCome() || RewardFlights::AreAny())
    {
        const CurrencyOwed diamonds(CurrencyType::DIAMOND, DiamondsOf(receipt)),
            coins(CurrencyType::COIN, reward.coin, view.coinWorld);
        while (!turn.HasCome()) co_await NextFrame();
        const InputBlock block;
        while (RewardFlights::AreAny()) co_await NextFrame(); // they release the bar as they land
    }
    const CurrencyTouchOff touchOff;
    CurrencyFreeze freeze;
    freeze.Withhold(CurrencyType::DIAMOND, DiamondsOf(receipt));
    freeze.Withhold(CurrencyType::COIN, reward.coin, view.coinWorld);
    if (const int minutes = reward.PropsDictionary.Count(Props::Item::UnlimitedEnergyOneMinute))
        freeze.Withhold(CurrencyType::THEW, ZQMath::Saturate(minutes * ZQTimeSystem::SecondsPerMinute));

    // Polls, because awaiting a task of the view's would cancel the caller when the view is destroyed.
    const Ref<Node> node = co_await view.open(receipt);
    const Ref<CardPacksNext> packs = node && HasCardPacks(reward) ? &node->Add<CardPacksNext>() : nullptr;
    while (node && !node->IsActive()) co_await NextFrame();
    while (node && !(packs && packs->isCollected.IsSet()))
    {
        turn.SetCovered(!node->IsActive());
        co_await NextFrame();
    }
    // The map shows the energy from before a lost level until the heart breaks. A gift that comes first ends that, too.
    if (CurrencyBar* bar = CurrencyBar::Existing()) bar->ReleaseUnguarded(CurrencyType::ALL);
    co_return node;
}
} // namespace

Task<> RewardQueue::Show(RewardReceipt receipt, View view)
{
    const Ref<Node> node = co_await ShowInTurn(receipt, view);
    // The turn is over by now: opening packs can complete a set, which shows a reward of its own.
    if (!HasCardPacks(receipt.Reward())) co_return;
    const RewardHooks::CardPacks packs = RewardHooks::ownedCardPacks();
    const Completion<bool> shown, opened;
    if (packs.empty() ||
        !RewardHooks::openCardPacks(packs, [shown] { shown.Set(true); }, [opened] { opened.Set(true); }))
        opened.Set(true);
    while (!shown.IsSet() && !opened.IsSet()) co_await NextFrame();
    if (node) node->Get<CardPacksNext>()->isCovered.Set(true);
    while (node || !opened.IsSet()) co_await NextFrame();
}

Task<> RewardQueue::UntilCovered(Node& view)
{
    const auto* packs = view.Get<CardPacksNext>();
    if (!packs) co_return;
    packs->isCollected.Set(true);
    co_await packs->isCovered;
}

bool RewardQueue::IsBusy() { return Turn::IsAnyTaken(); }

bool RewardQueue::HasGoods(const CommomRewardData& reward)
{
    return reward.diamond > 0 || reward.coin > 0 || !reward.PropsDictionary.empty();
}
