/*
 * Chooses what to tell the player about a missing pack. The causes are tested in a fixed order,
 * and the first that holds ends the search.
 */
#include "map/packs/PackMessages.h"

#include "config/ZQPADManager.h"
#include "engine/system/Device.h"
#include "ui/tips/MessageTips.h"

namespace
{
constexpr int Ok = 9100004, DownloadStopped = 9100096, DiskFull = 9417700;
}

void PackMessages::ShowWhyMissing(bool hasTimedOut, const Action<>& showTimeOut)
{
    constexpr int NoConnection = 9100094, PleaseConnect = 9100095, Downloading = 9100098, OnItsWay = 9100086;
    // Comes before the time-out, so an offline player reads about the connection and `showTimeOut`
    // isn't called.
    if (!Device::IsNetworkReachable())
        return OverlayMessageTips::ShowMessage({.title = NoConnection, .message = PleaseConnect, .confirm = Ok});
    if (hasTimedOut) return showTimeOut();
    if (ZQPADManager::IsDiskFull())
        return OverlayMessageTips::ShowMessage({.title = DownloadStopped, .message = DiskFull, .confirm = Ok});
    OverlayMessageTips::ShowMessage({.title = Downloading, .message = OnItsWay, .confirm = Ok});
}

void PackMessages::ShowTimeOut(const Action<>& retry)
{
    constexpr int TookTooLong = 9100097;
    // The lambda copies `retry`, because the message may be dismissed after this call has
    // returned.
    OverlayMessageTips::ShowMessage({.title = DownloadStopped,
                                     .message = ZQPADManager::IsDiskFull() ? DiskFull : TookTooLong,
                                     .confirm = Ok,
                                     .dismissCallback = [retry](bool) { retry(); }});
}
