/*
 * Ties the scene nodes of a guest to its lifetime: whichever of them exist go with it.
 */
#include "level/engine/ZQ_Customer.h"

#include "engine/scene/Node.h"

ZQ_Customer::ZQ_Customer(const ZQ_CustomerPlan& plan, int id, int seat) : m_plan(plan), m_id(id), m_seat(seat) {}

ZQ_Customer::~ZQ_Customer()
{
    if (m_Order) m_Order->GetNode().Destroy();
    if (m_CustomerObject) m_CustomerObject->GetNode().Destroy();
}
