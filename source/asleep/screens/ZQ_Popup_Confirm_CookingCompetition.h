#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/registry/Screens.h"

class Text;

// Asks whether to give up the plates that the running level has collected.
class ZQ_Popup_Confirm_CookingCompetition final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab =
        "Assets/Duviriz/Act_CookingCompetition/fight/Prefab/popup_Confirm_CookingCompetition.prefab";
    static constexpr const char* Stage = Screens::Level;

    static Task<std::shared_ptr<ZQ_Popup_Confirm_CookingCompetition>> Show();

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;

    // Each runs after the dialog has closed. The back key only closes it.
    void SetOnQuit(Action<> action) { m_onQuit = std::move(action); }
    void SetOnContinue(Action<> action) { m_onContinue = std::move(action); }

private:
    Ref<Text> m_Text;
    Action<> m_onContinue, m_onQuit;
};
