#pragma once

#include "level/engine/tables/CF1.h"
#include "level/engine/tables/CF2_1.h"
#include "level/engine/tables/CF2_2.h"
#include "level/engine/tables/CF3.h"
#include "level/engine/tables/CF4.h"
#include "level/engine/tables/CF5.h"
#include "level/engine/tables/CF6.h"
#include "level/engine/tables/CF9.h"
#include "level/engine/tables/LevelType.h"

#include <unordered_map>

// A merge rule: food Id1 added to food Id2 gives TargetId.
struct ZQ_FoodMergeCfg
{
    int TargetId = 0, Id1 = 0, Id2 = 0;
};

// A kitchen's tables, and what is derived from them. All runs of the kitchen share it: copy a row before changing it.
class ZQ_FightConfig
{
public:
    int WorldId = 0, KitchenId = 0;
    LevelType levelType{};

    CF1::Helper m_CF1_Cfg;
    CF2_1::Helper m_CF2_1_Level;
    CF2_2::Helper m_CF2_2_LevelCfg;
    CF3::Helper m_CF3_Device;
    CF4::Helper m_CF4_Food;
    CF5::Helper m_CF5_Craft;
    CF6::Helper m_CF6_Upgrade;

    // `path` is the folder of the tables, with placeholders for world and kitchen. Missing tables are logged.
    Task<> LoadKitchenData(int wid, int kitchenId, std::string path, LevelType type);
    bool IsComplete() const; // all tables were found and could be read

    // The scripts and their settings; null in a kitchen without the table CF9.
    const CF9::Helper* VisualConfig() const { return m_VisualConfig.get(); }
    bool IsVisualConfigLoaded() const { return m_VisualConfig != nullptr; }

    // Loads the global tables. Each is read once; a missing one is tried again at the next call.
    static Task<> LoadFightConfig();

    const CF2_1* GetLevelConfigByLevelStar(int level, int star) const { return m_CF2_1_Level.GetLevelCfg(level, star); }
    const CF4* GetFoodCfgById(int id) const { return m_CF4_Food.GetFoodById(id); }
    const std::vector<CF6>& GetUpgradeConfigList() const { return m_CF6_Upgrade.data; }
    const CF6* GetUpgradeConfigById(int id) const { return m_CF6_Upgrade.GetUpgradeConfigById(id); }
    bool IsAllUpgrade() const; // the player has three stars of every upgrade

    // The level that unlocks a device; 0 for an initial one.
    int GetUpgradeUnlockLevel(int deviceId) const;
    // For a player who has reached the given level.
    bool IsDeviceUnlock(int id, int playerWorldId, int playerKitchenId, int playerLevel) const;

    // The rules whose Id1 is this food.
    const std::vector<ZQ_FoodMergeCfg>& GetFoodMergeCfgById(int id) const;
    // What a food that shows the parts `items` becomes with one more side dish; 0 when it doesn't take that one.
    int CanFoodSMerge(int foodId, int subFoodId, std::span<const int> items) const;

    // The parameters that the player's upgrades grant: "sc" is a food's stack size. 0 when there is none.
    void InitDynamicParam();
    int GetDynamicParamInt(std::string_view key, int id) const;

private:
    Task<> LoadVisualConfig(std::string assetPath);
    int StarsOf(const CF6& upgrade) const;
    void CountDeviceUnlockData();
    void CountFoodMergeConfig();
    void AddMergeConfig(int targetFoodId, int foodId1, int foodId2);
    int GetFoodByMergeId(const std::vector<int>& parts) const;
    void ParseParam(const std::string& text);

    std::unique_ptr<CF9::Helper> m_VisualConfig;
    std::unordered_map<int, int> m_DeviceUnlockCfg;
    std::unordered_map<int, std::vector<ZQ_FoodMergeCfg>> m_FoodMergeConfig;
    std::map<std::string, int, std::less<>> m_KitchenDynamicParamInt;
};
