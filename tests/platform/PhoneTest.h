/*
 * Runs one game on a simulated phone per test and keeps what it calls and logs. A test moves time
 * on with Run, Pause and Restart, and passes recorders made by Record wherever the game expects a
 * hook or a callback. Recorders and the log listener fill buffers in the fixture. TakeCalls,
 * TakeErrors and TakeLog return such a buffer and leave it empty, so a check sees what has come
 * since the last take.
 */
#pragma once

#include "ReplacesHooks.h"
#include "TestLog.h"
#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/scene/Scene.h"
#include "engine/system/Device.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "platform/NativeHooks.h"
#include "platform/SDKMessageHandler.h"
#include "platform/ZQBaseSDKManager.h"
#include "services/Phone.h"

#include <gtest/gtest.h>

#include <cmath>
#include <optional>

// A scene with the bridge on a simulated phone. Restart keeps nothing but the player's files.
class PhoneTest : public testing::Test, protected ReplacesHooks
{
protected:
    using Lines = std::vector<std::string>;

    // The folder has to be empty and set before Restart, which opens the settings in it. The date
    // comes last because Restart only carries on with the time it finds.
    PhoneTest()
    {
        Files::Remove(m_folder);
        Files::MakeFolder(m_folder);
        Folders::SetPlayer(m_folder);
        Restart();
        Clock::SetSecondsAheadOfUtc(3600);
        Clock::SetLocalTime({2026, 12, 18, 8, 30, 0});
    }
    // The game goes before its folder, so that it can't write there afterwards.
    ~PhoneTest() override
    {
        m_game.reset();
        Files::Remove(m_folder);
    }

    void Restart(double secondsLater = 0)
    {
        // Read before the clock starts anew and put back below, so that the wall clock runs on
        // across the restart.
        const double time = Clock::WallClock() + secondsLater;
        // emplace would end the old game too, but only after the clock and settings had been
        // replaced under it.
        m_game.reset();
        Clock::Start();
        Clock::SetSecondsAheadOfUtc(3600);
        Clock::SetWallClock(time);
        Settings::Open(m_folder);
        m_game.emplace();
        ZQBaseSDKManager::Instance();
    }
    void Run(double seconds)
    {
        // 20 frames a second: Run(0.1) gives 2 frames, and Run(0) still gives one.
        constexpr double FrameTime = 1.0 / 20;
        for (long frames = std::max(1L, std::lround(seconds / FrameTime)); frames > 0; frames--)
            m_game->scene.Frame(FrameTime);
    }
    void Pause(double seconds)
    {
        // The whole absence reaches the scene as one long frame.
        m_game->scene.AppPaused(true);
        m_game->scene.AppPaused(false);
        m_game->scene.Frame(seconds);
    }

    ZQBaseSDKManager& Bridge() { return ZQBaseSDKManager::Instance(); }
    // A callback that records each call as a line: the name, then the arguments.
    template <class... Args>
    Action<Args...> Record(const std::string& name)
    {
        return [this, name](Args... args) {
            // Called with true and "abc", a recorder named "login" adds "login yes abc". An empty
            // text leaves its space: "login no ".
            std::string line = name;
            ((line += " " + ToText(args)), ...);
            m_calls.push_back(line);
        };
    }
    ZQBaseSDKManager::Result RecordResult(const std::string& name) { return Record<bool, const std::string&>(name); }
    Lines TakeCalls() { return std::exchange(m_calls, {}); }
    Lines TakeErrors() { return std::exchange(m_errors, {}); }
    std::string TakeLog() { return std::exchange(m_log, {}); } // lines of all levels

private:
    static std::string ToText(const std::string& text) { return text; }
    static std::string ToText(bool value) { return value ? "yes" : "no"; }
    static std::string ToText(int value) { return std::to_string(value); }

    struct Game
    {
        // Members are destroyed in reverse, so the scene goes while the singletons still exist.
        Singletons singletons;
        Scene scene;
    };
    Lines m_calls, m_errors;
    std::string m_log;
    Log::Listener m_listener{[this](LogLevel level, std::string_view text) {
        KeepInTestLog(level, text);
        m_log += std::string(text) + "\n";
        if (level == LogLevel::Error) m_errors.emplace_back(text);
    }};
    std::string m_folder = testing::TempDir() + "player";
    std::optional<Game> m_game;
};
