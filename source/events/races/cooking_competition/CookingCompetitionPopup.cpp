/*
 * Opens the race's leaderboard, and can fill it with sample dishes and clear them away again.
 */
#include "events/races/cooking_competition/CookingCompetitionPopup.h"

REGISTER_DIALOG(CookingCompetitionTips);
REGISTER_DIALOG(CookingCompetitionPopup);

CookingCompetitionPopup::CookingCompetitionPopup()
    : RacePage(TheCompetition(),
               {.activity = "kitchen_battle", .source = QTRParam::Get::CookingCompetition, .comesIn = "act_pop_in"})
{
}

Task<> CookingCompetitionPopup::Show(Action<> completeCallback)
{
    co_await Open<CookingCompetitionPopup>(CookingCompetitionManager::RowName, std::move(completeCallback));
}

Task<> CookingCompetitionPopup::SetStage()
{
    constexpr int SampleDishes = 45;
    CookingCompetitionManager& race = TheCompetition();
    // The race is opened and joined before dishes are added, and the board catches up last, when
    // the score is in place.
    race.OpenToAll();
    race.Join();
    race.IncreaseUserDishes(SampleDishes);
    race.CatchUp();
    co_return;
}

void CookingCompetitionPopup::HideSample()
{
    ZQUIDialogManager::CloseDialog<CookingCompetitionPopup>();
    TheCompetition().ResetData(); // or the next visit of the map would settle it
}

void CookingCompetitionPopup::OnStart()
{
    // Joining comes first, so that the page starts with the player already in the race.
    TheCompetition().Join();
    RacePage::OnStart();
}
