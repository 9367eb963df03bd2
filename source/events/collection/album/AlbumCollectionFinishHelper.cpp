#include "events/collection/album/AlbumCollectionFinishHelper.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/pages/AlbumCollectionPopup.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/tips/MessageTips.h"

void AlbumCollectionFinishHelper::ShowFinishedPopup(Action<> complete)
{
    const std::string album = TheAlbum().CurrentActivityName();
    if (ZQAsyncLoader::IsAddressableResourceExists(AlbumPrefabs::Of(album, "MainPopup")))
    {
        AlbumCollectionPopup::Show(album, complete);
        return;
    }
    // Its asset pack is gone.
    constexpr int Ok = 9100022;
    const bool isSpring = AlbumCollectionManager::GetActivityIndex(album) == 1;
    TheAlbum().ResetAllData();
    MessageTips::ShowMessage({.title = isSpring ? 9304102 : 9304129,
                              .message = isSpring ? 9304105 : 9304132,
                              .confirm = Ok,
                              .dismissCallback = [complete](bool) {
                                  ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
                                  complete();
                              }});
}
