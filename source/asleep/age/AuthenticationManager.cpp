/*
 * Stands between ZQAgeSDK and the popups. Init gives the SDK a callback, OnCertificationEvent
 * picks a popup for its messages, and ShowValidateResultPopoup does the same for the outcome of
 * the form. The first path is shut while EventMessageIsDirty is set; the second clears that flag
 * before it shows anything. Purchases, data erasure and the start screen reach the age code
 * through the hooks registered at the end.
 */
#include "asleep/age/AuthenticationManager.h"

#include "asleep/age/AgeTipsPopup.h"
#include "asleep/age/AuthenticationNocticePopup.h"
#include "asleep/age/AuthenticationPopup.h"
#include "asleep/age/MessagePopup.h"
#include "config/ZQGameConfigManager.h"
#include "engine/system/Device.h"
#include "platform/BootHooks.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/PlayerHooks.h"
#include "shop/purchases/PurchaseHooks.h"

namespace
{
void ReportFailure(const char* error)
{
    if (!ZQGameConfigManager::Instance().IsIOSCN()) return;
    QTRPro_SGameEvent::SendEventWithEventIdAndParam(
        "real_name_authentication", QTRParam().AddParam("fcm_sdk_version", "1.0").AddParam("error", error));
}
} // namespace

AuthenticationManager& AuthenticationManager::Instance()
{
    if (!s_instance)
    {
        Node& node = Node::New("AuthenticationManager");
        node.SurviveSceneChange();
        s_instance = &node.Add<AuthenticationManager>();
    }
    return *s_instance;
}

void AuthenticationManager::Init()
{
    // The callback keeps a pointer to this component, which is one reason why its node must
    // survive a scene change.
    ZQAgeSDK::Instance().Init([this](EventMessage message) { OnCertificationEvent(message); }, {.AppId = AppId});
}

void AuthenticationManager::OnCertificationEvent(EventMessage msg)
{
    using Notice = AuthenticationNocticePopup;
    // The message is dropped, not queued. While its cause lasts and CanInterruptGame is set, a
    // later CheckAgain reports an unverified player or a minor outside the play time again.
    if (EventMessageIsDirty) return;
    const bool isFormOpen = ZQUIDialogManager::GetDialog<AuthenticationPopup>() != nullptr;
    if (msg == EventMessage::ShowAuthentication && !IsValidate() && !isFormOpen)
        Notice::ShowNotice(Notice::PleaseVerify);
    if (msg == EventMessage::MinorOutsidePlayTime && !isFormOpen) Notice::ShowNotice(Notice::PlayTimes);
    if (msg == EventMessage::NetworkError)
        MessagePopup::ShowMessage({.Message = "实名认证网络连接失败，请检查您的网络是否通畅。", .needFeedback = true});
}

void AuthenticationManager::ShowCertification()
{
    if (!IsValidate()) AuthenticationPopup::ShowAuthentication();
}

void AuthenticationManager::ShowValidateResultPopoup(EventMessage msg, int)
{
    using Notice = AuthenticationNocticePopup;
    // Cleared first so that MessagePopup::OnStart finds false, takes the flag for itself and gives
    // it back when it is removed.
    Instance().EventMessageIsDirty = false;
    if (msg != EventMessage::AuthenticationSucceeded)
    {
        if (msg == EventMessage::NetworkError) ReportFailure("认证失败_网络错误");
        if (msg == EventMessage::AuthenticationFailed) ReportFailure("认证失败");
        return MessagePopup::ShowMessage({.Message = "认证失败，请检查信息是否正确"});
    }
    const AgeState age = ZQAgeSDK::Instance().GetUserState();
    if (age == AgeState::Adult) return MessagePopup::ShowMessage({.Message = "认证成功!"});
    // A minor gets the notice with the play times instead of the plain success message.
    if (age != AgeState::Unverified) Notice::ShowNotice(Notice::PlayTimes);
}

bool AuthenticationManager::CanPayPirce(int) { return true; }

void AuthenticationManager::QuitGame() { Device::QuitApp(); }

PLUG_IN(AgeRules)
{
    PurchaseHooks::isOverPayLimit.Add("AgeRules", [](int cents) { return !AuthenticationManager::CanPayPirce(cents); });
    PurchaseHooks::addToPayTotal.Add("AgeRules", AuthenticationManager::PhurchaseSucesss);
    PlayerHooks::onDataErased.Add("AgeRules", ZQAgeSDK::EraseData);
    BootHooks::showAgeTips.Add("AgeRules", AgeTipsPopup::ShowAgeTips);
}
