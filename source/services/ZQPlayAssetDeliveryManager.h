#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"

#include <map>
#include <string>

// The simulated delivery of asset packs. A pack is a folder in the store; a download copies it to the device file by file,
// at the speed of a mobile network, or at a tenth of it while the service answers late.
class ZQPlayAssetDeliveryManager final : public ZQSingleton<ZQPlayAssetDeliveryManager>
{
public:
    void SetCallbackGameObjectName(std::string name); // the node that receives its messages
    bool IsPackReady(const std::string& packName) const;
    void DownloadPack(const std::string& packName); // does nothing while that pack is downloading
    int GetDownloadProgressPercentage(const std::string& packName) const;
    std::string GetPackLocation(const std::string& packName) const; // empty while it isn't installed
    void CancelDownloading(const std::string& packName);
    bool IsDiskFull() const { return m_isDiskFull; } // or read-only: the latest download can't be written

    // Uninstalls the packs that differ from the store's, as an update of the app does.
    void SetFolders(std::string store, std::string device);
    void InstallAll() { m_device = m_store; } // for the driver: reads every pack from the store, without a download

private:
    struct Download
    {
        Task<> task;
        int percent = 0;
    };
    Task<> ConfirmReceiver();
    Task<> Copy(std::string packName);

    std::string m_store, m_device, m_receiver;
    std::map<std::string, Download> m_downloads;
    bool m_isDiskFull = false;
};
