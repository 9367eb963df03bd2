#pragma once

#include "engine/base/Action.h"

namespace AlbumCollectionFinishHelper
{
// Tells the player that the opened album has ended, and closes it. `complete` runs when they have read that.
void ShowFinishedPopup(Action<> complete = {});
} // namespace AlbumCollectionFinishHelper
