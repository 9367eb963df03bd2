#pragma once

#include "shop/ads/RewardAdsDataConfig.h"

#include <memory>

using AdPosition = Enum_RewardAdsDataConfig_PositionType;

// A page that offers a rewarded ad. It hears of each ad that is asked for while it listens, and acts on its own position only.
class ZQRewardAdsDelegate
{
public:
    // The video was watched to its end, or skipped with a chance: grant now. It may come after the close.
    virtual void OnAdsRewarded(AdPosition position) = 0;
    // The ad has closed, failed, or never started.
    virtual void OnRewardAdsClosed(AdPosition) {}

protected:
    ZQRewardAdsDelegate() = default;
    ZQRewardAdsDelegate(const ZQRewardAdsDelegate&) = delete;
    virtual ~ZQRewardAdsDelegate() = default;

private:
    friend class ZQRewardAdsManager;
    // The manager holds this weakly, so a listener that is destroyed while registered is just gone.
    const std::shared_ptr<ZQRewardAdsDelegate*> m_registration = std::make_shared<ZQRewardAdsDelegate*>(this);
};

// A listener that also follows whether a video is ready.
class ZQRewardAdsStatusChangedDelegate : public ZQRewardAdsDelegate
{
public:
    virtual void OnRewardAdsStatusChanged() = 0;
};
