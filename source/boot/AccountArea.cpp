/*
 * Runs the account corner of the start screen. Show either presents a connected social account or
 * prepares the connect button, which may have to wait for an event with the channel's user id.
 * Pressing the button runs the connect hook, whose callback swaps the button for the account's id.
 * CheckLoginInfo can fill in the id later, without touching the button.
 */
#include "boot/AccountArea.h"

#include "config/ZQGameConfigManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/BootHooks.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/currency/CurrencyBar.h"

REGISTER_COMPONENT(AccountArea);

void AccountArea::Bind(Binder& b)
{
    b.Node("btn_connect", m_ButtonConnect);
    b.Node("btn_connect/Text", m_ButtonConnectText);
    b.Node("btn_like", btnlikeus);
    b.Node("userid", m_accountId);
    b.Button("btn_connect", this, &AccountArea::OnConnect);
    b.Button("btn_like", OnLike);
}

void AccountArea::Show()
{
    constexpr int LogIn = 9100060;
    const ZQGameConfigManager& build = ZQGameConfigManager::Instance();
    const ZQBaseSDKManager& sdk = ZQBaseSDKManager::Instance();
    // On Harmony the area is left as it is, with neither account nor button set up.
    if (build.IsHarmony()) return;
    GetNode().SetActive(true);
    if (sdk.IsSocialAccount())
    {
        ShowAccount();
        QTRPro_SGameEvent::SendUserEvent(QTRPro_SGameEvent::QTR_USER_EVENT::USER_SET,
                                         QTRParam().AddParam("last_userlogin_date", ZQTimeSystem::GetTimeStamp()));
        return;
    }
    if (build.IsAndroidCN()) m_ButtonConnectText->OnSetLanCfgId(LogIn);
    // The Chinese stores' login needs the id that the store assigns.
    if (build.IsAndroidCN() && sdk.GetChannelUserId().empty())
        ZQEventDispatcher::AddEventAction(GameEvents::ChannelUserIdAssigned, this,
                                          &AccountArea::OnChannelUserIdAssigned);
    else
        OnChannelUserIdAssigned();
}

void AccountArea::CheckLoginInfo()
{
    // An empty id means that there is nothing to show yet, so the area stays unchanged.
    if (!ZQBaseSDKManager::Instance().GetNerixBid().empty()) ShowAccount();
}

void AccountArea::ShowAccount()
{
    m_accountId->SetUserId(ZQBaseSDKManager::Instance().GetNerixBid());
    btnlikeus->SetActive(!ZQGameConfigManager::Instance().IsChannelCN());
}

void AccountArea::OnChannelUserIdAssigned()
{
    // The button appears only if something has been added to the connect hook, as a press would
    // otherwise have no one to answer it.
    const bool canConnect = !BootHooks::connect.Members().empty();
    // The account is checked again here, since it may have been connected while the event was
    // awaited.
    m_ButtonConnect->SetActive(canConnect && !ZQBaseSDKManager::Instance().IsSocialAccount());
}

void AccountArea::OnConnect()
{
    // Existing may give null, so a start screen without a currency bar can connect too.
    if (CurrencyBar* bar = CurrencyBar::Existing()) bar->SetDefaultState(CurrencyType::NONE);
    // The button stays until the hook calls back, so a connection that doesn't report leaves it
    // there for another try.
    BootHooks::connect({this, &AccountArea::HideConnect});
}

void AccountArea::HideConnect()
{
    m_ButtonConnect->SetActive(false);
    ShowAccount();
}

void AccountArea::OnLike()
{
    ZQBaseSDKManager& sdk = ZQBaseSDKManager::Instance();
    if (ZQGameConfigManager::Instance().IsAndroidCN())
        sdk.gotoMarket();
    else
        sdk.IntentToFacebookMainPage();
}
