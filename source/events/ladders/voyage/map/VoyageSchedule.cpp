/*
 * Links a ladder's schedule to its map: what a tap on the icon opens, how one run gives way to the
 * next, and when prizes left over are paid.
 */
#include "events/ladders/voyage/map/VoyageSchedule.h"

#include "events/ladders/voyage/map/VoyageMapScene.h"
#include "map/root/SceneSwitcher.h"
#include "popups/schedule/ActivityStatusManager.h"

void VoyageFloatItem::OnItemClicked()
{
    if (m_voyage.IsPopupDisplayed())
        m_voyage.OpenMap();
    else
        ShowInvitation();
}

void BeginNextRun(Voyage& voyage)
{
    voyage.PayRemaining();
    voyage.StartNextRun();
    // Without the map on screen there is nothing to redraw.
    if (VoyageMapScene* map = VoyageMapScene::Of(voyage)) map->ShowNextRun();
}

// The last level may have been won minutes before the end.
static void SettlePrizes(Voyage& voyage, const Action<>& complete)
{
    // While the run is open its prizes stay for the map to hand out. The step completes either
    // way.
    if (!voyage.IsOpen()) voyage.PayRemaining();
    complete();
}

void AddVoyageMap(const char* name, VoyageMap map)
{
    // Only the pointer is copied, so the text behind address must outlive the registration.
    SceneSwitcher::eventMaps.Add(name, {.logText = map.logText, .addresses = [address = map.address] {
                                            return std::vector<std::string>{address};
                                        }});
    ActivityStatusManager::steps.Add(
        name, {.run = [voyage = map.voyage](const Action<>& complete) { SettlePrizes(voyage(), complete); },
               .needsNetworkTime = true});
}
