// What a running level costs, with all that a kitchen has, food on its slots and a guest on each seat.

#include "engine/base/Folders.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Scene.h"
#include "framework/Singletons.h"
#include "level/engine/ZQ_FightManager.h"
#include "player/GUserFightData.h"
#include "presentation/ZQKitchenSoundsManager.h"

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

void WaitForGuests(Scene& scene)
{
    const auto& guests = ZQ_FightManager::Instance().FightData()->CustomerListInFight();
    const auto isWaiting = [](const auto& guest) { return guest->IsWaitingOrder(); };
    while (std::ranges::count_if(guests, isWaiting) < 4) scene.Frame(FrameTime);
}

void FrameOfALevel(benchmark::State& state)
{
    Folders::SetPlayer("/tmp/velkomarun-benchmark");
    Singletons singletons;
    Scene scene;
    Node::New("eye").Add<Camera>();
    ZQKitchenSoundsManager::Instance().InitSoundsManager();
    for (const int upgrade : {30, 40, 50, 60, 70, 80}) GUserFightData::Instance().SetUpgradeStar(1, 1, upgrade, 3);
    ZQ_FightManager& level = ZQ_FightManager::Instance();
    const Task<bool> loading = level.StartFight({.level = 15});
    while (!loading.IsOver()) scene.Frame(FrameTime);
    if (!level.FightData()) return state.SkipWithError("the level doesn't open");
    while (level.FightState() == ZQ_FightState::Init) scene.Frame(FrameTime); // the goal is shown first
    CookEverything(scene);
    WaitForGuests(scene);
    for (auto _ : state) scene.Frame(FrameTime);
    int foods = 0, slots = 0;
    for (const auto& device : level.FightData()->Devices())
        for (const auto& slot : device->Tools()) slots++, foods += slot->GetFood() != nullptr;
    state.counters["foods"] = foods;
    state.counters["slots"] = slots;
}
// Not so long that a guest would go.
BENCHMARK(FrameOfALevel)->Unit(benchmark::kMicrosecond)->Iterations(300);
} // namespace
