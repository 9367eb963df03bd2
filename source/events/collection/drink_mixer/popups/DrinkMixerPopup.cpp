/*
 * Shows the invitation with its countdown, and leads from there to the rules or into the game.
 * Each showing is noted in the manager.
 */
#include "events/collection/drink_mixer/popups/DrinkMixerPopup.h"

#include "engine/ui/Text.h"
#include "events/collection/drink_mixer/game/DrinkMixerMainPage.h"
#include "popups/schedule/PopupManager.h"

REGISTER_DIALOG(DrinkMixerTips);
REGISTER_DIALOG(DrinkMixerPopup);

Task<> DrinkMixerPopup::Show() { co_await Open<DrinkMixerPopup>(DrinkMixerManager::RowName); }

void DrinkMixerPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", m_countDownText);
    b.Button("Bg/btn_start", this, &DrinkMixerPopup::OnGoBtnClicked);
    b.Button("Bg/btn_descri", [] { DrinkMixerTips::ShowTips(); });
}

void DrinkMixerPopup::OnDataAssigned() { CountDownOn(*m_countDownText); }

void DrinkMixerPopup::OnShow()
{
    PopupBase::OnShow();
    TheMixer().SetMainPopupDisplayed(true);
}

void DrinkMixerPopup::OnGoBtnClicked()
{
    // The open dialogs and waiting popups are cleared before the page is opened; in the opposite
    // order the new page could be closed along with them.
    ZQUIDialogManager::OnCloseAllDialog();
    PopupManager::Instance().ClearAllPopup();
    DrinkMixerMainPage::Show();
}
