#pragma once

#include "engine/scene/Node.h"
#include "engine/time/Task.h"
#include "player/rewards/RewardReceipt.h"

// Shows a reward on the spot, without a dialog: a small grid of items pops up below `parent`, rises and fades. `itemSize` is
// an icon's size. Both complete when the last item is gone, and at once when there is nothing to show.
namespace ZQFloatAnimationHelper
{
Task<> ShowFloatAnimation(Ref<Node> parent, Vec2 itemSize, RewardReceipt receipt);

// asleep
// Grants first. A reward that is marked as taken goes through RewardClaim::Claim and the function above instead.
Task<> ShowFloatAnimationAndProcessReward(Ref<Node> parent, Vec2 itemSize, CommomRewardData reward);
} // namespace ZQFloatAnimationHelper
