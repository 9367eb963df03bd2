#pragma once

#include "level/view/kitchen/ZQ_MonoDeviceParts.h"

class ZQ_MonoProgressbar;

// Chooses the progress bar that hangs over a slot, and moves it. It is built when it is first needed, and exchanged when
// another kind is.
class ZQ_DeviceToolProgressbar
{
public:
    using Type = ZQ_MonoDevice_CookingProgressbar_Type;

    void HangAt(ZQ_MonoDevice_CookingProgressbar* anchor) { m_CookingProgressbar = anchor; }
    void Hide();

    void OnUpdateCooking1(float percent);      // cooks
    void OnUpdateCooking2(float percent);      // burns
    void UpdateProgressBarCooking2SuperCook(); // doesn't burn, thanks to a booster

private:
    void Update(Type type, const char* original, float percent);

    Ref<ZQ_MonoProgressbar> m_MonoProgressbar;
    Type m_type = Type::Cooking; // of the bar that is there
    Ref<ZQ_MonoDevice_CookingProgressbar> m_CookingProgressbar;
};
