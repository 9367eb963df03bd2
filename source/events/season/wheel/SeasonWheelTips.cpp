/*
 * Binds the base's controls, then a detail button that opens WheelProbabilityDialog without
 * waiting for it.
 */
#include "events/season/wheel/SeasonWheelTips.h"

#include "events/season/wheel/WheelProbabilityDialog.h"

REGISTER_DIALOG(SeasonWheelTips);

void SeasonWheelTips::Bind(Binder& b)
{
    CommonIntroduceTips::Bind(b);
    b.Button("Bg/btn_detail", [] { WheelProbabilityDialog::Show(); });
}
