#pragma once

#include "account/login/UITextAccountId.h"
#include "engine/scene/ComponentClass.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

// The start screen's corner for the account: a button to connect one, or its id and the way to the game's social page.
class AccountArea final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;

    void Show();           // when the start screen's gate opens
    void CheckLoginInfo(); // after the cloud save has been compared

private:
    void ShowAccount();
    void OnConnect();
    void HideConnect();
    void OnChannelUserIdAssigned();
    static void OnLike();

    Ref<Node> m_ButtonConnect, btnlikeus;
    Ref<ZQUILangText> m_ButtonConnectText;
    Ref<UITextAccountId> m_accountId;
};
