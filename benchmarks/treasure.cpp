// Drawing a board of the treasure quest: it happens when the player has just found a board's last gem.

#include "engine/assets/Assets.h"
#include "events/treasure/quest/TreasureQuestManager.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace
{
// Each phase is drawn once for each seed. `slowest_us` is the worst of them all, and the seed that can't be drawn fails.
void DrawQuestBoards(benchmark::State& state)
{
    using Timer = std::chrono::steady_clock;
    constexpr std::uint64_t Seeds = 10'000;
    TableAsset<TreasureQuestConfig> phases;
    phases.Read("", Assets::LoadText("Assets/Duviriz/CD/Assets/TreasureQuestConfig.asset").value());
    double slowest = 0;
    for (auto _ : state)
        for (const TreasureQuestConfig& phase : phases.data)
            for (std::uint64_t seed = 0; phase.HasBoard() && seed < Seeds; seed++)
            {
                Random::Generator random;
                random.Seed(seed);
                const Timer::time_point start = Timer::now();
                const auto board = TreasureQuestBoard::PlaceGemsRandomly(phase.boardSize, phase.GemShapeNames(), {},
                                                                         TreasureQuestBoard::MaxTries, random);
                slowest = std::max(slowest, std::chrono::duration<double, std::micro>(Timer::now() - start).count());
                if (!board) return state.SkipWithError("a board that can't be drawn");
            }
    state.counters["slowest_us"] = slowest;
}
BENCHMARK(DrawQuestBoards)->Unit(benchmark::kMillisecond);
} // namespace
