/*
 * Lets the player settle which of two saves survives. The first dialog draws each save on a
 * SaveCard. A tap on a card's button opens the second dialog with a copy of that save, and its use
 * button leads on to Keep. Keep runs the matching ZQRemoteStorage call, offers another try while
 * no answer comes, and ends in one of three ways: all dialogs close, only the first one closes
 * because the disk is full, or both cards are redrawn for a new choice.
 */
#include "account/login/UIPopup_AccountSync.h"

#include "framework/core/ZQDebug.h"
#include "popups/currency/CurrencyIcons.h"
#include "ui/tips/MessageTips.h"
#include "ui/tips/WaitOverlay.h"

namespace
{
using SaveKind = UIPopup_AccountSyncConfirm::UIPopup_AccountSyncConfirm_Type;
constexpr int FirstWorldName = 9310010, SecondWorldName = 9402402;

// The logo of the kind of account that this build binds.
class AccountLogo final : public Component
{
public:
    // A build whose account is neither Facebook nor Apple hides both logos. A node may lack either
    // child, so each is looked up and checked by itself.
    void Started() override
    {
        const AccountType kind = ZQBaseSDKManager::Instance().GetAccountType();
        if (Node* facebookLogo = GetNode().Child("facebook")) facebookLogo->SetActive(kind == AccountType::Facebook);
        if (Node* appleLogo = GetNode().Child("apple")) appleLogo->SetActive(kind == AccountType::Apple);
    }
};
REGISTER_COMPONENT(AccountLogo);

// True when the player has dismissed it by one of its buttons, and not by the back key.
Task<bool> ShowSyncMessage(MessageTips::MessageIds message)
{
    // The lambda holds a copy that shares its state with this one. The back key closes the message
    // without the callback, so the state stays unset and the answer is false.
    const Completion<bool> tapped;
    message.dismissCallback = [tapped](bool) { tapped.Set(true); };
    co_await ZQUIDialogManager::ShowUntilClosed<MessageTips>(message.Translated());
    co_return tapped.IsSet();
}
} // namespace

REGISTER_DIALOG(UIPopup_AccountSync);
REGISTER_DIALOG(UIPopup_AccountSyncConfirm);

// The path is the card's own node: "Bg/content/card1" leads to "Bg/content/card1/diamonds/Text". A
// prefab that uses a SaveCard must have these five children under that node.
void SaveCard::Bind(Binder& b, const std::string& path)
{
    b.Node(path + "/title_text", title);
    b.Node(path + "/level_text", level);
    b.Node(path + "/diamonds/Text", diamonds);
    b.Node(path + "/coins/Text", coins);
    b.Node(path + "/coins/icon", coinIcon);
}

// A save that couldn't be read looks like a new player's.
void SaveCard::Show(const ZQRemoteStorage::AccountData& save) const
{
    // The level decides for the star, too: level 0 with star 3 shows 1 and 1, while 128 with 2 is
    // shown as it is. Diamonds and coins are shown as stored in either case.
    const bool isKnown = save.globalLevel > 0;
    title->OnSetLanCfgId(save.worldNameId > 0 ? save.worldNameId : FirstWorldName);
    level->OnSetText(isKnown ? save.globalLevel : 1, isKnown ? save.starNum : 1);
    diamonds->SetText(std::to_string(save.dimaond));
    coins->SetText(std::to_string(save.coin));
    // The start screen has no currency bar to ask.
    const auto* worlds = coinIcon->GetNode().Get<ZQWorldCoins>();
    // A world id below 1 counts as world 1. Without the component, or without a sprite for that
    // world, the icon keeps the one it has.
    if (const Sprite* coin = worlds ? worlds->Of(std::max(save.worldId, 1)) : nullptr) coinIcon->SetSprite(coin);
}

// ---- the choice

UIPopup_AccountSync::Data UIPopup_AccountSync::Sample()
{
    // The cloud's sample is ahead in level (128 to 7) and in diamonds (315 to 30), the two values
    // that CheckStorageSync compares.
    return {.local = {.worldNameId = FirstWorldName, .globalLevel = 7, .starNum = 1, .dimaond = 30, .coin = 420},
            .remote = {.worldNameId = SecondWorldName,
                       .worldId = 2,
                       .globalLevel = 128,
                       .starNum = 2,
                       .dimaond = 315,
                       .coin = 12650}};
}

void UIPopup_AccountSync::Bind(Binder& b)
{
    b.Node("Bg/describe", m_TextDescribe);
    m_local.Bind(b, "Bg/content/card1");
    m_remote.Bind(b, "Bg/content/card2");
    b.Button("Bg/content/card1/btn", this, &UIPopup_AccountSync::OnUseLocalStorage);
    b.Button("Bg/content/card2/btn", this, &UIPopup_AccountSync::OnUseRemoteStorage);
}

void UIPopup_AccountSync::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    // Set after the base's OnConfig, so that this value stands whatever the base has chosen.
    OptionsShow = ZQUIDialogOptionsShow::Default;
}

void UIPopup_AccountSync::OnStart()
{
    constexpr int FacebookText = 9200015, AppleText = 9200032, ChannelText = 9200091;
    const AccountType kind = ZQBaseSDKManager::Instance().GetAccountType();
    // Any kind but Facebook and Apple falls to the channel's text.
    m_TextDescribe->OnSetLanCfgId(kind == AccountType::Facebook ? FacebookText
                                  : kind == AccountType::Apple  ? AppleText
                                                                : ChannelText);
    ShowSaves();
}

void UIPopup_AccountSync::ShowSaves()
{
    ZQDebug::Log("SetAccountData---local" + data.local.ToString());
    ZQDebug::Log("SetAccountData---remote" + data.remote.ToString());
    m_local.Show(data.local);
    m_remote.Show(data.remote);
}

void UIPopup_AccountSync::OnUseLocalStorage()
{
    // Nothing is kept yet. The action runs only from the confirmation's use button; its return
    // button leads back here with both saves untouched.
    ZQUIDialogManager::ShowDialog<UIPopup_AccountSyncConfirm>(
        {SaveKind::Local, data.local, {this, &UIPopup_AccountSync::OnConfirmUseLocalStorage}});
}

void UIPopup_AccountSync::OnUseRemoteStorage()
{
    // The type is Remote_Facebook for an Apple or channel account as well. The confirmation only
    // tells Local from the rest, and AccountLogo takes the logo from the SDK's account type.
    ZQUIDialogManager::ShowDialog<UIPopup_AccountSyncConfirm>(
        {SaveKind::Remote_Facebook, data.remote, {this, &UIPopup_AccountSync::OnConfirmUseRemoteStorage}});
}

// Takes OnUseLocal or OnUseRemote as a member pointer, so that both choices share the retry, the
// messages and the closing.
Task<> UIPopup_AccountSync::Keep(Task<ZQRemoteStorage::Outcome> (ZQRemoteStorage::*use)())
{
    using enum ZQRemoteStorage::Outcome;
    constexpr int SyncedTitle = 9100065, SyncedText = 9200026, FailedTitle = 9100066, NoAnswerText = 9100067,
                  DamagedText = 9403110, DiskFullText = 9417700, Ok = 9100004, TryAgain = 9200023;
    ZQRemoteStorage::Outcome outcome;
    // The overlay lives in the loop's body, so it is gone before the condition shows the message,
    // and each try gets a new one with the full time. The outcome is declared outside because the
    // condition reads it after the body's scope has ended.
    do {
        const WaitOverlay wait{AccountTimeout};
        outcome = co_await (ZQRemoteStorage::Instance().*use)();
    } while (outcome == NoAnswer &&
             co_await ShowSyncMessage(
                 {.title = FailedTitle, .message = NoAnswerText, .confirm = TryAgain, .needClose = true}));

    if (outcome == DiskFull)
    {
        co_await ShowSyncMessage({.title = FailedTitle, .message = DiskFullText, .confirm = Ok});
        co_return OnClose(); // the player goes on with the device's save until the next launch asks again
    }
    if (outcome == Damaged) co_await ShowSyncMessage({.title = FailedTitle, .message = DamagedText, .confirm = Ok});
    // Damaged gets here after its message, and NoAnswer once the player has left the question by
    // the back key. The dialog stays open in both cases.
    if (outcome != Done)
    {
        // The service may have kept the other save all the same, and only answered late.
        data = {ZQRemoteStorage::Instance().GetLocalData(), ZQRemoteStorage::Instance().GetRemoteData()};
        if (!IsDestory()) ShowSaves();
        co_return;
    }
    co_await ShowSyncMessage({.title = SyncedTitle, .message = SyncedText, .confirm = Ok});
    // Closing the dialogs ends the wait in SyncSaves, which then asks IsChoiceOpen whether the
    // choice was made or put off.
    ZQUIDialogManager::OnCloseAllDialog();
}

// ---- the confirmation

UIPopup_AccountSyncConfirm::Data UIPopup_AccountSyncConfirm::Sample()
{
    return {SaveKind::Remote_Facebook, UIPopup_AccountSync::Sample().remote};
}

void UIPopup_AccountSyncConfirm::Bind(Binder& b)
{
    m_card.Bind(b, "Bg/content/card2");
    b.Node("Bg/content/card2/accountLogo", m_AccountLogo);
    b.Node("Bg/content/card2/phone", m_phone);
    b.Node("Bg/content/card2/cloud", m_cloud);
    b.CloseButton("Bg/content/card2/btn_return", this);
    // The action is handed to OnClose and not called here, so that Keep shows its overlay and
    // messages after this dialog has closed.
    b.Button("Bg/content/card2/btn_use", [this] { OnClose(data.onConfirm); });
}

void UIPopup_AccountSyncConfirm::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShow = ZQUIDialogOptionsShow::Default;
}

void UIPopup_AccountSyncConfirm::OnStart()
{
    // Any type but Local counts as the cloud's, which shows the cloud and the account's logo in
    // place of the phone.
    const bool isLocal = data.type == SaveKind::Local;
    m_card.Show(data.save);
    m_phone->SetActive(isLocal);
    m_cloud->SetActive(!isLocal);
    m_AccountLogo->SetActive(!isLocal);
}
