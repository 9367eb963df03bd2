#include "Allocations.h"
#include "level/CookingTest.h"

#if __has_feature(address_sanitizer) // its hooks report each allocation

namespace
{
TEST_F(CookingTest, AQuietFrameAllocatesNothing)
{
    WriteRows("CF2_2", R"({"id":11,"p":1,"p1":2,"p2":30,"p3":1008})"); // a customer waits
    Open();
    Do("10, 10, +2.1, 20, 10, +1.6"); // one on a plate, one about to burn, one that cooks, and a glass that is full
    ASSERT_EQ(On(20), "1001 1002");
    EXPECT_EQ(CountAllocations([&] { scene.Frame(1.0 / 60); }), 0);
}
} // namespace
#endif
