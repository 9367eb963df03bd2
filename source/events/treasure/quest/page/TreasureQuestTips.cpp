/*
 * Asks whether to leave and returns the answer to the waiting caller. Confirming only raises a
 * flag and closes; OnClosed then reports the flag, so closing in another way answers false.
 */
#include "events/treasure/quest/page/TreasureQuestTips.h"

#include "engine/ui/Text.h"
#include "ui/binding/Binder.h"

REGISTER_DIALOG(TreasureQuestTips);
REGISTER_DIALOG(TreasureQuestExitTips);

Task<bool> TreasureQuestExitTips::Show(int pickaxes)
{
    const Completion<bool> answer;
    co_await ZQUIDialogManager::ShowUntilClosed<TreasureQuestExitTips>(
        {.pickaxes = pickaxes, .dismissAction = [answer](bool isLeaving) { answer.Set(isLeaving); }});
    // If no answer was ever set, this gives false instead of waiting for one.
    co_return answer.IsSet() && co_await answer;
}

void TreasureQuestExitTips::Bind(Binder& b)
{
    b.Node("Bg/pickaxes/count", m_count);
    b.CloseButton("Bg/btn_close", this);
    b.Button("Bg/btn_confirm", this, &TreasureQuestExitTips::OnConfirmBtnClicked);
}

void TreasureQuestExitTips::OnStart()
{
    ZQ47UIDialog::OnStart();
    m_count->SetText("×" + std::to_string(data.pickaxes));
}

void TreasureQuestExitTips::OnConfirmBtnClicked()
{
    // Must be set before OnClose, because OnClosed passes it on.
    _bIsExitEvennt = true;
    OnClose();
}

void TreasureQuestExitTips::OnClosed()
{
    ZQ47UIDialog::OnClosed();
    data.dismissAction(_bIsExitEvennt);
}
