/*
 * Writes small config tables and checks that LoadConfigs makes them available by the type of their
 * rows. A value of the wrong kind costs its whole table and logs one line, while the other table
 * still loads.
 */
#include "AssetsTest.h"

#include "config/AddressableAssetManager.h"
#include "events/ladders/yacht/YachtRewardConfig.h"
#include "events/passes/lucky_wheel/WheelRewardConfig.h"

using AddressableAssetManagerTest = AssetsTest;

TEST_F(AddressableAssetManagerTest, TablesAreFoundByRowTypeAndReloaded)
{
    AddressableAssetManager& tables = AddressableAssetManager::Instance();
    WriteTable("WheelRewardConfig", R"({"id":1001,"RewardType":104,"prop":109101}, {"id":1002})");
    WriteTable("YachtRewardConfig", R"({"id":1,"lv":"one"})");
    EXPECT_FALSE(tables.GetAssets<WheelRewardConfig>()) << "not loaded yet";
    tables.LoadConfigs();

    auto wheel = tables.GetAssets<WheelRewardConfig>();
    ASSERT_EQ(wheel->data.size(), 2u);
    EXPECT_EQ(wheel->data[0].RewardType, Enum_WheelRewardConfig_RewardType::Item);
    EXPECT_EQ(wheel->data[0].prop, 109101);
    // A table that failed gives null here but an empty list through GetRows, so callers of the
    // latter need no check.
    EXPECT_FALSE(tables.GetAssets<YachtRewardConfig>()) << "broken";
    EXPECT_TRUE(tables.GetRows<YachtRewardConfig>().empty());
    EXPECT_EQ(logged,
              Story{R"(Assets/Duviriz/CD/Assets/YachtRewardConfig.asset:2: lv is "one", wanted a whole number)"});

    WheelRewardConfig& shown = wheel->data[0];
    // Only the plain reference is left, so the manager itself has to keep the old table alive
    // through the reload. The 5 marks the old row; the new one is read from the file again.
    wheel.reset();
    shown.prop = 5;
    tables.LoadConfigs();
    EXPECT_EQ(tables.GetAssets<WheelRewardConfig>()->data[0].prop, 109101);
    EXPECT_EQ(shown.prop, 5) << "an open page goes on with the old row";
}
