#pragma once

#include "engine/ui/ScrollView.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// A message that the player answers: one button or two, and a cross where leaving is an answer too. One of a kind is open
// at a time; a second one is dropped.
class MessageTips : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/message_tips.prefab";
    struct Message
    {
        std::string title, message, confirm, cancel; // no cancel: one button
        // True when confirmed, false when cancelled or closed. The back key closes without an answer.
        std::function<void(bool)> dismissCallback;
        bool needClose = false;
    };
    using Data = Message;
    Data data;
    static Data Sample();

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
    void OnStart() override;

protected:
    template <class T>
    static Task<> ShowAs(Message message);

private:
    void OnConfirmBtnClicked() { Answer(true); }
    void OnCancelBtnClicked() { Answer(false); }
    void Answer(bool confirmed);

    Ref<ZQUILangText> m_titleText, m_contentText;
    Ref<ZQUIButton> m_btnSingleConfirm, m_btnMultiConfirm, m_btnCancel, m_btnClose;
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
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_CharacterMessageTips.prefab";
    static void ShowMessage(Message message) { ShowAs<CharacterMessageTips>(std::move(message)); }
    static void ShowMessage(const MessageIds& ids) { ShowMessage(ids.InWords()); }
};
