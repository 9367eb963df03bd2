#include "player/stores/ZQSaveManager.h"

#include "engine/scene/Node.h"
#include "engine/time/Clock.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/PlayerStore.h"
#include "player/stores/UserStore.h"
#include "ui/tips/FloatTips.h"

void ZQSaveManager::Start()
{
    CanUpdateExitTime = false;
    Node& node = Node::New("ZQSaveManager");
    node.SurviveSceneChange();
    node.Add<ZQSaveManager>();
    ZQBaseSDKManager::SetEnableNetWorkTime(UserStore().ReadBool("EnableNetWorkTime", true));
}

void ZQSaveManager::Update()
{
    constexpr double SecondsBetweenTries = 5;
    if (Clock::Now() < m_nextTry) return;
    m_nextTry = Clock::Now() + SecondsBetweenTries;
    TellPlayer(ZQKVDataBase::SaveAll());
}

// From the map on, where there is something to lose, and a toast can be seen.
void ZQSaveManager::TellPlayer(bool isSaved)
{
    constexpr int CantSave = 9417700, SavesAgain = 9417701;
    if (!CanUpdateExitTime || m_knowsOfFailure == !isSaved) return;
    m_knowsOfFailure = !isSaved;
    FloatTips::ShowTips(isSaved ? SavesAgain : CantSave);
}

void ZQSaveManager::AppQuits()
{
    if (CanUpdateExitTime) PlayerHooks::updateExitTime();
    PlayerStore::CloseAll();
}

void ZQSaveManager::AppPaused(bool paused)
{
    if (paused && CanUpdateExitTime) PlayerHooks::updateExitTime();
    if (paused) SaveStep::SyncToDisk();
}

void ZQSaveManager::AppFocused(bool focused)
{
    ZQEventDispatcher::DoEventAction(GameEvents::OnApplicationFocus, focused);
}
