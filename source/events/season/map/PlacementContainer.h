#pragma once

#include "events/season/state/SeasonHarvest.h"
#include "map/items/MapItem.h"

class MapTouchAbleGameObject;
class PlacementItem;
class Text;

// The bed on a season's map where the idle income grows. It only shows and reports taps: the map's scene collects.
class PlacementContainer final : public MapItem
{
public:
    void UpdateView();
    void OnTick(int dt); // the seconds until the next income
    void OnReady();
    void OnCollectTouched();
    void PlayCollectAnimation();

    void SetPlacementContainerClickCallback(Action<bool> callback) { _collectePlacementCallback = std::move(callback); }
    Node* GetGuideNode() const { return _guideNode; }

    void Bind(Binder& b) override;
    void Started() override;

    // asleep
    void SimCollectTouched() { OnCollectTouched(); }
    std::vector<Vec2> GetPlacementItemPositions() const;

private:
    static constexpr int Ripe = SeasonHarvest::PlacementRipe;

    void ConnectTaps() override;
    void ShowCollect();

    std::vector<Ref<PlacementItem>> _placementItems;
    Ref<MapTouchAbleGameObject> _collectNode;
    Ref<Node> _guideNode, _timeNode;
    Ref<Text> _timeText;
    Action<bool> _collectePlacementCallback; // whether income is pending
    int _cachedLevel = 0;
};
