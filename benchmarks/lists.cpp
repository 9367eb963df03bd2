// A frame of a scrolling, recycling list. The mark: 10,000 rows cost what 20 do.

#include "FrameTime.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/ui/Text.h"
#include "ui/lists/ZQRecyclableScrollRect.h"

#include <benchmark/benchmark.h>

namespace
{
// Supplies rows that are all 80 high. A row's node is made without a number, and
// UpdateItemForIndex writes the index into it, so the same node can serve one index after another.
struct NumberedRows final : ZQRecyclableScrollRectDataSource
{
    explicit NumberedRows(int count) : count(count) {}

    int NumberOfItems(ZQRecyclableScrollRect&) override { return count; }
    float HeightForItem(ZQRecyclableScrollRect&, int) override { return 80; }
    Node* ItemForIndex(ZQRecyclableScrollRect&, int) override
    {
        return &Template::Parse("row.prefab", "<use template='kit/reward_row'/>")->Instantiate();
    }
    void UpdateItemForIndex(ZQRecyclableScrollRect&, Node& row, int index) override
    {
        row.GetBelow<Text>()->SetText(std::to_string(index));
    }

    int count;
};

// From end to end and back, 20 pixels a frame.
void ScrollRecyclingList(benchmark::State& state)
{
    // Declared before the scene, so it is destroyed after it: the list keeps a plain pointer to
    // it.
    NumberedRows rows(static_cast<int>(state.range(0)));
    Scene scene;
    const Node& list =
        Template::Parse("list.prefab", "<use template='kit/list' add='ZQRecyclableScrollRect'/>")->Instantiate();
    list.Get<ZQRecyclableScrollRect>()->DataSource = &rows;
    // The content's size is read only after this first frame with the data source.
    scene.Frame(FrameTime);

    Node& content = *list.Get<ScrollView>()->Content();
    const float end = content.Size().y - list.Size().y;
    float step = 20;
    for (auto _ : state)
    {
        // Turns round before the step that would leave the range. At 0 with a step of -20, the
        // next place would be -20, so the step becomes 20.
        if (const float next = content.At().y + step; next < 0 || next > end) step = -step;
        content.SetAt(content.At() + Vec2{0, step});
        scene.Frame(FrameTime);
    }
    // With recycling, this stays far below the row count for 10,000 rows.
    state.counters["row nodes"] = static_cast<double>(content.Children().size());
}
BENCHMARK(ScrollRecyclingList)->Arg(20)->Arg(10'000)->Unit(benchmark::kMicrosecond);
} // namespace
