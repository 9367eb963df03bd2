#include "boot/Game.h"

#include "engine/drawing/Painter.h"
#include "engine/time/Clock.h"

#include <gtest/gtest.h>

TEST(StartTest, TwoRunsWithTheSameSeedLookTheSame)
{
    const auto play = [] {
        Clock::Start();
        Clock::SetWallClock(1'760'000'000);
        Game game({.dataFolder = testing::TempDir(), .seed = 7});
        game.Start();
        PicturePainter painter;
        for (int frame = 0; frame < 30; frame++) game.Frame(1.0 / 60);
        game.Frame(1.0 / 60, &painter);
        return std::vector<std::uint32_t>(painter.Pixels().begin(), painter.Pixels().end());
    };
    const auto first = play();
    EXPECT_GT(first.size(), 1000u);
    EXPECT_EQ(first, play());
}
