#pragma once

#include "platform/analytics/QTRParam.h"

class ZQ_FightDataManager;

// What a won level of the world map has paid.
struct LevelPay
{
    int worldId = 1;
    int basicCoins = 0, comboCoins = 0;
    bool isDoubledByBooster = false, isDoubledByAd = false;
    int diamonds = 0;
    QTRParam wonLevel; // for reports, as another one may run when the ad has paid

    int Coins() const { return (basicCoins + comboCoins) * (isDoubledByBooster || isDoubledByAd ? 2 : 1); }

    // Pays the running level's coins, diamonds and stars in one step.
    static LevelPay OnSaveWin();
    // Pays what the run has earned since the last call: a dish may land after the level has been won. Returns the coins.
    int PayCoins(const ZQ_FightDataManager& run);
    // Pays the coins once more; false when they have been doubled already.
    bool DoubleByAd();
};
