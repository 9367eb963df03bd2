/*
 * Turns a world, a kitchen and a level type into folders, and loads the configuration found there.
 * The cache is keyed by the filled-in folder, and its entry is made before the load starts, so
 * later requests wait for the first one's result.
 */
#include "level/engine/tables/ZQ_FightDataLoader.h"

#include "config/CD0_GConfig_Helper.h"
#include "engine/base/Format.h"

Task<std::shared_ptr<ZQ_FightConfig>> ZQ_FightDataLoader::LoadKitchenData(int wid, int kitchenId, LevelType type)
{
    const std::string folder = Format(GetDataPath(type), wid, kitchenId);
    const auto [known, isNew] = m_FightDataCache.try_emplace(folder);
    // A copy, because the entry may be erased below, and other requests may change the map while
    // this one is suspended.
    const auto kitchen = known->second; // overlapping requests share one load
    if (isNew)
    {
        const auto config = std::make_shared<ZQ_FightConfig>();
        co_await config->LoadKitchenData(wid, kitchenId, std::string(GetDataPath(type)), type);
        // Erased before the waiting requests get their result, so one that asks again starts a new
        // load.
        if (!config->IsComplete()) m_FightDataCache.erase(folder);
        kitchen.Set(config);
    }
    co_return co_await kitchen;
}

std::string_view ZQ_FightDataLoader::GetDataPath(LevelType type)
{
    switch (type)
    {
    case LevelType::DiningCar: return "Assets/Duviriz/Act_DiningCar/fight/CD/{0}_{1}";
    case LevelType::Season: return "Assets/Duviriz/Act_Season/Fight/Fight_{0}_{1}/CD";
    case LevelType::StarChefShow: return "Assets/Duviriz/Act_EndlessChallenge/Fight/CD/{0}_{1}";
    default: return "Assets/Duviriz/RidurovOzaze_{0}_{1}/CD";
    }
}

std::string ZQ_FightDataLoader::ParseKitchenAssetPath(int wid, int kid)
{
    if (wid == static_cast<int>(LevelType::Season))
        return Format("Assets/Duviriz/Act_Season/Fight/Fight_{0}_{1}", wid, kid);
    // A yacht kitchen without a lender in the table keeps its own ids.
    if (wid == static_cast<int>(LevelType::Yacht))
        for (const CD0_GConfig* row : CD0_GConfig_Helper::Instance().GetConfigGameYachtList())
            if (row->YachtKitchen() == kid && row->LenderWorld() > 0 && row->LenderKitchen() > 0)
            {
                wid = row->LenderWorld();
                kid = row->LenderKitchen();
                break;
            }
    return Format("Assets/Duviriz/RidurovOzaze_{0}_{1}", wid, kid);
}
