/*
 * Decides when the iOS tracking guide is due, shows it and follows up on the player's choice. Show
 * asks NeedShowATTGuide first, and OnShowed records the time that this check reads. Pressing
 * Continue stores the page name, which CheckLocalAttFlag later turns into an analytics event and
 * clears.
 */
#include "account/privacy/ATTGuidePopup.h"

#include "config/ZQGameConfigManager.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/stores/UserStore.h"

REGISTER_DIALOG(ATTGuidePopup);

bool ATTGuidePopup::NeedShowATTGuide()
{
    constexpr std::int64_t QuietSeconds = 2 * ZQTimeSystem::SecondsPerDay;
    if (!ZQGameConfigManager::Instance().IsIOS() || ZQBaseSDKManager::Instance().IsIDFAAuthorized()) return false;
    // Due again once two full days have passed: if last shown at second 1,000,000, the guide is
    // due from 1,172,800 on.
    return UserStore().ReadLong(KEY_LAST_SHOW_ATTGUIDE_TIMESTAMP) <= ZQTimeSystem::GetTimeStamp() - QuietSeconds;
}

Task<> ATTGuidePopup::Show(std::string page, Action<> completeCallback)
{
    // The callback below runs whether or not the guide was due, so the caller's flow goes on
    // either way.
    if (NeedShowATTGuide()) co_await ZQUIDialogManager::ShowUntilClosed<ATTGuidePopup>({std::move(page)});
    completeCallback();
}

void ATTGuidePopup::UpdateATTGuideTimeStamp()
{
    UserStore().WriteLong(KEY_LAST_SHOW_ATTGUIDE_TIMESTAMP, ZQTimeSystem::GetTimeStamp());
}

void ATTGuidePopup::CheckLocalAttFlag()
{
    const std::string page = UserStore().ReadString(KEY_LAST_OPEN_SETTING_PAGE_SOURCE);
    if (page.empty()) return;
    if (ZQBaseSDKManager::Instance().IsIDFAAuthorized()) QTRPro_SGameEvent::SendEvent_ATT(page, "get_idfa");
    // Cleared even if tracking wasn't allowed, so one press of Continue is followed up at most
    // once.
    UserStore().WriteString(KEY_LAST_OPEN_SETTING_PAGE_SOURCE, "");
}

void ATTGuidePopup::Bind(Binder& b)
{
    b.Node("Bg/Content", m_contentText);
    b.Node("Bg/ios_att_guide1", m_guide1Role);
    b.Node("Bg/ios_att_guide2", m_guide2Role);
    b.Button("Bg/btn/btn_OK", this, &ATTGuidePopup::OnContinueBtnClicked);
    b.CloseButton("Bg/btn_close", this);
}

void ATTGuidePopup::UpdateView()
{
    constexpr int AfterRewardText = 9100135, NoAdText = 9100136;
    // A page other than AfterRewardPage gets the no-ad text and the second guide.
    const bool isAfterReward = data.page == AfterRewardPage;
    m_contentText->OnSetLanCfgId(isAfterReward ? AfterRewardText : NoAdText);
    m_guide1Role->SetActive(isAfterReward);
    m_guide2Role->SetActive(!isAfterReward);
}

void ATTGuidePopup::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    QTRPro_SGameEvent::SendEvent_ATT(data.page, "show");
    UpdateATTGuideTimeStamp();
}

void ATTGuidePopup::OnContinueBtnClicked()
{
    QTRPro_SGameEvent::SendEvent_ATT(data.page, "click");
    ZQBaseSDKManager::Instance().ForgetATTRequest();
    UserStore().WriteString(KEY_LAST_OPEN_SETTING_PAGE_SOURCE, data.page);
    OnClose();
}
