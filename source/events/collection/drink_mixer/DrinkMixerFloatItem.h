#pragma once

#include "map/floats/FloatItem.h"

// The event's icon at the map's edge. Its dot says that bottles are waiting, until the page has been opened once.
class DrinkMixerFloatItem final : public FloatItem
{
public:
    static void PageOpens();

    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override;
    void UpdateReddot() const;
};
