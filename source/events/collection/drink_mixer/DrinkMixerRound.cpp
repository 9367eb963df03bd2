/*
 * Turns a round into its saved text and back, and finds slots in it. A code is the state's number
 * times 100 plus the last two digits of the colour.
 */
#include "events/collection/drink_mixer/DrinkMixerRound.h"

#include "framework/util/ZQStringExtensions.h"

namespace
{
constexpr int StateStep = 100; // 104, 204 and 304 are green bottles

DrinkMixerSlot SlotOf(int code)
{
    // 304 gives colour 104 and state 3, a placed green bottle; 0 has no state and reads as empty.
    const int color = StateStep + code % StateStep;
    if (code / StateStep < DrinkMixerSlot::Right || code / StateStep > DrinkMixerSlot::Placed) return {};
    if (color < DrinkMixerConfig::RED || color > DrinkMixerConfig::PURPLE) return {};
    return {static_cast<DrinkMixerSlot::State>(code / StateStep), static_cast<DrinkMixerConfig::BottleColor>(color)};
}

int CodeOf(DrinkMixerSlot slot)
{
    // The colour already contains one hundred, hence the minus one: a wrong green bottle is 104 +
    // 100 * (2 - 1) = 204.
    return slot.state == DrinkMixerSlot::Empty ? 0 : slot.color + StateStep * (slot.state - 1);
}
} // namespace

DrinkMixerRound DrinkMixerRound::Parse(const std::string& record)
{
    DrinkMixerRound round;
    // A code that can't be read still takes up a slot, so those behind it keep their places.
    for (const int code : ZQStringExtensions::SplitToIntList(record)) round.push_back(SlotOf(code));
    return round;
}

std::string DrinkMixerRound::Record() const { return ZQStringExtensions::JoinIntList(*this, ',', CodeOf); }

DrinkMixerSlot* DrinkMixerRound::FirstEmpty()
{
    const auto found = std::ranges::find(*this, DrinkMixerSlot::Empty, &DrinkMixerSlot::state);
    return found == end() ? nullptr : &*found;
}

DrinkMixerSlot* DrinkMixerRound::Find(DrinkMixerConfig::BottleColor color)
{
    const auto found = std::ranges::find(*this, color, &DrinkMixerSlot::color);
    return found == end() ? nullptr : &*found;
}
