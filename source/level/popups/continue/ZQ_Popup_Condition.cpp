/*
 * Registers the three second chance popups and marks the level when one of them isn't free.
 */
#include "level/popups/continue/ZQ_Popup_Condition.h"

#include "level/engine/run/ZQ_FightManager.h"

REGISTER_DIALOG(ZQ_Popup_Condition_Guest);
REGISTER_DIALOG(ZQ_Popup_Condition_Overcooked);
REGISTER_DIALOG(ZQ_Popup_Condition_Trashed);

void ZQ_Popup_Condition::OnStart()
{
    // The base has to run first, since it sets what IsFree returns.
    ContinueOffer::OnStart();
    if (!IsFree()) TheLevel().ConditionTriggered = true;
}
