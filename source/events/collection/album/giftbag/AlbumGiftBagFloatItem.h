#pragma once

#include "map/floats/FloatItem.h"

// The gift bag's icon at the map's edge. Once the bag is bought, it is marked as long as an extra reward waits.
class AlbumGiftBagFloatItem final : public FloatItem
{
public:
    void UpdateItem(PopupDataConfig& config) override;
};
