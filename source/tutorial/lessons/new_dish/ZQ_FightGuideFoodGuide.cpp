/*
 * Shows the next untaken step, taking it only after the checks, because a taken row isn't offered
 * again.
 */
#include "tutorial/lessons/new_dish/ZQ_FightGuideFoodGuide.h"

#include "tutorial/lessons/new_dish/ZQ_Guide_NewFood.h"

bool ZQ_FightGuideFoodGuide::OnCheckGuide()
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run || !ZQ_Guide::Enable() || ZQ_Guide::IsActive()) return false;
    const CF1* step = TakeNewDishStep(run->FoodGuide1List());
    return step && ZQ_Guide::ShowSync<ZQ_Guide_NewFood>(*step);
}
