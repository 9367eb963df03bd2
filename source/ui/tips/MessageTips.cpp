#include "ui/tips/MessageTips.h"

#include "ui/ZQLanguageManager.h"
#include "ui/ZQUIButton.h"

namespace
{
constexpr const char* PlainTemplate = "Assets/Duviriz/UI_Pub/Prefab/message_tips.prefab";
constexpr const char* CharacterTemplate = "Assets/Duviriz/UI_Pub/Prefab/popup_CharacterMessageTips.prefab";
} // namespace

// One of the kind is being made, and not yet among the dialogs.
template <class T>
struct OnItsWay
{
    static inline bool is = false;
    OnItsWay() { is = true; }
    ~OnItsWay() { is = false; }
};

static const RegisteredDialog<MessageTips> registered("MessageTips", PlainTemplate);
static const RegisteredDialog<OverlayMessageTips> registeredOverlay("OverlayMessageTips", PlainTemplate);
static const RegisteredDialog<CharacterMessageTips> registeredCharacter("CharacterMessageTips", CharacterTemplate);

MessageTips::Message MessageTips::MessageIds::InWords() const
{
    const auto words = [](int id) { return id > 0 ? ZQLanguageManager::Instance().GetLanString(id) : ""; };
    return {words(title), words(message), words(confirm), words(cancel), dismissCallback, needClose};
}

template <class T>
Task<> MessageTips::ShowAs(Message message)
{
    if (OnItsWay<T>::is || ZQUIDialogManager::GetDialog<T>()) co_return;
    const OnItsWay<T> onItsWay;
    constexpr bool HasCharacter = std::is_same_v<T, CharacterMessageTips>;
    // Who waits for an answer must get to ask.
    using WhenBusy = ZQUIDialogManager::WhenBusy;
    const auto dialog =
        co_await ZQUIDialogManager::ShowDialog<T>(HasCharacter ? CharacterTemplate : PlainTemplate,
                                                  message.dismissCallback ? WhenBusy::WaitForTurn : WhenBusy::GiveUp);
    if (dialog) dialog->ShowContent(std::move(message));
}
template Task<> MessageTips::ShowAs<MessageTips>(Message);
template Task<> MessageTips::ShowAs<OverlayMessageTips>(Message);
template Task<> MessageTips::ShowAs<CharacterMessageTips>(Message);

void MessageTips::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_titleText);
    b.Node("Bg/content/ScrollView/Viewport/Content", m_contentText);
    b.Node("Bg/btn/btn_singleConfirm", m_btnSingleConfirm);
    b.Node("Bg/btn/btn_multiConfirm", m_btnMultiConfirm);
    b.Node("Bg/btn/btn_cancel", m_btnCancel);
    b.Node("Bg/btn_close", m_btnClose);
    b.Button("Bg/btn/btn_singleConfirm", this, &MessageTips::OnConfirmBtnClicked);
    b.Button("Bg/btn/btn_multiConfirm", this, &MessageTips::OnConfirmBtnClicked);
    b.Button("Bg/btn/btn_cancel", this, &MessageTips::OnCancelBtnClicked);
    b.Button("Bg/btn_close", this, &MessageTips::OnCancelBtnClicked);
}

void MessageTips::ShowContent(Message message)
{
    m_titleText->SetText(message.title);
    m_contentText->SetText(message.message);
    const bool hasChoice = !message.cancel.empty();
    m_btnSingleConfirm->GetNode().SetActive(!hasChoice);
    m_btnMultiConfirm->GetNode().SetActive(hasChoice);
    m_btnCancel->GetNode().SetActive(hasChoice);
    m_btnClose->GetNode().SetActive(message.needClose);

    const auto label = [](const Ref<ZQUIButton>& button, const std::string& text) {
        if (auto* label = button->GetNode().GetBelow<ZQUILangText>(Node::Which::All)) label->SetText(text);
    };
    label(m_btnSingleConfirm, message.confirm);
    label(m_btnMultiConfirm, message.confirm);
    label(m_btnCancel, message.cancel);
    m_dismissCallback = std::move(message.dismissCallback);
}

void MessageTips::Answer(bool confirmed)
{
    OnClose([this, confirmed] {
        if (m_dismissCallback) m_dismissCallback(confirmed);
    });
}

void OverlayMessageTips::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    m_OptionsShow = ZQUIDialogOptionsShow::Default;
}
