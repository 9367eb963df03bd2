/*
 * Gives a test a whole game and the folder that it saves into, so that the game can be killed and
 * started again with its files kept. NewPhone empties the folder, Launch starts a game and Boot
 * also runs it for a while. Break puts a file over one of the game's assets and Mend takes it
 * away. There is no game until the first Launch, so Run must not come before it.
 */
#pragma once

#include "ReplacesHooks.h"
#include "account/privacy/UIPopup_Privacy.h"
#include "boot/Game.h"
#include "boot/PlayButton.h"
#include "engine/assets/Assets.h"
#include "engine/system/Files.h"
#include "engine/time/Clock.h"
#include "map/progress/GUserMapData.h"
#include "player/stores/GUserData.h"
#include "tutorial/overlay/ZQ_Guide.h"

#include <gtest/gtest.h>

// The whole game from its launch, on a phone whose files outlast each run.
class StartTest : public testing::Test, protected ReplacesHooks
{
protected:
    static constexpr double FrameTime = 0.03;

    StartTest()
    {
        NewPhone();
        Assets::AddOverlay(m_overlay);
    }
    ~StartTest() override
    {
        // Ends the game by hand: it is declared before the two folder names and would otherwise
        // outlive them and the overlay.
        game.reset();
        Assets::RemoveOverlay(m_overlay);
        Files::Remove(m_overlay);
    }

    void NewPhone()
    {
        // The game goes first, so it can't save into the folder that is being emptied.
        game.reset();
        Files::Remove(m_folder);
        Files::MakeFolder(m_folder);
    }
    // Kills the running game and starts another, up to its first frame.
    void Launch(std::uint64_t seed = 1)
    {
        // The old game must be gone before the clock starts again; emplace alone would end it only
        // after that.
        game.reset();
        Clock::Start();
        Clock::SetWallClock(1'760'000'000);
        game.emplace(Game::Options{.dataFolder = m_folder, .seed = seed});
        // Tutorial and privacy question are settled before Start, so neither gets in the way of a
        // test.
        ZQ_Guide::SetOff(true);
        UIPopup_Privacy::StoreAcceptance();
        game->Start();
    }
    // The same, and gives it time to show the Play button.
    void Boot(std::uint64_t seed = 1)
    {
        Launch(seed);
        Run(1.5);
    }
    void Run(double seconds)
    {
        // Rounds up to whole frames: Run(0.5) makes 17 of them, or 0.51 s.
        for (; seconds > 0; seconds -= FrameTime) game->Frame(FrameTime);
    }

    // The default content is neither JSON nor XML, so a table or a template fails to parse. With
    // other content this supplies an asset.
    void Break(const std::string& address, const std::string& content = "{<")
    {
        const std::string file = m_overlay + "/" + address;
        Files::MakeFolder(file.substr(0, file.rfind('/')));
        Files::Write(file, content);
        Assets::ForgetUnused();
    }
    void Mend(const std::string& address) { Files::Remove(m_overlay + "/" + address); }

    static bool IsShown(const std::string& path)
    {
        const Node* node = Scene::Current().Root().Find(path);
        return node && node->IsActive();
    }
    static void Tap(const std::string& path)
    {
        ASSERT_TRUE(IsShown(path)) << path;
        Scene::Current().Root().Find(path)->Get<ZQUIButton>()->SimTouched();
    }

    std::optional<Game> game;

private:
    const std::string m_folder = testing::TempDir() + "start", m_overlay = testing::TempDir() + "broken";
};
