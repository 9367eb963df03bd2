#include "popups/rewards/RewardFlights.h"

#include "framework/core/Guarded.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/ZQRewardItem.h"

#include <algorithm>

Task<> RewardFlights::Begin(std::vector<Ref<ZQRewardItem>> cells, std::unique_ptr<CurrencyFreeze>)
{
    constexpr int AboveDialogs = 999;
    const CurrencyBarState bar(CurrencyType::ALL, AboveDialogs, Corner::MiddleLeft); // where the map has it
    std::optional<PackIconShown> pack;
    if (std::ranges::any_of(cells, [](const auto& cell) { return cell->IsPropsReward(); })) pack.emplace();
    std::vector<Task<>> flights;
    for (const Ref<ZQRewardItem>& cell : cells) flights.push_back(cell->ShowCollectAnimation());
    for (Task<>& flight : flights) co_await Guarded(std::move(flight));
}
