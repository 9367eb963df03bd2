/*
 * Fills one cell of the list of paid rewards from its config row.
 */
#include "events/passes/golden_ticket/popups/GoldenTicketShopRewardItem.h"

#include "engine/ui/Image.h"
#include "events/passes/golden_ticket/page/GoldenRewardPropsItem.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(GoldenTicketShopRewardItem);

void GoldenTicketShopRewardItem::Bind(Binder& b)
{
    b.Node("", m_card);
    b.Node("light", m_light);
    b.Node("item", m_propItem);
}

void GoldenTicketShopRewardItem::SetData(const GoldenTicketRewardConfig& config)
{
    // Binds the nodes first, as the lines below use them right after the component was added.
    BindNode(*this, GetNode());
    m_propItem->UpdateItem(config);
    // Other rows keep their card and light; nothing here turns them back on.
    if (!config.IsActivation()) return;
    m_card->SetColor(m_card->GetColor().WithAlpha(0)); // it stands without a card
    m_light->SetActive(false);
}
