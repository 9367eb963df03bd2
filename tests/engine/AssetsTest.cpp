/*
 * Checks that an address leads only to a file below Assets, and that a missing text is logged
 * once.
 */
#include "engine/assets/Assets.h"

#include "engine/base/Log.h"

#include <gtest/gtest.h>

TEST(AssetsTest, AnAddressCantLeaveTheAssets)
{
    EXPECT_TRUE(Assets::FileOf("Assets/Duviriz/UI_Pub/Fonts/styles.xml"));
    // Besides "..", a "." or an empty part is refused, and so is an address that names just a
    // folder.
    for (const char* address : {"Assets/../CMakeLists.txt", "Assets/Duviriz/../../CMakeLists.txt", "CMakeLists.txt",
                                "/etc/passwd", "Assets/./x", "Assets//etc/passwd", "", "Assets/", "Assets/Duviriz"})
        EXPECT_FALSE(Assets::FileOf(address)) << address;

    std::vector<std::string> logged;
    const Log::Listener listener([&](LogLevel, std::string_view line) { logged.emplace_back(line); });
    EXPECT_FALSE(Assets::LoadText("Assets/missing.txt"));
    EXPECT_EQ(logged.size(), 1u) << "none, and one line";
}
