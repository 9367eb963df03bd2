/*
 * Copies the child "order" anew at each call, whatever the position, and gives null without that
 * child.
 */
#include "level/view/ZQ_FightOrderList.h"

static const RegisteredComponent<ZQ_FightOrderList> registered("ZQ_FightOrderList");

CustomerOrder* ZQ_FightOrderList::GetOrderByPositionId(int, int)
{
    const Node* original = GetNode().Child("order");
    return original ? original->Copy(&GetNode()).Get<CustomerOrder>() : nullptr;
}
