#pragma once

#include "player/rewards/RewardReceipt.h"

// The coins that an ad brings, and when they are offered.
namespace FreeCoins
{
constexpr std::int64_t durationShowFreeCoin = 300; // seconds between two offers that the player hasn't asked for

bool IsUnlocked(); // from level 1-1-5 on
bool IsAdReady();
bool IsOfferDue(); // on leaving the upgrade screen without an upgrade, or the dialog of the coin counter by its X
void RecordOffer();
void RecordRequest(); // of the ad

int Amount();          // by how far the player is
int World();           // whose map is shown
RewardReceipt Grant(); // to that world
} // namespace FreeCoins
