/*
 * Holds the ladder's two map popups: the invitation, whose play button leads to the map, and the
 * closing one, whose button runs the callback it was given.
 */
#include "events/ladders/voyage/map/VoyagePopups.h"

#include "engine/ui/Text.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

// ---- the invitation

void VoyagePopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Button("Bg/btn_play", this, &VoyagePopup::OnPlayBtnClicked);
}

void VoyagePopup::OnStart()
{
    PopupBase::OnStart();
    // From now on a tap on the ladder's icon opens the map directly and skips this invitation.
    m_voyage.SetPopupDisplayed(true);
}

void VoyagePopup::OnDataAssigned() { CountDownOn(*_countDownText); }

void VoyagePopup::OnPlayBtnClicked()
{
    // Without this reference, closing all dialogs could destroy the popup before m_voyage is used.
    const auto self = shared_from_this(); // it closes here
    ZQUIDialogManager::OnCloseAllDialog();
    m_voyage.OpenMap();
}

// ---- the end

void VoyageCompletePopup::Bind(Binder& b) { b.Button("Bg/btn_get", this, &VoyageCompletePopup::OnGetBtnClicked); }

void VoyageCompletePopup::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    // OnShow plays its own sound instead.
    m_CanPlayDefaultSound = false;
}

void VoyageCompletePopup::OnShow()
{
    ZQ47UIDialog::OnShow();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelWon2);
}

// Nothing is left to do on a finished map.
bool VoyageCompletePopup::OnEscapePressed()
{
    OnGetBtnClicked();
    return true;
}
