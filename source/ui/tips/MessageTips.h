#pragma once

#include "engine/ui/ScrollView.h"
#include "ui/ZQ47UIDialog.h"
#include "ui/ZQUILangText.h"

// A message that the player answers: one button or two, and a cross where leaving is an answer too. One of a kind is open
// at a time; a second one is dropped.
class MessageTips : public ZQ47UIDialog
{
public:
    struct Message
    {
        std::string title, message, confirm, cancel; // no cancel: one button
        // True when confirmed, false when cancelled or closed. The back key closes without an answer.
        std::function<void(bool)> dismissCallback;
        bool needClose = false;
    };
    // Texts by their ids; 0 for no cancel button.
    struct MessageIds
    {
        int title, message, confirm, cancel = 0;
        std::function<void(bool)> dismissCallback;
        bool needClose = false;

        Message InWords() const;
    };
    static void ShowMessage(Message message) { ShowAs<MessageTips>(std::move(message)); }
    static void ShowMessage(const MessageIds& ids) { ShowMessage(ids.InWords()); }

    void Bind(Binder& b) override;

protected:
    template <class T>
    static Task<> ShowAs(Message message);
    void ShowContent(Message message);

private:
    void OnConfirmBtnClicked() { Answer(true); }
    void OnCancelBtnClicked() { Answer(false); }
    void Answer(bool confirmed);

    Ref<ZQUILangText> m_titleText, m_contentText;
    Ref<ZQUIButton> m_btnSingleConfirm, m_btnMultiConfirm, m_btnCancel, m_btnClose;
    std::function<void(bool)> m_dismissCallback;
};

// The same, but what lies below stays to be seen.
class OverlayMessageTips final : public MessageTips
{
public:
    static void ShowMessage(Message message) { ShowAs<OverlayMessageTips>(std::move(message)); }
    static void ShowMessage(const MessageIds& ids) { ShowMessage(ids.InWords()); }

    void OnConfig() override;
};

// The same, told by somebody.
class CharacterMessageTips final : public MessageTips
{
public:
    static void ShowMessage(Message message) { ShowAs<CharacterMessageTips>(std::move(message)); }
    static void ShowMessage(const MessageIds& ids) { ShowMessage(ids.InWords()); }
};
