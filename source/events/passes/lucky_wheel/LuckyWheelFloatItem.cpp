/*
 * Shows a red dot on the lucky wheel's icon while a free spin is available, and opens the wheel
 * when pressed.
 */
#include "events/passes/lucky_wheel/LuckyWheelFloatItem.h"

#include "events/passes/lucky_wheel/LuckWheelDialog.h"

REGISTER_COMPONENT(LuckyWheelFloatItem);

void LuckyWheelFloatItem::Created()
{
    FloatItem::Created();
    UpdateDotTips();
}

void LuckyWheelFloatItem::UpdateDotTips() const
{
    ShowRedDot(LuckWheelDataManager::Instance().IsFreeChanceAvailable());
}

void LuckyWheelFloatItem::OnButtonClicked() { LuckWheelDialog::Show({}); }
