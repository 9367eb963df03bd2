// What a race against 49 opponents costs: its start, and the ranking after the player has scored.

#include "FrameTime.h"
#include "boot/Game.h"
#include "engine/time/Clock.h"
#include "events/races/cooking_competition/CookingCompetitionManager.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace
{
constexpr DateTime Monday{2026, 1, 5, 10};

class Race : public benchmark::Fixture
{
public:
    void SetUp(const benchmark::State&) override
    {
        const std::string folder = std::filesystem::temp_directory_path() / "velkomarun-benchmark-races";
        std::filesystem::remove_all(folder);
        Clock::Start();
        Clock::SetLocalTime(Monday);
        m_game = std::make_unique<Game>(Game::Options{.dataFolder = folder, .seed = 1});
        m_game->Start();
        for (int frame = 0; frame < 300; frame++) m_game->Frame(FrameTime); // until the tables are loaded
    }
    void TearDown(const benchmark::State&) override { m_game.reset(); }

private:
    std::unique_ptr<Game> m_game;
};

BENCHMARK_DEFINE_F(Race, StartBoardOf50)(benchmark::State& state)
{
    for (auto _ : state) TheCompetition().StartLocalRank();
}
BENCHMARK_REGISTER_F(Race, StartBoardOf50)->Unit(benchmark::kMicrosecond);

BENCHMARK_DEFINE_F(Race, RankBoardOf50)(benchmark::State& state)
{
    constexpr int Board = CookingCompetitionManager::CookingCompetitionRankId;
    ZQLocRank& boards = ZQLocRank::Instance();
    TheCompetition().StartLocalRank();
    for (auto _ : state)
    {
        boards.AddScore(Board, 1);
        benchmark::DoNotOptimize(boards.GetRank(Board, Monday + std::chrono::hours(24)));
    }
}
BENCHMARK_REGISTER_F(Race, RankBoardOf50)->Unit(benchmark::kMicrosecond);
} // namespace
