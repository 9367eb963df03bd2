#pragma once

#include "player/rewards/RewardReceipt.h"

// What is in the box that an ad opens.
namespace MysteryGift
{
RewardReceipt Open();
} // namespace MysteryGift
