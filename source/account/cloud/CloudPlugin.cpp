/*
 * Ties the cloud save to the hooks for play, saving, purchases and scene loading, so their callers
 * needn't know it.
 */
#include "account/cloud/ZQRemoteStorage.h"
#include "platform/BootHooks.h"
#include "player/PlayerHooks.h"
#include "shop/purchases/PurchaseHooks.h"
#include "ui/loading/SceneLoading.h"

PLUG_IN(CloudSave)
{
    // Not throttled, and the task isn't awaited, so neither hook waits for the upload.
    constexpr auto commitNow = [] { ZQRemoteStorage::CommitToServer(ZQRemoteStorage::When::Immediately); };
    BootHooks::onPlay.Add("CloudSave", ZQRemoteStorage::AddRemoteBackgroundUpload);
    PlayerHooks::saveForCloud.Add("CloudSave", ZQRemoteStorage::SaveSoon);
    PurchaseHooks::commitCloudSave.Add("CloudSave", commitNow);
    SceneLoading::onStartLoading.Add("CloudSave", commitNow);
}
