/*
 * Takes a rewarded ad from a page's request to its reward and its close, and keeps the pages that
 * listen. ShowRewardAds stores the request, SkipOrWatch spends a skip chance or starts the video,
 * and OnAdsEvent turns native events into the reward and the close. These two may come in either
 * order, so they are tracked apart: m_request and m_isCloseDue serve the close, m_unrewarded the
 * reward. Each request carries its own copy of the listener list, so a page that registers later
 * doesn't hear of it.
 */
#include "shop/ads/ZQRewardAdsManager.h"

#include "config/AddressableAssetManager.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserItems.h"
#include "player/stores/UserStore.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/AdsHooks.h"
#include "ui/tips/FloatTips.h"

namespace
{
using AdStatistic = StatisticsManager::Event;

// Compared for equality with the running total, so each is sent when the total reaches it: the
// third view sends WatchedRewardedVideo3User, the fourth sends none.
constexpr std::pair<int, AdStatistic> ViewMilestones[] = {
    {1, AdStatistic::WatchedRewardedVideo1User},   {2, AdStatistic::WatchedRewardedVideo2User},
    {3, AdStatistic::WatchedRewardedVideo3User},   {5, AdStatistic::WatchedRewardedVideo5User},
    {7, AdStatistic::WatchedRewardedVideo7User},   {10, AdStatistic::WatchedRewardedVideo10User},
    {20, AdStatistic::WatchedRewardedVideo20User},
};

// `registration` must not be null: an expired entry also locks to null and would match it.
bool IsIn(const auto& listeners, const auto& registration)
{
    return std::ranges::any_of(listeners, [&](const auto& entry) { return entry.lock() == registration; });
}

bool HasSkipChance() { return TheItems().GetItemCount(UserItems::Item::SkipAd) > 0; }

void CountView()
{
    StatisticsManager::Send(AdStatistic::AdWatchCount);
    ZQKVDataBase& store = UserStore();
    // This total covers all positions and goes on over the days, unlike the daily count that each
    // position keeps.
    const int views = store.ReadInt(ZQRewardAdsManager::KEY_USER_REWARD_COUNT) + 1;
    store.WriteInt(ZQRewardAdsManager::KEY_USER_REWARD_COUNT, views);
    PlayerHooks::countForTask(Enum_DailyTaskConfig_TaskType::RewardedAdsWatched, 1);
    QTRPro_SGameEvent::SendUserEvent(QTRPro_SGameEvent::QTR_USER_EVENT::USER_ADD,
                                     QTRParam().AddParam("total_ad_cnt", 1));
    for (const auto& [count, milestone] : ViewMilestones)
        if (count == views) StatisticsManager::Send(milestone);
}
} // namespace

void ZQRewardAdsManager::Init()
{
    ZQAdsManager::Instance().AdsDelegate.emplace_back(this, &ZQRewardAdsManager::OnAdsEvent);
}

// ---- listeners

void ZQRewardAdsManager::AddDelegate(ZQRewardAdsDelegate* listener)
{
    std::erase_if(m_delegates, [](const auto& entry) { return entry.expired(); });
    // A second entry would reward the page twice. Only the active list is searched, so a page that
    // a SoleAdListener has set aside can register anew.
    if (!std::ranges::count(AllDelegates(), listener)) m_delegates.push_back(listener->m_registration);
}

void ZQRewardAdsManager::RemoveDelegate(ZQRewardAdsDelegate* listener)
{
    const auto isIt = [&](const auto& entry) { return entry.lock() == listener->m_registration; };
    std::erase_if(m_delegates, isIt);
    // The lists set aside are searched too, or the end of a guard would bring back a page that has
    // left.
    for (auto& [guard, setAside] : m_cachedDelegates) std::erase_if(setAside, isIt);
}

// For a page that goes away while its reward may still come: `grant` then pays in its place. For
// example, the ad closes, the page leaves with this call, and the late AD_REWARD finds the action
// in the request. Requests for another position, or that this page didn't listen to, stay as they
// are, as do those that already have a grant.
void ZQRewardAdsManager::RemoveDelegate(ZQRewardAdsDelegate* page, AdPosition position, Action<> grant)
{
    RemoveDelegate(page);
    // m_request and its entry in m_unrewarded are separate copies, so each has to be given the
    // action.
    const auto leaveBehind = [&](Request& request) {
        if (request.position == position && !request.grant && IsIn(request.listeners, page->m_registration))
            request.grant = grant;
    };
    leaveBehind(m_request); // while a skip pack is offered, only this knows of the ad
    std::ranges::for_each(m_unrewarded, leaveBehind);
}

std::vector<ZQRewardAdsDelegate*> ZQRewardAdsManager::AllDelegates() const
{
    std::vector<ZQRewardAdsDelegate*> listeners;
    for (const auto& entry : m_delegates)
        if (const auto alive = entry.lock()) listeners.push_back(*alive);
    return listeners;
}

void ZQRewardAdsManager::ClearDelegatesByClassType(const std::type_info& type)
{
    // AllDelegates returns a new list, so removing entries from m_delegates doesn't disturb the
    // loop. The exact class must match; a listener of a derived class stays.
    for (ZQRewardAdsDelegate* listener : AllDelegates())
        if (typeid(*listener) == type) RemoveDelegate(listener);
}

// A page set aside by a guard still counts as known, so it hears the end of an ad that was asked
// for before the guard came.
bool ZQRewardAdsManager::IsKnown(const Listener& listener) const
{
    const auto registration = listener.lock();
    return registration &&
           (IsIn(m_delegates, registration) || std::ranges::any_of(m_cachedDelegates, [&](const auto& setAside) {
                return IsIn(setAside.second, registration);
            }));
}

void ZQRewardAdsManager::ForEachListener(const Listeners& listeners,
                                         const std::function<void(ZQRewardAdsDelegate&)>& call) const
{
    // The copy lets a listener add or remove pages during its call. Each entry is checked just
    // before its turn, so a page that an earlier call has removed or destroyed is skipped.
    for (const Listener& listener : Listeners(listeners))
        if (IsKnown(listener)) call(**listener.lock());
}

// ---- positions

std::span<const RewardAdsDataConfig> ZQRewardAdsManager::RewardAdsDataConfigs()
{
    return AddressableAssetManager::Instance().GetRows<RewardAdsDataConfig>();
}

const RewardAdsDataConfig* ZQRewardAdsManager::FindPosition(AdPosition position)
{
    const auto rows = RewardAdsDataConfigs();
    const auto found = std::ranges::find(rows, position, &RewardAdsDataConfig::PositionType);
    return found == rows.end() ? nullptr : &*found;
}

bool ZQRewardAdsManager::IsRewardPositionAvailable(AdPosition position) const
{
    const RewardAdsDataConfig* row = FindPosition(position);
    // On iOS a position stays available without a loaded video, and ShowRewardAds tells the player
    // when there is none. On other platforms the missing video makes it unavailable here.
    return row && row->IsAvailable() && (ZQGameConfigManager::Instance().IsIOS() || IsChannelRewardAvailable());
}

std::int64_t ZQRewardAdsManager::GetRewardPositionLeftCoolingTime(AdPosition position) const
{
    const RewardAdsDataConfig* row = FindPosition(position);
    return row ? row->GetLeftCoolingTime() : 0;
}

// ---- showing

bool ZQRewardAdsManager::ShowRewardAds(AdPosition position, Action<> grant)
{
    // Until the close is reported, another request is refused, so m_request still names the ad
    // whose close is awaited.
    if (m_isCloseDue) return false;
    const RewardAdsDataConfig* row = FindPosition(position);
    if (!row || !row->IsAvailable()) return false;
    // Filled before the check for a video, because ReportNoVideo closes the request through these
    // same listeners.
    m_request = {.position = position, .listeners = m_delegates, .grant = std::move(grant)};
    if (!HasSkipChance() && !IsChannelRewardAvailable() && ZQGameConfigManager::Instance().IsIOS())
    {
        ReportNoVideo();
        return false;
    }
    // Must be set before the call: SkipOrWatch may reach the close within it, and setting the flag
    // afterwards would block every later ad.
    m_isCloseDue = true;
    SkipOrWatch();
    return true;
}

void ZQRewardAdsManager::ReportNoVideo()
{
    // A guide that opens calls the close itself when it is done. Going on here would report it
    // twice.
    if (AdsHooks::showTrackingGuide("ios_att_guide2", {this, &ZQRewardAdsManager::OnNativeRewardAdsClosed})) return;
    constexpr int NoVideoText = 9100025;
    FloatTips::ShowTips(NoVideoText);
    OnNativeRewardAdsClosed();
}

Task<> ZQRewardAdsManager::SkipOrWatch()
{
    // A player who buys a pack gets neither the ad nor its reward now, and no chance is spent. The
    // page just hears the close.
    for (const auto& offer : AdsHooks::offerSkipPack.Members())
        if (co_await offer()) co_return OnNativeRewardAdsClosed();

    // From here on a reward is owed. The entry is added after the offers, so that a purchase
    // leaves none behind, and before the skip, which pays the last entry. The copy includes a
    // grant that a page left during an offer.
    m_unrewarded.push_back(m_request);
    if (HasSkipChance())
    {
        TheItems().AddItemCount(UserItems::Item::SkipAd, -1);
        co_return OnNativeAdsRewarded(/*needInvokeClose=*/true);
    }
    // Started before the video is asked for, so that a failure or close reported during that call
    // can end it.
    m_closeTimeout = CloseIfUnreported();
    ZQAdsManager::Instance().showVideoAds();
    ProcessRequestShowAdEvent();
}

// For an ad that never starts, or whose close is lost. A reward that still comes afterwards is passed on.
Task<> ZQRewardAdsManager::CloseIfUnreported()
{
    constexpr int PatienceMilliseconds = 5000, UntilItIsReported = 500;
    // The first check comes after five seconds, then one every half second. If an ad ends after
    // 31.2 seconds and its close is lost, the check at about 31.5 reports it.
    co_await Delay(PatienceMilliseconds);
    while (ZQAdsManager::Instance().isShowing()) co_await Delay(UntilItIsReported);
    OnNativeRewardAdsClosed();
}

void ZQRewardAdsManager::ProcessRequestShowAdEvent() const
{
    QTRPro_SGameEvent::SendEvent_VideoAd(
        QTRParam().AddParam("event_page", CurrentQtrEventPage()).AddParam("ads_status", "request_show_ad"));
}

std::string ZQRewardAdsManager::CurrentQtrEventPage() const { return AdReports::EventPageOf(m_request.position); }

// ---- what the ad network reports

void ZQRewardAdsManager::OnAdsEvent(const ZQAdsManager::AdsEventData& event)
{
    ZQDebug::Log(Format("ZQRewardAdsManager OnAdsEvent ZQAdsType:{0}-- ZQAdsEventType:{1}",
                        static_cast<int>(event.adType), static_cast<int>(event.adEvent)));
    if (event.adType != ZQAdsType::VIDEO) return;
    const bool isAvailable = IsChannelRewardAvailable();
    // Readiness is sampled with each video event, whatever its kind, and the pages are told only
    // when it has changed.
    if (std::exchange(RewardAvailable, isAvailable) != isAvailable) RewardAdsStatusChanged();

    // Filled in before the switch, because a listener called from there may start another ad and
    // replace m_request.
    QTRParam record;
    record.AddParam("event_page", CurrentQtrEventPage()).AddParam("ads_platform", event.adPlatform);
    switch (event.adEvent)
    {
    case ZQAdsEventType::AD_FAILED:
        if (!m_isCloseDue) return;
        // The failed ad is the latest entry. If it stayed, a later reward event could pay for it.
        if (!m_unrewarded.empty()) m_unrewarded.pop_back();
        return OnNativeRewardAdsClosed();
    case ZQAdsEventType::AD_CLOSE:
        // The entry in m_unrewarded stays, since the reward may follow the close.
        if (m_isCloseDue) OnNativeRewardAdsClosed();
        return;
    case ZQAdsEventType::AD_REWARD:
        // A reward event that no request is waiting for pays nothing and isn't recorded.
        if (m_unrewarded.empty()) return;
        OnNativeAdsRewarded(/*needInvokeClose=*/false);
        record.AddParam("ads_status", "complete_ad").AddParam(QTR_PARAM_IS_POP_REPLACE, event.is_pop_replace);
        break;
    case ZQAdsEventType::AD_SHOW:
        StatisticsManager::Send(AdStatistic::AdShownTotal);
        record.AddParam("ads_status", "show_ad").AddParam(QTR_PARAM_IS_POP_REPLACE, event.is_pop_replace);
        break;
    case ZQAdsEventType::AD_CLICK: record.AddParam("ads_status", "click_ad"); break;
    default: return;
    }
    QTRPro_SGameEvent::SendEvent_VideoAd(std::move(record));
}

// Goes by the active list, so pages that a guard has set aside miss this, while the reward and the
// close go by the request's own list.
void ZQRewardAdsManager::RewardAdsStatusChanged()
{
    ForEachListener(m_delegates, [](ZQRewardAdsDelegate& listener) {
        if (auto* follower = dynamic_cast<ZQRewardAdsStatusChangedDelegate*>(&listener))
            follower->OnRewardAdsStatusChanged();
    });
}

// m_unrewarded must not be empty. The newest request is paid first: if an older ad never got its
// reward, the current one is still served. A skipped ad has no native close to wait for, so
// `needInvokeClose` makes one.
void ZQRewardAdsManager::OnNativeAdsRewarded(bool needInvokeClose)
{
    const Request request = m_unrewarded.back();
    // Removed before anyone is called, so a listener that starts the next ad can add its own
    // entry.
    m_unrewarded.pop_back();
    CountAndReward(request); // first: who follows the guide's advice restarts the game
    ShowTrackingGuide();
    if (needInvokeClose) OnNativeRewardAdsClosed();
}

// The guide would hide the turning wheel, or lie under flying energy.
Task<> ZQRewardAdsManager::ShowTrackingGuide()
{
    while (GlobalEventInterrupter::IsEventInterrupted()) co_await NextFrame();
    AdsHooks::showTrackingGuide("ios_att_guide1", {});
}

void ZQRewardAdsManager::CountAndReward(const Request& request)
{
    // Stored before the listeners are called, so a page that updates its button in OnAdsRewarded
    // already sees the new count and cool-down.
    if (const RewardAdsDataConfig* row = FindPosition(request.position)) row->UpdateDisplayCountAndTimestamp();
    ZQDebug::Log(Format("ads delegates count------->{0}", request.listeners.size()));
    // Either the grant pays or the listeners do, never both.
    if (!request.grant.Call()) // else the page may have been opened again
        ForEachListener(request.listeners, [&](ZQRewardAdsDelegate& listener) {
            ZQDebug::Log(Format("ads delegates------->{0}", typeid(listener).name()));
            listener.OnAdsRewarded(request.position);
        });
    CountView();
}

void ZQRewardAdsManager::OnNativeRewardAdsClosed()
{
    // Cleared before the listeners are called, or ShowRewardAds would refuse an ad that one of
    // them starts.
    m_isCloseDue = false;
    // A timeout left running would report this close a second time.
    m_closeTimeout.End();
    const Request request = m_request; // a listener may start the next ad
    ZQDebug::Log(Format("OnRewardAdsClosed _delegatesCount---------->{0}", request.listeners.size()));
    ForEachListener(request.listeners, [&](ZQRewardAdsDelegate& listener) {
        ZQDebug::Log(Format("OnRewardAdsClosed---------->{0}", typeid(listener).name()));
        listener.OnRewardAdsClosed(request.position);
    });
}
