#pragma once

#include "config/Enum_CD0_GConfig_data.h"
#include "level/view/customers/ZQ_MonoUIFood.h"
#include "level/view/effects/ZQ_FightFlyAni.h"

#include <optional>

// A served dish, or the prop that serves it, on its way into an order bubble: quick to start, soft to land. It is dropped
// without a callback when the bubble is destroyed first.
class ZQ_FightOrderItemAni final : public FightFlight
{
public:
    void SetTarget(int foodId, ZQ_MonoUIFood& foodui);
    void SetNowItemType(Enum_CD0_GConfig_data prop); // after SetTarget. The hat doesn't move, and takes longer
    void SetHasMoreFood(bool hasMoreFood) { m_HasMoreFood = hasMoreFood; }

    // What happens on arrival, in this order.
    struct Triggers
    {
        bool autoTriggerFood = true; // ticks the dish off
        Action<bool> onCheckMoreFoodPatience;
        Action<int, Node*> trigger; // gets the food's id and `targetObj`
        Ref<Node> targetObj;
    };
    void SetServeFoodTrigger(Triggers triggers) { m_triggers = std::move(triggers); }

private:
    bool IsHat() const { return item == Enum_CD0_GConfig_data::MagicHat; }

    void Track(const Node& target) override;
    void OnTargetLost() override { GetNode().Destroy(); }
    void Pose(float progress) override;
    void OnArrived() override;

    int m_FoodId = 0;
    Ref<ZQ_MonoUIFood> m_dish;
    std::optional<Enum_CD0_GConfig_data> item;
    bool m_HasMoreFood = false;
    Triggers m_triggers;
};
