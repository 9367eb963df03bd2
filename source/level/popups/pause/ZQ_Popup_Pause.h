#pragma once

#include "level/popups/boosters/LevelLoadout.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// Shown over a paused level: add boosters and play on, or quit.
class ZQ_Popup_Pause final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_pause.prefab";
    static constexpr const char* Stage = Screens::Level;
    static inline Hook<void()> openDiscardSetting;

    static Task<bool> OnShowPause(); // false without a level
    void Closed() { OnClosed(); }    // at once; the level resumes by itself

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnShow() override;
    bool OnEscapePressed() override;

private:
    void OnBtn_Continue();

    Ref<ZQUILangText> m_level_text;
    Ref<Image> m_bin; // with the number of taps that throw food away
    Ref<ZQUIButton> m_btn_play, m_btn_close;
    LevelLoadout m_loadout;
};
