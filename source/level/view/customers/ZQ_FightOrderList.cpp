#include "level/view/customers/ZQ_FightOrderList.h"

REGISTER_COMPONENT(ZQ_FightOrderList);

CustomerOrder* ZQ_FightOrderList::GetOrderByPositionId(int, int)
{
    const Node* original = GetNode().Child("order");
    return original ? original->Copy(&GetNode()).Get<CustomerOrder>() : nullptr;
}
