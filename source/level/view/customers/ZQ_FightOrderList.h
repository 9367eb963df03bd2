#pragma once

#include "engine/scene/ComponentClass.h"
#include "level/engine/customers/ZQ_CustomerViews.h"

// Where the bubbles of all guests hang. They are copies of its child "order".
class ZQ_FightOrderList final : public CustomerOrderList
{
public:
    CustomerOrder* GetOrderByPositionId(int customerId, int seat) override;
};
