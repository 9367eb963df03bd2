/*
 * Introduces the pass, marks it as introduced and leads to its page.
 */
#include "events/passes/golden_ticket/popups/GoldenTicketPopup.h"

#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/golden_ticket/page/GoldenTicketPage.h"
#include "popups/schedule/PopupManager.h"
#include "ui/binding/Binder.h"

REGISTER_DIALOG(GoldenTicketPopup);

void GoldenTicketPopup::Bind(Binder& b)
{
    PassPopup::Bind(b);
    b.Button("Bg/btn_play", this, &GoldenTicketPopup::OnPlay);
}

void GoldenTicketPopup::OnDataAssigned()
{
    ThePass().SetMainPopupDisplayed(true);
    PassPopup::OnDataAssigned();
}

void GoldenTicketPopup::OnPlay()
{
    // Set before OnClose, which closes by it. The queue is emptied as well, and the page opens
    // only from the callback of the close.
    OptionsClose = ZQUIDialogOptionsClose::CloseAll;
    PopupManager::Instance().ClearAllPopup();
    OnClose([] { GoldenTicketPage::Show(); });
}
