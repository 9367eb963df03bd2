/*
 * Collects a name and an identity number and has ZQAgeSDK verify them. OnConfirm turns away what
 * is plainly incomplete, Submit waits for the service, and OnValidateResult closes the form only
 * on success, so after a failure the entries can be corrected.
 */
#include "asleep/age/AuthenticationPopup.h"

#include "asleep/age/AuthenticationManager.h"
#include "asleep/age/MessagePopup.h"
#include "config/ZQGameConfigManager.h"
#include "ui/tips/WaitOverlay.h"

REGISTER_DIALOG(AuthenticationPopup);

void AuthenticationPopup::ShowAuthentication()
{
    ZQUIDialogManager::ShowDialog<AuthenticationPopup>(ZQUIDialogManager::WhenBusy::WaitForTurn);
}

void AuthenticationPopup::Bind(Binder& b)
{
    b.Node("Bg/input/name/name_text_input", m_name);
    b.Node("Bg/input/ID/ID_text_input", m_id);
    b.Node("Bg/GM", m_debugGroup);
    b.Button("Bg/btn_confirm", this, &AuthenticationPopup::OnConfirm);
    b.CloseButton("Bg/btn_close", this);
}

void AuthenticationPopup::OnStart() { m_debugGroup->SetActive(ZQGameConfigManager::CanShowDebugView()); }

void AuthenticationPopup::OnConfirm()
{
    if (m_name->Length() == 0) return MessagePopup::ShowMessage({.Message = "请输入姓名!"});
    if (m_id->Length() != ZQIDCard::NEW_CARD_NUMBER_LENGTH)
        return MessagePopup::ShowMessage({.Message = "请输入正确的身份证号!"});
    Submit();
}

Task<> AuthenticationPopup::Submit()
{
    using Answer = std::pair<EventMessage, int>;
    constexpr std::chrono::seconds LongestWait(20); // its requests have time-outs of their own
    // The callback holds a copy of this object, and setting the copy is what wakes the co_await
    // below.
    const Completion<Answer> answered;
    std::optional<WaitOverlay> wait(std::in_place, LongestWait, WaitOverlay::NoMessage);
    ZQAgeSDK::Instance().SubmitUserID(m_name->GetText(), m_id->GetText(),
                                      [answered](EventMessage msg, int code) { answered.Set({msg, code}); });
    const auto [msg, code] = co_await answered;
    // The overlay sits in an optional so that it can go before the result is shown, not only when
    // the coroutine ends.
    wait.reset();
    OnValidateResult(msg, code);
}

void AuthenticationPopup::OnValidateResult(EventMessage msg, int code)
{
    if (msg == EventMessage::AuthenticationSucceeded) OnClose();
    AuthenticationManager::ShowValidateResultPopoup(msg, code);
}
