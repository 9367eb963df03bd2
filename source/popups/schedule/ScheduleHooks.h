#pragma once

#include "engine/base/PlugList.h"

#include <string>

// What the schedule asks of the features above it.
namespace ScheduleHooks
{
inline Hook<bool(const std::string& productId)> isProductBought;
inline Hook<bool()> hasLimitedOffer;    // the offer strategy has a limited-time offer for the latest level
inline Hook<bool()> isStarChefMapShown; // it has no bottom edge
// For stories that automatic popups would disturb.
inline Hook<bool(const std::string& resourceName)> isPopupOff;
inline Hook<void(const std::string& resourceName)> onAutomaticPopup; // for stories, too: it is about to open
inline Hook<bool()> isScreenTaken; // by a view that is no dialog, and that the next popup must wait for
// Leads the player to the next level on the map that is shown. False: this member's map isn't shown.
inline Hook<bool()> leadToNextLevel{"WorldMap", "EventMap"};
inline Hook<bool()> isEventMapShown; // in place of the world map
// For events that only count the world's levels and the star-chef show's: on any other map, their Play only closes.
inline bool IsWorldLevelNear() { return !isEventMapShown() || isStarChefMapShown(); }
inline void LeadToWorldLevel()
{
    if (IsWorldLevelNear()) leadToNextLevel();
}
} // namespace ScheduleHooks
