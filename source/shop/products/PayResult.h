#pragma once

#include "player/rewards/RewardReceipt.h"

#include <string>

struct ShopDataConfig;

// How products came to the player. Neither flag: they have just been paid for.
struct PayOrigin
{
    bool isCDKey = false; // a redeem code
    bool isRestore = false;
};

// One answer of the store, after its products have been granted.
struct PayResult
{
    bool success = false;
    std::string productId; // a comma-separated list; of a failure, an error text
    PayOrigin origin;
    std::vector<const ShopDataConfig*> granted; // without the products that the player had already
    RewardReceipt receipt;                      // their contents
};
