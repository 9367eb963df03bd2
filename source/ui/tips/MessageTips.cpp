/*
 * Opens the modal messages and reports the player's answer. A request goes through ShowAs, which
 * drops it if IsShowing says so, and otherwise opens the dialog and records its node in
 * LatestMessage. ShowContent fills the nodes from `data`, and each button ends in Answer, which
 * closes the dialog and passes on the result. The record is kept per class, so a MessageTips and
 * an OverlayMessageTips don't block each other.
 */
#include "ui/tips/MessageTips.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"

namespace
{
// Tracks the one message of class T that may be open.
template <class T>
struct LatestMessage
{
    // Covers the time from the request until ShowDialog returns, when there is no node to go by.
    bool isOpening = false;
    Ref<Node> node; // null again however the dialog is closed
};

// Holds the flag for as long as it lives. As a local of ShowAs it clears the flag on every way
// out, also when no dialog was opened; a flag left set would block all later messages of the
// class.
template <class T>
struct OpeningMessage
{
    OpeningMessage() { Singletons::The<LatestMessage<T>>().isOpening = true; }
    ~OpeningMessage() { Singletons::The<LatestMessage<T>>().isOpening = false; }
};
} // namespace

REGISTER_DIALOG(MessageTips);
REGISTER_DIALOG(OverlayMessageTips);
REGISTER_DIALOG(CharacterMessageTips);

MessageTips::Data MessageTips::MessageIds::Translated() const
{
    // An id of 0 or less becomes an empty text. That is how `cancel = 0` leads to the one-button
    // layout in ShowContent.
    const auto text = [](int id) { return id > 0 ? ZQLanguageManager::Instance().GetLanString(id) : ""; };
    return {text(title), text(message), text(confirm), text(cancel), dismissCallback, needClose, isLeaving};
}

MessageTips::Data MessageTips::Sample()
{
    constexpr int Quit = 9301015, ReallyQuit = 9301020, Yes = 9100081, No = 9100082;
    return MessageIds{.title = Quit, .message = ReallyQuit, .confirm = Yes, .cancel = No, .needClose = true}
        .Translated();
}

MessageTips::Data MessageTips::Logged(Data message)
{
    ZQDebug::LogWarning("ShowMessage:" + message.Title + "," + message.Message + "," + message.ConfirmText);
    return message;
}

template <class T>
bool MessageTips::IsShowing()
{
    const auto& latest = Singletons::The<LatestMessage<T>>();
    return latest.isOpening || latest.node;
}
// The template's body is in this .cpp, so each class that the header uses it with needs an
// instantiation here, or linking fails. The same goes for ShowAs below.
template bool MessageTips::IsShowing<MessageTips>();
template bool MessageTips::IsShowing<OverlayMessageTips>();
template bool MessageTips::IsShowing<CharacterMessageTips>();

template <class T>
Task<> MessageTips::ShowAs(Data message)
{
    // Nothing is awaited between this test and setting the flag, so a second request can't slip in
    // between.
    if (IsShowing<T>()) co_return;
    const OpeningMessage<T> opening;
    // A caller with a callback waits for the answer, so its message waits while another dialog loads.
    using WhenBusy = ZQUIDialogManager::WhenBusy;
    // Read here, before `message` is moved into the dialog.
    const WhenBusy whenBusy = message.DismissCallback ? WhenBusy::WaitForTurn : WhenBusy::GiveUp;
    // The node is recorded while `opening` still holds the flag, so IsShowing has no gap between
    // the two.
    if (const auto dialog = co_await ZQUIDialogManager::ShowDialog<T>(std::move(message), whenBusy))
        Singletons::The<LatestMessage<T>>().node = dialog->GetNode();
}
template Task<> MessageTips::ShowAs<MessageTips>(Data);
template Task<> MessageTips::ShowAs<OverlayMessageTips>(Data);
template Task<> MessageTips::ShowAs<CharacterMessageTips>(Data);

void MessageTips::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_titleText);
    b.Node("Bg/content/ScrollView", m_scrollRect);
    b.Node("Bg/content/ScrollView/Viewport/Content", m_contentText);
    b.Node("Bg/btn/btn_singleConfirm", m_btnSingleConfirm);
    b.Node("Bg/btn/btn_multiConfirm", m_btnMultiConfirm);
    b.Node("Bg/btn/btn_cancel", m_btnCancel);
    b.Node("Bg/btn_close", m_btnClose);
    b.Button("Bg/btn/btn_singleConfirm", this, &MessageTips::OnConfirmBtnClicked);
    b.Button("Bg/btn/btn_multiConfirm", this, &MessageTips::OnConfirmBtnClicked);
    b.Button("Bg/btn/btn_cancel", this, &MessageTips::OnCancelBtnClicked);
    b.Button("Bg/btn_close", this, &MessageTips::OnCloseBtnClicked);
}

void MessageTips::ShowContent()
{
    m_titleText->SetText(data.Title);
    m_contentText->SetText(data.Message);
    // The two confirm buttons share a handler and a label; the cancel text decides which of them
    // is seen.
    const bool hasChoice = !data.CancelText.empty();
    m_btnSingleConfirm->GetNode().SetActive(!hasChoice);
    m_btnMultiConfirm->GetNode().SetActive(hasChoice);
    m_btnCancel->GetNode().SetActive(hasChoice);
    m_btnClose->GetNode().SetActive(data.needClose);

    const auto label = [](const Ref<ZQUIButton>& button, const std::string& text) {
        if (auto* label = button->GetNode().GetBelow<ZQUILangText>(Node::Which::All)) label->SetText(text);
    };
    label(m_btnSingleConfirm, data.ConfirmText);
    label(m_btnMultiConfirm, data.ConfirmText);
    label(m_btnCancel, data.CancelText);
    // This touches only the pair of buttons, so a message with a single button looks the same with
    // or without it.
    if (data.isLeaving) PaintStayingGreen();
}

void MessageTips::PaintStayingGreen()
{
    const auto paint = [](const Ref<ZQUIButton>& button, const char* face, const char* style) {
        const Sprite* sprite = Sprite::Load(Format("Assets/Duviriz/UI_Pub/Sprites/kit/{0}.png", face));
        if (Image* image = button->GetNode().Get<Image>()) image->SetSprite(sprite);
        if (Text* text = button->GetNode().GetBelow<Text>(Node::Which::All)) text->SetStyle(style);
    };
    paint(m_btnMultiConfirm, "btn_red", "button-red");
    paint(m_btnCancel, "btn_green", "button");
    // Index 0 puts the red confirm button ahead of the green cancel button among their siblings.
    m_btnMultiConfirm->GetNode().SetSiblingIndex(0);
}

void MessageTips::Answer(bool confirmed)
{
    // The callback goes along with the close request instead of being called here. It reads `data`
    // through `this`, so the dialog must still exist when it runs.
    OnClose([this, confirmed] {
        if (data.DismissCallback) data.DismissCallback(confirmed);
    });
}

void CharacterMessageTips::OnClosed()
{
    MessageTips::OnClosed();
    // This clears the record of MessageTips, not of this class, whose own node reference becomes
    // null by itself.
    Singletons::The<LatestMessage<MessageTips>>() = {};
}

void OverlayMessageTips::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    // Set after the base's OnConfig, so that this value is the one that stands.
    OptionsShow = ZQUIDialogOptionsShow::Default;
}
