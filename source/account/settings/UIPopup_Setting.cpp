/*
 * Runs the settings dialog: two pages behind tabs, the switches, the links to further dialogs, and
 * signing in and out. Bind wires both pages, OnStart hides what the build or the device doesn't
 * offer, and UpdateUI redraws both pages from the stored state. The tab and switch handlers change
 * that state first and call UpdateUI afterwards, so the widgets needn't be kept in step by hand.
 * Signing in or out also leads back to UpdateUI once the account has answered.
 */
#include "account/settings/UIPopup_Setting.h"

#include "account/login/AccountFlows.h"
#include "account/login/UITextAccountId.h"
#include "account/settings/SocialRedDot.h"
#include "account/settings/UIPopup_About.h"
#include "account/settings/UIPopup_ChooseIcon.h"
#include "account/settings/UIPopup_DiscardModeSetting.h"
#include "account/settings/ZQCDKeyDialog.h"
#include "account/settings/ZQDialog_popup_language.h"
#include "config/ZQGameConfigManager.h"
#include "engine/animation/Animator.h"
#include "engine/system/Device.h"
#include "engine/system/Settings.h"
#include "engine/ui/Image.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/root/SceneSwitcher.h"
#include "platform/SDKMessageHandler.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/achievements/ZQAchievementController.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/support/ZQAIHelper.h"
#include "player/stores/UserSettings.h"
#include "player/stores/UserStore.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/products/ShopDataManager.h"
#include "ui/tips/AnswerInTime.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"
#include "ui/tips/WaitOverlay.h"

namespace
{
constexpr const char* Vibration = ZQBaseSDKManager::KEY_VIBRATION;
// SignOutText labels the button while the player is signed in, and is also the title of the
// question that follows a tap on it.
constexpr int SignInText = 9200012, SignOutText = 9200020;

// Picks the wording by the kind of account. Types other than the two listed get the Facebook text.
int SignOutQuestion()
{
    constexpr int FromFacebook = 9200062, FromApple = 9200063, FromStoreAccount = 9200090;
    switch (ZQBaseSDKManager::Instance().GetAccountType())
    {
    case AccountType::Android_CN: return FromStoreAccount;
    case AccountType::Apple: return FromApple;
    default: return FromFacebook;
    }
}
} // namespace

REGISTER_DIALOG(UIPopup_Setting);

void UIPopup_Setting::Show() { ZQUIDialogManager::ShowDialog<UIPopup_Setting>(); }

void UIPopup_Setting::Bind(Binder& b)
{
    b.Node("Bg/title/Text", m_TitleText);
    b.Node("Bg/btn", m_pageChangeBtnContainer);
    b.Node("Bg/btn/setting", m_btnSetting);
    b.Node("Bg/btn/social", m_btnSocial);
    b.Button("Bg/btn/setting", [this] { OnSelectChanged(Page::Setting); }, {.scale = false});
    b.Button("Bg/btn/social", [this] { OnSelectChanged(Page::Social); }, {.scale = false});
    b.CloseButton("Bg/btn_close", this);
    BindSettingPage(b);
    BindSocialPage(b);
}

void UIPopup_Setting::BindSettingPage(Binder& b)
{
    b.Node("Bg/setting", m_settingPage);
    BindSwitch(b, "Bg/setting/switchs/btn_music", m_music, &UIPopup_Setting::OnMusicSwitch);
    BindSwitch(b, "Bg/setting/switchs/btn_sound", m_sound, &UIPopup_Setting::OnSoundSwitch);
    BindSwitch(b, "Bg/setting/switchs/btn_vibration", m_vibration, &UIPopup_Setting::OnVibrationSwitch);
    // The node that carries the switch is bound once more as a whole, so that OnStart can hide the
    // switch where vibration isn't supported.
    b.Node("Bg/setting/switchs/btn_vibration", m_Vibration_Node);
    b.Node("Bg/setting/content/btn_signin", m_BtnSignin);
    // UpdateSettingPage plays these two by name, so the strings have to match there.
    for (const char* state : {"signed_in", "signed_out"}) b.Animation("Bg/setting/content/btn_signin", state);
    b.Node("Bg/setting/content/btn_signin/Text", m_signinText);
    b.Node("Bg/setting/bottom/btn_gesture/icon", m_Gesture);
    b.Node("Bg/setting/bottom/btn_achievement", m_AchievementButton);
    b.Node("Bg/setting/others/userid", m_TextAccountId);
    b.Button("Bg/setting/content/btn_signin", this, &UIPopup_Setting::OnBtnConnect);
    b.Button("Bg/setting/content/btn_purchase", OnRestoreClicked);
    b.Button("Bg/setting/content/btn_code", ZQCDKeyDialog::Show);
    b.Button("Bg/setting/content/btn_help", OnContactClicked);
    b.Button("Bg/setting/content/btn_language", ZQDialog_popup_language::Show);
    b.Button("Bg/setting/content/btn_about", UIPopup_About::Show);
    b.Button("Bg/setting/bottom/btn_select_icon", UIPopup_ChooseIcon::Show);
    b.Button("Bg/setting/bottom/btn_gesture", UIPopup_DiscardModeSetting::Show);
    b.Button("Bg/setting/bottom/btn_achievement", [] { ZQAchievementController::Instance().ShowAchievements(); });
}

void UIPopup_Setting::BindSocialPage(Binder& b)
{
    b.Node("Bg/social", m_socialPage);
    b.Node("Bg/social/fb/award", m_award_fb);
    b.Node("Bg/social/wb/award", m_award_wb);
    b.Button("Bg/social/fb", [] { ZQBaseSDKManager::Instance().IntentToFacebookMainPage(); });
    b.Button("Bg/social/wb", [] { ZQBaseSDKManager::Instance().followWeibo(); });
    b.Button("Bg/social/qq", [] { ZQBaseSDKManager::Instance().joinQQGroup(); });
}

// Wires one switch: a tap on the parent node calls the handler, and the two child nodes are the
// looks between which Switch::Set chooses.
void UIPopup_Setting::BindSwitch(Binder& b, const std::string& path, Switch& which, void (UIPopup_Setting::*onTap)())
{
    b.Node(path + "/on", which.on);
    b.Node(path + "/off", which.off);
    b.Button(path, this, onTap);
}

void UIPopup_Setting::OnStart()
{
    const ZQGameConfigManager& build = ZQGameConfigManager::Instance();
    const ZQBaseSDKManager& sdk = ZQBaseSDKManager::Instance();
    m_Vibration_Node->SetActive(sdk.isVibrationSupported());
    // In the Chinese Android build the SDK decides whether the tabs appear; elsewhere they appear
    // except on Harmony. Without them the dialog offers no way to change the page.
    m_pageChangeBtnContainer->SetActive(build.IsAndroidCN() ? sdk.getSocialPageState() : !build.IsHarmony());
    m_AchievementButton->SetActive(!build.IsAndroidCN());
    // The Chinese stores' login needs the id that the store assigns.
    if (!build.IsAndroidCN() || !sdk.GetChannelUserId().empty()) return;
    // Reached only in a Chinese Android build that has no id yet. The button is hidden, and the
    // event reports when the id arrives.
    m_BtnSignin->SetActive(false);
    ZQEventDispatcher::AddEventAction(GameEvents::ChannelUserIdAssigned, this,
                                      &UIPopup_Setting::OnChannelUserIdAssigned);
}

void UIPopup_Setting::OnShow()
{
    ZQ47UIDialog::OnShow();
    UpdateUI();
}

void UIPopup_Setting::OnDestory()
{
    // OnStart adds this listener only where the id was missing, but the removal runs in every
    // case, before the base class's OnDestory.
    ZQEventDispatcher::RemoveEventAction(GameEvents::ChannelUserIdAssigned, this,
                                         &UIPopup_Setting::OnChannelUserIdAssigned);
    ZQ47UIDialog::OnDestory();
}

// ---- the look

void UIPopup_Setting::UpdateUI()
{
    if (!GetNode()) return; // the account's answers may come after the dialog has closed
    UpdateSettingPage();
    UpdateTabs();
    ZQKVDataBase& store = UserStore();
    // The award marks stay visible until the key of the matching network is set.
    m_award_fb->SetActive(!store.ReadBool(SDKMessageHandler::KEY_BIND_FB));
    m_award_wb->SetActive(!store.ReadBool(SDKMessageHandler::KEY_BIND_WEIBO));
    // Refreshes the red dots of the whole scene, not just those in this dialog.
    SocialRedDot::UpdateAll();
}

void UIPopup_Setting::UpdateSettingPage()
{
    constexpr const char* DoubleTapIcon = "Assets/Duviriz/UI_Pub/Sprites/setting/2_icon.png";
    constexpr const char* TripleTapIcon = "Assets/Duviriz/UI_Pub/Sprites/setting/3_icon.png";
    m_music.Set(ZQKitchenSoundsManager::Instance().MusicEnable());
    m_sound.Set(ZQKitchenSoundsManager::Instance().SoundEnable());
    // A missing entry counts as 1, so vibration is on until the player turns it off.
    m_vibration.Set(Settings::GetInt(Vibration, 1) == 1);
    const bool isSignedIn = ZQAccount::IsSocialAccountLogin();
    m_signinText->OnSetLanCfgId(isSignedIn ? SignOutText : SignInText);
    m_BtnSignin->GetOrAdd<Animator>().Play(isSignedIn ? "signed_in" : "signed_out");
    m_TextAccountId->SetUserId(ZQAccount::Instance().UserId());
    // Read afresh from the settings, since the dialog behind this button can change the mode.
    SetSprite(m_Gesture, TheSettings().DiscardsByTripleTap() ? TripleTapIcon : DoubleTapIcon);
}

void UIPopup_Setting::UpdateTabs()
{
    constexpr int SettingsTitle = 9200001, SocialTitle = 9200075;
    // The tabs, the pages and the title all follow m_displayType, so one page is visible at a
    // time.
    const bool isSocial = m_displayType == Page::Social;
    m_btnSetting->Play(isSocial ? "off" : "on");
    m_btnSocial->Play(isSocial ? "on" : "off");
    m_settingPage->SetActive(!isSocial);
    m_socialPage->SetActive(isSocial);
    m_TitleText->OnSetLanCfgId(isSocial ? SocialTitle : SettingsTitle);
}

// Shows one of the two nodes and hides the other, so a switch never displays both looks.
void UIPopup_Setting::Switch::Set(bool isOn)
{
    on->SetActive(isOn);
    off->SetActive(!isOn);
}

// ---- tabs, switches and links

void UIPopup_Setting::OnSelectChanged(Page page)
{
    m_displayType = page;
    // Has to come before UpdateUI, which refreshes the red dots: the other way round they would
    // stay visible until the next refresh.
    if (page == Page::Social) SocialRedDot::MarkPageSeen();
    UpdateUI();
}

void UIPopup_Setting::OnMusicSwitch()
{
    ZQKitchenSoundsManager& sounds = ZQKitchenSoundsManager::Instance();
    // Toggles what the sound manager reports, not what the switch displays; UpdateUI then reads
    // the result back.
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
    // The comparison yields the new value: a stored 0 becomes 1, and 1 becomes 0. The default has
    // to be the same as in UpdateSettingPage, so that the first tap, with nothing stored, turns
    // vibration off.
    Settings::SetInt(Vibration, Settings::GetInt(Vibration, 1) == 0);
    Settings::Save();
    UpdateUI();
}

void UIPopup_Setting::OnRestoreClicked()
{
    constexpr int FailedTitle = 9100026, ConnectToInternetText = 9100090, OkText = 9100004;
    // Without a network the restore isn't started, and the player is asked to connect instead.
    if (Device::IsNetworkReachable()) return ShopDataManager::Instance().RestorePurchase(/*needLoading=*/true);
    CharacterMessageTips::ShowMessage({.title = FailedTitle, .message = ConnectToInternetText, .confirm = OkText});
}

void UIPopup_Setting::OnContactClicked()
{
    // The player's details are updated first, so that they are current when the help opens.
    ZQAIHelper::UpdateUserInfo("setting");
    ZQAIHelper::ShowFaqSections(ZQAIHelper::GeneralEntrance);
}

// ---- the account

void UIPopup_Setting::OnBtnConnect()
{
    // Asks for the login state at the tap instead of relying on the label, which dates from the
    // last redraw.
    if (ZQAccount::IsSocialAccountLogin())
        OnConnectLoginout();
    else
        OnConnectLogin();
}

void UIPopup_Setting::OnConnectLogin()
{
    // Two separate outcomes: a connected account only redraws the dialog, while a completed sync
    // reloads the main scene.
    AccountFlows::Connect({.connected = {this, &UIPopup_Setting::UpdateUI}, .synced = OnUserDataSyncCompleted});
}

void UIPopup_Setting::OnUserDataSyncCompleted()
{
    ZQDebug::LogWarning("用户数据同步成功...");
    // Builds the main scene again, so that it starts from the synced data.
    SceneSwitcher::ReloadMainScene();
}

void UIPopup_Setting::OnConnectLoginout()
{
    constexpr int YesText = 9100081, NoText = 9100082;
    const auto onAnswer = [signOut = Action<>(this, &UIPopup_Setting::SignOut)](bool isConfirmed) {
        // Any answer but a confirmation leaves the player signed in.
        if (isConfirmed) signOut();
    };
    MessageTips::ShowMessage({.title = SignOutText,
                              .message = SignOutQuestion(),
                              .confirm = YesText,
                              .cancel = NoText,
                              .dismissCallback = onAnswer,
                              .needClose = true,
                              .isLeaving = true});
}

// Finishes a sign-out, whether it succeeded or not: a failure skips the logout event and the tip,
// but still redraws the dialog and sets isOver. That true therefore means that the matter is
// concluded, not that the player is signed out. The parameters are taken by value because the
// coroutine goes on after its caller has returned.
static Task<> ConcludeSignOut(bool isSignedOut, Action<> updateUI, Completion<bool> isOver)
{
    constexpr int SettleMilliseconds = 1500;
    const ZQGameConfigManager& build = ZQGameConfigManager::Instance();
    if (isSignedOut) QTRPro_SGameEvent::SendUserLogoutEvent();
    if (isSignedOut && build.IsAndroidCN()) FloatTips::ShowTips("账号登出成功!");
    // Everywhere but on iOS, the redraw waits for 1.5 seconds after the answer.
    if (!build.IsIOS()) co_await Delay(SettleMilliseconds);
    updateUI();
    isOver.Set(true);
}

// The answer may come long after the overlay has gone.
Task<> UIPopup_Setting::SignOut()
{
    const WaitOverlay wait{AccountTimeout};
    // isAnswered lets only the first answer count, and isOver ends the wait below. ConcludeSignOut
    // sets isOver through a copy, so copies have to share one state.
    const Completion<bool> isAnswered, isOver;
    // Captures copies, not references, because this function may have timed out and ended by the
    // time the answer arrives.
    const auto onAnswer = [=, updateUI = Action<>(this, &UIPopup_Setting::UpdateUI)](bool success) {
        // A second answer would otherwise send the logout event again.
        if (isAnswered.IsSet()) return;
        isAnswered.Set(true);
        ConcludeSignOut(success, updateUI, isOver);
    };
    ZQAccount::Instance().LogoutFacebook(onAnswer);
    // Ends when the sign-out is concluded or the time is up, and the overlay goes with it. Off
    // iOS, an answer after 2 seconds keeps the overlay for about 3.5, if the timeout allows that
    // long. A first answer that comes later is still processed, just without the overlay.
    co_await AnswerInTime(isOver, false, AccountTimeout);
}
