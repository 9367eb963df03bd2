/*
 * Ties the ladder's steps to the show's level run: the current level comes from its fight manager,
 * and a tap opens its level popup.
 */
#include "events/ladders/star_chef/map/EndlessChallengeLevelItem.h"

#include "events/ladders/star_chef/run/ZQ_FightManager_EndlessChallenge.h"
#include "events/ladders/star_chef/run/ZQ_Popup_Level_EndlessChallenge.h"

REGISTER_COMPONENT(EndlessChallengeLevelItem);

int EndlessChallengeLevelItem::NextLevel() const { return ZQ_FightManager_EndlessChallenge::GetUserLevel(); }
void EndlessChallengeLevelItem::OpenLevelPopup() { ZQ_Popup_Level_EndlessChallenge::Show("EndlessChallengeLevelItem"); }
