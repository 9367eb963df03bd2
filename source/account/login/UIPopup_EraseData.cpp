#include "account/login/UIPopup_EraseData.h"

#include "account/cloud/AnswerInTime.h"
#include "account/cloud/ZQRemoteStorage.h"
#include "engine/system/Device.h"
#include "engine/system/Settings.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/PlayerHooks.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"
#include "ui/tips/OperationLoading.h"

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
    data.CompleteCallback();
}

Task<> UIPopup_EraseData::OnConfirmClicked()
{
    constexpr int WrongWordText = 9200068, DeletingText = 9100092, FailedText = 9200070;
    constexpr int TimeoutSeconds = 30;
    if (m_inputField->GetText() != ConfirmationWord)
    {
        FloatTips::ShowTips(WrongWordText);
        co_return;
    }

    OperationLoading::Show(DeletingText);
    const Completion<bool> isDeleted;
    ZQBaseSDKManager::Instance().deleteAllData([isDeleted](bool success) { isDeleted.Set(success); });
    if (co_await AnswerInTime(isDeleted, false, TimeoutSeconds)) co_return co_await ProcessDeleteSuccess();
    ZQRemoteStorage::Instance().ForgetSlots(); // the service may have deleted them, and only failed to say so
    OperationLoading::Remove();
    FloatTips::ShowTips(FailedText);
}

Task<> UIPopup_EraseData::ProcessDeleteSuccess()
{
    constexpr int Notice = 9100053, DeletedText = 9200069, Ok = 9100004;
    QTRPro_SGameEvent::SendUserDeleteDataEvent();
    // Before the wait, so that a kill in it leaves nothing behind.
    Settings::DeleteAll();
    Settings::Save();
    PlayerHooks::onDataErased();
    co_await ZQRemoteStorage::ClearAllData();

    OperationLoading::Remove();
    const ZQInputController::KeyOff keyOff;
    co_await ZQUIDialogManager::ShowUntilClosed<MessageTips>(
        MessageTips::MessageIds{Notice, DeletedText, Ok}.Translated());
    Device::QuitApp();
}
