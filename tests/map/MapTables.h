#pragma once

#include "config/AddressableAssetManager.h"
#include "map/progress/MapDataManager.h"

// For a test that doesn't boot the game: the rows of the worlds and the kitchens.
inline void LoadMapTables()
{
    for (const char* table : {"MapWorldConfig", "MapKitchenConfig"})
        AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf(table));
}
