// What a running level costs, with all that a kitchen has, and food on every slot.

#include "engine/assets/Assets.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Scene.h"
#include "framework/Singletons.h"
#include "level/engine/ZQ_FightManager.h"

#include <benchmark/benchmark.h>

namespace
{
constexpr double FrameTime = 1.0 / 60;

// Fills pans and plates as a quick player would.
void CookEverything(Scene& scene)
{
    for (int turn = 0; turn < 600; turn++)
    {
        for (const auto& device : ZQ_FightManager::Instance().FightData()->Devices())
            for (const auto& slot : device->Tools())
                if (turn % 20 == 0) device->OnTouchDown(*slot);
        scene.Frame(FrameTime);
    }
}

void FrameOfALevel(benchmark::State& state)
{
    Singletons singletons;
    Scene scene;
    Node::New("eye").Add<Camera>();
    ZQ_FightManager& level = ZQ_FightManager::Instance();
    const Task<bool> loading = level.StartFight({.level = 15});
    while (!loading.IsOver()) scene.Frame(FrameTime);
    if (!level.FightData()) return state.SkipWithError("the level doesn't open");
    CookEverything(scene);
    for (auto _ : state) scene.Frame(FrameTime);
}
BENCHMARK(FrameOfALevel)->Unit(benchmark::kMicrosecond);
} // namespace
