#pragma once

enum class ZQ_FightActType { CookingCompetition = 1, CandyFactory = 2, StarChefShow = 3 };
enum class ZQEnum_ActCollectType { Plate = 1, Candy = 2, StarChefBadge = 3 };

// What a run collects for one live event.
struct ZQ_FightActData
{
    ZQ_FightActType ActType = ZQ_FightActType::CookingCompetition;
    ZQEnum_ActCollectType CountType = ZQEnum_ActCollectType::Plate;
    bool WinDouble = false; // a win credits twice the count
    int RealCount = 0;
    int ShowCount = 0;     // on the top bar, which lags behind while items fly to it
    int CreditedCount = 0; // what a win has credited so far
};
