/*
 * Checks the typed word, has the service delete the player's data, then clears the device and
 * leads to quitting. The service comes first: if it fails or stays silent, the device's data is
 * kept and the dialog stays open for another try.
 */
#include "account/login/UIPopup_EraseData.h"

#include "account/cloud/ZQRemoteStorage.h"
#include "engine/system/Settings.h"
#include "platform/DeliveryHold.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/PlayerHooks.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/AnswerInTime.h"
#include "ui/tips/AskToQuit.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/WaitOverlay.h"

REGISTER_DIALOG(UIPopup_EraseData);

void UIPopup_EraseData::Bind(Binder& b)
{
    b.Node("Bg/btn/input/text_input", m_inputField);
    b.Node("Bg/word", m_word);
    b.Button("Bg/btn/btn_confirm", [this] { OnConfirmClicked(); });
    b.CloseButton("Bg/btn_close", this);
}

void UIPopup_EraseData::OnStart() { m_word->OnSetText(ConfirmationWord); }

void UIPopup_EraseData::OnClosed()
{
    ZQ47UIDialog::OnClosed();
    // Runs however the dialog was closed, so it doesn't mean that anything was erased.
    data.CompleteCallback();
}

Task<> UIPopup_EraseData::OnConfirmClicked()
{
    constexpr int WrongWordText = 9200068, FailedText = 9200070, DeletedText = 9200069;
    // The comparison is exact, so a capital letter or a trailing space is refused.
    if (m_inputField->GetText() != ConfirmationWord)
    {
        FloatTips::ShowTips(WrongWordText);
        co_return;
    }

    const DeliveryHold hold; // a payment that is answered now belongs to whoever begins anew, after the restart
    if (!co_await Erase())
    {
        FloatTips::ShowTips(FailedText);
        co_return;
    }
    co_await TellAndQuit(DeletedText);
}

Task<bool> UIPopup_EraseData::Erase()
{
    constexpr int DeletingText = 9100092;
    constexpr std::chrono::seconds LongestAnswer(30), LongestWait(40);
    // The overlay may stay for 40 seconds while the service gets 30, so it also covers the
    // clearing of the device: an answer after 29 seconds leaves 11 for that.
    const WaitOverlay wait{LongestWait, DeletingText};
    const Completion<bool> isDeleted;
    ZQBaseSDKManager::Instance().deleteAllData([isDeleted](bool success) { isDeleted.Set(success); });
    // Silence for 30 seconds counts as a failure, just like an answer of false.
    if (!co_await AnswerInTime(isDeleted, false, LongestAnswer))
    {
        ZQRemoteStorage::Instance().ForgetSlots(); // the service may have deleted them, and only failed to say so
        co_return false;
    }
    QTRPro_SGameEvent::SendUserDeleteDataEvent();
    co_await ProcessDeleteSuccess();
    co_return true;
}

Task<> UIPopup_EraseData::ProcessDeleteSuccess()
{
    // Before the wait, so that a kill in it leaves nothing behind.
    Settings::DeleteAll();
    Settings::Save();
    PlayerHooks::onDataErased();
    ZQBaseSDKManager::Instance().RemoveAllPendingNotifications();
    co_await ZQRemoteStorage::ClearAllData();
}
