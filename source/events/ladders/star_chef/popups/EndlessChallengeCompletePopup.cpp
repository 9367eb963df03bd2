/*
 * Tells the player that the show is over and passes control back to whoever opened the popup. The
 * schedule row is marked as finished when the popup starts, not when it closes. The button and the
 * escape key share one handler, which runs the caller's callback, then sends the map update event,
 * and closes last.
 */
#include "events/ladders/star_chef/popups/EndlessChallengeCompletePopup.h"

#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/schedule/PopupDataConfig.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

REGISTER_DIALOG(EndlessChallengeCompletePopup);

void EndlessChallengeCompletePopup::HideSample()
{
    ZQUIDialogManager::CloseDialog<EndlessChallengeCompletePopup>();
    if (PopupDataConfig* row = TheShow().Row()) row->ResetActivityFinishStatus();
}

Task<> EndlessChallengeCompletePopup::Show(Action<> completeCallback)
{
    // A false result means that no popup is there to run the callback, so it runs here and the
    // caller still goes on.
    if (!co_await ZQUIDialogManager::ShowDialog<EndlessChallengeCompletePopup>({completeCallback})) completeCallback();
}

void EndlessChallengeCompletePopup::Bind(Binder& b)
{
    b.Button("bg/btn_get", this, &EndlessChallengeCompletePopup::OnGetBtnClicked);
}

void EndlessChallengeCompletePopup::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    m_CanPlayDefaultSound = false;
}

void EndlessChallengeCompletePopup::OnStart()
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelWon2);
    if (PopupDataConfig* row = TheShow().Row()) row->SetActivityFinished();
    TheShow().SetFinishedPopupDisplayed(true);
}

void EndlessChallengeCompletePopup::OnGetBtnClicked()
{
    const auto self = shared_from_this(); // the callback may close all dialogs
    // Taken out of the data before it runs, so a second press can't run it again.
    std::exchange(data.completeCallback, {})();
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    // The callback or the event may have destroyed the popup already.
    if (!IsDestory()) OnClose();
}

bool EndlessChallengeCompletePopup::OnEscapePressed()
{
    if (!IsDestory()) OnGetBtnClicked();
    return true;
}
