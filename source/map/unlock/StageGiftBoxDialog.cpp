/*
 * Works out how many keys are missing once, at start, from the two counts handed to Show; the
 * gather button closes the dialog and hands KeyCount::LeadToNextKey to OnClose as its completion
 * callback.
 */
#include "map/unlock/StageGiftBoxDialog.h"

#include "engine/ui/Text.h"
#include "map/unlock/KeyCount.h"

REGISTER_DIALOG(StageGiftBoxDialog);

Task<> StageGiftBoxDialog::Show(int currentKeyCount, int targetKeyCount)
{
    return ZQUIDialogManager::ShowUntilClosed<StageGiftBoxDialog>({currentKeyCount, targetKeyCount});
}

void StageGiftBoxDialog::Bind(Binder& b)
{
    b.Node("Bg/btn_gather/txt_number", m_keyText);
    b.Button("Bg/btn_gather", this, &StageGiftBoxDialog::OnGatherBtnClicked);
    b.CloseButton("Bg/btn_close", this);
}

void StageGiftBoxDialog::OnStart() { m_keyText->SetText(KeyCount::Missing(data.currentKeyCount, data.targetKeyCount)); }

void StageGiftBoxDialog::OnGatherBtnClicked() { OnClose(KeyCount::LeadToNextKey); }
