/*
 * Ties a map icon to the asset packs that its event needs. Filling the icon checks the packs;
 * while one is missing, the icon listens to the pack manager and starts background downloads,
 * whose callbacks write the percentage and hide the download node at the end. A tap tests
 * availability first, then the packs, and opens the event or tells why it can't. A timeout cancels
 * the download and sets a flag, which the next tap's message receives and a retry clears.
 */
#include "map/floats/RemotePackFloatItem.h"

#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/packs/PackMessages.h"
#include "popups/schedule/PopupDataConfig.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/FloatTips.h"

#include <algorithm>

void RemotePackFloatItem::Bind(Binder& b)
{
    FloatItem::Bind(b);
    b.Optional("download", m_downloadNode);
    b.Optional("download/Text", m_progressText);
}

void RemotePackFloatItem::Created()
{
    FloatItem::Created();
    if (m_progressText) m_progressText->GetNode().SetActive(false);
}

void RemotePackFloatItem::UpdateItem(PopupDataConfig& config)
{
    FloatItem::UpdateItem(config);
    CheckRemoteResource();
}

// ---- taps

void RemotePackFloatItem::OnButtonClicked()
{
    constexpr int EventIsOver = 9303161, NoConnection = 9120015;
    if (m_config && m_config->IsAvailable()) return OpenOnceDownloaded();
    FloatTips::ShowTips(ZQTimeSystem::IsNetworkTimeValid() ? EventIsOver : NoConnection); // a wrong clock ends nothing
    // Active strips rebuild on this event and destroy the icons they hold, so it comes last.
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

void RemotePackFloatItem::OpenOnceDownloaded()
{
    if (IsRemotePackReady()) return OnItemClicked();
    PackMessages::ShowWhyMissing(PackDownloadTimeOut, {this, &RemotePackFloatItem::OnShowDownloadTimeOut});
}

void RemotePackFloatItem::OnShowDownloadTimeOut()
{
    PackMessages::ShowTimeOut({this, &RemotePackFloatItem::RetryDownload});
}

// ---- the download

std::vector<std::string> RemotePackFloatItem::RemotePacks() const
{
    if (!m_config || m_config->remotePackName.empty()) return {};
    return {m_config->remotePackName};
}

bool RemotePackFloatItem::IsRemotePackReady() const
{
    // True for an empty list: a row that names no pack counts as ready, so its tap opens the event
    // at once.
    return std::ranges::all_of(RemotePacks(),
                               [](const std::string& pack) { return ZQPADManager::Instance().IsPackReady(pack); });
}

void RemotePackFloatItem::CheckRemoteResource()
{
    if (IsRemotePackReady()) return OnCheckResourceSucceed();
    // One missing pack is enough to get here, so with several packs those already installed are
    // registered and requested as well.
    for (const std::string& pack : RemotePacks())
    {
        ZQPADManager::Instance().AddDelegate(pack, *this);
        ZQPADManager::Instance().DownloadPack_Background(pack);
    }
}

void RemotePackFloatItem::RetryDownload()
{
    // Cleared before the check starts the download again, or the next tap would still report the
    // old timeout.
    PackDownloadTimeOut = false;
    CheckRemoteResource();
}

void RemotePackFloatItem::OnCheckResourceSucceed()
{
    if (m_downloadNode) m_downloadNode->SetActive(false);
}

// An icon that a rebuild has replaced is still a listener until it is freed, at the end of that frame.
void RemotePackFloatItem::OnPackDownloading(const std::string& packName, int percentage)
{
    ZQDebug::Log(Format("OnPackDownloadingCallback---->{0}----->percentage:{1}", packName, percentage));
    if (!IsDestroyed()) UpdateDownloadProgress(packName, percentage);
}

void RemotePackFloatItem::OnPackDownloaComplete(const std::string& packName, bool success)
{
    if (!success || IsDestroyed()) return;
    // A pack's listener goes when that pack arrives, but the download node stays until the last
    // one is in.
    ZQPADManager::Instance().RemoveDelegate(packName, *this);
    if (IsRemotePackReady()) OnCheckResourceSucceed();
}

void RemotePackFloatItem::OnPackDownloadTimeOut(const std::string& packName)
{
    ZQPADManager::Instance().CancelDownloading(packName);
    PackDownloadTimeOut = true;
}

void RemotePackFloatItem::UpdateDownloadProgress(const std::string& /*packName*/, int percentage)
{
    if (!m_progressText) return;
    m_progressText->GetNode().SetActive(true);
    m_progressText->SetText(Format("{0}%", percentage));
}
