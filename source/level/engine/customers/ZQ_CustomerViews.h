#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Component.h"

#include <array>
#include <vector>

class ZQ_Customer;
class ZQ_Food;

// What a level shows of its guests, as far as they depend on it. The level's view implements these, somewhere below its
// root. Without a figure a guest walks in unseen; without a bubble it has no order, and leaves content.

// The figure. Where it has to be, it reads from its guest each frame.
class CustomerFigure : public Component
{
public:
    enum class Act { Walk, Idle, IdleRandom, Happy, Angry, LeaveHappy, LeaveAngry };

    virtual void Init(ZQ_Customer& customer) = 0;
    // `completed` comes once, when the act is over or something else begins.
    virtual void Play(Act act, Action<> completed = {}) = 0;
};

// The bubble over a guest, with the dishes that it wants. Which of them are served, the bubble knows.
class CustomerOrder : public Component
{
public:
    enum class Appears { Animated, AtOnce };
    virtual void Show(ZQ_Customer& customer, const std::array<int, 3>& foods, Appears how) = 0;
    // Its guest leaves. It goes away by itself.
    virtual void Hide() = 0;

    virtual bool WantFood(int foodId) const = 0;
    virtual std::vector<int> GetServeFoodList() const = 0; // what isn't served yet
    virtual bool HasRequestFoodOrAnimation() const = 0;    // isn't served yet, or still on its way
    bool HasRequestFood() const { return !GetServeFoodList().empty(); }

    // Brings the food to its place in the bubble. When it is there, the guest hears OnServeFood.
    virtual void OnServeFood(ZQ_Food& food) = 0;
    virtual void OnUpdatePatience(float patience, float percent) = 0; // each frame; percent from 0 to 1, or a bit more
    virtual void OnTriggerServeOrderGood() = 0;                       // all dishes are there, and the guest likes it
    virtual void ShowCombo(int, int) {} // so many dishes in a row, the last one for this guest, earn so many coins
};

// Has a place for the bubble of each seat.
class CustomerOrderList : public Component
{
public:
    // A new bubble, hidden; none when there is no place. Some guests have a bubble of their own kind.
    virtual CustomerOrder* GetOrderByPositionId(int customerId, int seat) = 0;
};

// The bar that shows how far the player has come.
class LevelTargetBar : public Component
{
public:
    // Something earned flies there, and counts when it lands.
    virtual void AddFlyTarget(const Node* from, Action<> landed) = 0;
    // One more dish served in a row. Answers how many there are now: 1 to 5, then from 1 again.
    virtual int AddCombo() = 0;
};
