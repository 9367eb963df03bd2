#include "config/OnLoadCfgData.h"

#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig_Helper.h"
#include "framework/core/ZQDebug.h"

Task<bool> OnLoadCfgData()
{
    ZQDebug::Log("加载配置数据...");
    AddressableAssetManager& tables = AddressableAssetManager::Instance();
    co_await tables.LoadConfigs();
    const auto globalKeys = tables.GetAssets<CD0_GConfig>();
    if (!globalKeys)
    {
        // Without its defaults a new player would start with nothing, and the first write would make that permanent.
        ZQDebug::LogError("The game can't start without the table CD0_GConfig");
        co_return false;
    }
    CD0_GConfig_Helper::Instance().CacheGConfig(globalKeys);
    ZQDebug::Log("加载配置数据完成...");
    co_return true;
}
