#pragma once

#include "framework/core/SingleTon.h"

// Decides when the player is asked to rate the game: after a win, once for each of three kitchens.
class RateUsManager final : public SingleTon<RateUsManager>
{
public:
    // In the main store. The prefix is followed by the kitchen's number.
    static constexpr const char *KeyUserRating = "KeyUserRating", *KeyPopPrefix = "KeyPopPrefix";

    bool NeedShowRating() const;
    void ShowRatiing() const; // if it is due
    void SetRateDialogDisplayed(int kitchenId) const;
    void SetRated() const; // no more requests
};
