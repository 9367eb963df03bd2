#pragma once

#include "engine/ui/Text.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// A notice about the rules for minors. Some let the player go on, others end the game.
class AuthenticationNocticePopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/Authentication/popup_tips.prefab";
    enum Notice { PlayTimes = 1, PleaseVerify = 12 }; // 1 to 12; the others have no caller
    struct Data
    {
        int id = PlayTimes;
    } data;
    static Data Sample() { return {PleaseVerify}; }

    static Task<> ShowNotice(int id);

    void Bind(Binder& b) override;
    void OnStart() override;
    bool OnEscapePressed() override { return true; } // it must be answered

private:
    static std::string TextOf(int id);
    void OnRemoved() override;
    void OnConfirm();
    void OnAuthentication();

    Ref<Text> m_content;
    Ref<Node> m_authentication, m_btnConfirm;
};
