/*
 * Compares how many card packs the player owned when the opening page came with how many were used
 * until it went, and keeps a fault for TakeFault if too few were; the item hook does the counting
 * between two calls of Look.
 */
#include "orders/CardPacks.h"

#include "engine/base/Format.h"
#include "events/collection/album/packs/AlbumOpenPackDialog.h"
#include "framework/core/GameStart.h"
#include "player/PlayerHooks.h"
#include "player/rewards/ZQPropHelper.h"

namespace
{
struct Opening
{
    bool isShown = false;
    int due = 0, opened = 0;
    std::string fault;
};
Opening opening; // of this run of the game

int Owned() { return static_cast<int>(TheAlbum().GetUserPackIds().size()); }
} // namespace

void CardPacks::Look()
{
    const bool isShown = ZQUIDialogManager::GetDialog<AlbumOpenPackDialog>() != nullptr;
    // Stores the new state and compares the old one, so the rest runs only when the page comes or
    // goes.
    if (std::exchange(opening.isShown, isShown) == isShown) return;
    const bool hasBegun = opening.opened > 0; // a page that is covered earlier comes back
    if (isShown)
    {
        opening.due = Owned();
        opening.opened = 0;
    }
    else if (hasBegun && opening.opened < opening.due && Owned() > 0)
        opening.fault = Format("only {0} of {1} card packs have opened", opening.opened, opening.due);
}

std::string CardPacks::TakeFault() { return std::exchange(opening.fault, {}); }

PLUG_IN(CardPacks)
{
    onGameStart.Add("CardPacks", [] { opening = {}; });
    PlayerHooks::itemUsed.Add("CardPacks", [](int item, int before, int after) {
        // Going from 5 packs to 3 adds 2.
        if (ZQPropHelper::IsAlbumPackProp(Props::Item(item))) opening.opened += before - after;
    });
}
