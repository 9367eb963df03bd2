#include "config/ZQPADManager.h"

#include "engine/assets/Assets.h"
#include "framework/core/ZQDebug.h"
#include "services/ZQPlayAssetDeliveryManager.h"

#include <nlohmann/json.hpp>

namespace
{
constexpr const char* NodeName = "ZQGooglePlayAssetDelivery";
constexpr std::string_view Prefix = "zq_remote_pack_";

std::string FolderOfBundle(const std::string& bundle) { return "Assets/Duviriz/" + bundle + "/"; }
ZQPlayAssetDeliveryManager& Store() { return ZQPlayAssetDeliveryManager::Instance(); }
} // namespace

void ZQPADManager::Describe(Description<ZQPADManager>& is)
{
    is.Called("OnAndroidSetCallbackGameObjectNameCallback", &ZQPADManager::OnAndroidSetCallbackGameObjectNameCallback);
    is.Called("OnAndroidPackDownloadFailedCallback", &ZQPADManager::OnAndroidPackDownloadFailedCallback);
}
REGISTER_COMPONENT(ZQPADManager);
PLUG_IN(AssetPacks) { Assets::onMissing.Add("AssetPacks", ZQPADManager::ExplainMissing); }

ZQPADManagerDelegate::~ZQPADManagerDelegate()
{
    if (!ZQPADManager::_padManager) return;
    for (auto& [pack, listeners] : ZQPADManager::_padManager->_delegates) std::erase(listeners, this);
}

ZQPADManager& ZQPADManager::Instance()
{
    if (_padManager) return *_padManager;
    Node& node = Node::New(NodeName);
    node.SurviveSceneChange();
    _padManager = &node.Add<ZQPADManager>();
    return *_padManager;
}

std::string ZQPADManager::FullName(std::string_view packName)
{
    return (packName.find(Prefix) == packName.npos ? std::string(Prefix) : "") + std::string(packName);
}

std::vector<ZQGooglePlayAssetPackCfg> ZQPADManager::ReadPackList()
{
    std::vector<ZQGooglePlayAssetPackCfg> packs;
    constexpr const char* CfgFileName = "Assets/GameCfg/Resources/ZQGooglePADCfg.json";
    try
    {
        const auto config = nlohmann::json::parse(Assets::LoadText(CfgFileName).value_or("{}"));
        for (const auto& pack : config.value("assetList", nlohmann::json::array()))
            packs.push_back({FullName(pack.at("PackName").get<std::string>()), pack.at("AssetBundles"), ""});
    }
    catch (const nlohmann::json::exception& error)
    {
        ZQDebug::LogError(std::string(CfgFileName) + ": " + error.what());
    }
    return packs;
}

void ZQPADManager::Init()
{
    m_PADPackList = ReadPackList();
    MountPacks();
    Store().SetCallbackGameObjectName(NodeName);
}

const ZQGooglePlayAssetPackCfg* ZQPADManager::GetPackFromBundle(std::string_view bundle) const
{
    const auto has = [bundle](const ZQGooglePlayAssetPackCfg& pack) {
        return std::ranges::find(pack.AssetBundles, bundle) != pack.AssetBundles.end();
    };
    const auto found = std::ranges::find_if(m_PADPackList, has);
    return found == m_PADPackList.end() ? nullptr : &*found;
}

bool ZQPADManager::ExistRemotePack(std::string_view fullName) const
{
    return std::ranges::find(m_PADPackList, fullName, &ZQGooglePlayAssetPackCfg::PackName) != m_PADPackList.end();
}

bool ZQPADManager::IsPackReady(std::string_view packName)
{
    const std::string pack = FullName(packName);
    if (packName.empty() || !ExistRemotePack(pack)) return true;
    if (!Store().IsPackReady(pack)) return false;
    CheckPackIFDownloaded(); // whoever hears yes opens its files at once
    return true;
}

int ZQPADManager::GetDownloadProgressPercentage(std::string_view packName) const
{
    return packName.empty() ? 0 : Store().GetDownloadProgressPercentage(FullName(packName));
}

std::string ZQPADManager::GetPackLocation(std::string_view packName) const
{
    return packName.empty() ? "" : Store().GetPackLocation(FullName(packName));
}

void ZQPADManager::Destroyed() { Assets::SetPacks({}); }

// ---- downloads

void ZQPADManager::DownloadPack_Background(std::string_view packName)
{
    if (packName.empty()) return;
    const std::string pack = FullName(packName);
    ZQDebug::Log("DownloadPack Start---->" + pack);
    if (IsPackReady(pack))
    {
        ZQDebug::Log("DownloadPack  PackReady---->" + pack);
        return Tell(pack, &ZQPADManagerDelegate::OnPackDownloaComplete, true);
    }
    if (_downloadingPacks.contains(pack)) return;
    DownloadPack(pack);
    _downloadingPacks[pack] = Watch(pack);
}

void ZQPADManager::DownloadPack(const std::string& fullName)
{
    if (!IsPackReady(fullName)) Store().DownloadPack(fullName);
}

void ZQPADManager::CancelDownloading(std::string_view packName)
{
    const auto download = _downloadingPacks.find(FullName(packName));
    if (download == _downloadingPacks.end()) return;
    Store().CancelDownloading(download->first);
    download->second.End();
    _downloadingPacks.erase(download);
}

// Looks once a second. A download that stands still is asked for again now and then, and in the end given up.
Task<> ZQPADManager::Watch(std::string pack)
{
    constexpr int AskAgain = 5, GiveUp = 50;
    int percentage = 0;
    for (int holdCount = 0; holdCount <= GiveUp;)
    {
        co_await Seconds(1);
        if (IsPackReady(pack))
        {
            _downloadingPacks.erase(pack);
            Tell(pack, &ZQPADManagerDelegate::OnPackDownloading, 100);
            Tell(pack, &ZQPADManagerDelegate::OnPackDownloaComplete, true);
            co_return;
        }
        const int before = std::exchange(percentage, GetDownloadProgressPercentage(pack));
        const bool hadNetwork = std::exchange(internetReachability, Device::IsNetworkReachable());
        const bool hasNetworkChanged = hadNetwork != internetReachability;
        Tell(pack, &ZQPADManagerDelegate::OnPackDownloading, percentage);
        if (hasNetworkChanged) Tell(pack, &ZQPADManagerDelegate::OnNetworkReachabilityChanged);
        if (!_downloadingPacks.contains(pack)) co_return; // somebody who heard it has cancelled

        if (hasNetworkChanged && internetReachability) DownloadPack(pack);
        if (percentage != before)
        {
            holdCount = 0;
            continue;
        }
        holdCount++;
        ZQDebug::Log("当前包:" + pack + "------> percentage保持次数:" + std::to_string(holdCount));
        if (holdCount <= GiveUp && holdCount % AskAgain == 0) DownloadPack(pack);
    }
    CancelDownloading(pack);
    Tell(pack, &ZQPADManagerDelegate::OnPackDownloadTimeOut);
}

void ZQPADManager::OnAndroidPackDownloadFailedCallback(const std::string& failedPackName)
{
    Tell(failedPackName, &ZQPADManagerDelegate::OnPackDownloaComplete, false);
}

void ZQPADManager::CheckPackIFDownloaded()
{
    for (ZQGooglePlayAssetPackCfg& pack : m_PADPackList)
    {
        const std::string folder = Store().GetPackLocation(pack.PackName);
        if (folder.empty() || folder == pack.AssetPath) continue;
        pack.AssetPath = folder;
        MountPacks();
    }
}

void ZQPADManager::MountPacks() const
{
    std::vector<Assets::Pack> packs;
    for (const ZQGooglePlayAssetPackCfg& pack : m_PADPackList)
    {
        packs.push_back({.folder = pack.AssetPath});
        for (const std::string& bundle : pack.AssetBundles) packs.back().bundles.push_back(FolderOfBundle(bundle));
    }
    Assets::SetPacks(std::move(packs));
}

void ZQPADManager::ExplainMissing(std::string_view address)
{
    if (!_padManager) return;
    for (const ZQGooglePlayAssetPackCfg& pack : _padManager->m_PADPackList)
        for (const std::string& bundle : pack.AssetBundles)
            if (address.starts_with(FolderOfBundle(bundle)))
                return ZQDebug::LogError(
                    "Transform Asset Pack, PackName:" + pack.PackName + " bundleName:" + bundle +
                    (pack.AssetPath.empty() ? ", 资源包还没下载 " : ", 资源包被删除或清理，需要重新下载 ") +
                    std::string(51, '='));
}

// ---- listeners

void ZQPADManager::AddDelegate(std::string_view packName, ZQPADManagerDelegate& listener)
{
    if (packName.empty()) return;
    std::vector<ZQPADManagerDelegate*>& listeners = _delegates[FullName(packName)];
    if (std::ranges::find(listeners, &listener) == listeners.end()) listeners.push_back(&listener);
}

void ZQPADManager::RemoveDelegate(std::string_view packName, ZQPADManagerDelegate& listener)
{
    std::erase(_delegates[FullName(packName)], &listener);
}

template <class... Args>
void ZQPADManager::Tell(const std::string& pack, void (ZQPADManagerDelegate::*what)(const std::string&, Args...),
                        Args... args)
{
    // They may leave, or be gone, while one after the other hears of it.
    const std::vector<ZQPADManagerDelegate*> listeners = _delegates[pack];
    for (ZQPADManagerDelegate* listener : listeners)
        if (std::ranges::find(_delegates[pack], listener) != _delegates[pack].end()) (listener->*what)(pack, args...);
}
