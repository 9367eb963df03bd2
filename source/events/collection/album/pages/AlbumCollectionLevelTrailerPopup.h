#pragma once

#include "popups/PopupBase.h"

// Announces an album to a player who hasn't reached its level yet.
class AlbumCollectionLevelTrailerPopup final : public PopupBase
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_AlbumCollection/map/Prefab/AlbumCollection_Spring/LevelTrailer.prefab";
    static PopupDataConfig* SampleRow();
};
