/*
 * Shows on the icon how many milestones can be claimed. The number is set on creation, and again
 * by NoviceAwardItemView after a successful claim, through UpdateDotTips.
 */
#include "events/passes/novice_award/NoviceAwardFloatItem.h"

#include "engine/ui/Text.h"
#include "events/passes/novice_award/NoviceAwardManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(NoviceAwardFloatItem);

void NoviceAwardFloatItem::Bind(Binder& b)
{
    FloatItem::Bind(b);
    b.Node("reddot/dot/Text", m_countText);
}

void NoviceAwardFloatItem::Created()
{
    FloatItem::Created();
    UpdateDotTips();
}

void NoviceAwardFloatItem::UpdateDotTips() const
{
    const int count = NoviceAwardManager::Instance().GetNotObtainedAwardCount();
    ShowRedDot(count > 0);
    m_countText->SetText(std::to_string(count));
}
