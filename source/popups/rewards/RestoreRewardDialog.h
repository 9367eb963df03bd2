#pragma once

#include "popups/rewards/RewardPanel.h"

// Shows what restoring purchases has brought back. It looks like the reward dialog, but lies above everything, outside the
// dialog manager, and leaves the back key alone. It grants nothing.
class RestoreRewardDialog final : public Component
{
public:
    static Task<> ShowReward(RewardReceipt receipt, std::string title, RewardPanel::Collection collection);

    // asleep
    static void DelayAutoCollectReward(float delaySeconds);

private:
    static Task<Ref<Node>> Open(RewardReceipt receipt, std::string title, RewardPanel::Collection collection);
    Task<> Play(RewardReceipt receipt, std::string title, RewardPanel::Collection collection);
    void OnUpdateCanvas();
};
