/*
 * Show() puts the avatars into the dialog's data, and OnShow() passes them to the stage that
 * Bind() found at "Bg". The same node serves as the button that closes the dialog.
 */
#include "asleep/screens/AvatarUnlockDialog.h"

#include "popups/rewards/AvatarStage.h"

REGISTER_DIALOG(AvatarUnlockDialog);

Task<> AvatarUnlockDialog::Show(std::vector<int> avatars)
{
    if (avatars.empty()) co_return;
    co_await ZQUIDialogManager::ShowUntilClosed<AvatarUnlockDialog>({std::move(avatars)});
}

void AvatarUnlockDialog::Bind(Binder& b)
{
    b.Node("Bg", m_stage);
    b.Button("Bg", [this] { OnClose(); }, {.scale = false});
}

void AvatarUnlockDialog::OnShow()
{
    ZQ47UIDialog::OnShow();
    if (m_stage) m_stage->Show(data.avatars);
}
