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

// How a purchase or a restore has come to nothing.
enum class PayFailure {
    Refused,
    Cancelled, // by the player
    Unclear    // the player may have paid: there is no usable answer, or the store says that they own it already
};

// One answer of the store, after its products have been granted.
struct PayResult
{
    std::string productId; // a comma-separated list
    PayOrigin origin;
    std::vector<const ShopDataConfig*> granted; // without the products that the player had already
    RewardReceipt receipt;                      // their contents
};
