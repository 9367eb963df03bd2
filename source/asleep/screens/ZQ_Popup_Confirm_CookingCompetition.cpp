/*
 * Fills a dialog with a count from the running level and offers two answers, each of which closes
 * it through OnClose with its own action.
 */
#include "asleep/screens/ZQ_Popup_Confirm_CookingCompetition.h"

#include "engine/ui/Text.h"
#include "level/engine/run/ZQ_FightManager.h"

REGISTER_DIALOG(ZQ_Popup_Confirm_CookingCompetition);

Task<std::shared_ptr<ZQ_Popup_Confirm_CookingCompetition>> ZQ_Popup_Confirm_CookingCompetition::Show()
{
    return ZQUIDialogManager::ShowDialog<ZQ_Popup_Confirm_CookingCompetition>();
}

void ZQ_Popup_Confirm_CookingCompetition::Bind(Binder& b)
{
    b.Node("Bg/content/Item/Text", m_Text);
    // The close button gives up as well. The action is read at the press, so it may be set after
    // Bind.
    for (const char* quit : {"Bg/btn_close", "Bg/btn_giveup"}) b.Button(quit, [this] { OnClose(m_onQuit); });
    b.Button("Bg/btn_continue", [this] { OnClose(m_onContinue); });
}

void ZQ_Popup_Confirm_CookingCompetition::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::None;
}

void ZQ_Popup_Confirm_CookingCompetition::OnShow()
{
    ZQ47UIDialog::OnShow();
    const ZQ_FightDataManager* run = TheLevel().FightData();
    // Shows 0 when the level has no fight data.
    m_Text->SetText(std::to_string(run ? run->GetActDataCount(ZQ_FightActType::CookingCompetition) : 0));
}
