#pragma once

#include "engine/ui/ScrollView.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// A modal message with one or two buttons, and optionally a close button. Only one of each class is open at a time: a
// second request is dropped.
class MessageTips : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/message_tips.prefab";
    struct Data
    {
        std::string Title, Message, ConfirmText;
        std::string CancelText; // empty: one button
        // True when confirmed, false when cancelled or closed. The back key closes without calling it.
        std::function<void(bool)> DismissCallback;
        bool needClose = false;
        bool isLeaving = false; // confirming leads away: so the green button is the one that cancels, as everywhere
    } data;
    static Data Sample();

    // The same by text ids; `cancel` is 0 for one button.
    struct MessageIds
    {
        int title, message, confirm, cancel = 0;
        std::function<void(bool)> dismissCallback;
        bool needClose = false, isLeaving = false;

        Data Translated() const;
    };
    static void ShowMessage(Data message) { ShowAs<MessageTips>(std::move(message)); }
    static void ShowMessage(const MessageIds& ids) { ShowMessage(Logged(ids.Translated())); }

    void Bind(Binder& b) override;
    void OnStart() override { ShowContent(); }
    void ShowContent(); // copies `data` into the nodes

    // asleep
    static bool MessageTipsShowing() { return IsShowing<MessageTips>(); }

protected:
    template <class T>
    static Task<> ShowAs(Data message);
    template <class T>
    static bool IsShowing(); // from the request until the dialog has closed
    static Data Logged(Data message);

private:
    void OnConfirmBtnClicked() { Answer(true); }
    void OnCancelBtnClicked() { Answer(false); }
    void OnCloseBtnClicked() { Answer(false); }
    void Answer(bool confirmed);
    void PaintStayingGreen();

    Ref<ZQUILangText> m_titleText, m_contentText;
    Ref<ScrollView> m_scrollRect;
    Ref<ZQUIButton> m_btnSingleConfirm, m_btnMultiConfirm, m_btnCancel, m_btnClose;
};

// A message that leaves the dialog below it visible.
class OverlayMessageTips final : public MessageTips
{
public:
    static void ShowMessage(Data message) { ShowAs<OverlayMessageTips>(std::move(message)); }
    static void ShowMessage(const MessageIds& ids) { ShowMessage(Logged(ids.Translated())); }

    void OnConfig() override;

    // asleep
    static bool MessageTipsShowing() { return IsShowing<OverlayMessageTips>(); }
};

// A message with a character beside the text.
class CharacterMessageTips final : public MessageTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_CharacterMessageTips.prefab";
    static void ShowMessage(Data message) { ShowAs<CharacterMessageTips>(std::move(message)); }
    static void ShowMessage(const MessageIds& ids) { ShowMessage(ids.Translated()); }

    void OnClosed() override; // a further MessageTips may then open above one that is there

    // asleep
    static bool CharacterMessageTipsShowing() { return IsShowing<CharacterMessageTips>(); }
};
