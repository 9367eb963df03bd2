#pragma once

#include "asleep/age/ZQAgeSDK.h"
#include "engine/ui/InputField.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// The form in which players verify their name and identity number.
class AuthenticationPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/Authentication/popup_RealName.prefab";
    static void ShowAuthentication();

    void Bind(Binder& b) override;
    void OnStart() override;
    bool OnEscapePressed() override { return true; } // it must be answered

private:
    void OnConfirm();
    Task<> Submit();
    void OnValidateResult(EventMessage msg, int code);

    Ref<InputField> m_name, m_id;
    Ref<Node> m_debugGroup;
};
