#include "config/AddressableAssetManager.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "player/PlayerHooks.h"
#include "shop/purchases/ProductFamily.h"

PLUG_IN(Album)
{
    AddToCatalogue<AlbumCardConfig, AlbumSetConfig, AlbumPackConfig, AlbumChestConfig, AlbumGiftBagConfig,
                   AlbumNameMap>();
    PlayerHooks::isAlbumRunning.Add("Album", [] { return TheAlbum().IsAlbumActivityAvailable(); });
    PlayerHooks::onSaveReplaced.Add("Album", [] { TheAlbum().LoadPlayerData(); });
}
