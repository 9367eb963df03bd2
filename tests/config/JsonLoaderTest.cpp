/*
 * Checks how tables take in JSON, through a guide table that must keep its rows when a text is
 * bad, and through the language texts, where the call after each load decides whether the new
 * texts replace the earlier ones or add to them.
 */
#include "AssetsTest.h"

#include "config/CD2_1_Guide.h"
#include "ui/language/CD_LanCfg.h"

using JsonLoaderTest = AssetsTest;

TEST_F(JsonLoaderTest, ABadTextLeavesTheRowsAsTheyWere)
{
    CD2_1_Guide::Helper& loader = CD2_1_Guide::Helper::DataInstance();
    Write("Assets/guide.json", R"({"data":[{"gt":870}]})");
    ASSERT_TRUE(loader.LoadJsonResources("Assets/guide.json"));

    // 1e999 is too large for a double and so fails to decode, while {} is good JSON that has no
    // data, which gives the other message.
    const std::pair<const char*, const char*> cases[] = {{"no JSON", "JSON Decode Error!"},
                                                         {R"({"data":[{"id":1e999}]})", "JSON Decode Error!"},
                                                         {"{}", "Get JSON Null!"}};
    for (const auto& [json, error] : cases)
    {
        EXPECT_FALSE(loader.LoadJsonFromString(json));
        EXPECT_TRUE(logged.back().starts_with(error)) << logged.back();
    }
    EXPECT_FALSE(loader.LoadJsonResources("Assets/missing.json"));
    EXPECT_TRUE(logged.back().starts_with("Assets/missing.json, JSON Decode Error!")) << logged.back();
    ASSERT_EQ(loader.data.size(), 1u);
    EXPECT_EQ(loader.data[0].gt, Enum_CD2_1_Guide_gt::EnergyBar);
}

TEST_F(JsonLoaderTest, LanguageFilesAddToTheTextsOrReplaceThem)
{
    CD_LanCfg::Helper& texts = CD_LanCfg::Helper::DataInstance();
    const auto all = [&] { return Story{texts.GetStringById(1), texts.GetStringById(2), texts.GetStringById(3)}; };
    texts.LoadJsonFromString(R"({"data":[{"id":1,"lan":"one"},{"id":2,"lan":"two"}]})");
    texts.CacheLanCfg("first");
    texts.LoadJsonFromString(R"({"data":[{"id":2,"lan":"deux"},{"id":3,"lan":"trois"}]})");
    // Id 2 is in both files: when adding, the earlier text stays and the repeat is logged.
    texts.CacheAddLanCfg("second");
    EXPECT_EQ(all(), (Story{"one", "two", "trois"}));
    EXPECT_EQ(logged, Story{"CD_LanCfg 语言文件second，有重复数据！ID:2"});
    // Nothing is loaded again here: the rows of the second file are still there and now replace
    // all texts, so id 1 falls back to its placeholder.
    texts.CacheLanCfg("second");
    EXPECT_EQ(all(), (Story{"Lan_1", "deux", "trois"}));
}
