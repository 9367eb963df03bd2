#include "player/rewards/CommomRewardData.h"

#include "engine/time/Clock.h"
#include "framework/math/ZQMath.h"
#include "player/PlayerHooks.h"

#include <algorithm>

namespace
{
using Item = Props::Item;

// Which events can use their tickets and scores. Asked once a frame, however many rewards a screen shows.
struct RunningEvents
{
    std::uint64_t frame = ~0ull;
    bool pass = false, treasureHunt = false, album = false, season = false;

    static const RunningEvents& Now()
    {
        RunningEvents& events = Singletons::The<RunningEvents>();
        if (std::exchange(events.frame, Clock::Frame()) == Clock::Frame()) return events;
        events.pass = PlayerHooks::isPassRunning();
        events.treasureHunt = PlayerHooks::isTreasureHuntRunning();
        events.album = PlayerHooks::isAlbumRunning();
        events.season = PlayerHooks::isSeasonRunning();
        return events;
    }
};

struct Exchange
{
    Item item;
    bool RunningEvents::*event;
    int diamonds, coins; // for each
};
constexpr Exchange Exchanges[] = {
    {Item::TreasureCopperTicket, &RunningEvents::treasureHunt, 0, 0},
    {Item::TreasureSilverTicket, &RunningEvents::treasureHunt, 10, 0},
    {Item::TreasureGoldTicket, &RunningEvents::treasureHunt, 20, 0},
    {Item::CardPack1Star, &RunningEvents::album, 0, 200},
    {Item::CardPack2Star, &RunningEvents::album, 5, 0},
    {Item::CardPack3Star, &RunningEvents::album, 10, 0},
    {Item::CardPack4Star, &RunningEvents::album, 30, 0},
    {Item::CardPack5Star, &RunningEvents::album, 50, 0},
};

void AddTo(int& amount, std::int64_t more) { amount = ZQMath::Saturate(amount + more); }
} // namespace

CommomRewardData CommomRewardData::BuildRewardData(CommomRewardData reward)
{
    const RunningEvents& running = RunningEvents::Now();
    if (!running.pass) reward.goldenTicketScore = 0;
    for (const auto& [item, event, diamonds, coins] : Exchanges)
    {
        if (running.*event) continue;
        const std::int64_t count = reward.propsDictionary.Count(item);
        AddTo(reward.diamond, count * diamonds);
        AddTo(reward.coin, count * coins);
        reward.propsDictionary.Remove(item);
    }
    if (!running.season && reward.seasonPlacementScore > 0)
        AddTo(reward.diamond, std::exchange(reward.seasonPlacementScore, 0) / 5);
    return reward;
}

CommomRewardData operator+(CommomRewardData a, const CommomRewardData& b)
{
    AddTo(a.diamond, b.diamond);
    AddTo(a.coin, b.coin);
    AddTo(a.goldenTicketScore, b.goldenTicketScore);
    AddTo(a.seasonPlacementScore, b.seasonPlacementScore);
    for (const auto& [item, count] : b.propsDictionary) a.propsDictionary.Add(item, count);
    for (const int avatar : b.avatarIds)
        if (std::ranges::count(a.avatarIds, avatar) == 0) a.avatarIds.push_back(avatar);
    return CommomRewardData::BuildRewardData(std::move(a));
}
