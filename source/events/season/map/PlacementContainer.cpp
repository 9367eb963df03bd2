/*
 * Shows how far the idle income has grown and passes taps on to a callback. SeasonHarvest's events
 * drive it: a tick refreshes the clock and, when the growth level changes, the whole view, while
 * the ready event marks the income as pending. The level last shown is kept in _cachedLevel, on
 * which the button, the clock and the items depend.
 */
#include "events/season/map/PlacementContainer.h"

#include "engine/ui/Text.h"
#include "events/season/map/PlacementItem.h"
#include "events/season/state/SeasonHarvest.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/items/MapMarkers.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(PlacementContainer);

void PlacementContainer::Bind(Binder& b)
{
    b.Node("collect", _collectNode);
    b.Node("guideNode", _guideNode);
    b.Node("time", _timeNode);
    b.Node("time/txt", _timeText);
}

void PlacementContainer::ConnectTaps()
{
    _collectNode->SetTouchedCallbackAction({this, &PlacementContainer::OnCollectTouched});
    // Collected once here. Later loops check each reference, since an item may be gone by then.
    for (PlacementItem* item : GetNode().AllBelow<PlacementItem>()) _placementItems.emplace_back(item);
}

void PlacementContainer::Started()
{
    ZQEventDispatcher::AddEventAction(SeasonHarvest::OnPlacementTick, this, &PlacementContainer::OnTick);
    ZQEventDispatcher::AddEventAction(SeasonHarvest::OnPlacementReady, this, &PlacementContainer::OnReady);
    // Draws the present state at once instead of waiting for the first event.
    UpdateView();
}

void PlacementContainer::UpdateView()
{
    AssignProperty();
    // Has to come before the lines below, since ShowCollect reads this field too.
    _cachedLevel = TheHarvest().GetCurrentPlacementLevel();
    _timeNode->SetActive(_cachedLevel < Ripe);
    ShowCollect();
    for (const Ref<PlacementItem>& item : _placementItems)
        if (item) item->UpdateView(_cachedLevel);
}

// The clock of a phone can be set ahead, so without the network's time there is no harvest.
void PlacementContainer::ShowCollect()
{
    _collectNode->GetNode().SetActive(_cachedLevel == Ripe && ZQTimeSystem::IsNetworkTimeValid());
}

void PlacementContainer::OnTick(int dt)
{
    // A ripe bed has no clock to update. The network's time may become valid or invalid meanwhile,
    // though, so the button is checked again.
    if (_cachedLevel == Ripe) return ShowCollect();
    _timeText->SetText(ZQTimeSystem::TimeSpanFormat(dt));
    // Most ticks change just the text. The full refresh runs when the remaining seconds belong to
    // another level than the one shown.
    if (SeasonHarvest::GetPlacementLevelFromSeconds(dt) != _cachedLevel) UpdateView();
}

void PlacementContainer::OnReady()
{
    // OnCollectTouched reports this state to the callback.
    TheHarvest().MarkPlacementPending();
    UpdateView();
}

// The bed itself books nothing and doesn't change its view here. The callback must have been set
// before a tap can arrive.
void PlacementContainer::OnCollectTouched() { _collectePlacementCallback(TheHarvest().HasPendingPlacement()); }

void PlacementContainer::PlayCollectAnimation()
{
    // Set before ShowCollect, which reads it, so the button goes away with the harvest. The clock
    // stays hidden until the next UpdateView.
    _cachedLevel = 0;
    _timeNode->SetActive(false);
    ShowCollect();
    for (const Ref<PlacementItem>& item : _placementItems)
        if (item) item->PlayGrowAnimation();
}

std::vector<Vec2> PlacementContainer::GetPlacementItemPositions() const
{
    // Positions in the world, without depth. Items that are gone are left out, so the list can be
    // shorter than _placementItems.
    std::vector<Vec2> positions;
    for (const Ref<PlacementItem>& item : _placementItems)
        if (item) positions.push_back(item->GetNode().Position().xy());
    return positions;
}
