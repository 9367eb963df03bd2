/*
 * Covers turning lists into JSON and back, copying and clearing folders on the real file system,
 * and cutting names out of paths. The JSON part uses a small product type with its own
 * conversions. The folder test is one long sequence in which each step relies on the files that
 * the earlier ones left.
 */
#include "asleep/framework/ZQFileUtils.h"
#include "asleep/framework/ZQJsonHelper.h"
#include "engine/system/Files.h"

#include <gtest/gtest.h>

namespace
{
struct Product
{
    std::string sku;
    int price = 0;
    friend bool operator==(const Product&, const Product&) = default;
};
// The JSON library finds this pair by the argument's namespace, so both have to stay beside
// Product. The ordered kind keeps the keys as listed, which the comparison with a literal text
// needs.
void to_json(nlohmann::ordered_json& json, const Product& product)
{
    json = {{"sku", product.sku}, {"price", product.price}};
}
void from_json(const nlohmann::ordered_json& json, Product& product)
{
    // A missing key or a wrong type throws here.
    json.at("sku").get_to(product.sku);
    json.at("price").get_to(product.price);
}
} // namespace

TEST(FileUtilsTest, ListsRoundTripThroughJson)
{
    // The byte ff is not valid UTF-8. Writing must put a replacement character there instead of
    // failing.
    const std::vector<Product> products{{"gems \xff", 5}, {"coins", 1}};
    EXPECT_EQ(ZQJsonHelper::ToJson(products), R"({"Items":[{"sku":"gems �","price":5},{"sku":"coins","price":1}]})");
    EXPECT_EQ(ZQJsonHelper::ToJsonDatas(std::vector{1}), R"({"data":[1]})");
    EXPECT_EQ(ZQJsonHelper::FromJson<Product>(R"({"Items":[{"sku":"coins","price":1}]})"), (std::vector{products[1]}));
    // An empty list comes back as an empty list, whereas unreadable text gives no list at all.
    EXPECT_EQ(ZQJsonHelper::FromJson<int>(ZQJsonHelper::ToJson(std::vector<int>{})), std::vector<int>{});
    for (const char* text : {"", "{", "[1]", "{}", R"({"Items":7})", R"({"Items":["a"]})"})
        EXPECT_EQ(ZQJsonHelper::FromJson<int>(text), std::nullopt) << text;
}

TEST(FileUtilsTest, TheOldFolderIsRemovedOnlyAfterACompleteCopy)
{
    const std::string folder = testing::TempDir() + "copy/", old = folder + "old", fresh = folder + "fresh";
    Files::MakeFolder(old);
    Files::MakeFolder(fresh + "/empty");
    Files::Write(old + "/a", "old");
    Files::Write(old + "/b", "old");
    Files::Write(fresh + "/b", "fresh");

    // The source is missing, so the old folder must survive although its removal was asked for.
    // The reads below find "a" untouched.
    EXPECT_FALSE(ZQFileUtils::CopyDirectory(folder + "missing", old, {.removeOldVersion = true}));
    // Without the option the folders are merged: "a" stays and "b" is overwritten.
    EXPECT_TRUE(ZQFileUtils::CopyDirectory(fresh, old));
    EXPECT_EQ(Files::Read(old + "/a"), "old");
    EXPECT_EQ(Files::Read(old + "/b"), "fresh");
    for (const char* ending : {"", "/", "/."})
    {
        // The previous round has removed this file, so it is written anew to show that each
        // spelling of the path removes it.
        Files::Write(old + "/a", "old");
        EXPECT_TRUE(ZQFileUtils::CopyDirectory(fresh, old + ending, {.removeOldVersion = true})) << ending;
        EXPECT_EQ(Files::List(old), (std::vector<std::string>{"b", "empty"})) << ending;
        EXPECT_EQ(Files::List(folder), (std::vector<std::string>{"fresh", "old"})) << "no staging folder remains";
    }

    EXPECT_TRUE(ZQFileUtils::DeleteFiles(old + "/empty"));
    EXPECT_TRUE(Files::Exists(old + "/empty")) << "an empty folder stays";
    EXPECT_TRUE(ZQFileUtils::ClearDirectory(folder)) << "but not below one that is deleted";
    EXPECT_FALSE(Files::Exists(folder));
    // Clearing a folder that is already gone succeeds, but deleting the files in it fails.
    EXPECT_TRUE(ZQFileUtils::ClearDirectory(folder));
    EXPECT_FALSE(ZQFileUtils::DeleteFiles(folder));
}

TEST(FileUtilsTest, CutsPaths)
{
    using namespace ZQFileUtils;
    // With one argument GetFileName cuts at the last backslash and keeps it, and a slash means
    // nothing to it. With two it takes the first off the front of the second, if it is there.
    // GetDirName cuts at the last slash, but leaves a path alone whose only slash comes first.
    const std::pair<std::string, std::string_view> cases[] = {{GetFileName(R"(a\b\c.txt)"), R"(\c.txt)"},
                                                              {GetFileName("a/c.txt"), "a/c.txt"},
                                                              {GetFileName("/x/y", "/x/y/z/w.png"), "/z/w.png"},
                                                              {GetFileName("/q", "/x/w.png"), "/x/w.png"},
                                                              {GetDirName("a/b/c.txt"), "a/b"},
                                                              {GetDirName("/c.txt"), "/c.txt"},
                                                              {GetDirName(R"(a\b/c.txt)"), R"(a\b)"},
                                                              {GetDirName("c.txt"), "c.txt"}};
    for (const auto& [actual, expected] : cases) EXPECT_EQ(actual, expected);
}
