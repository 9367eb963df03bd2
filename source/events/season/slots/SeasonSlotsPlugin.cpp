#include "events/season/slots/KitchenDecorationItem.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "level/view/root/ZQ_FightLvMono.h"

namespace
{
Task<> Furnish(Ref<KitchenDecorationItem> slot)
{
    co_await slot->Init(TheSeason().CurrentSeasonActivityName());
    slot->HideFixNode();
}

// The kitchen of a season's levels shows the same places as its map, without the price tags.
void FurnishKitchen(Node& kitchen)
{
    if (TheSeason().CurrentSeasonActivityName().empty()) return; // a story has opened the level by itself
    for (KitchenDecorationItem* slot : kitchen.AllBelow<KitchenDecorationItem>(Node::Which::All)) Furnish(slot);
}
} // namespace

PLUG_IN(SeasonSlots) { ZQ_FightLvMono::furnish.Add("Season", FurnishKitchen); }
