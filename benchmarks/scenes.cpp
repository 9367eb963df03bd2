/*
 * Measures three costs of a scene full of tree sprites: sorting them by depth, running a whole
 * frame, and working out their bounds. Each benchmark first builds a Forest, which owns the scene
 * and the one sprite that its trees share, then plants its trees and only then enters the timed
 * loop. Nothing here needs a window, as the frames that are drawn go to a NoPainter.
 */
#include "FrameTime.h"
#include "NoPainter.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Texture.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "presentation/camera/ZQCameraRejectCount.h"
#include "presentation/sorting/ZQ2DSortEntityManager.h"

#include <benchmark/benchmark.h>

namespace
{

class Forest
{
public:
    Forest() { Clock::Start(); }

    Node& Plant(Vec2 at)
    {
        Node& tree = Node::New("tree");
        tree.SetPosition(at);
        tree.Add<SpriteRenderer>().SetSprite(m_tree.get());
        return tree;
    }

    Scene scene;

private:
    std::unique_ptr<Sprite> m_tree = Sprite::Make("tree", std::make_shared<Texture>(100, 100));
};

// Trees that all overlap each other, while one of them walks.
void SortByDepth(benchmark::State& state)
{
    Forest forest;
    // The multipliers scatter the trees over less than one unit each way: tree 3 stands at 11 /
    // 101 and 62 / 98, about (0.11, 0.63). No two of the 200 trees share a place.
    std::vector<ZQ2DSortEntity*> trees;
    for (int i = 0; i < state.range(0); i++)
        trees.push_back(&forest.Plant({i * 37 % 100 / 101.0f, i * 53 % 97 / 98.0f}).Add<ZQ2DSortEntity>());
    std::vector<ZQ2DSortEntity*> sorted;
    float y = 0;
    for (auto _ : state)
    {
        // The walker climbs by 0.01 a pass and drops back to 0 once it has reached 1, so its place
        // in the order keeps changing.
        trees[0]->GetNode().SetPosition(Vec2{0, y = y < 1 ? y + 0.01f : 0});
        // Each pass sorts a fresh copy in planting order, not the result of the pass before.
        sorted = trees;
        benchmark::DoNotOptimize(ZQ2DSortEntityManager<ZQ2DSortEntity>::UpdateSorting(sorted).data());
    }
}
BENCHMARK(SortByDepth)->Arg(50)->Arg(200)->Unit(benchmark::kMicrosecond);

// A whole frame of a map of which 100 trees are in view.
void MapFrame(benchmark::State& state)
{
    Forest forest;
    Node& eye = Node::New("eye");
    eye.Add<Camera>();
    eye.Add<ZQCameraRejectCount>();
    // The first 100 trees form a grid of 10 by 10 around the origin: tree 57 stands at (2.5, 0.3).
    // The others start at x = 30, far to the right, and add to the scene but not to the view.
    for (int i = 0; i < state.range(0); i++)
        forest.Plant(i < 100 ? Vec2{i % 10 - 4.5f, i / 10 * 0.6f - 2.7f} : Vec2{20 + i / 10.0f, i % 10 - 4.5f});
    NoPainter painter;
    // Unmeasured frames, so that the work of the first ones stays out of the result.
    for (int i = 0; i < 20; i++) forest.scene.Frame(FrameTime);
    for (auto _ : state) forest.scene.Frame(FrameTime, &painter);
}
BENCHMARK(MapFrame)->Arg(100)->Arg(2000)->Unit(benchmark::kMicrosecond);

// The culling work in one frame of that map: the bounds of a tenth of its sprites.
void CullSlice(benchmark::State& state)
{
    Forest forest;
    std::vector<const SpriteRenderer*> slice;
    for (int i = 0; i < 200; i++) slice.push_back(forest.Plant({i / 10.0f, 0}).Get<SpriteRenderer>());
    for (auto _ : state)
        for (const SpriteRenderer* tree : slice) benchmark::DoNotOptimize(tree->WorldBounds());
}
BENCHMARK(CullSlice)->Unit(benchmark::kMicrosecond);
} // namespace
