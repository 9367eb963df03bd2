/*
 * Ties the rewards to the rest of the game through hooks: social page visits are paid once, the
 * schedule can ask whether a reward view is up or waiting, and the tips bubble hides when the
 * input or the loading screen asks for it.
 */
#include "platform/NativeHooks.h"
#include "player/rewards/RewardClaim.h"
#include "popups/rewards/LateRewards.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/schedule/ScheduleHooks.h"
#include "ui/loading/SceneLoading.h"

namespace
{
// The first visit to each of the game's social pages is rewarded.
void RewardSocialPageVisit(const std::string& rewardKey)
{
    constexpr int Diamonds = 20;
    // A later visit finds the key used, gets no receipt and shows nothing.
    if (const auto receipt = RewardClaim::Claim({.diamond = Diamonds}, RewardClaim::Once(rewardKey)))
        LateRewards::ShowOrAdd(*receipt);
}
} // namespace

PLUG_IN(Rewards)
{
    NativeHooks::onSocialPageVisited.Add("SocialPageReward", RewardSocialPageVisit);
    ScheduleHooks::isScreenTaken.Add("Rewards", RewardQueue::IsBusy);
    ZQInputController::hideTips.Add("RewardTips", ZQCommonRewardTips::HideTips);
    SceneLoading::onShow.Add("RewardTips", ZQCommonRewardTips::HideTips);
}
