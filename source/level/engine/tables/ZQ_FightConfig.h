#pragma once

#include "level/engine/tables/CF1.h"
#include "level/engine/tables/CF2_1.h"
#include "level/engine/tables/CF2_2.h"
#include "level/engine/tables/CF3.h"
#include "level/engine/tables/CF4.h"
#include "level/engine/tables/CF5.h"
#include "level/engine/tables/CF6.h"
#include "level/engine/tables/LevelType.h"

#include <unordered_map>

// Id1, put to Id2, makes TargetId.
struct ZQ_FoodMergeCfg
{
    int TargetId = 0, Id1 = 0, Id2 = 0;
};

// All that designers say of a kitchen: its tables, and what follows from them. Every run of the kitchen shares it, so
// who wants to change a row copies it first.
class ZQ_FightConfig
{
public:
    using StarsOf = std::function<int(int upgradeId)>; // how far the player has come with an upgrade

    int WorldId = 0, KitchenId = 0;
    LevelType levelType{};

    CF1::Helper m_CF1_Cfg;
    CF2_1::Helper m_CF2_1_Level;
    CF2_2::Helper m_CF2_2_LevelCfg;
    CF3::Helper m_CF3_Device;
    CF4::Helper m_CF4_Food;
    CF5::Helper m_CF5_Craft;
    CF6::Helper m_CF6_Upgrade;

    // `path` is the folder of the tables, with gaps for world and kitchen. What is missing there is logged.
    Task<> LoadKitchenData(int wid, int kitchenId, std::string path, LevelType type);
    bool IsComplete() const; // whether all tables were there and sound

    // The tables for all kitchens. They are read once; one that is missing is looked for each time.
    static Task<> LoadFightConfig();

    const CF2_1* GetLevelConfigByLevelStar(int level, int star) const { return m_CF2_1_Level.GetLevelCfg(level, star); }
    const CF4* GetFoodCfgById(int id) const { return m_CF4_Food.GetFoodById(id); }
    const std::vector<CF6>& GetUpgradeConfigList() const { return m_CF6_Upgrade.data; }
    const CF6* GetUpgradeConfigById(int id) const { return m_CF6_Upgrade.GetUpgradeConfigById(id); }
    bool IsAllUpgrade(const StarsOf& starsOf) const;

    // The level that brings a device; 0 for what is there from the start.
    int GetUpgradeUnlockLevel(int deviceId) const;
    // For a player who has come that far.
    bool IsDeviceUnlock(int id, int playerWorldId, int playerKitchenId, int playerLevel) const;

    // What the food can be put to.
    const std::vector<ZQ_FoodMergeCfg>& GetFoodMergeCfgById(int id) const;

    // What the player's upgrades change beside levels: "sc" is how many of a food may lie on each other. 0: nothing.
    void InitDynamicParam(const StarsOf& starsOf);
    int GetDynamicParamInt(std::string_view key, int id) const;

private:
    void CountDeviceUnlockData();
    void CountFoodMergeConfig();
    void AddMergeConfig(int targetFoodId, int foodId1, int foodId2);
    int GetFoodByMergeId(const std::vector<int>& parts) const;
    void ParseParam(const std::string& text);

    std::unordered_map<int, int> m_DeviceUnlockCfg;
    std::unordered_map<int, std::vector<ZQ_FoodMergeCfg>> m_FoodMergeConfig;
    std::map<std::string, int, std::less<>> m_KitchenDynamicParamInt;
};
