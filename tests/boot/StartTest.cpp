#include "boot/Game.h"
#include "boot/PlayButton.h"
#include "engine/assets/Assets.h"
#include "engine/drawing/Painter.h"
#include "engine/system/Files.h"
#include "engine/time/Clock.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "map/progress/GUserMapData.h"
#include "presentation/input/ZQInputController.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/tips/MessageTips.h"

#include <gtest/gtest.h>

namespace
{
class StartTest : public testing::Test
{
protected:
    // Boots a new player's game, and gives it time to show the Play button.
    void Boot(std::uint64_t seed = 1)
    {
        game.reset();
        Files::Remove(m_folder);
        Files::MakeFolder(m_folder);
        Clock::Start();
        Clock::SetWallClock(1'760'000'000);
        game.emplace(Game::Options{.dataFolder = m_folder, .seed = seed});
        game->Start();
        Run(1);
    }
    void Run(int seconds)
    {
        for (int frame = 0; frame < seconds * 20; frame++) game->Frame(0.05);
    }

    std::optional<Game> game;

private:
    const std::string m_folder = testing::TempDir() + "start";
};
} // namespace

// The three games share a process, so this also fails on state that one of them leaves behind.
TEST_F(StartTest, TheSeedAloneDecidesHowAGameLooks)
{
    const auto pictureOfALevel = [this](std::uint64_t seed) {
        Boot(seed);
        GUserMapData::Instance().SetLatestLevel({1, 1, 7, 1});
        FindPlayButton()->SimTouched();
        Run(3);
        ZQ_FightManager::Instance().StartFight({.level = 7});
        Run(20); // until several random guests have ordered
        EXPECT_EQ(ZQ_FightManager::Instance().FightState(), ZQ_FightState::Start);
        PicturePainter painter;
        game->Frame(0.05, &painter);
        return std::vector<std::uint32_t>(painter.Pixels().begin(), painter.Pixels().end());
    };
    const auto first = pictureOfALevel(7);
    EXPECT_TRUE(pictureOfALevel(8) != first);
    EXPECT_TRUE(pictureOfALevel(7) == first);
}

TEST_F(StartTest, OnlyTheGlobalKeyTableAndTheSoundTableAreNeededToBoot)
{
    const std::string overlay = testing::TempDir() + "broken-table", tables = overlay + "/Assets/Duviriz/CD/Assets/";
    const std::pair<const char*, bool> cases[] = {
        {"CD0_GConfig", false}, {"CD11_Sounds", false}, {"WheelRewardConfig", true}};
    for (const auto& [table, canPlay] : cases)
    {
        Files::MakeFolder(tables);
        Files::Write(tables + table + ".asset", R"({"data":[{"id":)");
        Assets::AddOverlay(overlay);
        Boot();
        EXPECT_EQ(FindPlayButton() != nullptr, canPlay) << table;
        ZQInputController::DispatchEscapePressedEvent();
        Run(1);
        EXPECT_TRUE(ZQUIDialogManager::GetDialog<CharacterMessageTips>()) << "the back key offers to quit: " << table;
        Assets::RemoveOverlay(overlay);
        Files::Remove(overlay);
    }
}
