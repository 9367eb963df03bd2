#pragma once

#include "config/Ids.h"
#include "engine/base/Action.h"
#include "engine/scene/Component.h"
#include "platform/analytics/Enum_CD19_Statistics.h"
#include "shop/ads/ZQRewardAdsDelegate.h"

// The button of an ad that saves a run. A run has one such ad in all. One that fails can be asked for again, as long as the
// popup's buttons aren't chosen anew. One whose reward comes too late brings an item that saves another run.
class LevelAd final : public Component, public ZQRewardAdsDelegate
{
public:
    struct Placement
    {
        AdPosition position{};
        Enum_CD0_GConfig_data lateItem{};
        Enum_CD19_Statistics_event_description shown{}, rewarded{}; // each is sent once for a popup
    };

    void Init(const Placement& placement, Action<> rewarded);
    // Shows the button if it is wanted and the ad can be watched, and hides it otherwise. Returns whether it is shown.
    bool Offer(bool isWanted);
    void Watch();
    bool IsOwed() const { return m_isOwed; } // it has been watched, and the run is about to go on

    static void PayLate(const Placement& placement);

    void OnAdsRewarded(AdPosition position) override;
    void OnRewardAdsClosed(AdPosition position) override;
    void Destroyed() override;

private:
    Task<> GoOn();

    Placement m_placement;
    Action<> m_rewarded;
    bool m_WatchingAd = false;
    bool m_isOwed = false;
    bool m_TriggerAdEvent = false; // the button has been reported as shown
};
