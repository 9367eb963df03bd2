/*
 * Builds and sends the two analytics events that a page with a rewarded ad reports itself: that
 * its ad button was shown, and what the ad paid out. Both take their `event_page` from the same
 * table, so one position carries the same name in each of them.
 */
#include "shop/ads/AdReports.h"

#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/CommomRewardData.h"

namespace
{
// Each position of the enum has its row here. A new position needs one too, or its events go out
// with an empty page name.
constexpr std::pair<AdPosition, const char*> EventPages[] = {
    {AdPosition::FreeDiamonds, "vadgem"},
    {AdPosition::TaskBarVideo, "vaddecotask"},
    {AdPosition::FreeCoins, "vadcoin"},
    {AdPosition::UpgradeSpeedup, "vadspeedup"},
    {AdPosition::Decoration, "vaddeco"},
    {AdPosition::ResultDouble, "vaddouble"},
    {AdPosition::LoseExtraTimeCustomers, "vadlost"},
    {AdPosition::LoseRevive, "vadcontinue"},
    {AdPosition::PreLevelProps, "vadfronttool"},
    {AdPosition::WheelVideo, "vadwheel"},
    {AdPosition::MysteryGift, "vadgift"},
    {AdPosition::EnergyRecovery, "vadlife"},
    {AdPosition::DailyTaskRefresh, "vadtask"},
    {AdPosition::ChallengeResultDouble, "vadchallengedouble"},
    {AdPosition::YachtReplay, "vadreplay"},
    {AdPosition::SevenDayPackMakeUp, "resign_7_day"},
};
} // namespace

const char* AdReports::EventPageOf(AdPosition position)
{
    for (const auto& [listed, page] : EventPages)
        if (listed == position) return page;
    // Never null, so a caller may build a std::string from the result even for a position without
    // a row.
    return "";
}

void AdReports::ReportButtonShown(AdPosition position, QTRParam record)
{
    record.AddParam("event_page", EventPageOf(position)).AddParam("ads_status", "show_button");
    QTRPro_SGameEvent::SendEvent_VideoAd(std::move(record));
}

void AdReports::ReportReward(AdPosition position, const CommomRewardData& goods)
{
    QTRParam record;
    record.SetResSourcePosition(QTRParam::Get::VideoAd);
    QTRPro_SGameEvent::AddBundle(record, goods);
    QTRPro_SGameEvent::SendEvent_ResourceGet(record.AddParam("event_page", EventPageOf(position)));
}
