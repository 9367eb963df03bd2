// What a running level costs: one frame with food on the slots and a guest on each seat, also in a scripted kitchen, and a whole
// level that a fast bot plays without drawing.

#include "Cook.h"
#include "FrameTime.h"
#include "engine/assets/Assets.h"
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

// By default, level 15 of a crêperie with all upgrades.
struct Kitchen
{
    explicit Kitchen(ZQ_FightManager::Level which = {.level = 15})
    {
        Random::Seed(1);
        Folders::SetPlayer("/tmp/velkomarun-benchmark");
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        for (const int upgrade : {30, 40, 50, 60, 70, 80}) GUserFightData::Instance().SetUpgradeStar(1, 1, upgrade, 3);
        level.StartFight(which);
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

void MeasureFrames(benchmark::State& state, Kitchen& kitchen)
{
    for (auto _ : state) kitchen.scene.Frame(FrameTime);

    int foods = 0, slots = 0;
    for (const auto& device : kitchen.level.FightData()->Devices())
        for (const auto& slot : device->Tools()) slots++, foods += slot->GetFood() != nullptr;
    state.counters["foods"] = foods;
    state.counters["slots"] = slots;
    state.counters["guests"] = static_cast<double>(kitchen.level.FightData()->CustomerListInFight().size());
}

void FrameOfALevel(benchmark::State& state)
{
    Kitchen kitchen;
    kitchen.Play(Cook({.secondsPerTap = 0.25f, .cooksAhead = true}), 20);
    MeasureFrames(state, kitchen);
}
// Few enough frames that no guest leaves.
BENCHMARK(FrameOfALevel)->Unit(benchmark::kMicrosecond)->Iterations(300);

// The tests' bakery with every slot filled: scripts wait and poll, foods fly, cook and wither, and the cook travels.
void FrameOfAScriptedKitchen(benchmark::State& state)
{
    const std::string bakery = Folders::Game("/tests/level/scripted/bakery");
    Assets::AddOverlay(bakery);
    Kitchen kitchen({.worldId = 9, .level = 2});
    for (double seconds = 0; seconds < 14; seconds += FrameTime) kitchen.scene.Frame(FrameTime); // the seats fill

    constexpr int Bowl = 10, Plates = 30, Iron = 45, Tin = 60, Bun = 104;
    const ZQ_FightDataManager& run = *kitchen.level.FightData();
    run.GetDeviceById(Plates)->AddFood(Bun, 3);
    for (const int device : {Bowl, Bowl, Bowl, Iron, Tin})
        for (const auto& slot : run.GetDeviceById(device)->Tools()) slot->Device().OnTouchDown(*slot);
    MeasureFrames(state, kitchen);
    Assets::RemoveOverlay(bakery);
}
BENCHMARK(FrameOfAScriptedKitchen)->Unit(benchmark::kMicrosecond)->Iterations(300);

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
