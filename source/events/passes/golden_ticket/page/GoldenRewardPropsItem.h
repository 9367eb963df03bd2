#pragma once

#include "events/passes/golden_ticket/GoldenTicketRewardConfig.h"
#include "player/rewards/CommomRewardData.h"
#include "popups/rewards/ZQRewardItem.h"

// The reward in a cell of the pass, on its page and in its offers.
class GoldenRewardPropsItem final : public ZQRewardItem
{
public:
    void UpdateItem(const CommomRewardData& reward); // its first prop, else its avatar, diamonds or coins
    // What stands for the row: the ticket that it comes with, a gift box, or its reward.
    void UpdateItem(const GoldenTicketRewardConfig& row);
    // A copy that shows this bundle rises from here and fades. The cell itself stays.
    Task<> DoHideAnimation(CommomRewardData collected) const;
};
