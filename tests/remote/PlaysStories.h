#pragma once

#include "ReplacesHooks.h"
#include "StoryPlayer.h"
#include "engine/base/Folders.h"
#include "ui/registry/Screens.h"

#include <gtest/gtest.h>

#include <sstream>

// Plays stories with the real game. What a test adds to the driver's lists, or to a hook, is there in the game's process.
class PlaysStories : public testing::Test, protected ReplacesHooks
{
protected:
    ~PlaysStories() override
    {
        driverCommands = m_commands;
        Screens::all = m_screens;
    }

    bool Play(const std::string& story, const StoryPlayer::Options& options = {})
    {
        std::istringstream input(story);
        std::ostringstream printed;
        const bool hasPassed = StoryPlayer(options, printed).Play(input);
        output = printed.str();
        return hasPassed;
    }
    void ExpectPasses(const std::string& story) { EXPECT_TRUE(Play(story)) << output; }
    void ExpectFails(const std::string& story, const std::string& reason)
    {
        EXPECT_FALSE(Play(story)) << story;
        ExpectPrinted(reason);
    }
    void ExpectPrinted(const std::string& text) const
    {
        EXPECT_NE(output.find(text), output.npos) << "no \"" << text << "\" in\n" << output;
    }

    // Fills a folder with what tests/saves/ has kept of a player.
    static void Unpack(const std::string& save, const std::string& folder)
    {
        const std::string archive = Folders::Game("/tests/saves/") + save + ".tar.gz";
        ASSERT_EQ(std::system(("tar -xzf \"" + archive + "\" -C \"" + folder + "\"").c_str()), 0);
    }

    std::string output;

private:
    const PlugList<DriverCommand> m_commands = driverCommands;
    const PlugList<ScreenClass> m_screens = Screens::all;
};
