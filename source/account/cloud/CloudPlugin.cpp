#include "account/cloud/ZQRemoteStorage.h"
#include "platform/BootHooks.h"
#include "player/PlayerHooks.h"
#include "ui/loading/SceneLoading.h"

PLUG_IN(CloudSave)
{
    constexpr auto commitNow = [] { ZQRemoteStorage::CommitToServer(ZQRemoteStorage::When::Immediately); };
    BootHooks::onPlay.Add("CloudSave", ZQRemoteStorage::AddRemoteBackgroundUpload);
    PlayerHooks::saveForCloud.Add("CloudSave", ZQRemoteStorage::SaveAllData);
    SceneLoading::onStartLoading.Add("CloudSave", commitNow);
}
