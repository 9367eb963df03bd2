#include "events/races/cooking_competition/CookingCompetitionFloatItem.h"

#include "events/races/cooking_competition/CookingCompetitionPopup.h"

REGISTER_COMPONENT(CookingCompetitionFloatItem);

CookingCompetitionFloatItem::CookingCompetitionFloatItem() : RaceFloatItem(TheCompetition()) {}

RaceFloatItem::Look CookingCompetitionFloatItem::CurrentLook()
{
    if (!Config()->IsAvailable()) return {Time::Over, /*hasRank=*/false};
    TheCompetition().Join();
    return {Time::Left, /*hasRank=*/true};
}

void CookingCompetitionFloatItem::SimulatedTouch()
{
    if (!TheCompetition().IsActivityInValid()) CookingCompetitionPopup::Show();
}
