/*
 * Creates an order bubble below the anchor of its seat, and destroys it when it is handed back.
 * Each request instantiates a prefab anew, and PutOrder waits while anything still hangs below the
 * bubble's flight parent.
 */
#include "level/view/customers/ZQ_FightOrderList.h"

#include "level/engine/run/ZQ_FightScreen.h"

REGISTER_COMPONENT(ZQ_FightOrderList);

void ZQ_FightOrderList::Bind(Binder& b)
{
    b.Node("", m_PrefabOrderAssets);
    b.Node("Order01", m_anchors[0]);
    b.Node("Order02", m_anchors[1]);
    b.Node("Order03", m_anchors[2]);
    b.Node("Order04", m_anchors[3]);
}

void ZQ_FightOrderList::Init()
{
    BindNode(*this, GetNode());
    for (Node* anchor : m_anchors) InitObject(*anchor);
}

void ZQ_FightOrderList::InitObject(Node& orderObj)
{
    orderObj.SetScale(ZQ_FightScreen::CustomerScaleConfig().OrderScale);
    orderObj.SetDepth(0);
}

ZQ_FightOrder* ZQ_FightOrderList::GetOrderByPositionId(int customerId, int orderPositionID)
{
    if (orderPositionID < 1 || orderPositionID > std::ssize(m_anchors)) return nullptr;
    const bool isSpecial = customerId == static_cast<int>(ZQ_FightOrderType::Special_903);
    // Customer 903 falls back to the ordinary bubble if its own prefab isn't there, and OrderType
    // then says Normal too.
    const auto special = isSpecial ? m_PrefabOrderAssets->GetPrefab("OrderSpecial_903") : nullptr;
    const auto prefab = special ? special : m_PrefabOrderAssets->GetPrefab("order");
    if (!prefab) return nullptr;

    // Seats count from 1 and the array from 0, so seat 4 hangs below m_anchors[3].
    auto& order = prefab->Instantiate(m_anchors[orderPositionID - 1]).GetOrAdd<ZQ_FightOrder>();
    order.OrderType = special ? ZQ_FightOrderType::Special_903 : ZQ_FightOrderType::Normal;
    order.Init(orderPositionID);
    return &order;
}

// A dish that was tapped just before its guest lost patience still lands there, and pays.
Task<> ZQ_FightOrderList::PutOrder(Ref<ZQ_FightOrder> order)
{
    while (order && order->HasFlights()) co_await NextFrame();
    // Checked again, since the wait also ends when the bubble has been destroyed meanwhile.
    if (order) order->GetNode().Destroy();
}
