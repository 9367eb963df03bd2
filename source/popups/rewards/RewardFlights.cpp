#include "popups/rewards/RewardFlights.h"

#include "framework/core/Guarded.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/rewards/ZQRewardItem.h"

#include <algorithm>

namespace
{
// Also on top of the state of a page that opens meanwhile, and may have no bar.
void KeepBarShown(std::optional<CurrencyBarState>& state)
{
    constexpr int AboveDialogs = 999;
    const CurrencyBar* bar = CurrencyBar::Existing();
    if (!state || (bar && bar->CurrentDisplayType() != CurrencyType::ALL))
        state.emplace(CurrencyType::ALL, AboveDialogs, Corner::MiddleLeft); // where the map has it
}
} // namespace

Task<> RewardFlights::Begin(std::vector<Ref<ZQRewardItem>> cells, std::unique_ptr<CurrencyFreeze>)
{
    std::optional<CurrencyBarState> bar;
    KeepBarShown(bar);
    std::optional<PackIconShown> pack;
    if (std::ranges::any_of(cells, [](const auto& cell) { return cell->FliesIntoKnapsack(); })) pack.emplace();
    std::vector<Task<>> flights;
    for (const Ref<ZQRewardItem>& cell : cells) flights.push_back(cell->ShowCollectAnimation());
    for (Task<>& flight : flights)
    {
        for (; !flight.IsOver(); co_await NextFrame()) KeepBarShown(bar);
        co_await Guarded(std::move(flight));
    }
}
