#pragma once

#include "engine/ui/Graphic.h"

#include <vector>

// Draws the last samples of a read-out as columns, from the left. A column's colour tells whether its value is good.
class ZQStatusGraph final : public Graphic
{
public:
    ZQStatusGraph() { m_catchesTouches = false; }

    std::vector<float> GraphValues; // 0 to 1, as high as the graph
    int GraphValues_Length = 0;     // as many of them are drawn
    float GoodThreshold = 0.6f;
    bool IsHighGood = false; // frames are welcome, memory isn't
    float Average = 0;       // a line across, if above 0

    void Draw(Drawing& drawing) override;
};
