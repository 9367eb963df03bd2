/*
 * Keeps the hunt's red dot in step with the player's tickets and chooses where a tap leads. The
 * dot is refreshed by the ticket event, by a new schedule row and by the timer.
 */
#include "events/treasure/hunt/TreasureHuntFloatItem.h"

#include "events/treasure/hunt/TreasureHuntManager.h"
#include "events/treasure/hunt/page/TreasureHuntMainPage.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/scene/MapGuide.h"
#include "popups/schedule/PopupDataConfig.h"

REGISTER_COMPONENT(TreasureHuntFloatItem);

void TreasureHuntFloatItem::Created()
{
    FloatItem::Created();
    ZQEventDispatcher::AddEventAction(TreasureHuntManager::TicketsChanged, this, &TreasureHuntFloatItem::UpdateReddot);
}

void TreasureHuntFloatItem::UpdateItem(PopupDataConfig& config)
{
    FloatItem::UpdateItem(config);
    UpdateReddot();
}

void TreasureHuntFloatItem::UpdateReddot() { ShowRedDot(TreasureHuntManager::HasTicket()); }

void TreasureHuntFloatItem::OnButtonClicked()
{
    // The row's resource name is also the activity name in the save keys. If several cards have a
    // run, StartedCard gives the first in the order of Cards.
    if (const auto card = TreasureHuntManager::StartedCard(Config()->resourceName))
        TreasureHuntMainPage::Show(Config()->resourceName, *card);
    else
        FloatItem::OnButtonClicked();
}

bool TreasureHuntFloatItem::NeedGuide() { return MapGuide::IsPending(Enum_CD2_1_Guide_gt::TreasureHuntChest); }
