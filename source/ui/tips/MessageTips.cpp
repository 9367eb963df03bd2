#include "ui/tips/MessageTips.h"

#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"

// One of the kind is being made, and not yet among the dialogs.
template <class T>
struct OnItsWay
{
    static inline bool is = false;
    OnItsWay() { is = true; }
    ~OnItsWay() { is = false; }
};

REGISTER_DIALOG(MessageTips);
REGISTER_DIALOG(OverlayMessageTips);
REGISTER_DIALOG(CharacterMessageTips);

MessageTips::Message MessageTips::MessageIds::InWords() const
{
    const auto words = [](int id) { return id > 0 ? ZQLanguageManager::Instance().GetLanString(id) : ""; };
    return {words(title), words(message), words(confirm), words(cancel), dismissCallback, needClose};
}

MessageTips::Data MessageTips::Sample()
{
    constexpr int Quit = 9301015, ReallyQuit = 9301020, Yes = 9100081, No = 9100082;
    return MessageIds{.title = Quit, .message = ReallyQuit, .confirm = Yes, .cancel = No, .needClose = true}.InWords();
}

template <class T>
Task<> MessageTips::ShowAs(Message message)
{
    if (OnItsWay<T>::is || ZQUIDialogManager::GetDialog<T>()) co_return;
    const OnItsWay<T> onItsWay;
    // Who waits for an answer must get to ask.
    using WhenBusy = ZQUIDialogManager::WhenBusy;
    const WhenBusy whenBusy = message.dismissCallback ? WhenBusy::WaitForTurn : WhenBusy::GiveUp;
    co_await ZQUIDialogManager::ShowDialog<T>(std::move(message), whenBusy);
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

void MessageTips::OnStart()
{
    ZQ47UIDialog::OnStart();
    m_titleText->SetText(data.title);
    m_contentText->SetText(data.message);
    const bool hasChoice = !data.cancel.empty();
    m_btnSingleConfirm->GetNode().SetActive(!hasChoice);
    m_btnMultiConfirm->GetNode().SetActive(hasChoice);
    m_btnCancel->GetNode().SetActive(hasChoice);
    m_btnClose->GetNode().SetActive(data.needClose);

    const auto label = [](const Ref<ZQUIButton>& button, const std::string& text) {
        if (auto* label = button->GetNode().GetBelow<ZQUILangText>(Node::Which::All)) label->SetText(text);
    };
    label(m_btnSingleConfirm, data.confirm);
    label(m_btnMultiConfirm, data.confirm);
    label(m_btnCancel, data.cancel);
}

void MessageTips::Answer(bool confirmed)
{
    OnClose([this, confirmed] {
        if (data.dismissCallback) data.dismissCallback(confirmed);
    });
}

void OverlayMessageTips::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    m_OptionsShow = ZQUIDialogOptionsShow::Default;
}
