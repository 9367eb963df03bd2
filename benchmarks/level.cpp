// What a running level costs: one frame with food on the slots and a guest on each seat, and a whole level that a fast bot
// plays without drawing.

#include "Cook.h"
#include "FrameTime.h"
#include "engine/base/Folders.h"
#include "engine/base/Random.h"
#include "engine/scene/Scene.h"
#include "framework/core/Singletons.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/stores/GUserFightData.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

#include <benchmark/benchmark.h>

namespace
{

// Level 15 of a crêperie with all upgrades.
struct Kitchen
{
    Kitchen()
    {
        Random::Seed(1);
        Folders::SetPlayer("/tmp/velkomarun-benchmark");
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        for (const int upgrade : {30, 40, 50, 60, 70, 80}) GUserFightData::Instance().SetUpgradeStar(1, 1, upgrade, 3);
        level.StartFight({.level = 15});
        while (level.FightState() != ZQ_FightState::Start) scene.Frame(FrameTime);
    }

    void Play(Cook cook, double seconds)
    {
        for (; seconds > 0 && level.FightState() == ZQ_FightState::Start; seconds -= FrameTime, played += FrameTime)
        {
            if (ZQ_DeviceTool* slot = cook.NextTap(*level.FightData()).slot) slot->Device().OnTouchDown(*slot);
            scene.Frame(FrameTime);
        }
    }

    Singletons singletons;
    Scene scene;
    ZQ_FightManager& level = ZQ_FightManager::Instance();
    double played = 0;
};

void FrameOfALevel(benchmark::State& state)
{
    Kitchen kitchen;
    kitchen.Play(Cook({.secondsPerTap = 0.25f, .cooksAhead = true}), 20);
    for (auto _ : state) kitchen.scene.Frame(FrameTime);

    int foods = 0, slots = 0;
    for (const auto& device : kitchen.level.FightData()->Devices())
        for (const auto& slot : device->Tools()) slots++, foods += slot->GetFood() != nullptr;
    state.counters["foods"] = foods;
    state.counters["slots"] = slots;
    state.counters["guests"] = static_cast<double>(kitchen.level.FightData()->CustomerListInFight().size());
}
// Few enough frames that no guest leaves.
BENCHMARK(FrameOfALevel)->Unit(benchmark::kMicrosecond)->Iterations(300);

void WholeLevel(benchmark::State& state)
{
    double played = 0;
    for (auto _ : state)
    {
        Kitchen kitchen;
        kitchen.Play(Cook({.secondsPerTap = 0.25f, .cooksAhead = true}), 300);
        played += kitchen.played;
    }
    state.counters["times real time"] = benchmark::Counter(played, benchmark::Counter::kIsRate);
}
BENCHMARK(WholeLevel)->Unit(benchmark::kMillisecond);
} // namespace
