/*
 * Runs ZQDebug's ways of writing against the engine log and the output hook, which append to one
 * string, so that the order between the two is checked as well.
 */
#include "SceneTest.h"

#include "framework/core/ZQDebug.h"

#include <stdexcept>

TEST(ZQDebugTest, WritesToTheLogAndTheOutputHook)
{
    const Singletons singletons;
    const Scene scene;
    std::string output;
    const Log::Listener listener([&](LogLevel level, std::string_view text) {
        output += "log " + std::to_string(static_cast<int>(level)) + " " + std::string(text) + ";";
    });
    ZQDebug::SetOnOutputLog([&](ZQDebug::Kind kind, const std::string& text) {
        output += "out " + std::to_string(static_cast<int>(kind)) + " " + text + ";";
    });
    const Node& stove = Node::New("stove");

    // The context's name goes to the log alone, EnableLogError mutes the log but not the hook, and
    // a null error writes nothing. The order of the cases matters: the last one removes the hook,
    // so a case that expects "out" must stand before it.
    const struct
    {
        std::function<void()> write;
        std::string_view output;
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
    for (const auto& [write, expected] : cases)
    {
        output.clear();
        write();
        EXPECT_EQ(output, expected);
    }
}
