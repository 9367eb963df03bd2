/*
 * Updates the map icon as usual, then sets its red dot by whether extra rewards are still
 * unclaimed.
 */
#include "events/collection/album/giftbag/AlbumGiftBagFloatItem.h"

#include "events/collection/album/giftbag/AlbumGiftBag.h"

REGISTER_COMPONENT(AlbumGiftBagFloatItem);

void AlbumGiftBagFloatItem::UpdateItem(PopupDataConfig& config)
{
    FloatItem::UpdateItem(config);
    ShowRedDot(TheGiftBag().ExsitNotObtainedGiftBagReward());
}
