/*
 * Registers the key table and the tutorial table with the plug-in, but sets the asset pack folders
 * only when the game starts.
 */
#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig.h"
#include "config/CD2_1_Guide.h"
#include "engine/base/Folders.h"
#include "framework/core/GameStart.h"
#include "services/ZQPlayAssetDeliveryManager.h"

PLUG_IN(Config)
{
    AddToCatalogue<CD0_GConfig>();
    RegisterTables<CD2_1_Guide>();
    onGameStart.Add("AssetDelivery", [] {
        ZQPlayAssetDeliveryManager::Instance().SetFolders(Folders::Art("/packs"), Folders::Player("/packs"));
    });
}
