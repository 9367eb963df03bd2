/*
 * Shows a text with a usual title and button where none are given, and holds off the manager's
 * messages meanwhile. OnStart and OnRemoved form a pair around EventMessageIsDirty: the popup
 * lowers the flag only if it raised it.
 */
#include "asleep/age/MessagePopup.h"

#include "asleep/age/AuthenticationManager.h"
#include "config/ZQGameConfigManager.h"
#include "platform/support/ZQAIHelper.h"
#include "ui/language/ZQLanguageManager.h"

REGISTER_DIALOG(MessagePopup);

namespace
{
constexpr int UsualTitle = 9100053, Ok = 9100004;

std::string TextOr(const std::string& text, int usual)
{
    return text.empty() ? ZQLanguageManager::Instance().GetLanString(usual) : text;
}
} // namespace

void MessagePopup::ShowMessage(Data message)
{
    if (!ZQUIDialogManager::GetDialog<MessagePopup>())
        ZQUIDialogManager::ShowDialog<MessagePopup>(std::move(message), ZQUIDialogManager::WhenBusy::WaitForTurn);
}

void MessagePopup::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_title);
    b.Node("Bg/content_text", m_content);
    b.Node("Bg/btn/btn_confirm/Text", m_buttonText);
    b.Node("Bg/btn/btn_contact", m_btnContact);
    b.Button("Bg/btn/btn_confirm", this, &MessagePopup::OnConfirm);
    b.Button("Bg/btn/btn_contact", [] { ZQAIHelper::ShowFaqSections(ZQAIHelper::MessageEntrance); });
    b.CloseButton("Bg/btn_close", this);
}

void MessagePopup::OnStart()
{
    bool& isDirty = AuthenticationManager::Instance().EventMessageIsDirty;
    // If the flag was false, exchange returns false and this popup owns it. If a notice had
    // already set it, the member becomes false and the flag stays up after this popup has gone.
    _bChangeEventMessageStatus = !std::exchange(isDirty, true);

    m_title->SetText(TextOr(data.Title, UsualTitle));
    m_content->SetText(data.Message);
    m_buttonText->SetText(TextOr(data.ButtonText, Ok));
    m_btnContact->SetActive(data.needFeedback && ZQGameConfigManager::Instance().IsIOSCN());
}

void MessagePopup::OnConfirm() { OnClose(data.DismissCallback); }

void MessagePopup::OnRemoved()
{
    // The exchange also gives up ownership, so a second call couldn't lower a flag that someone
    // else has raised since.
    if (std::exchange(_bChangeEventMessageStatus, false)) AuthenticationManager::Instance().EventMessageIsDirty = false;
    ZQ47UIDialog::OnRemoved();
}
