#include "events/passes/golden_ticket/popups/GoldenTicketShopRewardItem.h"

#include "events/passes/golden_ticket/page/GoldenRewardPropsItem.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(GoldenTicketShopRewardItem);

void GoldenTicketShopRewardItem::Bind(Binder& b) { b.Node("item", m_propItem); }

void GoldenTicketShopRewardItem::SetData(const GoldenTicketRewardConfig& config)
{
    BindNode(*this, GetNode());
    m_propItem->UpdateItem(config);
}
