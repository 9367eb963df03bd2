#include "level/CookingTest.h"

#if __has_feature(address_sanitizer) // its hooks report each allocation
extern "C" int __sanitizer_install_malloc_and_free_hooks(void (*taken)(const volatile void*, std::size_t),
                                                         void (*freed)(const volatile void*));

namespace
{
int allocations = 0;

TEST_F(CookingTest, AQuietFrameAllocatesNothing)
{
    WriteRows("CF2_2", R"({"id":11,"p":1,"p1":2,"p2":30,"p3":1008})"); // a customer waits
    Open();
    Do("10, 10, +2.1, 20, 10, +1.5"); // one on a plate, one about to burn, one that cooks, and a glass that is full
    ASSERT_EQ(On(20), "1001 1002");
    __sanitizer_install_malloc_and_free_hooks([](const volatile void*, std::size_t) { allocations++; },
                                              [](const volatile void*) {});
    allocations = 0;
    scene.Frame(1.0 / 60);
    EXPECT_EQ(allocations, 0);
}
} // namespace
#endif
