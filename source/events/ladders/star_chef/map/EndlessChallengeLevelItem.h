#pragma once

#include "map/event/EventLevelItem.h"

// A step of the star-chef show's ladder.
class EndlessChallengeLevelItem final : public EventLevelItem
{
public:
    EndlessChallengeLevelItem() : EventLevelItem("blue") {}

private:
    int NextLevel() const override;
    void OpenLevelPopup() override;
};
