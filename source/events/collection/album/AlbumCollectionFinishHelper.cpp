/*
 * Announces the end of the current album in one of two ways: with the album's own popup while its
 * main prefab can be found, or else by wiping the album data and showing a plain message.
 */
#include "events/collection/album/AlbumCollectionFinishHelper.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/pages/AlbumCollectionPopup.h"
#include "events/collection/album/pages/AlbumPrefabs.h"
#include "framework/events/ZQEventDispatcher.h"
#include "ui/tips/MessageTips.h"

void AlbumCollectionFinishHelper::ShowFinishedPopup(Action<> complete)
{
    // A copy, taken before ResetAllData can touch the current name.
    const std::string album = TheAlbum().CurrentActivityName();
    if (ZQAsyncLoader::IsAddressableResourceExists(AlbumPrefabs::Of(album, "MainPopup")))
    {
        AlbumCollectionPopup::Show(album, complete);
        return;
    }
    // The album's pack is gone.
    constexpr int Ok = 9100022;
    const AlbumInfo& words = AlbumCollectionManager::GetAlbumInfo(album);
    TheAlbum().ResetAllData();
    MessageTips::ShowMessage(
        {.title = words.endedTitle, .message = words.ended, .confirm = Ok, .dismissCallback = [complete](bool) {
             // The answer is ignored: however the message is closed, the map is told first, then
             // the caller.
             ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
             complete();
         }});
}
