/*
 * Runs the dialog behind the coin counter, whose two ways out lead on: Play to the next level, and
 * the X to the ad for coins if that is due.
 */
#include "offers/free_coins/MoreCoinDialog.h"

#include "offers/free_coins/FreeCoinsPopup.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"

REGISTER_DIALOG(MoreCoinDialog);

void MoreCoinDialog::Show()
{
    // Closing this dialog can open FreeCoinsPopup, where a further tap on the coins would
    // otherwise stack this dialog on top.
    if (ZQUIDialogManager::GetDialog<MoreCoinDialog>() || ZQUIDialogManager::GetDialog<FreeCoinsPopup>()) return;
    ZQUIDialogManager::ShowDialog<MoreCoinDialog>();
}

void MoreCoinDialog::Bind(Binder& b)
{
    b.Button("Bg/btn_play", this, &MoreCoinDialog::OnPlayBtnClicked);
    b.Button("Bg/btn_close", this, &MoreCoinDialog::OnCloseBtnClicked);
}

int MoreCoinDialog::CurrencyBarDisplayType() const { return static_cast<int>(CurrencyType::COIN); }
int MoreCoinDialog::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

void MoreCoinDialog::OnPlayBtnClicked()
{
    PopupManager::Instance().ClearAllPopup();
    OptionsClose = ZQUIDialogOptionsClose::CloseAll;
    OnClose([] { ScheduleHooks::leadToNextLevel(); });
}

void MoreCoinDialog::OnCloseBtnClicked()
{
    // Show does nothing unless an offer is due, so the X often just closes.
    OnClose([] { FreeCoinsPopup::Show(); });
}
