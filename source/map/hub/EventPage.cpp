/*
 * Takes the map's buttons, camera and music for a page that lies over it, and returns them.
 * m_takes records what is still owed to the map. GiveMapBack and Leave both exchange it for
 * Nothing, so a page that has returned the map early doesn't do it again when it leaves.
 */
#include "map/hub/EventPage.h"

#include "map/hub/HubHooks.h"
#include "map/hub/MapMainUI.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "presentation/sound/ZQBackgroundMusic.h"
#include "ui/dialogs/ZQUIDialogManager.h"

#include <algorithm>

namespace
{
// Gets the HUD and not the page, because Leave has destroyed the page before this starts.
Task<> ShowHud(MapMainUI& hud)
{
    co_await hud.ShowMainUI();
    HubHooks::onPageLeft();
}
} // namespace

bool EventPage::HasMap()
{
    return std::ranges::any_of(Scene::Current().FindAll<EventPage>(),
                               [](const EventPage* page) { return IncludesMap(page->m_takes); });
}

void EventPage::Started()
{
    ZQInputController::AddEscapeListener(this);
    // The dusk of the dialog that led here would darken the page for a moment.
    if (ZQUIDialogManager::IsIdle()) ZQUIDialogManager::SetMaskVisibility(false);
}

bool EventPage::OnEscapePressed()
{
    OnBack();
    return true;
}

void EventPage::TakeMap()
{
    if (!IncludesMap(m_takes)) return;
    m_cameraStill.emplace();
    if (MapMainUI* hud = MapMainUI::Instance()) hud->HideMainUI();
}

void EventPage::GiveMapBack()
{
    m_currencyBar.reset();
    // The camera stays still until Leave.
    GiveBack(std::exchange(m_takes, Takes::Nothing));
}

void EventPage::GiveBack(Takes taken)
{
    if (taken == Takes::Music || taken == Takes::MapAndMusic)
        if (auto* music = Scene::Current().Find<ZQBackgroundMusic>()) music->Play();
    MapMainUI* hud = MapMainUI::Instance();
    if (hud && IncludesMap(taken)) ShowHud(*hud);
}

void EventPage::Leave()
{
    // Moved to a local, since the page that holds it is destroyed before it runs.
    const Action<> closed = TakeClosedCallback();
    ZQCommonRewardTips::HideTips();
    m_currencyBar.reset();
    m_cameraStill.reset(); // what follows may lead to a level
    const Takes taken = std::exchange(m_takes, Takes::Nothing);
    GetNode().Destroy(); // first, because its music isn't the map's
    GiveBack(taken);
    closed();
}
