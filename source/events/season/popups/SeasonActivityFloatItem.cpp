/*
 * Keeps the season's icon in step with its schedule row and decides where a tap leads. UpdateItem
 * makes the row's season the current one, and a tap first has the ranking checked, then opens the
 * popup or the map.
 */
#include "events/season/popups/SeasonActivityFloatItem.h"

#include "events/season/popups/SeasonActivityPopup.h"
#include "events/season/popups/SeasonSettlement.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/root/SceneSwitcher.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(SeasonActivityFloatItem);

void SeasonActivityFloatItem::Bind(Binder& b)
{
    RemotePackFloatItem::Bind(b);
    b.Node("trailer", _trailerNode);
    b.Node("tips", _tipsNode);
}

void SeasonActivityFloatItem::UpdateItem(PopupDataConfig& config)
{
    // A trailer row names no season itself, so the active one is looked up. This comes before the
    // base update and IsTrailerMode, which then work with the season of this row.
    TheSeason().SetCurrentSeasonActivityName(
        config.resourceName == Seasons::Trailer ? TheSeason().GetActiveSeasonNameIgnoreLevel() : config.resourceName);
    RemotePackFloatItem::UpdateItem(config);
    const bool isTrailer = TheSeason().IsTrailerMode();
    _trailerNode->SetActive(isTrailer);
    m_timeRoot->SetActive(!isTrailer);
    _tipsNode->SetActive(false);
}

void SeasonActivityFloatItem::OnItemClicked()
{
    if (!m_config) return;
    // The row is captured by itself and not through the icon, so the callback needs no member of
    // this item when it runs later.
    SeasonSettlement::CheckSeasonActivityRakingStatus([row = m_config] {
        if (row->IsAvailable()) return OpenSeason(*row);
        ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData); // it has ended while the map was open
    });
}

void SeasonActivityFloatItem::OpenSeason(const PopupDataConfig& row)
{
    // The popup comes up for a trailer and until it has been displayed once for a running season;
    // after that a tap goes straight to the map.
    if (TheSeason().IsTrailerMode() || !TheSeason().SeasonActivityPopupDisplayed())
        SeasonActivityPopup::Show(row);
    else
        SceneSwitcher::LoadingEventScene("Season");
}
