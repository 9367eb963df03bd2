#pragma once

#include "config/Ids.h"
#include "engine/base/Action.h"
#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

#include <array>
#include <vector>

class ZQ_Customer;
class ZQ_Food;

// The views of customers, as far as the rules depend on them. level/view implements them. A customer without a figure is
// invisible; one without a bubble has no order, and leaves happy.

// A customer's figure. It reads its position from the customer each frame.
class CustomerFigure : public Component
{
public:
    enum class Act { Walk, Idle, IdleRandom, Happy, Angry, LeaveHappy, LeaveAngry };

    virtual void Init(ZQ_Customer& customer) = 0;
    // `completed` runs once, when the animation ends or is interrupted.
    virtual void Play(Act act, Action<> completed = {}) = 0;
    virtual void OnResume() = 0; // the animation goes on at normal speed
};

// A customer's order bubble. It keeps track of which dishes have been served.
class CustomerOrder : public Component
{
public:
    enum class Appears { Animated, AtOnce };
    virtual void Show(ZQ_Customer& customer, const std::array<int, 3>& foods, Appears how) = 0;
    virtual void Hide() = 0; // the customer leaves; the bubble goes once no dish flies to it any more

    virtual bool WantFood(int foodId) const = 0;
    virtual std::vector<int> GetServeFoodList() const = 0; // the dishes not served yet
    virtual bool HasRequestFoodOrAnimation() const = 0;    // a dish is unserved, or still flying in
    bool HasRequestFood() const { return !GetServeFoodList().empty(); }

    // Flies the food into the bubble, and calls the customer's OnServeFood when it lands.
    virtual void OnServeFood(ZQ_Food& food) = 0;
    // The same for a dish that the wand or the hat serves. A copy of `itemobj` starts at the world position `pos`.
    virtual void OnUseItemServeFood(Enum_CD0_GConfig_data item, int foodId, Vec2 pos, const Node& itemobj) = 0;
    virtual void OnUpdatePatience(float patience, float percent) = 0; // each frame; percent from 0 to 1, or a bit more
    virtual void OnTriggerServeOrderGood() = 0;                       // the complete order has earned a like
    virtual void ShowCombo(int combo) = 0;
    // Flies a copy of a prop's icon to the patience bar, and passes the bar to `landed`.
    virtual void FlyToPatienceBar(const Node& icon, Action<Node&> landed) = 0;

    // Each frame while the customer waits.
    virtual void OnUpdate(float deltaTime, float patience, float patienceMax) = 0;
    virtual void OnOrderCompleted(float patience, float patienceMax) = 0; // the last dish has arrived
};

// Creates the bubbles of the four seats.
class CustomerOrderList : public Component
{
public:
    // A new, hidden bubble; null for an unknown seat. Some customers have their own kind of bubble.
    virtual CustomerOrder* GetOrderByPositionId(int customerId, int seat) = 0;
};

// The top bar, with the goal counter and the combo meter.
class LevelTargetBar : public Component
{
public:
    // Flies an icon from `from` to the goal counter.
    virtual void AddFlyTarget(const Node* from, Action<> landed) = 0;
    // Counts a served dish. Returns the combo count: 1 to 5, then 1 again.
    virtual int AddCombo() = 0;
    virtual void CountPlate() = 0;   // a served dish, for an event that collects them
    virtual void OnUpdateIcon() = 0; // shows the double-income badge once that booster is in use
};
