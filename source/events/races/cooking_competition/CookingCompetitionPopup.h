/*
 * Declares the race's leaderboard page and its help tips. Show opens the page for the race's
 * schedule row and passes on the caller's callback. SetStage and HideSample belong together: the
 * first puts sample dishes into the real manager, and the second closes the page and resets that
 * data.
 */
#pragma once

#include "events/races/cooking_competition/CookingCompetitionManager.h"
#include "events/races/screens/RacePage.h"
#include "ui/tips/CommonIntroduceTips.h"

// How the cooking competition is played.
class CookingCompetitionTips final : public EventTips<CookingCompetitionTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_CookingCompetition/map/Prefab/tips.prefab";
};

// The leaderboard of the cooking competition.
class CookingCompetitionPopup final : public RacePage
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_CookingCompetition/map/Prefab/MainPopup.prefab";

    CookingCompetitionPopup();
    static Task<> Show(Action<> completeCallback = {});
    static PopupDataConfig* SampleRow() { return RowNamed(CookingCompetitionManager::RowName); }
    static Task<> SetStage();
    static void HideSample();

    void OnStart() override;

private:
    void ShowTips() override { CookingCompetitionTips::ShowTips(); }
};
