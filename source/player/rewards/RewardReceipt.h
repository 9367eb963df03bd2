#pragma once

#include "player/rewards/CommomRewardData.h"

// What the player has just been given. The reward views take nothing else, so they can't show what isn't saved yet.
// RewardClaim makes receipts.
class RewardReceipt
{
public:
    RewardReceipt() = default; // for nothing
    // For code that has written the bundle to the stores itself, and has paid for the avatars in `exchanged`.
    static RewardReceipt AlreadyGranted(CommomRewardData reward, std::vector<int> exchanged = {})
    {
        RewardReceipt receipt;
        receipt.m_reward = std::move(reward);
        receipt.m_exchangedAvatars = std::move(exchanged);
        return receipt;
    }

    const CommomRewardData& Reward() const { return m_reward; }
    // The reward's avatars that the player had before, and got diamonds for. These aren't part of Reward().diamond.
    const std::vector<int>& ExchangedAvatars() const { return m_exchangedAvatars; }

private:
    CommomRewardData m_reward;
    std::vector<int> m_exchangedAvatars;
};
