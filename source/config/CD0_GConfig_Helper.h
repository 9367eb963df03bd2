#pragma once

#include "config/CD0_GConfig.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/PlugList.h"
#include "engine/tables/Table.h"
#include "framework/core/ZQSingleton.h"

#include <memory>
#include <set>
#include <unordered_map>
#include <vector>

// An entry of the item list.
struct CD0_Item
{
    int id = 0;
    int id_name = 0, id_detail = 0; // text ids
    bool isOfEvent = false;         // which shows it itself

    int Count() const; // how many the player owns
    static inline Hook<int(Enum_CD0_GConfig_data)> countOf;
};

// Lookups in the global key table. Of duplicate rows the first one wins.
class CD0_GConfig_Helper final : public ZQSingleton<CD0_GConfig_Helper>
{
public:
    using Key = Enum_CD0_GConfig_k;
    using Rows = std::vector<const CD0_GConfig*>;

    void CacheGConfig(std::shared_ptr<const TableAsset<CD0_GConfig>> table);

    // Null when there is no such row, or when the key has one for each item, world or kitchen.
    const CD0_GConfig* GetCD0_GConfigByK(Key k) const;

    const CD0_GConfig* GetCD0_GConfigItemState(int itemId) const { return Find(Key::S_PropState, itemId); }
    const CD0_GConfig* GetCD0_GConfigItemCount(int itemId) const { return Find(Key::S_PropCount, itemId); }
    const CD0_GConfig* GetCD0_GConfigItemPrice(int itemId) const { return Find(Key::PropPrice, itemId); }
    const CD0_GConfig* GetCD0_GConfigItemUnlockInfo(int itemId) const { return Find(Key::PropUnlockLevel, itemId); }
    const CD0_GConfig* GetItem(int itemId) const { return Find(Key::PropList, itemId); }
    std::vector<CD0_Item> GetUserOwendPropsList() const; // without unlimited boosters and energy

    // The kitchens that are open to each event.
    const Rows& GetConfigGameYachtList() const { return RowsOf(Key::OpenYachtKitchen_Id); }
    const Rows& GetConfigLittleDiningList() const { return RowsOf(Key::OpenDiningCarKitchen_World1_Kitchen2); }
    const Rows& GetConfigEndlessChallengeList() const
    {
        return RowsOf(Key::OpenEndlessChallengeKitchen_World1_Kitchen2);
    }
    bool IsSessonEnable(int kitchenId) const { return m_FightKitchenDic.contains(kitchenId); }

    // asleep
    int GetCfgP1ValueByK(Key k) const; // else 0
    const CD0_GConfig* GetCD0_GConfig_LevelByWorldId(int worldId) const { return Find(Key::WorldLevelConfig, worldId); }
    const Rows& GetCD0_GConfig_WorldList() const { return RowsOf(Key::WorldLevelConfig); }
    int Get_NewWorldId() const;
    const Rows& GetConfigSeasonList() const { return RowsOf(Key::OpenSeasonKitchen_World1_Kitchen2); }

private:
    const Rows& RowsOf(Key k) const;
    const CD0_GConfig* Find(Key k, int p1) const;

    std::shared_ptr<const TableAsset<CD0_GConfig>> m_table;
    std::unordered_map<Key, Rows> m_CachedGConfigs;
    std::set<int> m_FightKitchenDic; // season kitchens; caching again only adds to them
};
