// The driver's command `fly KIND`, which starts a flight from the middle of the screen, to be looked at.

#include "framework/driver/DriverLine.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "ui/sprites/ZQResourceLoader.h"

namespace
{
// Looks up the first word of the line in a table of named flights and starts the one that matches.
// An unknown word ends in a Mistake, a missing bar in a Fail.
void StartSampleFlight(DriverLine& line)
{
    using namespace ZQIconAnimationHelper;
    constexpr int Icons = 5;
    CurrencyBar* bar = CurrencyBar::Existing();
    if (!bar) DriverLine::Fail("there is no currency bar");
    Node* const parent = &bar->GetNode();
    // Only the sprites entry needs an explicit end. The others look up their own target, except
    // timed, which rises where it is.
    const Vec2 from = parent->Position().xy(), aside = from + Vec2{4, 2};
    const auto sprite = [](const char* name) { return ZQResourceLoader::Instance().GetSpriteAsync(name); };
    // Building the table starts nothing, as each entry is a function. They capture locals by
    // reference, so they must be called before this function returns.
    const std::pair<std::string_view, std::function<Task<>()>> flights[] = {
        {"coins", [&] { return ShowCoinFlyAnimation(bar->GetLatestWorldCoinIcon(), from, Icons); }},
        {"diamonds", [&] { return ShowDiamondFlyAnimation(from, Icons); }},
        {"tasks", [&] { return ShowDailyTaskScoreFlyAnimation(from, Icons); }},
        {"star", [&] { return ShowStarFlyAnimation(from, parent); }},
        {"prop", [&] { return ShowPropsFlyAnimation(parent, sprite("gift"), from, PropTarget::Pack); }},
        {"energy", [&] { return ShowPropsFlyAnimation(parent, sprite("unlimited_icon"), from, PropTarget::Energy); }},
        {"timed", [&] { return ShowTimePropsFlyAnimation(parent, sprite("gift"), TimeFlag::Infinite, from); }},
        {"sprites", [&] { return ShowSpriteFlyAnimation(parent, sprite("gold_icon"), from, aside, {Icons}); }},
    };
    const auto flight = std::ranges::find_if(flights, [&](const auto& known) { return known.first == line[0]; });
    if (flight == std::end(flights)) throw DriverLine::Mistake("there is no such flight");
    // The task isn't awaited, so the command returns while the icons are still flying.
    flight->second();
}
} // namespace

PLUG_IN(Flights) { driverCommands.Add("fly", {"KIND", StartSampleFlight}); }
