#include "events/season/wheel/SeasonWheelTips.h"

#include "events/season/wheel/WheelProbabilityDialog.h"

REGISTER_DIALOG(SeasonWheelTips);

Task<> SeasonWheelTips::ShowTips(std::function<void()> dismissAction)
{
    co_await ZQUIDialogManager::ShowDialog<SeasonWheelTips>({std::move(dismissAction)});
}

void SeasonWheelTips::Bind(Binder& b)
{
    CommonIntroduceTips::Bind(b);
    b.Button("Bg/btn_detail", [] { WheelProbabilityDialog::Show(); });
}
