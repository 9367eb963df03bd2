/*
 * Puts a node into the scene that outlives scene changes and turns the app's quit, pause and focus
 * events into calls on the player's stores and listeners.
 */
#include "player/ZQSaveManager.h"

#include "engine/scene/Node.h"
#include "framework/ZQEventDispatcher.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/GUserData.h"
#include "player/PlayerSources.h"

void ZQSaveManager::Start()
{
    CanUpdateExitTime = false;
    Node& node = Node::New("ZQSaveManager");
    node.SurviveSceneChange();
    node.Add<ZQSaveManager>();
    ZQBaseSDKManager::SetEnableNetWorkTime(GUserData::Instance().GetDataBase().ReadBool("EnableNetWorkTime", true));
}

void ZQSaveManager::AppQuits()
{
    // Must precede CloseAll, so that a handler that writes to a store still finds it open.
    PlayerSources::Instance().updateExitTime();
    PlayerStore::CloseAll();
}

void ZQSaveManager::AppPaused(bool paused)
{
    if (paused && CanUpdateExitTime) PlayerSources::Instance().updateExitTime();
}

void ZQSaveManager::AppFocused(bool focused) { ZQEventDispatcher::DoEventAction("OnApplicationFocus", focused); }
