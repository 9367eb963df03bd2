// What a race against 49 opponents costs: its start, and the ranking after the player has scored.

#include "ColdStart.h"
#include "events/races/cooking_competition/CookingCompetitionManager.h"
#include "framework/time/ZQTimeSystem.h"

#include <benchmark/benchmark.h>

namespace
{
// Gives each run a new player's game that has finished loading, outside the timed loop. TearDown
// destroys that game, so no state of the driver passes to the next run.
class Race : public benchmark::Fixture
{
public:
    void SetUp(const benchmark::State&) override
    {
        ColdStart(m_driver, "/tmp/velkomarun-benchmark-races");
        m_driver->FinishLoading();
    }
    void TearDown(const benchmark::State&) override { m_driver.reset(); }

private:
    std::optional<Driver> m_driver;
};

BENCHMARK_DEFINE_F(Race, StartBoardOf50)(benchmark::State& state)
{
    // From the second iteration on, this starts a board that has already been started.
    for (auto _ : state) TheCompetition().StartLocalRank();
}
BENCHMARK_REGISTER_F(Race, StartBoardOf50)->Unit(benchmark::kMicrosecond);

BENCHMARK_DEFINE_F(Race, RankBoardOf50)(benchmark::State& state)
{
    constexpr int Board = CookingCompetitionManager::CookingCompetitionRankId;
    ZQLocRank& boards = ZQLocRank::Instance();
    // Computed once, outside the loop: the ranking is asked for a moment 24 hours ahead.
    const DateTime tomorrow = ZQTimeSystem::GetCurrentDateTime() + std::chrono::hours(24);
    TheCompetition().StartLocalRank();
    for (auto _ : state)
    {
        // The score changes before each ranking, so no ranking is asked twice for the same score.
        // Both calls are timed.
        boards.AddScore(Board, 1);
        benchmark::DoNotOptimize(boards.GetRank(Board, tomorrow));
    }
}
BENCHMARK_REGISTER_F(Race, RankBoardOf50)->Unit(benchmark::kMicrosecond);
} // namespace
