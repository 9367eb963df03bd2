#pragma once

#include "popups/rewards/ZQRewardItem.h"

// A reward cell that pops up, rises and fades. ZQFloatAnimationHelper shows these.
class ZQFloatAnimationItem final : public ZQRewardItem
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/ZQFloatAnimationItem.prefab";
    static void Describe(Description<ZQFloatAnimationItem>& is) { is.Also<ZQRewardItem>(); }

    void UpdatePropsItem(Props::Item propsID, int count); // "+3", or for a timed booster "+1h30m"
    void SetItemSize(Vec2 size);                          // of its icon, once it has popped up
    void FloatAway();                                     // and destroys its node

private:
    Vec2 itemScale{1, 1};
};
