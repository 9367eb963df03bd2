#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"

#include <map>
#include <string>

// The store's delivery of asset packs. A pack is a folder in the store; downloading copies it onto the device, file after
// file, as fast as a phone's network would.
class ZQPlayAssetDeliveryManager final : public ZQSingleton<ZQPlayAssetDeliveryManager>
{
public:
    void SetCallbackGameObjectName(std::string name); // the node that hears of failures
    bool IsPackReady(const std::string& packName) const;
    void DownloadPack(const std::string& packName); // one that is under way goes on
    int GetDownloadProgressPercentage(const std::string& packName) const;
    std::string GetPackLocation(const std::string& packName) const; // empty while it isn't installed
    void CancelDownloading(const std::string& packName);

    // ---- for whoever plays the world outside

    void SetFolders(std::string store, std::string device);

private:
    struct Download
    {
        Task<> task;
        int percent = 0;
    };
    Task<> Answer();
    Task<> Copy(std::string packName);

    std::string m_store, m_device, m_listener;
    std::map<std::string, Download> m_downloads;
};
