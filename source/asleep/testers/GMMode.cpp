/*
 * Registers the testers' components with the scene system and shows a ZQ_GM_Node only while the
 * build's and the user's debug-view switches both agree.
 */
#include "asleep/testers/GMMode.h"

#include "config/ZQGameConfigManager.h"
#include "player/stores/UserSettings.h"

REGISTER_COMPONENT(GMNode);
REGISTER_COMPONENT(GMMode);
REGISTER_COMPONENT(GM_CurrencyDebug);
REGISTER_COMPONENT(ZQ_TimeSystemDebug);
REGISTER_COMPONENT(ZQ_GM_Node);
REGISTER_COMPONENT(GM_AdsPanel);

void ZQ_GM_Node::UpdateStatus()
{
    GetNode().SetActive(ZQGameConfigManager::CanShowDebugView() && UserSettings::CanShowDebugView());
}
