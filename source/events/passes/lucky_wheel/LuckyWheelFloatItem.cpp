#include "events/passes/lucky_wheel/LuckyWheelFloatItem.h"

#include "events/passes/lucky_wheel/LuckWheelDialog.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(LuckyWheelFloatItem);

void LuckyWheelFloatItem::Bind(Binder& b)
{
    FloatItem::Bind(b);
    b.Node("reddot", m_dotTips);
}

void LuckyWheelFloatItem::Created()
{
    FloatItem::Created();
    UpdateDotTips();
}

void LuckyWheelFloatItem::UpdateDotTips() const
{
    m_dotTips->SetActive(LuckWheelDataManager::Instance().IsFreeChanceAvailable());
}

void LuckyWheelFloatItem::OnButtonClicked() { LuckWheelDialog::Show({}); }
