#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// The settings dialog: music, sounds, vibration and language.
class UIPopup_Setting final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_setting.prefab";
    static void Show();

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    // A switch shows one of two images.
    struct Switch
    {
        Ref<Node> on, off;
        void Set(bool isOn);
    };
    static void BindSwitch(Binder& b, const std::string& path, Switch& which);
    void UpdateUI();

    void OnMusicSwitch();
    void OnSoundSwitch();
    void OnVibrationSwitch();
    void OnLanguageSetting();

    Switch m_music, m_sound, m_vibration;
};
