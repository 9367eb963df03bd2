#pragma once

#include "config/ZQPADManager.h"
#include "map/floats/FloatItem.h"

class ZQUILangText;

// The icon of an event whose assets are in an asset pack. It downloads the pack, shows the progress, and opens the event
// only once the pack is installed.
class RemotePackFloatItem : public FloatItem, public ZQPADManagerDelegate
{
public:
    bool PackDownloadTimeOut = false; // the last download has timed out

    void UpdateItem(PopupDataConfig& config) override;
    void OnButtonClicked() override;
    bool IsRemotePackReady() const; // all of them

    void OnPackDownloading(const std::string& packName, int percentage) override;
    void OnPackDownloaComplete(const std::string& packName, bool success) override;
    void OnPackDownloadTimeOut(const std::string& packName) override;
    void OnNetworkReachabilityChanged(const std::string&) override {}

    void Bind(Binder& b) override;
    void Created() override;

    // asleep
    void TestResDownload(); // for developers: each call reports ten percent more

protected:
    virtual void OnItemClicked() {}                       // opens the event
    virtual std::vector<std::string> RemotePacks() const; // the row's, if it names one
    virtual void CheckRemoteResource();
    virtual void OnCheckResourceSucceed(); // once all its packs are installed
    virtual void UpdateDownloadProgress(const std::string& packName, int percentage);
    virtual void OnShowDownloadTimeOut();
    // The tap without the test of availability, for an event that still opens when it has ended.
    void OpenOnceDownloaded();

    Ref<Node> m_downloadNode; // both may be missing
    Ref<ZQUILangText> m_progressText;

private:
    void RetryDownload();

    int m_testCount = 0;
};
