#include "engine/base/Random.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "player/PlayerTest.h"

namespace
{
using Color = DrinkMixerManager::Color;

// With the game's own levels.
class FairMixerTest : public PlayerTest
{
protected:
    FairMixerTest() { LoadTables({"DrinkMixerConfig", "PopupDataConfig"}); }

    // The bottles of a week in which five blue levels of six are won, and one of six is a hard one.
    static void WinBottles()
    {
        constexpr int Levels = 7 * 8;
        for (int level = 0; level < Levels; level++)
            if (Random::Int(0, 6) == 0)
                TheMixer().SetFailedFlag(true);
            else
                TheMixer().IncreaseUserScore(/*isDifficultLevel=*/level % 6 == 0);
    }

    static bool HasStain(std::size_t slot, Color color)
    {
        return std::ranges::any_of(TheMixer().GetUserRoundRecord(), [=](const std::string& record) {
            const DrinkMixerSlot seen = DrinkMixerRound::Parse(record)[slot];
            return seen.state == DrinkMixerSlot::Wrong && seen.color == color;
        });
    }
    // Any order of the open colours that puts none where it has broken.
    static std::vector<Color> Guess()
    {
        DrinkMixerRound round = TheMixer().LatestRound();
        std::vector<std::size_t> slots;
        for (std::size_t i = 0; i < round.size(); i++)
            if (round[i].state == DrinkMixerSlot::Empty) slots.push_back(i);
        std::vector<Color> colors = TheMixer().GetCurrentMixConfig()->BottleColors();
        std::erase_if(colors, [&](Color color) { return round.Find(color) != nullptr; });
        const auto isRefuted = [&] {
            for (std::size_t i = 0; i < slots.size(); i++)
                if (HasStain(slots[i], colors[i])) return true;
            return false;
        };
        do Random::Shuffle(colors);
        while (isRefuted());
        return colors;
    }
    // The levels that are won before the bottles run out.
    static int Play()
    {
        while (true)
        {
            for (const Color color : Guess())
                if (!TheMixer().PlaceBottle(color)) return TheMixer().GetCurrentUserLevel() - 1;
            if (!TheMixer().JudgeRound()) continue;
            const auto win = TheMixer().ClaimLevel();
            if (win->finalReward) return DrinkMixerManager::LastLevel;
        }
    }
};

TEST_F(FairMixerTest, AWeekIsMostlyEnoughForACarefulPlayer)
{
    constexpr int Weeks = 40;
    int finished = 0, leastWon = DrinkMixerManager::LastLevel;
    for (int week = 0; week < Weeks; week++)
    {
        Random::Seed(static_cast<std::uint64_t>(week));
        TheMixer().ResetAllData();
        WinBottles();
        const int won = Play();
        finished += won == DrinkMixerManager::LastLevel;
        leastWon = std::min(leastWon, won);
    }
    EXPECT_GT(finished, Weeks / 2);
    EXPECT_LT(finished, Weeks * 9 / 10);
    EXPECT_GE(leastWon, 10);
}
} // namespace
