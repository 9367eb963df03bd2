/*
 * Tells how many stars a decoration costs when the player can't afford it. Show fills the data,
 * OnStart prints the price, and the dismiss action runs once the dialog has closed, whichever
 * button did it.
 */
#include "events/season/slots/FixFailedDialog.h"

#include "engine/ui/Text.h"
#include "popups/schedule/ScheduleHooks.h"
#include "ui/binding/Binder.h"

REGISTER_DIALOG(FixFailedDialog);

Task<> FixFailedDialog::Show(const DecorationConfig& task, Action<> completeAction)
{
    co_await ZQUIDialogManager::ShowDialog<FixFailedDialog>(
        {.costStar = task.costStar, .dismissAction = std::move(completeAction)});
}

void FixFailedDialog::Bind(Binder& b)
{
    b.Node("Bg/in_bg/content/count", _starCountText);
    b.Button("Bg/btn_go", this, &FixFailedDialog::OnGoBtnClicked);
    b.CloseButton("Bg/btn_close", this);
}

void FixFailedDialog::OnStart()
{
    ZQ47UIDialog::OnStart();
    _starCountText->SetText(std::to_string(data.costStar));
}

void FixFailedDialog::OnGoBtnClicked()
{
    // The way to the next level is handed to OnClose instead of being taken while the dialog is
    // open.
    OnClose([] { ScheduleHooks::leadToNextLevel(); });
}

void FixFailedDialog::OnClosed()
{
    ZQ47UIDialog::OnClosed();
    data.dismissAction();
}
