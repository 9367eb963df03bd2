#pragma once

#include "Printing.h"
#include "ReplacesHooks.h"
#include "TestLog.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/drawing/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"

#include <gtest/gtest.h>

#include <string>
#include <vector>

using Story = std::vector<std::string>; // a sequence of log lines or recorded calls

// An empty scene on 5 January 2026 at 10:00, with a clock that the test drives, and the warnings and errors that were logged.
class SceneTest : public testing::Test, protected ReplacesHooks
{
protected:
    SceneTest()
    {
        Clock::Start();
        Clock::SetSecondsAheadOfUtc(3600);
        Clock::SetLocalTime({2026, 1, 5, 10});
        Random::Seed(1);
        Input::Forget();
        Screen::SetSize({1440, 720});
        Screen::SetSafeArea({{}, Screen::Size()});
        Screen::SetOrientation(Screen::Orientation::LandscapeLeft);
    }

    void Run(double seconds)
    {
        constexpr double FrameTime = 1.0 / 60;
        for (long frames = std::max(1L, std::lround(seconds / FrameTime)); frames > 0; frames--) scene.Frame(FrameTime);
    }

    Singletons singletons;
    Scene scene;
    Story logged;

private:
    Log::Listener m_listener{[this](LogLevel level, std::string_view text) {
        KeepInTestLog(level, text);
        if (level >= LogLevel::Warning && !IsOfNewStore(text)) logged.emplace_back(text);
    }};
};
