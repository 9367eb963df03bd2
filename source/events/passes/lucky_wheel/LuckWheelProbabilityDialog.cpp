/*
 * Fills a list with one line for each row of the wheel's reward table: the reward, and its chance
 * in percent. The lines are copies of a template in the dialog's own prefab, and both rows and
 * percentages come from LuckWheelDataManager.
 */
#include "events/passes/lucky_wheel/LuckWheelProbabilityDialog.h"

#include "engine/base/Format.h"
#include "engine/ui/Text.h"
#include "events/passes/lucky_wheel/LuckWheelDataManager.h"
#include "events/passes/lucky_wheel/LuckWheelRewardItemView.h"

REGISTER_DIALOG(LuckWheelProbabilityDialog);

Task<> LuckWheelProbabilityDialog::Show() { co_await ZQUIDialogManager::ShowDialog<LuckWheelProbabilityDialog>(); }

void LuckWheelProbabilityDialog::Bind(Binder& b)
{
    b.Node("Bg/list", m_list);
    b.Node("Bg/line", m_linePrefab);
    b.CloseButton("Bg/btn_close", this);
}

void LuckWheelProbabilityDialog::OnStart()
{
    const LuckWheelDataManager& wheel = LuckWheelDataManager::Instance();
    for (const WheelRewardConfig& row : wheel.WheelRewardConfigs())
    {
        LuckWheelRewardItemView& line = Instantiate(*m_linePrefab, m_list);
        line.GetNode().SetActive(true);
        line.SetData(row);
        // SetData doesn't touch this text, so it is found by its path in the line. A share of 25
        // reads "25%".
        line.GetNode().Find("percent")->Get<Text>()->SetText(Format("{0}%", wheel.PercentOf(row)));
    }
}
