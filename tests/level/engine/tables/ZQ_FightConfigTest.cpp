/*
 * Writes the tables of one kitchen as JSON, loads them through ZQ_FightDataLoader and checks what
 * the configuration makes of them: merge rules, unlock levels and upgrade values. The constructor
 * writes a complete set, and a test overwrites single tables before its Load, since a complete
 * kitchen is kept and later loads return the same object.
 */
#include "AssetsTest.h"

#include "engine/base/Folders.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "player/stores/GUserFightData.h"

namespace
{
// A small test kitchen: dough (10), ham (11) and cheese (12) become pizzas on device 2.
class FightConfigTest : public AssetsTest
{
protected:
    FightConfigTest()
    {
        WriteKitchen("CF1", R"({"id":1,"p":201,"p1":1,"p2":1},
{"id":2,"p":201,"p1":2,"p2":1})");
        WriteKitchen("CF2_1", R"({"id":31,"lv":3,"s":1,"u1":"5"},
{"id":71,"lv":7,"s":1,"u1":"5;2"})");
        WriteKitchen("CF2_2", "");
        WriteKitchen("CF3", R"({"id":1,"lv":1,"f":"10;11;12"},
{"id":2,"lv":0},
{"id":2,"lv":1})");
        WriteKitchen("CF4", R"({"id":10},
{"id":11},
{"id":12},
{"id":50,"s":1,"r":"11;10"},
{"id":60,"s":1,"r":"12;10;11"})");
        WriteKitchen("CF5", "");
        WriteKitchen("CF6", R"({"id":30,"dp2":"sc_50:2;bad;sc_60:x"},
{"id":40,"dp1":"sc_10:4"})");
    }

    void WriteKitchen(const std::string& table, const std::string& rows)
    {
        Write("Assets/Duviriz/RidurovOzaze_1_7/CD/" + table + ".json", "{\"data\":[\n" + rows + "\n]}\n");
    }
    std::shared_ptr<ZQ_FightConfig> Load(LevelType type = LevelType::Main)
    {
        std::shared_ptr<ZQ_FightConfig> kitchen;
        // The lambda captures nothing, because it is gone after this statement, while a suspended
        // coroutine would still need its captures. The result goes to a local by reference, so the
        // load has to finish within the call.
        [](LevelType type, std::shared_ptr<ZQ_FightConfig>& kitchen) -> Task<> {
            kitchen = co_await ZQ_FightDataLoader::Instance().LoadKitchenData(1, 7, type);
        }(type, kitchen);
        return kitchen;
    }
};
} // namespace

TEST_F(FightConfigTest, IsCachedOnlyWhenComplete)
{
    WriteKitchen("CF4", R"({"id":10},
{"id":"eleven"})");
    const auto broken = Load();
    EXPECT_FALSE(broken->IsComplete());
    EXPECT_TRUE(broken->m_CF4_Food.data.empty()) << "half a table is worse than none";
    EXPECT_EQ(logged, (Story{R"(Assets/Duviriz/RidurovOzaze_1_7/CD/CF4.json:3: id is "eleven", wanted a whole number)",
                             "ZQ_FightConfig.CountFoodMergeConfig,餐厅7的食物合成配置信息未加载"}));

    WriteKitchen("CF4", R"({"id":10})");
    // The broken kitchen wasn't kept, so this load reads the mended file. The complete one is kept
    // by folder, so another level type gets the same object.
    const auto repaired = Load();
    EXPECT_TRUE(repaired->IsComplete());
    EXPECT_EQ(Load(LevelType::Pink), repaired) << "the same folder";
}

TEST_F(FightConfigTest, ReservedColumnsAreKnown)
{
    WriteKitchen("CF2_1", R"({"id":31,"lv":3,"s":1,"tn":1})");
    WriteKitchen("CF2_2", R"({"id":31,"p":2,"p6":1})");
    WriteKitchen("CF3", R"({"id":1,"m2":1,"p21":1,"p22":1,"p23":1,"e01":"x","e02":1})");
    WriteKitchen("CF4", R"({"id":10,"e01":1,"e02":1})");
    WriteKitchen("CF5", R"({"id":1,"ft":1,"pi":1,"o":1})");
    WriteKitchen("CF6", R"({"id":30,"o":1})");
    EXPECT_TRUE(Load()->IsComplete());
    EXPECT_EQ(logged, Story{});
}

TEST_F(FightConfigTest, PartsMergeInAnyOrder)
{
    const auto kitchen = Load();
    // Gives the product of a food and the one already lying there, or 0 without a rule. 60 needs
    // 12, 10 and 11; 50 already contains 10 and 11, so 12 completes it.
    const auto made = [&](int food, int lying) {
        for (const ZQ_FoodMergeCfg& rule : kitchen->GetFoodMergeCfgById(food))
            if (rule.Id2 == lying) return rule.TargetId;
        return 0;
    };
    EXPECT_EQ(made(10, 11), 50);
    EXPECT_EQ(made(11, 10), 50);
    EXPECT_EQ(made(12, 50), 60);
    EXPECT_EQ(made(50, 12), 60);
    EXPECT_EQ(made(12, 10), 0) << "nothing is made of these two";
}

TEST_F(FightConfigTest, DevicesUnlockWithTheirLevel)
{
    // CF1 lists devices 1 and 2, which outweighs the mention of 2 at level 7. Device 5 is listed
    // at levels 3 and 7, and the lower one counts. 99 is listed nowhere, so only being in a later
    // kitchen unlocks it.
    const auto kitchen = Load();
    EXPECT_EQ(kitchen->GetUpgradeUnlockLevel(2), 0) << "an initial device";
    EXPECT_EQ(kitchen->GetUpgradeUnlockLevel(5), 3) << "the first level that lists it";
    EXPECT_FALSE(kitchen->IsDeviceUnlock(5, 1, 7, 2));
    EXPECT_TRUE(kitchen->IsDeviceUnlock(5, 1, 7, 3));
    EXPECT_TRUE(kitchen->IsDeviceUnlock(99, 1, 8, 1)) << "the player is in a later kitchen";
    EXPECT_FALSE(kitchen->IsDeviceUnlock(99, 1, 7, 9));

    // Device 2 has rows up to level 1, so level 3 falls back to that one; device 1 begins at level
    // 1 and has nothing for 0.
    EXPECT_EQ(kitchen->m_CF3_Device.GetDeviceByIdLv(2, 3)->lv, 1);
    EXPECT_EQ(kitchen->m_CF3_Device.GetDeviceByIdLv(1, 0), nullptr);
    EXPECT_EQ(logged, Story{"设备ID:1 等级:0 未找到对应的配置！"});
}

TEST_F(FightConfigTest, UpgradesSetStackSizes)
{
    const auto kitchen = Load();
    Folders::SetPlayer(testing::TempDir() + "upgrades"); // a new player
    // The folder has the same name in each run, so stars left by an earlier one have to go before
    // the player's data is used.
    Files::Remove(testing::TempDir() + "upgrades");
    GUserFightData& player = GUserFightData::Instance();
    // Two stars select dp2 of upgrade 30, so they must be set before InitDynamicParam. Its entry
    // for 50 counts although `bad` and `sc_60:x` behind it are malformed; 60 therefore stays at 0.
    player.SetUpgradeStar(1, 7, 30, 2);
    kitchen->InitDynamicParam();
    EXPECT_EQ(kitchen->GetDynamicParamInt("sc", 50), 2);
    EXPECT_EQ(kitchen->GetDynamicParamInt("sc", 60), 0);
    EXPECT_EQ(kitchen->GetDynamicParamInt("sc", 10), 4) << "an upgrade that was never bought has its first star";
    EXPECT_EQ(logged.size(), 2u) << "each malformed entry is logged";

    player.SetUpgradeStar(1, 7, 30, 3);
    // Upgrade 40 still lacks its three stars. The answer follows new stars without another
    // InitDynamicParam.
    EXPECT_FALSE(kitchen->IsAllUpgrade());
    player.SetUpgradeStar(1, 7, 40, 3);
    EXPECT_TRUE(kitchen->IsAllUpgrade());
}
