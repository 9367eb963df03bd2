#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <functional>
#include <optional>
#include <string>

// A short line that floats over everything, says its piece and is gone. Several may float at once.
class FloatTips final : public Component
{
public:
    struct Options
    {
        std::string iconPath; // none: no icon
        bool showParticle = false;
        int sortOrder = 0; // 0: as its template says
    };
    static Task<> ShowTips(std::string msg) { return ShowTips(std::move(msg), Options{}); }
    static Task<> ShowTips(std::string msg, Options options);

    void Started() override;

private:
    std::string m_msg;
    Options m_options;
    const class Sprite* m_icon = nullptr;
};

// The same in a colour of its own, where the player is looking, and with word of its end.
class ZQFloatTipsColor final : public Component
{
public:
    enum class TipsColor { Black, Blue, Purple };
    static std::string GetPrefabPath(TipsColor color);

    struct Options
    {
        TipsColor color = TipsColor::Black;
        int sortOrder = 0;
        std::optional<Vec2> screenPosition;
        std::function<void()> onComplete;
    };
    static Task<> ShowTips(std::string msg) { return ShowTips(std::move(msg), Options{}); }
    static Task<> ShowTips(std::string msg, Options options);

    void Started() override;

private:
    std::string m_msg;
    Options m_options;
};
