#pragma once

#include "events/races/ranking/RaceManager.h"
#include "framework/core/SingleTon.h"

// The race for served dishes. They are collected in the flag levels. Whoever visits the map while it runs takes part.
class CookingCompetitionManager final : public RaceManager, public SingleTon<CookingCompetitionManager>
{
public:
    static constexpr int CookingCompetitionRankId = 3001;
    static constexpr const char* RowName = "CookingCompetition";

    CookingCompetitionManager();

    bool CookingCompetitionOpened() const { return IsOpened(); }
    void SetCookingCompetitionOpened(bool isOpened) { SetOpened(isOpened); }
    void Join(); // once for each race

    void IncreaseUserDishes(int dishCount) { AddScore(dishCount); }
    int GetUserDishes() const { return GetUserScore(); }
};

inline CookingCompetitionManager& TheCompetition() { return CookingCompetitionManager::Instance(); }
