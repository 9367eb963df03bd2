#pragma once

#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig_Helper.h"

// The game's own global keys, for tests that don't start the whole game.
inline void LoadKeyTable()
{
    AddressableAssetManager& tables = AddressableAssetManager::Instance();
    tables.LoadAssetConfig(AddressableAssetManager::AddressOf("CD0_GConfig"));
    CD0_GConfig_Helper::Instance().CacheGConfig(tables.GetAssets<CD0_GConfig>());
}
