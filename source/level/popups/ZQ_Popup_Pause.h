/*
 * Declares the pause dialog, whose Show opens it and whose two handlers end it by continuing or
 * quitting.
 */
#pragma once

#include "level/popups/widgets/ZQ_Com_LevelProp.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// Shown over a paused level: continue, or quit.
class ZQ_Popup_Pause final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_pause.prefab";
    static constexpr const char* Stage = Screens::Level;
    static Task<std::shared_ptr<ZQ_Popup_Pause>> Show();

    void Bind(Binder& b) override;
    void OnShow() override;
    bool OnEscapePressed() override;

private:
    void OnBtn_Continue();
    void OnBtn_Quit();

    // Both references are set by Bind and filled in OnShow.
    Ref<ZQUILangText> m_level_text;
    Ref<ZQ_Com_LevelProp> m_levelProp;
};
