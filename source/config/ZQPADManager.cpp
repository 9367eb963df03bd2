/*
 * Turns the build's list of packs into mounted folders and follows their downloads through the
 * native service. Init fills m_PADPackList and has to run first, since a pack that isn't listed
 * counts as ready. A background download gets an entry in _downloadingPacks; one task polls the
 * entries every second and reports to the listeners in _delegates, which is keyed by full name
 * too. Once the service knows a pack's folder, CheckPackIFDownloaded stores it and mounts the list
 * again.
 */
#include "config/ZQPADManager.h"

#include "config/ZQGooglePlayAssetDeliveryCfg.h"
#include "engine/assets/Assets.h"
#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "services/ZQPlayAssetDeliveryManager.h"

namespace
{
constexpr const char* NodeName = "ZQGooglePlayAssetDelivery";
constexpr std::string_view _packnameprex = "zq_remote_pack_";

// The closing slash keeps similar names apart: "world2" gives "Assets/Duviriz/world2/", which is
// no prefix of a file below "world20".
std::string FolderOfBundle(const std::string& bundle) { return "Assets/Duviriz/" + bundle + "/"; }
ZQPlayAssetDeliveryManager& Service() { return ZQPlayAssetDeliveryManager::Instance(); }
} // namespace

void ZQPADManager::Describe(Description<ZQPADManager>& is)
{
    is.Called("OnAndroidSetCallbackGameObjectNameCallback", &ZQPADManager::OnAndroidSetCallbackGameObjectNameCallback);
    is.Called("OnAndroidPackDownloadFailedCallback", &ZQPADManager::OnAndroidPackDownloadFailedCallback);
}
REGISTER_COMPONENT(ZQPADManager);

// The engine resolves the addresses of mounted packs itself. When that fails, this logs which pack is to blame.
PLUG_IN(AssetPacks)
{
    // Called only for its log; the returned path is dropped.
    Assets::onMissing.Add("AssetPacks", [](std::string_view address) {
        if (Assets::PackOf(address)) ZQPADManager::Instance().AssetPackTransformFunc(address);
    });
}

// The lists hold plain pointers, so a listener has to leave every pack's list before it is gone.
ZQPADManagerDelegate::~ZQPADManagerDelegate()
{
    if (!ZQPADManager::_padManager) return;
    for (auto& [pack, listeners] : ZQPADManager::_padManager->_delegates) std::erase(listeners, this);
}

// Creates the node at the first call, under the same name that Init gives the service for its
// messages. It doesn't call Init.
ZQPADManager& ZQPADManager::Instance()
{
    if (_padManager) return *_padManager;
    Node& node = Node::New(NodeName);
    node.SurviveSceneChange();
    _padManager = &node.Add<ZQPADManager>();
    return *_padManager;
}

// Looks for the prefix anywhere in the name, so applying it twice does no harm: "world2_5" becomes
// "zq_remote_pack_world2_5", which then stays as it is.
std::string ZQPADManager::FullName(std::string_view packName)
{
    return (packName.find(_packnameprex) == packName.npos ? std::string(_packnameprex) : "") + std::string(packName);
}

void ZQPADManager::Init()
{
    m_PADPackList.clear();
    for (const ZQGoogleRemoteAssetPackData& pack : ZQGooglePlayAssetDeliveryCfg::Load().assetList)
        m_PADPackList.push_back({.PackName = FullName(pack.PackName), .AssetBundles = pack.AssetBundles});
    // No folder is known yet. This passes on which bundles belong to packs, with empty paths, and
    // CheckPackIFDownloaded fills in the folders later.
    MountPacks();
    SetCallbackGameObjectName(NodeName);
}

void ZQPADManager::SetCallbackGameObjectName(std::string name) { Service().SetCallbackGameObjectName(std::move(name)); }

bool ZQPADManager::ExistRemotePack(std::string_view fullName) const
{
    return std::ranges::find(m_PADPackList, fullName, &ZQGooglePlayAssetPackCfg::PackName) != m_PADPackList.end();
}

bool ZQPADManager::IsPackReady(std::string_view packName)
{
    const std::string pack = FullName(packName);
    // Keeps the service from being asked about content that isn't a listed pack.
    if (packName.empty() || !ExistRemotePack(pack)) return true;
    if (!Service().IsPackReady(pack)) return false;
    CheckPackIFDownloaded(); // mounts it, because the caller may load from it right away
    return true;
}

int ZQPADManager::GetDownloadProgressPercentage(std::string_view packName) const
{
    return packName.empty() ? 0 : Service().GetDownloadProgressPercentage(FullName(packName));
}

std::string ZQPADManager::GetPackLocation(std::string_view packName) const
{
    return packName.empty() ? "" : Service().GetPackLocation(FullName(packName));
}

void ZQPADManager::Destroyed() { Assets::SetPacks({}); }

// ---- downloads

bool ZQPADManager::IsDiskFull() { return Service().IsDiskFull(); }

void ZQPADManager::DownloadPack_Background(std::string_view packName)
{
    if (packName.empty()) return;
    const std::string pack = FullName(packName);
    ZQDebug::Log("DownloadPack Start---->" + pack);
    // A pack that is already there is reported within this call, so the listener has to be added
    // before it.
    if (IsPackReady(pack))
    {
        ZQDebug::Log("DownloadPack  PackReady---->" + pack);
        return Notify(pack, &ZQPADManagerDelegate::OnPackDownloaComplete, true);
    }
    // A second request leaves the running entry alone, and with it the count of stalled polls.
    if (_downloadingPacks.contains(pack)) return;
    // The entry has to exist before the polling starts, because PollDownloads ends as soon as the
    // map is empty.
    _downloadingPacks[pack] = {};
    DownloadPack(pack);
    // One task serves every download, so a new one starts only when the last has run out of
    // entries.
    if (m_polling.IsOver()) m_polling = PollDownloads();
}

void ZQPADManager::DownloadPack(const std::string& fullName)
{
    if (!IsPackReady(fullName)) Service().DownloadPack(fullName);
}

void ZQPADManager::CancelDownloading(std::string_view packName)
{
    if (const std::string pack = FullName(packName); _downloadingPacks.contains(pack))
        Service().CancelDownloading(pack);
}

Task<> ZQPADManager::PollDownloads()
{
    while (!_downloadingPacks.empty())
    {
        co_await Seconds(1);
        ZQDebug::Log(Format("downloading packs count= {0}", _downloadingPacks.size()));
        for (auto& [pack, download] : _downloadingPacks) Poll(pack, download);
        // Poll only marks an entry as over. Erasing it there would break the loop above, whereas a
        // listener that adds a download meanwhile doesn't invalidate a map's iterators.
        std::erase_if(_downloadingPacks, [](const auto& entry) { return entry.second.isOver; });
    }
}

// A stalled download is requested again at every fifth poll, and times out after fifty. Its listeners then cancel it; if it has
// none, the service goes on by itself. One that broke begins anew, and isn't stalled while it moves. But the count only ends when
// it gets further than before, or one that always breaks at the same place would never time out.
void ZQPADManager::Poll(const std::string& pack, Download& download)
{
    // A download stuck at 0 is requested again at counts 5, 10 and so on up to 50; count 51 ends
    // it.
    constexpr int RetryEvery = 5, MaxStalledPolls = 50;
    if (IsPackReady(pack))
    {
        download.isOver = true;
        Notify(pack, &ZQPADManagerDelegate::OnPackDownloading, 100);
        Notify(pack, &ZQPADManagerDelegate::OnPackDownloaComplete, true);
        return;
    }
    const int percentage = GetDownloadProgressPercentage(pack);
    Notify(pack, &ZQPADManagerDelegate::OnPackDownloading, percentage);
    const bool hadNetwork = std::exchange(internetReachability, Device::IsNetworkReachable());
    if (internetReachability != hadNetwork)
    {
        Notify(pack, &ZQPADManagerDelegate::OnNetworkReachabilityChanged);
        // Asks again as soon as the network is back, without waiting for the next fifth stalled
        // poll.
        if (internetReachability) DownloadPack(pack);
    }
    // Say it reached 40 with a count of 3 and then broke. Climbing again from 0 to 40 leaves the
    // count at 3, and only 41 sets it back to 0.
    if (percentage > download.furthest)
    {
        download.furthest = percentage;
        download.holdCount = 0;
    }
    // Stores this poll's percentage while comparing it with the previous one. Any change, even
    // backwards, means that it isn't stalled now.
    if (percentage != std::exchange(download.percentage, percentage)) return;
    download.holdCount++;
    ZQDebug::Log("当前包:" + pack + "------> percentage保持次数:" + std::to_string(download.holdCount));
    if (download.holdCount > MaxStalledPolls)
    {
        download.isOver = true;
        Notify(pack, &ZQPADManagerDelegate::OnPackDownloadTimeOut);
    }
    else if (download.holdCount % RetryEvery == 0)
        DownloadPack(pack);
}

// Only tells the listeners. The entry stays in _downloadingPacks, so the polling goes on and may
// request the pack again until the time-out.
void ZQPADManager::OnAndroidPackDownloadFailedCallback(const std::string& failedPackName)
{
    Notify(failedPackName, &ZQPADManagerDelegate::OnPackDownloaComplete, false);
}

void ZQPADManager::CheckPackIFDownloaded()
{
    for (ZQGooglePlayAssetPackCfg& pack : m_PADPackList)
    {
        const std::string folder = Service().GetPackLocation(pack.PackName);
        // Runs at each successful IsPackReady, so it skips packs whose folder is unchanged. An
        // empty answer doesn't clear a folder that was known before.
        if (folder.empty() || folder == pack.AssetPath) continue;
        pack.AssetPath = folder;
        MountPacks();
    }
}

// Hands over the complete list each time, including packs without a folder yet.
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

std::string ZQPADManager::AssetPackTransformFunc(std::string_view address) const
{
    const std::string rule = " " + std::string(51, '=');
    for (const ZQGooglePlayAssetPackCfg& pack : m_PADPackList)
        for (const std::string& bundle : pack.AssetBundles)
        {
            if (!address.starts_with(FolderOfBundle(bundle))) continue;
            if (const std::optional<std::string> file = Assets::FileOf(address))
            {
                ZQDebug::Log("Transform Asset Pack bundleName:" + bundle + ", CombinePath:" + *file + rule);
                return *file;
            }
            // A folder that was known means that the pack's files were removed since; otherwise it
            // hasn't been downloaded yet.
            const char* reason = pack.Loaded() ? ", 资源包被删除或清理，需要重新下载" : ", 资源包还没下载";
            ZQDebug::LogError("Transform Asset Pack, PackName:" + pack.PackName + " bundleName:" + bundle + reason +
                              rule);
            return std::string(address);
        }
    return std::string(address);
}

// ---- listeners

void ZQPADManager::AddDelegate(std::string_view packName, ZQPADManagerDelegate& listener)
{
    if (packName.empty()) return;
    std::vector<ZQPADManagerDelegate*>& listeners = _delegates[FullName(packName)];
    // Doesn't take ownership: the listener's destructor removes the pointer.
    if (std::ranges::find(listeners, &listener) == listeners.end()) listeners.push_back(&listener);
}

void ZQPADManager::RemoveDelegate(std::string_view packName, ZQPADManagerDelegate& listener)
{
    std::erase(_delegates[FullName(packName)], &listener);
}

template <class... Args>
void ZQPADManager::Notify(const std::string& pack, void (ZQPADManagerDelegate::*method)(const std::string&, Args...),
                          Args... args)
{
    // A listener may unregister or destroy itself, or another one, during the calls.
    const std::vector<ZQPADManagerDelegate*> listeners = _delegates[pack];
    // Walks the copy but checks the live list before each call, so a listener that was removed or
    // destroyed by an earlier one is skipped. The list is looked up anew each time, because a call
    // may change it.
    for (ZQPADManagerDelegate* listener : listeners)
        if (std::ranges::find(_delegates[pack], listener) != _delegates[pack].end()) (listener->*method)(pack, args...);
}
