#include "player/rewards/CommomRewardData.h"

#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "framework/math/ZQMath.h"
#include "player/PlayerHooks.h"

#include <algorithm>

namespace
{
using Item = Props::Item;

// Which events can use their tickets and scores, as of `frame`.
struct RunningEvents
{
    std::uint64_t frame = ~0ull;
    bool pass = false, treasureHunt = false, album = false, season = false, isWheelComplete = false;
};

struct Exchange
{
    Item item;
    bool RunningEvents::*event;
    int diamonds, coins; // per piece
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

void CommomRewardData::RefreshCachedManagerStates()
{
    RunningEvents& events = Singletons::The<RunningEvents>();
    if (std::exchange(events.frame, Clock::Frame()) == Clock::Frame()) return;
    events.pass = PlayerHooks::isPassRunning();
    events.treasureHunt = PlayerHooks::isTreasureHuntRunning();
    events.album = PlayerHooks::isAlbumRunning();
    events.season = PlayerHooks::isSeasonRunning();
    events.isWheelComplete = PlayerHooks::isSeasonWheelComplete();
}

CommomRewardData CommomRewardData::BuildRewardData(CommomRewardData reward)
{
    constexpr float DiamondsPerSeasonScore = 0.2f;
    RefreshCachedManagerStates();
    const RunningEvents& running = Singletons::The<RunningEvents>();
    if (!running.pass) reward.goldenTicketScore = 0;
    for (const auto& [item, event, diamonds, coins] : Exchanges)
    {
        if (running.*event) continue;
        const std::int64_t count = reward.PropsDictionary.Count(item);
        AddTo(reward.diamond, count * diamonds);
        AddTo(reward.coin, count * coins);
        reward.PropsDictionary.Remove(item);
    }
    if (reward.seasonPlacementScore > 0 && (!running.season || running.isWheelComplete))
    {
        const auto score = static_cast<float>(std::exchange(reward.seasonPlacementScore, 0));
        AddTo(reward.diamond, static_cast<int>(score * DiamondsPerSeasonScore));
    }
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
    return CommomRewardData::BuildRewardData(std::move(a));
}
