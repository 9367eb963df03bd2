#include "shop/purchases/PurchaseTest.h"

// Copying a JSON value is recursive, so a message of a few kilobytes could overflow the stack.
TEST_F(PurchaseTest, GoesOnAfterMessagesThatAreNestedTooDeeply)
{
    constexpr std::size_t Depth = 100'000;
    const std::string nested = std::string(Depth, '[') + std::string(Depth, ']');
    for (const char* message : {"HandleIABPositive", "HandleIABPositiveInfo", "HandleIABNegative",
                                "HandleIABQueryResult", "HandleCDKEYSuccess", "HandleCDKeyFailed", "HandleAdsResult",
                                "HandleAchievementResult", "HandleLoginSuccess", "HandleTimeResult"})
        Receive(message, R"({"type":"json","msg":)" + nested + R"(,"data":)" + nested + "}");
    Buy("heap");
    EXPECT_EQ(OwnedDiamonds(), 30 + 60);
}
