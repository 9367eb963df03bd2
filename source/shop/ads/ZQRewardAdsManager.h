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
    bool ShowRewardAds(AdPosition position);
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
    // An ad that has been started. It is paid to its page, or by the grant which that has left behind.
    struct Request
    {
        AdPosition position{};
        Action<> grantOfClosedPage;
    };
    void CountAndReward(const Request& request);
    // Also safe when a listener adds, removes or destroys others.
    void ForEachListener(const std::function<void(ZQRewardAdsDelegate&)>& call);

    friend class SoleAdListener;
    using Listeners = std::vector<std::weak_ptr<ZQRewardAdsDelegate*>>;
    Listeners m_delegates;
    std::map<const class SoleAdListener*, Listeners> m_cachedDelegates; // set aside by each guard
    AdPosition m_processingPosition{};
    bool m_isCloseOpen = false; // the network may repeat an event, or leave one out
    // A reward names no request: it pays the latest, and one more pays the one before.
    std::vector<Request> m_unrewarded;
    Task<> m_closeTimeout;
};
