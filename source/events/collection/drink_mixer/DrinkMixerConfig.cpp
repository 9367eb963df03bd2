/*
 * Turns a level's color names into bottle colors, and tells whether the player is past that level.
 */
#include "events/collection/drink_mixer/DrinkMixerConfig.h"

#include "engine/scene/FieldValue.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"

namespace
{
DrinkMixerConfig::BottleColor ColorNamed(std::string_view name)
{
    constexpr std::string_view Names[] = {"红", "橙", "黄", "绿", "青", "蓝", "紫"};
    const auto* found = std::ranges::find(Names, name);
    // The place in the list is added to RED, so the fourth name gives 104. An unknown name becomes
    // RED.
    return static_cast<DrinkMixerConfig::BottleColor>(
        DrinkMixerConfig::RED + (found == std::end(Names) ? 0 : static_cast<int>(found - std::begin(Names))));
}
} // namespace

const std::vector<DrinkMixerConfig::BottleColor>& DrinkMixerConfig::BottleColors() const
{
    // An empty column must return here: its one empty part would otherwise be read as RED.
    if (!m_bottleColors.empty() || colors.empty()) return m_bottleColors;
    const std::string names = colors + ','; // so that an empty part at the end counts too
    for (const std::string_view name : SplitList(names, ',')) m_bottleColors.push_back(ColorNamed(name));
    return m_bottleColors;
}

bool DrinkMixerConfig::isAwardAvailable() const { return level < TheMixer().GetCurrentUserLevel(); }
