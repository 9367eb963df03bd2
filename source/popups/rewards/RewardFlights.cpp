#include "popups/rewards/RewardFlights.h"

#include "framework/core/Guarded.h"
#include "framework/core/Singletons.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/rewards/ZQRewardItem.h"

#include <algorithm>

namespace
{
CurrencyType CountersOf(const std::vector<Ref<ZQRewardItem>>& cells)
{
    CurrencyType counters = CurrencyType::NONE;
    for (const Ref<ZQRewardItem>& cell : cells) counters = counters | cell->Currency();
    return counters;
}

// A page that opens meanwhile may have no bar. Then only these counters are shown above it: a whole bar would hide its title. They take no
// taps, as these would close the page, which may ask what must be answered.
struct CountersAbovePage
{
    static constexpr int AboveDialogs = 999;

    explicit CountersAbovePage(CurrencyType counters)
        : bar(counters, AboveDialogs, Corner::MiddleLeft) // where the map has it
    {
    }
    const CurrencyBarState bar;
    const CurrencyTouchOff touchOff;
};

void KeepShown(CurrencyType counters, std::optional<CountersAbovePage>& above)
{
    const CurrencyBar* bar = CurrencyBar::Existing();
    const CurrencyType shown = bar ? bar->CurrentDisplayType() : CurrencyType::NONE; // also for other flights
    if (HasAny(Without(counters, shown), CurrencyType::ALL)) above.emplace(shown | counters);
}

struct UnderWay
{
    std::shared_ptr<bool> token = std::make_shared<bool>(); // shared by all that fly
};
} // namespace

bool RewardFlights::AreAny() { return Singletons::The<UnderWay>().token.use_count() > 1; }

Task<> RewardFlights::Begin(std::vector<Ref<ZQRewardItem>> cells, std::unique_ptr<CurrencyFreeze>)
{
    const std::shared_ptr<bool> underWay = Singletons::The<UnderWay>().token;
    const CurrencyType counters = CountersOf(cells);
    std::optional<CountersAbovePage> above;
    KeepShown(counters, above); // they look for it as they take off
    std::optional<PackIconShown> pack;
    if (std::ranges::any_of(cells, [](const auto& cell) { return cell->ItemType() == RewardItemType::Prop; }))
        pack.emplace();
    std::vector<Task<>> flights;
    for (const Ref<ZQRewardItem>& cell : cells) flights.push_back(cell->ShowCollectAnimation());
    for (Task<>& flight : flights)
    {
        for (; !flight.IsOver(); co_await NextFrame()) KeepShown(counters, above);
        co_await Guarded(std::move(flight));
    }
}
