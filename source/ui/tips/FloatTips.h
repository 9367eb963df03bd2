#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <functional>
#include <optional>
#include <string>

// A toast: a line of text that shows over everything, plays its animation and removes itself. Several may show at once. There
// is time to read six words: its text says "seconds: 2.7", and is checked.
class FloatTips final : public Component
{
public:
    struct Options
    {
        std::string iconPath; // empty: no icon
        bool showParticle = false;
        int sortOrder = 0; // 0: the template's
    };
    static Task<> ShowTips(std::string msg) { return ShowTips(std::move(msg), Options{}); }
    static Task<> ShowTips(std::string msg, Options options);
    static Task<> ShowTips(int textId);

    void Started() override;

private:
    std::string m_msg;
    Options m_options;
    const class Sprite* m_icon = nullptr;
};

// A text-only toast in one of three colours, with an optional position and a completion callback.
class ZQFloatTipsColor final : public Component
{
public:
    enum class TipsColor { Black, Blue, Purple };
    static std::string GetPrefabPath(TipsColor color);

    struct Options
    {
        TipsColor color = TipsColor::Black;
        int sortOrder = 0;
        std::optional<Vec2> screenPosition; // in pixels from the lower left; absent: the centre
        std::function<void()> onComplete;
    };
    static Task<> ShowTips(std::string msg) { return ShowTips(std::move(msg), Options{}); }
    static Task<> ShowTips(std::string msg, Options options);

    void Started() override;

private:
    std::string m_msg;
    Options m_options;
};
