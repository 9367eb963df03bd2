/*
 * Adjusts a reward to the events running now: tickets, items and scores that no event can use are
 * dropped or turned into diamonds and coins. BuildRewardData does this for one reward, and
 * operator+ applies it to the sum of two. Both rely on one shared RunningEvents, which is
 * refreshed at most once a frame, so an event that ends within a frame is noticed in the next.
 */
#include "player/rewards/CommomRewardData.h"

#include "config/CD0_GConfig_Helper.h"
#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "framework/math/ZQMath.h"
#include "player/PlayerHooks.h"

#include <algorithm>
#include <map>

namespace
{
using Item = Props::Item;

// Which events can use their tickets and scores, as of `frame`.
struct RunningEvents
{
    // No real frame is expected to have this number, so the first refresh always asks the hooks.
    std::uint64_t frame = ~0ull;
    bool pass = false, season = false, isWheelComplete = false;

    bool Uses(Item item)
    {
        // Each item's hook is asked once and the answer kept until Forget, which a new frame
        // triggers.
        const auto [found, isNew] = m_answers.try_emplace(item);
        if (isNew) found->second = PlayerHooks::isEventRunning(item);
        return found->second;
    }
    void Forget() { m_answers.clear(); }

private:
    std::map<Item, bool> m_answers;
};

// The sum is made in 64 bits and then clamped, so a huge reward can't wrap around to a negative
// amount.
void AddTo(int& amount, std::int64_t more) { amount = ZQMath::Saturate(amount + more); }
} // namespace

void CommomRewardData::RefreshCachedManagerStates()
{
    RunningEvents& events = Singletons::The<RunningEvents>();
    if (std::exchange(events.frame, Clock::Frame()) == Clock::Frame()) return;
    events.pass = PlayerHooks::isPassRunning();
    events.season = PlayerHooks::isSeasonRunning();
    events.isWheelComplete = PlayerHooks::isSeasonWheelComplete();
    events.Forget();
}

int CommomRewardData::DiamondsForSeasonScore(int score)
{
    constexpr float DiamondsPerSeasonScore = 0.2f;
    // The cast cuts off the fraction: a score of 7 gives 1.4 and so 1 diamond, and a score of 4
    // gives none.
    return static_cast<int>(static_cast<float>(score) * DiamondsPerSeasonScore);
}

CommomRewardData CommomRewardData::BuildRewardData(CommomRewardData reward)
{
    RefreshCachedManagerStates();
    RunningEvents& running = Singletons::The<RunningEvents>();
    // Unlike the season score below, this one is dropped without compensation.
    if (!running.pass) reward.goldenTicketScore = 0;
    // Loops over a copy, because Remove changes the dictionary during the loop.
    for (const auto& [item, count] : Props(reward.PropsDictionary))
    {
        const CD0_GConfig* row = CD0_GConfig_Helper::Instance().GetItem(static_cast<int>(item));
        if (!row || !row->IsOfEvent() || running.Uses(item)) continue;
        AddTo(reward.diamond, std::int64_t{count} * row->DiamondsAtRest());
        AddTo(reward.coin, std::int64_t{count} * row->CoinsAtRest());
        reward.PropsDictionary.Remove(item);
    }
    // The exchange zeroes the score as it is converted, so building the same reward again can't
    // pay it twice.
    if (reward.seasonPlacementScore > 0 && (!running.season || running.isWheelComplete))
        AddTo(reward.diamond, DiamondsForSeasonScore(std::exchange(reward.seasonPlacementScore, 0)));
    return reward;
}

CommomRewardData operator+(CommomRewardData a, const CommomRewardData& b)
{
    AddTo(a.diamond, b.diamond);
    AddTo(a.coin, b.coin);
    AddTo(a.goldenTicketScore, b.goldenTicketScore);
    AddTo(a.seasonPlacementScore, b.seasonPlacementScore);
    for (const auto& [item, count] : b.PropsDictionary) a.PropsDictionary.Add(item, count);
    for (const int avatar : b.AvatarIds)
        if (std::ranges::count(a.AvatarIds, avatar) == 0) a.AvatarIds.push_back(avatar);
    // Scores are added before conversion, so rounding applies to the total: 3 + 3 gives 1 diamond,
    // where each 3 alone would give none.
    return CommomRewardData::BuildRewardData(std::move(a));
}
