#pragma once

#include "framework/core/SingleTon.h"
#include "level/engine/tables/ZQ_FightConfig.h"

// Hands out what designers say of a kitchen. It is read once, and kept for the rest of the game.
class ZQ_FightDataLoader final : public SingleTon<ZQ_FightDataLoader>
{
public:
    // Never none. What the kitchen lacks is logged, and looked for again the next time.
    Task<std::shared_ptr<ZQ_FightConfig>> LoadKitchenData(int wid, int kitchenId, LevelType type);

    // Where a kitchen's tables lie, with gaps for world and kitchen.
    static std::string_view GetDataPath(LevelType type);
    // Where its level and its pictures lie. On the yacht, kitchens of the map cook.
    static std::string ParseKitchenAssetPath(int wid, int kid);

private:
    std::unordered_map<std::string, Completion<std::shared_ptr<ZQ_FightConfig>>> m_FightDataCache; // by folder
};
