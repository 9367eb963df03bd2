#pragma once

#include "player/rewards/RewardReceipt.h"

#include <cstdint>

// The rules of one visit to the shop: what its ad pays, and whether leaving is answered with an offer.
class ShopVisit
{
public:
    static constexpr const char* KEY_LAST_POP_FREEDIAMOND_TIMESTAMP = "KEY_LAST_POP_FREEDIAMOND_TIMESTAMP";
    static constexpr std::int64_t durationShowFreeCoin = 300; // seconds between two such offers

    ShopVisit();

    static bool IsFreeDiamondsOnOffer();
    static RewardReceipt GrantFreeDiamonds(); // for an ad that was watched, here or on the map
    static RewardReceipt GrantFreeDiamonds(int diamonds);

    // True, and recorded, when a player who has bought nothing is to be offered free diamonds.
    bool TakeLeavingOffer() const;

private:
    int m_enterPurchaseCount;
};
