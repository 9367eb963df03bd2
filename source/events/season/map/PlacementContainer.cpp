#include "events/season/map/PlacementContainer.h"

#include "engine/ui/Text.h"
#include "events/season/map/PlacementItem.h"
#include "events/season/state/SeasonActivityDataManager.h"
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
    for (PlacementItem* item : GetNode().AllBelow<PlacementItem>()) _placementItems.emplace_back(item);
}

void PlacementContainer::Started()
{
    using Season = SeasonActivityDataManager;
    ZQEventDispatcher::AddEventAction(Season::OnPlacementTick, this, &PlacementContainer::OnTick);
    ZQEventDispatcher::AddEventAction(Season::OnPlacementReady, this, &PlacementContainer::OnReady);
    UpdateView();
}

void PlacementContainer::UpdateView()
{
    AssignProperty();
    _cachedLevel = TheSeason().GetCurrentPlacementLevel();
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
    if (_cachedLevel == Ripe) return ShowCollect();
    _timeText->SetText(ZQTimeSystem::TimeSpanFormat(dt));
    if (SeasonActivityDataManager::GetPlacementLevelFromSeconds(dt) != _cachedLevel) UpdateView();
}

void PlacementContainer::OnReady()
{
    TheSeason().MarkPlacementPending();
    UpdateView();
}

void PlacementContainer::OnCollectTouched() { _collectePlacementCallback(TheSeason().HasPendingPlacement()); }

void PlacementContainer::PlayCollectAnimation()
{
    _cachedLevel = 0;
    _timeNode->SetActive(false);
    ShowCollect();
    for (const Ref<PlacementItem>& item : _placementItems)
        if (item) item->PlayGrowAnimation();
}

std::vector<Vec2> PlacementContainer::GetPlacementItemPositions() const
{
    std::vector<Vec2> positions;
    for (const Ref<PlacementItem>& item : _placementItems)
        if (item) positions.push_back(item->GetNode().Position().xy());
    return positions;
}
