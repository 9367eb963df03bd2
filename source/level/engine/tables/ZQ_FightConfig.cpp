/*
 * Loads the tables of one kitchen and derives quick lookups from them: the level that unlocks each
 * device, and the merges each food takes part in. The tables are awaited one after another, and
 * the lookups are counted only when the last one is done. Upgrade parameters take a separate path:
 * InitDynamicParam parses them for the player's present stars, and GetDynamicParamInt reads the
 * result. The scripts of CF9 are optional, so the code that uses them first tests m_VisualConfig
 * for null.
 */
#include "level/engine/tables/ZQ_FightConfig.h"

#include "engine/base/Format.h"
#include "engine/base/PlugList.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/tables/CF0_6.h"
#include "level/engine/tables/CF0_7.h"
#include "level/engine/tables/CF0_8.h"
#include "level/engine/tables/CF0_9.h"
#include "player/stores/GUserFightData.h"

PLUG_IN(LevelTables)
{
    RegisterTables<CF1, CF2_1, CF2_2, CF3, CF4, CF5, CF6, CF0_6, CF0_7, CF0_8, CF0_9>();
    RegisterTable<CF9>().isOptional = true;
}

namespace
{
// Load returns no result, so IsLoaded is asked again afterwards to tell whether it worked. The
// instance is shared by all kitchens, which is why a loaded table is skipped.
template <class Helper>
Task<> LoadGlobalTable(std::string name)
{
    Helper& table = Helper::DataInstance();
    if (!table.IsLoaded()) co_await table.Load("Assets/Duviriz/RidurovOzaze/CD/" + name);
    if (!table.IsLoaded()) ZQDebug::LogError(name + " not found!");
}
} // namespace

// The path is taken by value because the coroutine still needs its data after the caller has gone
// on. A path that ends in "{0}_{1}" gives a folder ending in "901_2" for world 901 and kitchen 2.
Task<> ZQ_FightConfig::LoadKitchenData(int wid, int kitchenId, std::string path, LevelType type)
{
    WorldId = wid;
    KitchenId = kitchenId;
    levelType = type;
    const std::string folder = Format(path, wid, kitchenId);
    ZQDebug::Log(Format("[LoadKitchenData]{0},加载餐厅配置数据:{1}", NameOf(type), folder));

    co_await m_CF1_Cfg.Load(folder + "/CF1.json");
    co_await m_CF2_1_Level.Load(folder + "/CF2_1.json");
    co_await m_CF2_2_LevelCfg.Load(folder + "/CF2_2.json");
    co_await m_CF3_Device.Load(folder + "/CF3.json");
    co_await m_CF4_Food.Load(folder + "/CF4.json");
    co_await m_CF5_Craft.Load(folder + "/CF5.json");
    co_await m_CF6_Upgrade.Load(folder + "/CF6.json");
    co_await LoadVisualConfig(folder + "/CF9.json");
    co_await LoadFightConfig();

    // Both counts read the loaded tables, and the merges also ask CF9 which foods craft
    // themselves, so they must stay after all the loads.
    CountDeviceUnlockData();
    CountFoodMergeConfig();
}

// Leaves one of three states: null when the kitchen has no such file, a loaded helper, or a helper
// that isn't loaded because the file exists but couldn't be read. IsComplete accepts the first two
// and refuses the third.
Task<> ZQ_FightConfig::LoadVisualConfig(std::string assetPath)
{
    m_VisualConfig = nullptr;
    if (!ZQAsyncLoader::IsAddressableResourceExists(assetPath)) co_return;
    m_VisualConfig = std::make_unique<CF9::Helper>();
    co_await m_VisualConfig->Load(std::move(assetPath));
}

// The global tables of LoadFightConfig don't count here; a missing one is only logged.
bool ZQ_FightConfig::IsComplete() const
{
    if (m_VisualConfig && !m_VisualConfig->IsLoaded()) return false;
    return m_CF1_Cfg.IsLoaded() && m_CF2_1_Level.IsLoaded() && m_CF2_2_LevelCfg.IsLoaded() && m_CF3_Device.IsLoaded() &&
           m_CF4_Food.IsLoaded() && m_CF5_Craft.IsLoaded() && m_CF6_Upgrade.IsLoaded();
}

Task<> ZQ_FightConfig::LoadFightConfig()
{
    co_await LoadGlobalTable<CF0_6::Helper>("CF0_6.json");
    co_await LoadGlobalTable<CF0_7::Helper>("CF0_7.json");
    co_await LoadGlobalTable<CF0_8::Helper>("CF0_8.json");
    co_await LoadGlobalTable<CF0_9::Helper>("CF0_9.json");
}

int ZQ_FightConfig::StarsOf(const CF6& upgrade) const
{
    return GUserFightData::Instance().GetUpgradeStar(WorldId, KitchenId, upgrade.id);
}

// The test for a loaded table matters because all_of is true for an empty list: without it, a
// missing table would count as fully upgraded.
bool ZQ_FightConfig::IsAllUpgrade() const
{
    constexpr int AllStars = 3;
    return m_CF6_Upgrade.IsLoaded() &&
           std::ranges::all_of(m_CF6_Upgrade.data, [&](const CF6& row) { return StarsOf(row) >= AllStars; });
}

// try_emplace keeps the first entry, so the order decides. An initial device goes in with 0 and
// stays at 0 even if the row of level 5 lists it too. Among the level rows the first in the table
// wins, not the lowest level.
void ZQ_FightConfig::CountDeviceUnlockData()
{
    m_DeviceUnlockCfg.clear();
    for (const CF1* row : m_CF1_Cfg.InitialDevices()) m_DeviceUnlockCfg.try_emplace(row->DeviceOrFood(), 0);
    for (const CF2_1& row : m_CF2_1_Level.data)
        for (const int device : row.UnlockDeviceList) m_DeviceUnlockCfg.try_emplace(device, row.lv);
}

// Also gives 0 for a device that no table unlocks. IsDeviceUnlock searches the map itself to tell
// that case from an initial device.
int ZQ_FightConfig::GetUpgradeUnlockLevel(int deviceId) const
{
    const auto found = m_DeviceUnlockCfg.find(deviceId);
    return found == m_DeviceUnlockCfg.end() ? 0 : found->second;
}

// The pairs compare the world first, then the kitchen: for a player in (2, 1), everything in (1,
// 5) is unlocked, whatever the level. Otherwise a device that no table unlocks stays locked.
bool ZQ_FightConfig::IsDeviceUnlock(int id, int playerWorldId, int playerKitchenId, int playerLevel) const
{
    if (std::pair(WorldId, KitchenId) < std::pair(playerWorldId, playerKitchenId)) return true;
    const auto found = m_DeviceUnlockCfg.find(id);
    return found != m_DeviceUnlockCfg.end() && playerLevel >= found->second;
}

void ZQ_FightConfig::CountFoodMergeConfig()
{
    m_FoodMergeConfig.clear();
    if (!m_CF4_Food.IsLoaded())
        return ZQDebug::LogError(
            Format("ZQ_FightConfig.CountFoodMergeConfig,餐厅{0}的食物合成配置信息未加载", KitchenId));
    for (const CF4& dish : m_CF4_Food.data)
        if (const std::vector<int>& parts = dish.MergeFoodList; parts.size() == 2)
            AddMergeConfig(dish.id, parts[0], parts[1]);

    // In a dish of more parts, each part merges with the food that is made of all the others.
    for (const CF4& dish : m_CF4_Food.data)
    {
        const std::vector<int>& parts = dish.MergeFoodList;
        if (parts.size() <= 2) continue;
        // For a dish 30 of parts 1, 2 and 3, with a food 12 made of 1 and 2, leaving out part 3
        // adds the rule 3 + 12 = 30. A part is skipped when no food is made of the others. Erasing
        // from a copy keeps the order of the parts, which GetFoodByMergeId compares.
        for (std::ptrdiff_t part = std::ssize(parts) - 1; part >= 0; part--)
        {
            std::vector<int> others = parts;
            others.erase(others.begin() + part);
            if (const int food = GetFoodByMergeId(others)) AddMergeConfig(dish.id, parts[part], food);
        }
    }
}

// Stores the rule under both foods, each time with the key as Id1, so a lookup from either side
// finds its partner in Id2.
void ZQ_FightConfig::AddMergeConfig(int targetFoodId, int foodId1, int foodId2)
{
    m_FoodMergeConfig[foodId1].push_back({targetFoodId, foodId1, foodId2});
    m_FoodMergeConfig[foodId2].push_back({targetFoodId, foodId2, foodId1});
}

// The parts must match in number and order: 1, 2 doesn't find a food listed as 2, 1. In a kitchen
// with CF9, only foods that it lets craft automatically are found.
int ZQ_FightConfig::GetFoodByMergeId(const std::vector<int>& parts) const
{
    const auto found = std::ranges::find_if(m_CF4_Food.data, [&](const CF4& food) {
        return food.MergeFoodList == parts && (!m_VisualConfig || m_VisualConfig->IsVisualFoodAutoCraft(food.id));
    });
    return found == m_CF4_Food.data.end() ? 0 : found->id;
}

const std::vector<ZQ_FoodMergeCfg>& ZQ_FightConfig::GetFoodMergeCfgById(int id) const
{
    static const std::vector<ZQ_FoodMergeCfg> none;
    const auto found = m_FoodMergeConfig.find(id);
    return found == m_FoodMergeConfig.end() ? none : found->second;
}

// Say food 50 takes the sides 51 and 52. Adding 52 to 50 gives 50 again, as the food only gains a
// side, and adding 52 to a lone 51 gives 50. If `items` already holds 52, the result is 0, since a
// side goes on once.
int ZQ_FightConfig::CanFoodSMerge(int foodId, int subFoodId, std::span<const int> items) const
{
    if (!m_VisualConfig || subFoodId < 1 || items.empty() || std::ranges::count(items, subFoodId) > 0) return 0;
    const auto takesIt = [subFoodId](const CF9* row) {
        return std::ranges::count(row->Parameters<2, 9>(), subFoodId) > 0;
    };
    if (const CF9* own = m_VisualConfig->GetVisualFoodSpecialMerge(foodId); own && takesIt(own)) return foodId;

    // Two side dishes together begin the food that takes both.
    const CF9::Helper::Rows rows = m_VisualConfig->GetVisualSubFoodSpecialMerge(foodId);
    const auto shared = std::ranges::find_if(rows, takesIt);
    return shared == rows.end() ? 0 : (*shared)->About();
}

// The map holds what the stars gave at the time of the call, so it must be built again after an
// upgrade for the change to show.
void ZQ_FightConfig::InitDynamicParam()
{
    m_KitchenDynamicParamInt.clear();
    // The first star is free, and so is never stored.
    for (const CF6& row : m_CF6_Upgrade.data) ParseParam(row.ParamsAt(std::max(1, StarsOf(row))));
}

// The text "sc_12:3;sc_13:2" sets "sc_12" to 3 and "sc_13" to 2. A bad entry is logged and the
// others still count. If a key comes again, in this text or in a later upgrade's, the last value
// wins.
void ZQ_FightConfig::ParseParam(const std::string& text)
{
    for (const std::string_view entry : SplitList(text, ';'))
    {
        const std::vector<std::string_view> parts = SplitList(entry, ':');
        int value = 0;
        if (parts.size() != 2)
            ZQDebug::LogError(
                Format("ZQ_FightConfig.ParseParam,世界:{0},餐厅:{1}的动态参数配置错误:{2}", WorldId, KitchenId, text));
        else if (ReadWhole(parts[1], value))
        {
            m_KitchenDynamicParamInt[std::string(parts[0])] = value;
            ZQDebug::Log(Format("ZQ_FightConfig.ParseParam,世界:{0},餐厅:{1},增加动态参数:{2}={3}", WorldId, KitchenId,
                                parts[0], value));
        }
        else
            ZQDebug::LogError(Format("ZQ_FightConfig.ParseParam,世界:{0},餐厅:{1}的动态参数配置错误:{2}->{3}", WorldId,
                                     KitchenId, text, entry));
    }
}

// The key "sc" with id 12 reads "sc_12". The two event kinds named here get 3 for every key,
// without a look at the upgrades.
int ZQ_FightConfig::GetDynamicParamInt(std::string_view key, int id) const
{
    constexpr int InEvents = 3;
    if (levelType == LevelType::DiningCar || levelType == LevelType::StarChefShow) return InEvents;
    const auto found = m_KitchenDynamicParamInt.find(std::string(key) + "_" + std::to_string(id));
    return found == m_KitchenDynamicParamInt.end() ? 0 : found->second;
}
