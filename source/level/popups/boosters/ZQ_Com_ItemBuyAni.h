#pragma once

#include "level/view/effects/ZQ_FightFlyAni.h"

class Sprite;

// A copy of a bought booster's icon, which swells and flies into its slot, above the popup.
class ZQ_Com_ItemBuyAni final : public ZQ_FightFlyAni
{
public:
    // asleep
    void SetIcon(const Sprite* sprite);
    void FlyTo(Node& parent, Vec2 start, const Node& target, float speed);
};
