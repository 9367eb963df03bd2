#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/system/Device.h"
#include "engine/time/Task.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

// A listener for the download of an asset pack. It is always passed the pack's full name.
class ZQPADManagerDelegate
{
public:
    virtual ~ZQPADManagerDelegate(); // unregisters itself
    virtual void OnPackDownloading(const std::string& packName, int percentage) = 0;
    virtual void OnPackDownloaComplete(const std::string& packName, bool success) = 0;
    virtual void OnPackDownloadTimeOut(const std::string& packName) = 0;
    virtual void OnNetworkReachabilityChanged(const std::string& packName) = 0;
};

// An asset pack: content that is downloaded after installation, such as a world or an event.
struct ZQGooglePlayAssetPackCfg
{
    std::string PackName;                  // the full one
    std::vector<std::string> AssetBundles; // the folders below Assets/Duviriz that it serves
    std::string AssetPath;                 // its folder; empty until it is installed

    bool Loaded() const { return !AssetPath.empty(); }
};

// Downloads asset packs and mounts them, so that their files load by address like any others. Operations take a pack's short
// name ("world2_5") or its full one, unless they ask for `fullName`.
class ZQPADManager final : public Component
{
public:
    static void Describe(Description<ZQPADManager>& is);
    static ZQPADManager& Instance();
    static std::string FullName(std::string_view packName);

    void Init(); // once, at boot
    void Destroyed() override;

    // True also for a name that isn't in the build's list: that content came with the app.
    bool IsPackReady(std::string_view packName);
    // Starts a download that is polled once a second and reported to the pack's listeners.
    void DownloadPack_Background(std::string_view packName);
    void DownloadPack(const std::string& fullName);    // only asks the service: not polled, not reported
    void CancelDownloading(std::string_view packName); // only asks the service, too: for a listener at the time-out
    int GetDownloadProgressPercentage(std::string_view packName) const;
    static bool IsDiskFull(); // or read-only, so that the latest download can't be written

    const std::vector<ZQGooglePlayAssetPackCfg>& PADPackList() const { return m_PADPackList; }
    bool ExistRemotePack(std::string_view fullName) const;
    // The installed file behind an address in a pack. Otherwise the address itself, with the reason logged if a pack lists it.
    std::string AssetPackTransformFunc(std::string_view address) const;

    void AddDelegate(std::string_view packName, ZQPADManagerDelegate& listener); // at most once per pack
    void RemoveDelegate(std::string_view packName, ZQPADManagerDelegate& listener);

    // The native service's messages, and the node that it sends them to.
    void SetCallbackGameObjectName(std::string name);
    void OnAndroidSetCallbackGameObjectNameCallback() { CheckPackIFDownloaded(); }
    void OnAndroidPackDownloadFailedCallback(const std::string& failedPackName);

    // asleep
    const ZQGooglePlayAssetPackCfg* GetPackFromBundle(std::string_view bundle) const; // the first that lists it
    void ClearDelegates() { _delegates.clear(); }
    std::string GetPackLocation(std::string_view packName) const;

private:
    friend class ZQPADManagerDelegate;

    struct Download
    {
        int percentage = 0, furthest = 0; // of this try, and of all
        int holdCount = 0;                // polls without progress
        bool isOver = false;
    };
    Task<> PollDownloads();
    void Poll(const std::string& pack, Download& download);
    void CheckPackIFDownloaded();
    void MountPacks() const;
    template <class... Args>
    void Notify(const std::string& pack, void (ZQPADManagerDelegate::*method)(const std::string&, Args...),
                Args... args);

    static inline Ref<ZQPADManager> _padManager;
    std::vector<ZQGooglePlayAssetPackCfg> m_PADPackList;
    std::map<std::string, std::vector<ZQPADManagerDelegate*>> _delegates;
    std::map<std::string, Download> _downloadingPacks;
    Task<> m_polling;
    bool internetReachability = Device::IsNetworkReachable();
};
