/*
 * Loads text assets through the callback functions of ZQAsyncLoader, one at a time and as a list.
 * The callbacks write down what they are told, so the tests can compare results, progress and
 * their order. A missing asset counts as a success without a value.
 */
#include "AssetsTest.h"

#include "framework/assets/ZQAsyncLoader.h"

using ZQAsyncLoaderTest = AssetsTest;

TEST_F(ZQAsyncLoaderTest, WhatIsMissingIsASuccessWithoutAnAsset)
{
    Write("Assets/a.txt", "apple");
    Story heard;
    const auto hear = [&](const ZQLoaderResult<std::string>& result) {
        heard.push_back(result.ResultData->Key + (result.Success ? " loaded " : " failed ") +
                        result.ResultData->Result.value_or("nothing"));
    };
    for (const char* address : {"Assets/a.txt", "Assets/b.txt", ""})
        ZQAsyncLoader::LoadAssetAsyncCB<std::string>(address, hear);
    // Success alone doesn't mean there is an asset: callers have to look at Result too.
    EXPECT_EQ(heard, (Story{"Assets/a.txt loaded apple", "Assets/b.txt loaded nothing", " loaded nothing"}));
    EXPECT_EQ(logged, Story{"There is no asset Assets/b.txt"}) << "nobody looks for no address";
}

TEST_F(ZQAsyncLoaderTest, AListKeepsItsOrder)
{
    Write("Assets/a.txt", "apple");
    Write("Assets/c.txt", "cherry");
    Story heard;
    std::function<void()> goOn;
    ZQAsyncLoader::LoadAssetListAsyncCB<std::string>(
        {"Assets/a.txt", "Assets/b.txt", "Assets/c.txt"},
        [&](const ZQLoaderResultList<std::string>& list) {
            for (const auto& loaded : list.Result) heard.push_back(loaded.Result.value_or("nothing"));
        },
        [&](int index, int count) { heard.push_back(std::to_string(index) + "/" + std::to_string(count)); },
        [&](std::function<void()> last) { goOn = std::move(last); });
    EXPECT_EQ(heard, (Story{"0/3", "1/3", "2/3"}));
    goOn();
    EXPECT_EQ(heard, (Story{"0/3", "1/3", "2/3", "apple", "nothing", "cherry"}));
}
