#pragma once

#include <string>
#include <vector>

// One pack in the build's list.
struct ZQGoogleRemoteAssetPackData
{
    std::string PackName;                  // the short one
    std::vector<std::string> AssetBundles; // the folders below Assets/Duviriz that it serves
};

struct ZQGoogleRemoteAssetPackDataCfg
{
    std::vector<ZQGoogleRemoteAssetPackData> assetList;
};

// The build's list of asset packs, a file in Assets/GameCfg/Resources.
namespace ZQGooglePlayAssetDeliveryCfg
{
constexpr const char* CfgFileName = "ZQGooglePADCfg.json";

ZQGoogleRemoteAssetPackDataCfg Load(); // empty, with the reason logged, when the file is missing or broken
} // namespace ZQGooglePlayAssetDeliveryCfg
