#pragma once

#include "engine/animation/Tween.h"
#include "engine/time/Task.h"
#include "map/items/MapItem.h"

class MapTouchAbleGameObject;

// The player's avatar on a map, in a pin that stands on what comes next: a level, or the box that hides it. Behind its tip
// is a ring. A tap on it is one on the thing below.
class PlayerPin final : public MapItem
{
public:
    // On the item with this touch area. It hops there from the last one, once no loading screen hides it. None: it goes.
    void StandOn(MapTouchAbleGameObject* item);

    void Bind(Binder& b) override;

private:
    void ConnectTaps() override;
    void OnTouched();
    Routine HopToItem();

    Ref<Node> m_pin, m_ring;
    Ref<MapTouchAbleGameObject> m_touchNode, m_item;
    Tween m_hop;
};
