/*
 * Sets how many taps discard a food, and registers itself with the pause popup, which opens it
 * through a hook. The setting takes effect at the tap, without a save button, and the ticks are
 * read back from it.
 */
#include "account/settings/UIPopup_DiscardModeSetting.h"

#include "level/popups/pause/ZQ_Popup_Pause.h"
#include "player/stores/UserSettings.h"

REGISTER_DIALOG(UIPopup_DiscardModeSetting);

PLUG_IN(DiscardMode) { ZQ_Popup_Pause::openDiscardSetting.Add("Settings", UIPopup_DiscardModeSetting::Show); }

void UIPopup_DiscardModeSetting::Show() { ZQUIDialogManager::ShowDialog<UIPopup_DiscardModeSetting>(); }

void UIPopup_DiscardModeSetting::Bind(Binder& b)
{
    b.Node("Bg/content/btn/tick", m_Touch2Flag);
    b.Node("Bg/content/btn1/tick", m_Touch3Flag);
    // False stands for two taps, true for three.
    b.Button("Bg/content/btn", [this] { OnTouchSelect(false); });
    b.Button("Bg/content/btn1", [this] { OnTouchSelect(true); });
    b.CloseButton("Bg/btn_close", this);
}

void UIPopup_DiscardModeSetting::OnTouchSelect(bool isTripleTap)
{
    TheSettings().SetDiscardsByTripleTap(isTripleTap);
    UpdateTicks();
}

void UIPopup_DiscardModeSetting::UpdateTicks()
{
    // Both ticks come from one value, so exactly one of them is visible.
    const bool isTripleTap = TheSettings().DiscardsByTripleTap();
    m_Touch2Flag->SetActive(!isTripleTap);
    m_Touch3Flag->SetActive(isTripleTap);
}
