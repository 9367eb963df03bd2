/*
 * Checks what callers of the loader get back: a Success flag apart from the optional Result, a
 * list in the order of its addresses with progress calls on the way, and a template that lives as
 * long as it has holders. In these tests the callbacks have run by the time the loading call
 * returns, so the results are compared at once, without running frames.
 */
#include "AssetsTest.h"

#include "framework/assets/ZQAsyncLoader.h"

using ZQAsyncLoaderTest = AssetsTest;

TEST_F(ZQAsyncLoaderTest, AMissingAssetIsASuccessWithoutAResult)
{
    Write("Assets/a.txt", "apple");
    Story calls;
    // Success alone doesn't prove that there is a value: for Assets/b.txt it is true while Result
    // is empty, so a caller must look at both.
    const auto record = [&](const ZQLoaderResult<std::string>& result) {
        calls.push_back(result.ResultData->Key + (result.Success ? " loaded " : " failed ") +
                        result.ResultData->Result.value_or("nothing"));
    };
    for (const char* address : {"Assets/a.txt", "Assets/b.txt", ""})
        ZQAsyncLoader::LoadAssetAsyncCB<std::string>(address, record);
    EXPECT_EQ(calls, (Story{"Assets/a.txt loaded apple", "Assets/b.txt loaded nothing", " loaded nothing"}));
    EXPECT_EQ(logged, Story{"There is no asset Assets/b.txt"}) << "an empty address is not looked up";
}

TEST_F(ZQAsyncLoaderTest, AListKeepsItsOrder)
{
    Write("Assets/a.txt", "apple");
    Write("Assets/c.txt", "cherry");
    Story calls;
    // The loader hands the final step to the caller; until proceed runs, the list callback isn't
    // called.
    std::function<void()> proceed;
    ZQAsyncLoader::LoadAssetListAsyncCB<std::string>(
        {"Assets/a.txt", "Assets/b.txt", "Assets/c.txt"},
        [&](const ZQLoaderResultList<std::string>& list) {
            for (const auto& loaded : list.Result) calls.push_back(loaded.Result.value_or("nothing"));
        },
        [&](int index, int count) { calls.push_back(std::to_string(index) + "/" + std::to_string(count)); },
        [&](std::function<void()> last) { proceed = std::move(last); });
    EXPECT_EQ(calls, (Story{"0/3", "1/3", "2/3"}));
    proceed();
    EXPECT_EQ(calls, (Story{"0/3", "1/3", "2/3", "apple", "nothing", "cherry"}));
}

TEST_F(ZQAsyncLoaderTest, ATemplateIsUnloadedWhenItsLastHolderReleasesIt)
{
    Write("Assets/a.prefab", "<node name=\"a\"/>");
    Loaded<Template> holders[2];
    for (Loaded<Template>& holder : holders)
        ZQAsyncLoader::LoadComponent("Assets/a.prefab", [&](const Loaded<Template>& loaded) { holder = loaded; });
    // Must be weak: a shared pointer would be a third holder and keep the template loaded after
    // both releases.
    const std::weak_ptr<const Template> asset = holders[0];
    for (Loaded<Template>& holder : holders)
    {
        EXPECT_FALSE(asset.expired());
        ZQAsyncLoader::ReleaseAsset(holder);
    }
    EXPECT_TRUE(asset.expired());
}
