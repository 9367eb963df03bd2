#pragma once

#include "level/engine/cooking/CookingViews.h"

// Chooses and updates the progress bar over a slot. The bar is created on first use, and replaced when another type is
// needed.
class ZQ_DeviceToolProgressbar
{
public:
    using Type = ZQ_MonoDevice_CookingProgressbar_Type;

    void SetAnchor(const ProgressbarAnchor& anchor) { m_CookingProgressbar = anchor; }
    void Hide();

    void OnUpdateCooking1(float percent);      // cooking
    void OnUpdateCooking2(float percent);      // burning
    void UpdateProgressBarCooking2SuperCook(); // a booster holds the burn timer

    // The shelf time of a timed food. A bar of another type stays until OnChangeCookingDuration removes it.
    void OnUpdateCookingDuration(float percent);
    void OnChangeCookingDuration();
    void ResetDurationAnimation(); // replays the bar's animations from their beginning

private:
    void Update(Type type, std::string_view templateName, float percent);

    Ref<ProgressbarView> m_MonoProgressbar;
    Type m_type = Type::Cooking; // of the current bar
    ProgressbarAnchor m_CookingProgressbar;
};
