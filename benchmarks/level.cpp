// What a running level costs: one frame with food on the slots, also in a scripted kitchen; one with a guest on each seat, with its
// drawing; and a whole level that a fast bot plays without drawing.

#include "Cook.h"
#include "FrameTime.h"
#include "NoPainter.h"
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

// A level with all upgrades; by default the crêperie's last.
struct Kitchen
{
    explicit Kitchen(ZQ_FightManager::Level which = {.level = 15})
    {
        Random::Seed(1);
        Folders::SetPlayer("/tmp/velkomarun-benchmark");
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        for (int upgrade = 10; upgrade <= 120; upgrade += 10)
            GUserFightData::Instance().SetUpgradeStar(which.worldId, which.kitchenId, upgrade, 3);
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

// The sushi bar with all upgrades and every slot filled: scripts wait, foods fly, cook and wither, and the cat travels.
void FrameOfAScriptedKitchen(benchmark::State& state)
{
    Kitchen kitchen({.kitchenId = 4, .level = 39});
    for (double seconds = 0; seconds < 14; seconds += FrameTime) kitchen.scene.Frame(FrameTime); // the seats fill

    constexpr int Rice = 3010, Salmon = 3040, Tuna = 3050, Plates = 3090, Prawns = 3100, Noodles = 3110;
    constexpr int PlatedPrawns = 4103;
    const ZQ_FightDataManager& run = *kitchen.level.FightData();
    run.GetDeviceById(Plates)->AddFood(PlatedPrawns, 3);
    for (const int device : {Rice, Rice, Rice, Salmon, Tuna, Prawns, Prawns, Noodles, Noodles})
        for (const auto& slot : run.GetDeviceById(device)->Tools()) slot->Device().OnTouchDown(*slot);
    MeasureFrames(state, kitchen);
}
BENCHMARK(FrameOfAScriptedKitchen)->Unit(benchmark::kMicrosecond)->Iterations(300);

// Nobody is served, and nobody has lost patience yet.
void DrawnFrameWithFourGuests(benchmark::State& state)
{
    Kitchen kitchen({.kitchenId = 3, .level = 22});
    NoPainter painter;
    for (double seconds = 0; seconds < 15; seconds += FrameTime) kitchen.scene.Frame(FrameTime, &painter);
    for (auto _ : state) kitchen.scene.Frame(FrameTime, &painter);
    state.counters["guests"] = static_cast<double>(kitchen.level.FightData()->CustomerListInFight().size());
}
BENCHMARK(DrawnFrameWithFourGuests)->Unit(benchmark::kMicrosecond)->Iterations(300);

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
