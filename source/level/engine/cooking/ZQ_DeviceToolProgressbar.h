#pragma once

#include "level/engine/cooking/CookingViews.h"

// Chooses the progress bar that hangs over a slot, and moves it. It is built when it is first needed, and exchanged when
// another kind is.
class ZQ_DeviceToolProgressbar
{
public:
    using Type = ZQ_MonoDevice_CookingProgressbar_Type;

    void HangAt(const ProgressbarAnchor& anchor) { m_CookingProgressbar = anchor; }
    void Hide();

    void OnUpdateCooking1(float percent);      // cooks
    void OnUpdateCooking2(float percent);      // burns
    void UpdateProgressBarCooking2SuperCook(); // doesn't burn, thanks to a booster

private:
    void Update(Type type, const char* original, float percent);

    Ref<ProgressbarView> m_MonoProgressbar;
    Type m_type = Type::Cooking; // of the bar that is there
    ProgressbarAnchor m_CookingProgressbar;
};
