// The driver's command `fly KIND`, which starts a flight from the middle of the screen, to be looked at.

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/assets/Assets.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "framework/driver/DriverLine.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/flights/ZQGiftFly.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "popups/currency/floating/ZQFloatAnimationHelper.h"
#include "ui/sprites/ZQResourceLoader.h"

namespace
{
// Flies a gift along a curve whose two control points lie 2 units above its ends: from (0, 0) to
// (4, 1) they are (0, 2) and (4, 3). Without the template there is no flight.
void FlySampleGift(Node& parent, Vec2 from, Vec2 to)
{
    constexpr Vec2 Arc{0, 2};
    const auto prefab = Assets::LoadTemplate(ZQGiftFly::Prefab);
    if (!prefab) return;
    ZQGiftFly& gift = prefab->Instantiate(&parent).GetOrAdd<ZQGiftFly>();
    gift.OnScaleAnimation(1.5f);
    gift.OnFlyToPosition(to, from + Arc, to + Arc, 0, {});
}

// Shows a mixed reward of diamonds, coins and props. The receipt is made as already granted, since
// this is a reward to look at and not one to book.
void FloatSampleReward(Node& parent)
{
    using enum Props::Item;
    const CommomRewardData reward{.diamond = 5, .coin = 1200, .PropsDictionary = {{Cake, 2}, {UltraCookerTimed, 5400}}};
    ZQFloatAnimationHelper::ShowFloatAnimation(&parent, {70, 70}, RewardReceipt::AlreadyGranted(reward));
}

void StartSampleFlight(DriverLine& line)
{
    using namespace ZQIconAnimationHelper;
    CurrencyBar* bar = CurrencyBar::Existing();
    // The bar is needed for more than coins: its node is the parent of many of the flights and
    // gives their starting point.
    if (!bar) DriverLine::Fail("there is no currency bar");
    Node* const parent = &bar->GetNode();
    // Flights that take an explicit target go to this point, 4 units to the right and 1 up.
    const Vec2 from = parent->Position().xy(), aside = from + Vec2{4, 1};
    const auto sprite = [](const char* name) { return ZQResourceLoader::Instance().GetSpriteAsync(name); };
    // Building the table starts nothing; sprites too are asked for inside the chosen entry. The
    // lambdas capture locals by reference, which holds because the chosen one is called before
    // this function returns.
    const std::pair<std::string_view, std::function<void()>> flights[] = {
        {"coins", [&] { ShowCoinFlyAnimation(bar->GetLatestWorldCoinIcon(), from, IconsInABurst); }},
        {"diamonds", [&] { ShowDiamondFlyAnimation(from, IconsInABurst); }},
        {"tasks", [&] { ShowDailyTaskScoreFlyAnimation(from, IconsInABurst); }},
        {"star", [&] { ShowStarFlyAnimation(from, parent); }},
        {"prop", [&] { ShowPropsFlyAnimation(parent, sprite("gift"), from, PropTarget::Pack); }},
        {"energy", [&] { ShowPropsFlyAnimation(parent, sprite("unlimited_icon"), from, PropTarget::Energy); }},
        {"timed", [&] { ShowTimePropsFlyAnimation(parent, sprite("gift"), TimeFlag::Infinite, from); }},
        {"sprites", [&] { ShowSpriteFlyAnimation(parent, sprite("gold_icon"), from, aside, {IconsInABurst}); }},
        {"key", [&] { ShowKeyFlyAnimation(&Scene::Current().Root(), from, aside, 1); }},
        {"gift", [&] { FlySampleGift(*parent, from, aside); }},
        {"items", [&] { FloatSampleReward(*parent); }},
    };
    // The word after the command must match a name exactly. An unknown one is reported before the
    // iterator is used.
    const auto flight = std::ranges::find_if(flights, [&](const auto& known) { return known.first == line[0]; });
    if (flight == std::end(flights)) throw DriverLine::Mistake("there is no such flight");
    flight->second();
}
} // namespace

// To add a flight, extend the table above; the command itself stays as it is.
PLUG_IN(Flights) { driverCommands.Add("fly", {"KIND", StartSampleFlight}); }
