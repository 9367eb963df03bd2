#pragma once

#include "engine/base/Action.h"

// What an arrival at a map finishes for the album: rewards that are due, packs that wait, and an album that has ended.
namespace AlbumSettlement
{
void CheckAlbumCollectionGiftBagStatus(Action<> complete);
void CheckAlbumCollectionStatus(Action<> complete);
} // namespace AlbumSettlement
