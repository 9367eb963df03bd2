#include "SceneTest.h"

#include "framework/core/ZQDebug.h"

#include <stdexcept>

TEST(ZQDebugTest, TellsWhoeverListensAndWhoeverBuilds)
{
    const Singletons singletons;
    const Scene scene;
    std::string heard;
    const Log::Listener listener([&](LogLevel level, std::string_view text) {
        heard += "log " + std::to_string(static_cast<int>(level)) + " " + std::string(text) + ";";
    });
    ZQDebug::SetOnOutputLog([&](ZQDebug::Kind kind, const std::string& text) {
        heard += "out " + std::to_string(static_cast<int>(kind)) + " " + text + ";";
    });
    const Node& stove = Node::New("stove");

    const struct
    {
        std::function<void()> say;
        std::string_view heard;
    } cases[] = {
        {[] { ZQDebug::Log("hot"); }, "log 1 hot;"},
        {[] { ZQDebug::LogWarning(42); }, "log 2 42;out 2 42;"},
        {[&] { ZQDebug::LogError(std::runtime_error("fire"), {.ctx = &stove}); }, "log 3 fire (stove);out 0 fire;"},
        {[] { ZQDebug::LogError("fire", {.output = false}); }, "log 3 fire;"},
        {[] { ZQDebug::LogError(nullptr); }, ""},
        {[] { ZQDebug::EnableLogError = false, ZQDebug::LogError("fire"), ZQDebug::EnableLogError = true; },
         "out 0 fire;"},
        {[] { ZQDebug::SetOnOutputLog({}), ZQDebug::LogError("fire"); }, "log 3 fire;"},
    };
    for (const auto& [say, expected] : cases)
    {
        heard.clear();
        say();
        EXPECT_EQ(heard, expected);
    }
}
