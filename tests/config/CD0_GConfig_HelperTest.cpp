/*
 * Feeds hand-made key rows to the helper and checks the lookups it builds from them, then checks
 * how a row turns its text parameters into numbers. Rows reach the helper through Cache, which
 * wraps them in a table just as a loaded file would be. What the helper keeps from one call to the
 * next is part of what is tested. Logged lines are compared whole, so the wording and the order of
 * the messages count.
 */
#include "SceneTest.h"

#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_k.h"

namespace
{
using Key = Enum_CD0_GConfig_k;

class GConfigTest : public SceneTest
{
protected:
    void Cache(std::vector<CD0_GConfig> rows)
    {
        auto table = std::make_shared<TableAsset<CD0_GConfig>>();
        table->data = std::move(rows);
        helper.CacheGConfig(table);
    }
    CD0_GConfig_Helper& helper = CD0_GConfig_Helper::Instance();
};
} // namespace

TEST_F(GConfigTest, TheFirstOfDuplicateRowsWins)
{
    // Rows 2, 4, 6 and 9 repeat an earlier row and are logged. Rows 11 and 13 are repeats too, but
    // are dropped without a message. Row 4 is a repeat because world levels compare as numbers, so
    // "01" is 1, while row 14 stays because yacht ids compare as texts.
    Cache({{1, Key::S_Diamond, "30"},
           {2, Key::S_Diamond, "99"},
           {3, Key::WorldLevelConfig, "1"},
           {4, Key::WorldLevelConfig, "01"},
           {5, Key::PropList, "109121", "7", "8"},
           {6, Key::PropList, "109121", "9", "9"},
           {7, Key::RemoteStorageKey, "ud"},
           {8, Key::RemoteStorageKey, ""},
           {9, Key::RemoteStorageKey, "ud"},
           {10, Key::S_PropCount, "109121", "2"},
           {11, Key::S_PropCount, "109121", "5"},
           {12, Key::OpenYachtKitchen_Id, "1"},
           {13, Key::OpenYachtKitchen_Id, "1"},
           {14, Key::OpenYachtKitchen_Id, "01"}});

    EXPECT_EQ(helper.GetCfgP1ValueByK(Key::S_Diamond), 30);
    EXPECT_EQ(helper.GetCfgP1ValueByK(Key::S_Energy), 0);
    EXPECT_EQ(helper.GetCD0_GConfigByK(Key::S_PropCount), nullptr) << "it has a row for each item";
    EXPECT_EQ(helper.GetCD0_GConfigItemCount(109121)->id, 10);
    EXPECT_EQ(helper.GetCD0_GConfigItemPrice(109121), nullptr);
    EXPECT_EQ(helper.GetConfigGameYachtList().size(), 2u) << "1 and 01 are different texts";
    EXPECT_EQ(helper.Get_NewWorldId(), 10001);
    EXPECT_EQ(logged,
              (Story{"CD0_GConfig 重复数据！ID:2,k:S_Diamond", "CD0_GConfig 重复数据！ID:4,P1:1",
                     "CD0_GConfig 重复数据！ID:6,k:PropList", "CD0_GConfig 重复数据！ID:9,k:RemoteStorageKey,p1:ud"}));
}

TEST_F(GConfigTest, ParametersAreParsedOnceInEachForm)
{
    // Blanks around a number and one sign are accepted. Otherwise the whole text must fit the
    // form, or the result is 0: "12x" is not read as 12. A number too large for an int gives 0
    // there, but the float and the big integer keep it.
    const std::tuple<const char*, int, float, const char*> cases[] = {
        {"", 0, 0, "0"},        {" +12 ", 12, 12, "12"},
        {"-007", -7, -7, "-7"}, {"-0", 0, 0, "0"},
        {"1.5", 0, 1.5f, "0"},  {"12x", 0, 0, "0"},
        {"+-1", 0, 0, "0"},     {"100000000000000000000", 0, 1e20f, "100000000000000000000"},
    };
    for (const auto& [text, asInt, asFloat, asBig] : cases)
    {
        const CD0_GConfig row{.p8 = text};
        EXPECT_EQ(std::tuple(row.p8_vint(), row.p8_vfloat(), row.p8_BigInteger().ToText()),
                  std::tuple(asInt, asFloat, asBig))
            << text;
    }
    // Finding no neighbours with left >= right proves a strict order. Comparing texts would put
    // "10" before "9", and ignoring the sign would put 3 before 20.
    const BigInteger ascending[] = {BigInteger("-20"), BigInteger("-3"), BigInteger(), BigInteger("9"),
                                    BigInteger("10")};
    EXPECT_TRUE(std::ranges::adjacent_find(ascending, std::greater_equal()) == std::end(ascending));

    CD0_GConfig row{.p1 = "none"};
    // This first read parses "none" and the row keeps the 0, so the later change of p1 goes
    // unnoticed. A clone starts without the kept number and parses "5".
    row.p1_vint();
    row.p1 = "5";
    EXPECT_EQ(row.p1_vint(), 0);
    EXPECT_EQ(row.Clone().p1_vint(), 5);
}

TEST_F(GConfigTest, SeasonKitchensAccumulate)
{
    Cache({{1, Key::OpenSeasonKitchen_World1_Kitchen2, "1", "3"}});
    // The second table holds only season 4, yet season 3 stays enabled.
    Cache({{1, Key::OpenSeasonKitchen_World1_Kitchen2, "1", "4"}});
    EXPECT_TRUE(helper.IsSessonEnable(3));
    EXPECT_TRUE(helper.IsSessonEnable(4));
    EXPECT_FALSE(helper.IsSessonEnable(5));
}

TEST_F(GConfigTest, OwnedItemsLeaveOutUnlimitedBoosters)
{
    // Only 109101 is left: 109102 has a count of 0, and 109111 is left out in spite of its 60. The
    // detail id 8 comes from the last parameter of the PropList row.
    Cache({{1, Key::PropList, "109101", "7", "8"},
           {2, Key::PropList, "109102", "7", "8"},
           {3, Key::PropList, "109111", "7", "8"},
           {4, Key::S_PropCount, "109101", " 3 "},
           {5, Key::S_PropCount, "109102", "0"},
           {6, Key::S_PropCount, "109111", "60"}});
    const std::vector<CD0_Item> owned = helper.GetUserOwendPropsList();
    ASSERT_EQ(owned.size(), 1u);
    EXPECT_EQ(owned[0].id, 109101);
    EXPECT_EQ(owned[0].id_detail, 8);
}
