/*
 * Draws samples as coloured columns, then the average as a line on top of them.
 */
#include "asleep/testers/ZQStatusGraph.h"

#include "engine/drawing/Drawing.h"

namespace
{
constexpr Color Good{0.45f, 0.85f, 0.3f, 1}, Poor{0.95f, 0.35f, 0.25f, 1}, AverageLine{1, 1, 1, 0.7f};
}
REGISTER_COMPONENT(ZQStatusGraph);

void ZQStatusGraph::Draw(Drawing& drawing)
{
    if (GraphValues.empty()) return;
    const Rect box = GetNode().Box();
    // Divides by the room for samples, not by the number held, so columns keep their width while
    // the graph fills: with 60 values in a box 120 wide, each is 2 wide.
    const float width = box.Size().x / static_cast<float>(GraphValues.size());
    const auto heightOf = [&](float value) { return box.min.y + Clamp01(value) * box.Size().y; };
    for (int i = 0; i < GraphValues_Length; i++)
    {
        const float value = GraphValues[i], left = box.min.x + width * static_cast<float>(i);
        const Rect column{{left, box.min.y}, {left + width, heightOf(value)}};
        // A value right at the threshold is good either way.
        const bool isGood = IsHighGood ? value >= GoodThreshold : value <= GoodThreshold;
        drawing.Picture(nullptr, GetNode().ToWorld(), column, {}, isGood ? Good : Poor);
    }
    if (Average <= 0) return;
    const Rect line{{box.min.x, heightOf(Average) - 1}, {box.max.x, heightOf(Average) + 1}};
    drawing.Picture(nullptr, GetNode().ToWorld(), line, {}, AverageLine);
}
