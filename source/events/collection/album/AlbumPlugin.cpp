#include "config/AddressableAssetManager.h"
#include "events/collection/album/AlbumCardConfig.h"
#include "events/collection/album/AlbumChestConfig.h"
#include "events/collection/album/AlbumGiftBagConfig.h"
#include "events/collection/album/AlbumNameMap.h"
#include "events/collection/album/AlbumPackConfig.h"
#include "events/collection/album/AlbumSetConfig.h"

PLUG_IN(Album)
{
    AddToCatalogue<AlbumCardConfig, AlbumSetConfig, AlbumPackConfig, AlbumChestConfig, AlbumGiftBagConfig,
                   AlbumNameMap>();
}
