#pragma once

#include "map/floats/FloatItem.h"

// The lucky wheel's icon at the map's edge. Its dot marks a free spin.
class LuckyWheelFloatItem final : public FloatItem
{
public:
    void UpdateDotTips() const;

    void OnButtonClicked() override;
    void Created() override;
};
