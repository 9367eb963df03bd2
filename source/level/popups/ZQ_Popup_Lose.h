#pragma once

#include "level/popups/widgets/ZQ_Com_LevelProp.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// Shown after a loss, with the missed goal or the broken lose condition. The player retries or leaves.
class ZQ_Popup_Lose final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_lose.prefab";
    static constexpr const char* Stage = Screens::Level;
    static Task<std::shared_ptr<ZQ_Popup_Lose>> Show();

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnShow() override;
    bool OnEscapePressed() override;

private:
    void OnBtn_Close();
    void OnBtn_Retry();

    Ref<ZQUILangText> m_reason;
    Ref<ZQ_Com_LevelProp_Lose> m_levelProp;
};
