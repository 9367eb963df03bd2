#include "account/settings/UIPopup_DiscardModeSetting.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "level/popups/pause/ZQ_Popup_Pause.h"
#include "player/stores/GUserData.h"

REGISTER_DIALOG(UIPopup_DiscardModeSetting);

PLUG_IN(DiscardMode) { ZQ_Popup_Pause::openDiscardSetting.Add("Settings", UIPopup_DiscardModeSetting::Show); }

void UIPopup_DiscardModeSetting::Show() { ZQUIDialogManager::ShowDialog<UIPopup_DiscardModeSetting>(); }

bool UIPopup_DiscardModeSetting::IsTripleTap()
{
    return GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_MistapMode) == static_cast<int>(Mode::TripleTap);
}

void UIPopup_DiscardModeSetting::Bind(Binder& b)
{
    b.Node("Bg/content/btn/tick", m_Touch2Flag);
    b.Node("Bg/content/btn1/tick", m_Touch3Flag);
    b.Button("Bg/content/btn", [this] { OnTouchSelect(Mode::DoubleTap); });
    b.Button("Bg/content/btn1", [this] { OnTouchSelect(Mode::TripleTap); });
    b.CloseButton("Bg/btn_close", this);
}

void UIPopup_DiscardModeSetting::OnTouchSelect(Mode mode)
{
    GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_MistapMode, static_cast<int>(mode));
    UpdateTicks();
}

void UIPopup_DiscardModeSetting::UpdateTicks()
{
    m_Touch2Flag->SetActive(!IsTripleTap());
    m_Touch3Flag->SetActive(IsTripleTap());
}
