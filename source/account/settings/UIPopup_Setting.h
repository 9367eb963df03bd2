/*
 * Holds a dialog with two pages, of which m_displayType names the one in view. The switches share
 * one struct and one binding helper, which takes the method that a tap is to call. The rest of the
 * state is Refs to nodes and components, so nothing here can be used before they are bound.
 */
#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// The names are enough here because the members only hold Refs; code that calls into these types
// needs their headers.
class Animator;
class UITextAccountId;

// The hub of the player's options: switches, the account and the ways to the smaller dialogs, and a second page with the game's
// social pages.
class UIPopup_Setting final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_setting.prefab";
    static void Show();

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnShow() override;
    void OnDestory() override;

private:
    enum class Enum_Display_Page_Type { Setting = 101, Social = 102 };
    using Page = Enum_Display_Page_Type;

    // A switch shows one of two images.
    struct Switch
    {
        Ref<Node> on, off;
        void Set(bool isOn);
    };
    // onTap is a pointer to a non-static member, so the static handlers below can't be passed to
    // it.
    void BindSwitch(Binder& b, const std::string& path, Switch& which, void (UIPopup_Setting::*onTap)());
    void BindSettingPage(Binder& b);
    void BindSocialPage(Binder& b);

    void UpdateUI();
    void UpdateSettingPage();
    void UpdateTabs();
    void OnSelectChanged(Page page);

    void OnMusicSwitch();
    void OnSoundSwitch();
    void OnVibrationSwitch();
    static void OnRestoreClicked();
    static void OnContactClicked();

    // Shows the button and has no opposite, so hiding it is up to other code.
    void OnChannelUserIdAssigned() { m_BtnSignin->SetActive(true); }
    void OnBtnConnect();
    void OnConnectLogin();
    static void OnUserDataSyncCompleted();
    void OnConnectLoginout();
    Task<> SignOut();

    Page m_displayType = Page::Setting;

    Switch m_music, m_sound, m_vibration;
    Ref<Node> m_pageChangeBtnContainer, m_settingPage, m_socialPage;
    Ref<Animator> m_btnSetting, m_btnSocial;
    Ref<Node> m_Vibration_Node, m_BtnSignin, m_AchievementButton, m_award_fb, m_award_wb;
    Ref<ZQUILangText> m_TitleText, m_signinText;
    Ref<UITextAccountId> m_TextAccountId;
    Ref<Image> m_Gesture;
};
