#include "account/settings/UIPopup_Setting.h"

#include "account/settings/ZQDialog_popup_language.h"
#include "engine/system/Settings.h"
#include "platform/ZQBaseSDKManager.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

namespace
{
constexpr const char* Vibration = ZQBaseSDKManager::KEY_VIBRATION;
} // namespace

REGISTER_DIALOG(UIPopup_Setting);

void UIPopup_Setting::Show() { ZQUIDialogManager::ShowDialog<UIPopup_Setting>(); }

void UIPopup_Setting::Bind(Binder& b)
{
    BindSwitch(b, "Bg/setting/switchs/btn_music", m_music);
    BindSwitch(b, "Bg/setting/switchs/btn_sound", m_sound);
    BindSwitch(b, "Bg/setting/switchs/btn_vibration", m_vibration);
    b.Button("Bg/setting/switchs/btn_music", this, &UIPopup_Setting::OnMusicSwitch);
    b.Button("Bg/setting/switchs/btn_sound", this, &UIPopup_Setting::OnSoundSwitch);
    b.Button("Bg/setting/switchs/btn_vibration", this, &UIPopup_Setting::OnVibrationSwitch);
    b.Button("Bg/setting/content/btn_language", this, &UIPopup_Setting::OnLanguageSetting);
    b.CloseButton("Bg/btn_close", this);
}

void UIPopup_Setting::BindSwitch(Binder& b, const std::string& path, Switch& which)
{
    b.Node(path + "/on", which.on);
    b.Node(path + "/off", which.off);
}

void UIPopup_Setting::Switch::Set(bool isOn)
{
    on->SetActive(isOn);
    off->SetActive(!isOn);
}

void UIPopup_Setting::OnShow()
{
    ZQ47UIDialog::OnShow();
    UpdateUI();
}

void UIPopup_Setting::UpdateUI()
{
    m_music.Set(ZQKitchenSoundsManager::Instance().MusicEnable());
    m_sound.Set(ZQKitchenSoundsManager::Instance().SoundEnable());
    m_vibration.Set(Settings::GetInt(Vibration, 1) == 1);
}

void UIPopup_Setting::OnMusicSwitch()
{
    ZQKitchenSoundsManager& sounds = ZQKitchenSoundsManager::Instance();
    sounds.SetMusicEnable(!sounds.MusicEnable());
    UpdateUI();
}

void UIPopup_Setting::OnSoundSwitch()
{
    ZQKitchenSoundsManager& sounds = ZQKitchenSoundsManager::Instance();
    sounds.SetSoundEnable(!sounds.SoundEnable());
    UpdateUI();
}

void UIPopup_Setting::OnVibrationSwitch()
{
    Settings::SetInt(Vibration, Settings::GetInt(Vibration, 1) == 0);
    Settings::Save();
    UpdateUI();
}

void UIPopup_Setting::OnLanguageSetting() { ZQDialog_popup_language::Show(); }
