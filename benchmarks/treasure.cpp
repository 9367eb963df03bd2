// Drawing a board of the treasure quest: it happens when the player has just found a board's last gem.

#include "engine/assets/Assets.h"
#include "events/treasure/quest/TreasureQuestManager.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace
{
// The time for one board, in microseconds; none when it can't be drawn. The best of some tries, because another program may
// have interrupted the others.
std::optional<double> TimeOf(const TreasureQuestConfig& phase, std::uint64_t seed)
{
    using Timer = std::chrono::steady_clock;
    constexpr int Tries = 3;
    const std::vector<std::string> gems = phase.GemShapeNames();
    const std::vector<int> rewards(5); // as many as the last board has
    double best = std::numeric_limits<double>::max();
    for (int i = 0; i < Tries; i++)
    {
        Random::Generator random;
        random.Seed(seed);
        const Timer::time_point start = Timer::now();
        if (!TreasureQuestBoard::PlaceGemsRandomly(phase.boardSize, gems, rewards, TreasureQuestBoard::MaxTries,
                                                   random))
            return std::nullopt;
        best = std::min(best, std::chrono::duration<double, std::micro>(Timer::now() - start).count());
    }
    return best;
}

// `slowest_us` is the worst of 10,000 boards for each phase.
void DrawQuestBoards(benchmark::State& state)
{
    constexpr std::uint64_t Seeds = 10'000;
    TableAsset<TreasureQuestConfig> phases;
    phases.Read("", Assets::LoadText("Assets/Duviriz/CD/Assets/TreasureQuestConfig.asset").value());
    double slowest = 0;
    for (auto _ : state)
        for (const TreasureQuestConfig& phase : phases.data)
            for (std::uint64_t seed = 0; phase.HasBoard() && seed < Seeds; seed++)
            {
                const std::optional<double> time = TimeOf(phase, seed);
                if (!time) return state.SkipWithError("a board that can't be drawn");
                slowest = std::max(slowest, *time);
            }
    state.counters["slowest_us"] = slowest;
}
BENCHMARK(DrawQuestBoards)->Unit(benchmark::kMillisecond);
} // namespace
