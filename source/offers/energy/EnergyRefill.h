#pragma once

// What refills a player's energy besides waiting: diamonds for all missing units, an ad for one, and a cheap pack once a
// day. Reserved units of the level that has just been played count as missing.
namespace EnergyRefill
{
constexpr int DiamondPerOneThew = 10;

int Price(); // of all missing units, in diamonds
bool Buy();  // false, with nothing taken, when the player can't pay
void GrantForAd();

// The day and the number of the cheap pack's last purchases, in the player's main store. The day is its first second,
// counted from the year 1.
constexpr const char *ThewPackPurchaseTimeStampKey = "ThewPackPurchaseTimeStampKey",
                     *ThewPackPurchaseCountKey = "ThewPackPurchaseCountKey";
constexpr int ThewMaxPurchaseCount = 1; // a day
constexpr const char* CheapPack = "com.velkomarun.livespackage.099";

bool IsCheapPackOnOffer();
void CountCheapPack();
} // namespace EnergyRefill
