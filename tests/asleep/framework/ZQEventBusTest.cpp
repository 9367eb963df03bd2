/*
 * Registers handlers that write into a list and compares it with the expected calls, also when
 * handlers change the bus during a dispatch.
 */
#include "SceneTest.h"

#include "asleep/framework/ZQEventBus.h"

using ZQEventBusTest = SceneTest;

TEST_F(ZQEventBusTest, CallsInTheOrderOfRegistration)
{
    ZQEventBus& bus = ZQEventBus::Instance();
    Story calls;
    // Handlers expect an int inside the any, and any_cast throws on anything else.
    const auto note = [&](std::string name) {
        return [&calls, name](const std::any& arg) { calls.push_back(name + std::to_string(std::any_cast<int>(arg))); };
    };
    bus.Register("cook", 7, note("f"), /*remove=*/false);
    bus.Register("cook", 7, note("f"), /*remove=*/false);
    bus.RegisterCallback("cook", note("g"));
    bus.Dispatch("cook", 1);
    EXPECT_EQ(calls, (Story{"f1", "f1", "g1"}));

    calls.clear();
    bus.Register("cook", 7, note("h"), /*remove=*/true);
    // After this and the registration above, neither "f" nor "g" is left.
    bus.Remove("cook", 0);
    bus.Dispatch("cook", 2);
    bus.Dispatch("wash", 2);
    EXPECT_EQ(calls, Story{"h2"});
}

TEST_F(ZQEventBusTest, MayChangeWhileItCalls)
{
    ZQEventBus& bus = ZQEventBus::Instance();
    Story calls;
    bus.Register(
        "cook", 1,
        [&](const std::any&) {
            calls.push_back("first");
            // A handler added during a dispatch is still reached by it. RemoveAll then stops the
            // rest, so the one behind it is not called.
            bus.RegisterCallback("cook", [&](const std::any&) {
                calls.push_back("appended");
                bus.RemoveAll();
            });
            bus.RegisterCallback("cook", [&](const std::any&) { calls.push_back("never"); });
        },
        /*remove=*/false);
    bus.Dispatch("cook", {});
    EXPECT_EQ(calls, (Story{"first", "appended"}));
}
