#pragma once

#include "framework/core/SingleTon.h"
#include "level/engine/tables/ZQ_FightConfig.h"

// Loads a kitchen's configuration once, and caches it for the life of the app.
class ZQ_FightDataLoader final : public SingleTon<ZQ_FightDataLoader>
{
public:
    bool LoadFromLocal = true; // the tables are the app's own; otherwise levels show a marker

    // Never null. An incomplete configuration isn't cached, so the next call tries again.
    Task<std::shared_ptr<ZQ_FightConfig>> LoadKitchenData(int wid, int kitchenId, LevelType type);

    // The folder of a kitchen's tables, with placeholders for world and kitchen.
    static std::string_view GetDataPath(LevelType type);
    // The folder of its template and sprites. The yacht reuses kitchens of the world map.
    static std::string ParseKitchenAssetPath(int wid, int kid);

private:
    std::unordered_map<std::string, Completion<std::shared_ptr<ZQ_FightConfig>>> m_FightDataCache; // by folder
};
