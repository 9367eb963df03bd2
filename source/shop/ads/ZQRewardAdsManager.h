#pragma once

#include "shop/ads/ZQAdsManager.h"
#include "shop/ads/ZQRewardAdsDelegate.h"

#include <map>
#include <typeinfo>

// Starts the rewarded ad of a position, counts it, and tells the registered pages. The pages grant the reward themselves.
class ZQRewardAdsManager final : public SingleTon<ZQRewardAdsManager>
{
public:
    static constexpr const char* KEY_USER_REWARD_COUNT = "KEY_USER_REWARD_COUNT"; // in the player's store: all views
    static constexpr const char* QTR_PARAM_IS_POP_REPLACE = "is_pop_replace";

    // ---- listeners

    void AddDelegate(ZQRewardAdsDelegate* listener);
    void RemoveDelegate(ZQRewardAdsDelegate* listener);
    // The same for a page that closes. If its ad is still to be rewarded, `grant` then pays for it.
    void RemoveDelegate(ZQRewardAdsDelegate* page, AdPosition position, Action<> grant);
    std::vector<ZQRewardAdsDelegate*> AllDelegates() const;
    void ClearDelegatesByClassType(const std::type_info& type);

    // ---- positions

    static std::span<const RewardAdsDataConfig> RewardAdsDataConfigs();
    static const RewardAdsDataConfig* FindPosition(AdPosition position); // null without a row
    bool IsRewardPositionAvailable(AdPosition position) const;
    bool IsChannelRewardAvailable() const { return ZQAdsManager::Instance().hasVideoAds(); }
    bool RewardAvailable = false; // what IsChannelRewardAvailable said at the last video event
    std::int64_t GetRewardPositionLeftCoolingTime(AdPosition position) const; // seconds

    // ---- showing

    // True when the ad starts, or a skip chance stands in for it. Then at most one reward and exactly one close follow,
    // possibly before this returns. False while the position isn't available, or the last ad hasn't closed.
    // Both go to the listeners of this moment, whatever opens meanwhile. With a `grant`, that pays in their place: for a page
    // that offers the ad for several things.
    bool ShowRewardAds(AdPosition position, Action<> grant = {});
    std::string CurrentQtrEventPage() const;

    void OnNativeAdsRewarded(bool needInvokeClose);
    void OnNativeRewardAdsClosed();
    void OnAdsEvent(const ZQAdsManager::AdsEventData& event);
    void RewardAdsStatusChanged();

    // asleep
    std::int64_t GetRewardPositionLatestWatchTime(AdPosition position) const;
    bool CheckSpecialCondition(AdPosition) const { return true; }
    void ClearDelegates() { m_delegates.clear(); }

private:
    void Init() override;
    void ReportNoVideo();
    Task<> SkipOrWatch();
    void ProcessRequestShowAdEvent() const;
    Task<> CloseIfUnreported();

    friend class SoleAdListener;
    using Listener = std::weak_ptr<ZQRewardAdsDelegate*>;
    using Listeners = std::vector<Listener>;
    // An ad that was asked for. Its page pays, also while others cover it, or the grant which that has left behind.
    struct Request
    {
        AdPosition position{};
        Listeners listeners;
        Action<> grant;
    };
    void CountAndReward(const Request& request);
    static Task<> ShowTrackingGuide(); // once the reward has been shown
    // Those that still listen, or are set aside. Also safe when one of them adds, removes or destroys others.
    void ForEachListener(const Listeners& listeners, const std::function<void(ZQRewardAdsDelegate&)>& call) const;
    bool IsKnown(const Listener& listener) const;

    Listeners m_delegates;
    std::map<const class SoleAdListener*, Listeners> m_cachedDelegates; // set aside by each guard
    Request m_request;                                                  // the latest
    bool m_isCloseDue = false; // the network may repeat an event, or leave one out
    // A reward names no request: it pays the latest, and one more pays the one before.
    std::vector<Request> m_unrewarded;
    Task<> m_closeTimeout;
};
