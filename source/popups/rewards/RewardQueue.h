#pragma once

#include "engine/scene/Node.h"
#include "engine/time/Task.h"
#include "player/rewards/RewardReceipt.h"

#include <functional>

// Puts the reward views on screen one at a time, in the order of their requests, and keeps each reward off the currency bar
// until it has flown there.
namespace RewardQueue
{
struct View
{
    std::function<Task<Ref<Node>>(RewardReceipt)> open; // null when its template is missing
    int coinWorld = 0;                                  // that has got the coins; 0: the player's latest one
};

// Completes when the view's node is gone, however that came about. If the reward has card packs, all that the player owns are
// opened first.
Task<> Show(RewardReceipt receipt, View view);
// For a view that has paid out everything, before it goes: if card packs follow, their page covers it first, or what lies below
// would flash up between the two.
Task<> UntilCovered(Node& view);
bool IsBusy(); // a view is on screen, or waits for its turn

// Diamonds, coins or props: without any of them a bundle has nothing that flies to the bar.
bool HasGoods(const CommomRewardData& reward);
} // namespace RewardQueue
