#pragma once

#include "config/Ids.h"
#include "level/popups/leave/LevelAd.h"

#include <array>
#include <optional>

// The rules of one offer to play on: what it sells, and what that costs.
struct ContinueKind
{
    Enum_CD0_GConfig_data item{};
    std::array<int, 3> prices{}; // diamonds for the run's first, second and any later paid continue, of whichever kind
    LevelAd::Placement ad;
    Enum_CD2_1_Guide_gt lesson{}; // the tutorial step that makes it free once
    int reasonText = 0, questionText = 0;

    int Owned() const;
    int GetPrice() const;
    // Takes one item or, without one, the price. Returns the diamonds spent; none when the player can't pay.
    std::optional<int> Pay() const;

    static const ContinueKind Angry, Burnt, Trashed; // a lose condition is broken
    static const ContinueKind Guests, Time;          // the level has run out
};
