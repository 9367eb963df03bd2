/*
 * Decides whether the question is due, asks it, and returns the answer. OnStart stores the day,
 * which NeedShowTips later reads back to keep the interval.
 */
#include "offers/skip_ads/SkipAdsTipsPopup.h"

#include "config/ZQGameConfigManager.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "offers/skip_ads/SkipAdsPackManager.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/stores/UserStore.h"

REGISTER_DIALOG(SkipAdsTipsPopup);

namespace
{
constexpr std::string_view DayFormat = "yyyyMMdd"; // of the day counted from 1970: 2025 is written 0056
ZQKVDataBase& Store() { return UserStore(); }

bool HasEverPaid() { return StatisticsManager::GetEventCount(StatisticsManager::Counter::PurchaseCount) > 0; }

StoredMoment LastShownDay()
{
    const std::string text = Store().ReadString(SkipAdsTipsPopup::KEY_SKIP_ADS_TIPS_LAST_SHOW_TIME);
    // Year 0056 is 55 years after year 1, as 2025 is after 1970, so the span since year 1 gives
    // the seconds since 1970. A text that can't be parsed falls back to the default DateTime.
    return StoredMoment(DateTime::Parse(text, DayFormat).value_or(DateTime()).SinceYear1() / std::chrono::seconds(1));
}
} // namespace

bool SkipAdsTipsPopup::NeedShowTips()
{
    if (!ZQGameConfigManager::Instance().IsChannelCN() || HasEverPaid()) return false;
    if (SkipAdsPackManager::Instance().GetSkipRewardAdsChanceCount() > 0) return false;
    // The stored moment is the start of a day. After a tip on Monday, Tuesday's last second is
    // 172799 seconds later and still too early; Wednesday starts at 172800.
    return LastShownDay().IsLongerAgoThan(2 * ZQTimeSystem::SecondsPerDay - 1); // every other day
}

Task<bool> SkipAdsTipsPopup::Show()
{
    const auto popup = co_await ZQUIDialogManager::ShowDialog<SkipAdsTipsPopup>();
    co_await ZQUIDialogManager::UntilClosed(popup);
    co_return popup && popup->m_wantsToSkip;
}

void SkipAdsTipsPopup::Bind(Binder& b)
{
    // Watching the ad and closing both leave m_wantsToSkip false.
    b.CloseButton("Bg/btn_ad", this);
    b.CloseButton("Bg/btn_close", this);
    b.Button("Bg/btn_skip", this, &SkipAdsTipsPopup::OnSkipBtnClicked);
}

void SkipAdsTipsPopup::OnStart()
{
    ZQ47UIDialog::OnStart();
    Store().WriteString(KEY_SKIP_ADS_TIPS_LAST_SHOW_TIME,
                        ZQTimeSystem::GetCurrentDayStartDateTimeSince1970().ToText(DayFormat));
}

void SkipAdsTipsPopup::OnSkipBtnClicked()
{
    // Must be set before closing, since Show reads it afterwards.
    m_wantsToSkip = true;
    OnClose();
}
