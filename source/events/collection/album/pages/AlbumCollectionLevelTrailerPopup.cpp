/*
 * Registers the popup and takes its sample row by the name AlbumCollectionManager::Trailer.
 */
#include "events/collection/album/pages/AlbumCollectionLevelTrailerPopup.h"

#include "events/collection/album/AlbumCollectionManager.h"

REGISTER_DIALOG(AlbumCollectionLevelTrailerPopup);

PopupDataConfig* AlbumCollectionLevelTrailerPopup::SampleRow() { return RowNamed(AlbumCollectionManager::Trailer); }
