#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/system/Device.h"
#include "engine/time/Task.h"

#include <map>
#include <string>
#include <string_view>
#include <vector>

// Whoever shows how an asset pack comes along. Packs are told by their full names.
class ZQPADManagerDelegate
{
public:
    virtual ~ZQPADManagerDelegate(); // hears no more
    virtual void OnPackDownloading(const std::string& packName, int percentage) = 0;
    virtual void OnPackDownloaComplete(const std::string& packName, bool success) = 0;
    virtual void OnPackDownloadTimeOut(const std::string& packName) = 0;
    virtual void OnNetworkReachabilityChanged(const std::string& packName) = 0;
};

// A part of the game that is downloaded later: worlds, events.
struct ZQGooglePlayAssetPackCfg
{
    std::string PackName;                  // the full one
    std::vector<std::string> AssetBundles; // the folders below Assets/Duviriz that it brings
    std::string AssetPath;                 // where it lies once it is there
};

// Fetches asset packs, and lets the game read them as if they had always been there. Packs may be named by their short
// names, "world2_5".
class ZQPADManager final : public Component
{
public:
    static void Describe(Description<ZQPADManager>& is);
    static ZQPADManager& Instance();
    static std::vector<ZQGooglePlayAssetPackCfg> ReadPackList(); // what the build says
    static std::string FullName(std::string_view packName);

    void Init(); // once, when the game starts
    void Destroyed() override;

    // What is in no pack is always there.
    bool IsPackReady(std::string_view packName);
    // Its listeners hear how it goes.
    void DownloadPack_Background(std::string_view packName);
    void CancelDownloading(std::string_view packName);
    int GetDownloadProgressPercentage(std::string_view packName) const;
    std::string GetPackLocation(std::string_view packName) const;

    const std::vector<ZQGooglePlayAssetPackCfg>& PADPackList() const { return m_PADPackList; }
    bool ExistRemotePack(std::string_view fullName) const;
    const ZQGooglePlayAssetPackCfg* GetPackFromBundle(std::string_view bundle) const; // the first that has it
    static void ExplainMissing(std::string_view address); // logs which pack should have brought it

    void AddDelegate(std::string_view packName, ZQPADManagerDelegate& listener); // once
    void RemoveDelegate(std::string_view packName, ZQPADManagerDelegate& listener);
    void ClearDelegates() { _delegates.clear(); }

    // From the phone.
    void OnAndroidSetCallbackGameObjectNameCallback() { CheckPackIFDownloaded(); }
    void OnAndroidPackDownloadFailedCallback(const std::string& failedPackName);

private:
    friend class ZQPADManagerDelegate;

    void DownloadPack(const std::string& fullName);
    Task<> Watch(std::string pack);
    void CheckPackIFDownloaded();
    void MountPacks() const;
    template <class... Args>
    void Tell(const std::string& pack, void (ZQPADManagerDelegate::*what)(const std::string&, Args...), Args... args);

    static inline Ref<ZQPADManager> _padManager;
    std::vector<ZQGooglePlayAssetPackCfg> m_PADPackList;
    std::map<std::string, std::vector<ZQPADManagerDelegate*>> _delegates;
    std::map<std::string, Task<>> _downloadingPacks;
    bool internetReachability = Device::IsNetworkReachable();
};
