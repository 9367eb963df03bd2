/*
 * Enters the player into the race when its icon is updated, and picks whether the icon shows the
 * time left or the end.
 */
#include "events/races/cooking_competition/CookingCompetitionFloatItem.h"

#include "events/races/cooking_competition/CookingCompetitionPopup.h"

REGISTER_COMPONENT(CookingCompetitionFloatItem);

CookingCompetitionFloatItem::CookingCompetitionFloatItem() : RaceFloatItem(TheCompetition()) {}

void CookingCompetitionFloatItem::UpdateItem(PopupDataConfig& config)
{
    // Comes before the base update, so that a look taken there already counts the player in.
    if (TheCompetition().IsActAvailable()) TheCompetition().Join();
    RaceFloatItem::UpdateItem(config);
}

RaceFloatItem::Look CookingCompetitionFloatItem::CurrentLook() const
{
    if (!Config()->IsAvailable()) return {Time::Over, /*hasRank=*/false};
    return {Time::Left, /*hasRank=*/TheCompetition().CookingCompetitionOpened()};
}

void CookingCompetitionFloatItem::SimulatedTouch() { CookingCompetitionPopup::Show(); }
