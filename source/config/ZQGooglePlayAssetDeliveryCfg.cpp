/*
 * Reads the build's list of asset packs from JSON and turns a parsing error into a logged, empty
 * list.
 */
#include "config/ZQGooglePlayAssetDeliveryCfg.h"

#include "engine/assets/Assets.h"
#include "framework/core/ZQDebug.h"

#include <nlohmann/json.hpp>

// An entry that lacks either field throws, which empties the whole list; only assetList itself may
// be absent.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE(ZQGoogleRemoteAssetPackData, PackName, AssetBundles)
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(ZQGoogleRemoteAssetPackDataCfg, assetList)

ZQGoogleRemoteAssetPackDataCfg ZQGooglePlayAssetDeliveryCfg::Load()
{
    const std::string address = std::string("Assets/GameCfg/Resources/") + CfgFileName;
    try
    {
        return nlohmann::json::parse(Assets::LoadText(address).value_or("{}")).get<ZQGoogleRemoteAssetPackDataCfg>();
    }
    catch (const nlohmann::json::exception& error)
    {
        ZQDebug::LogError(address + ": " + error.what());
        return {};
    }
}
