#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

// A wanted dish has been served when a food took off for it, and is finished when that one has landed and is ticked off.
enum class ZQ_MonoUIFood_ServeFlag { WaitServe, MarkServe, MarkFinish, ServeFinish };

// A line of an order: a dish, and the tick that it gets. When it is done, the lines below move up.
class ZQ_FightOrderContainer final : public Component
{
public:
    // False when the kitchen has no drawing of the dish.
    bool Init(int foodId);

    int Id() const { return m_foodId; }
    Node& Dish() const { return *m_dish; }

    ZQ_MonoUIFood_ServeFlag ServeFlag = ZQ_MonoUIFood_ServeFlag::WaitServe;
    Task<> OnTriggerGetFood();

private:
    int m_foodId = 0;
    Ref<Node> m_dish;
};
