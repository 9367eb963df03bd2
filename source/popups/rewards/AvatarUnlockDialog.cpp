/*
 * Opens a dialog around an AvatarStage and keeps the caller waiting until the dialog's node is
 * gone, which a tap on the background brings about. An empty list returns at once, because the
 * stage reads the first avatar unasked.
 */
#include "popups/rewards/AvatarUnlockDialog.h"

#include "popups/rewards/AvatarStage.h"

REGISTER_DIALOG(AvatarUnlockDialog);

Task<> AvatarUnlockDialog::Show(std::vector<int> avatars)
{
    if (avatars.empty()) co_return;
    const auto dialog = co_await ZQUIDialogManager::ShowDialog<AvatarUnlockDialog>(
        {std::move(avatars)}, ZQUIDialogManager::WhenBusy::WaitForTurn);
    while (dialog && dialog->GetNode()) co_await NextFrame();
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
