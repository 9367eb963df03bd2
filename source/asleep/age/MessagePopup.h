#pragma once

#include "engine/ui/Text.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// A message of the age rules. Only one is open at a time: a second one is dropped.
class MessagePopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/Authentication/popup_description.prefab";
    struct Data
    {
        std::string Title, Message, ButtonText; // an empty title or button has the usual text
        Action<> DismissCallback;               // after the message was confirmed
        bool needFeedback = false;              // offers the support page, where there is one
    } data;
    static Data Sample() { return {.Message = "实名认证网络连接失败，请检查您的网络是否通畅。", .needFeedback = true}; }

    static void ShowMessage(Data message);

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    void OnRemoved() override;
    void OnConfirm();

    Ref<Text> m_title, m_content, m_buttonText;
    Ref<Node> m_btnContact;
    bool _bChangeEventMessageStatus = false; // this popup has made the manager ignore messages
};
