/*
 * Ties saving to the engine's callbacks: Update retries on a timer, while pausing and quitting
 * record the exit time and settle the stores. The toast and the notice share one Failure record.
 * The notice also silences the toast, but a toast doesn't replace the notice.
 */
#include "player/stores/ZQSaveManager.h"

#include "engine/scene/Node.h"
#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/PlayerStore.h"
#include "player/stores/UserStore.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"

namespace
{
constexpr int CantSave = 9417700;

struct Failure // what the player knows of the one that lasts
{
    bool isTold = false, isRead = false;
};
} // namespace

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
    TellPlayer(!ZQKVDataBase::SaveAll());
}

// From the map on, where there is something to lose, and a toast can be seen.
void ZQSaveManager::TellPlayer(bool hasFailed)
{
    constexpr int SavesAgain = 9417701;
    Failure& failure = Singletons::The<Failure>();
    // Equal values mean that the player already knows the current state, so each change is told
    // once.
    if (!CanUpdateExitTime || failure.isTold == hasFailed) return;
    // This also resets isRead, so a failure after a recovery can bring the notice again.
    failure = {.isTold = hasFailed};
    FloatTips::ShowTips(hasFailed ? CantSave : SavesAgain);
}

Task<> ZQSaveManager::WarnUntilRead()
{
    constexpr int Notice = 9100053, Ok = 9100004;
    Failure& failure = Singletons::The<Failure>();
    if (failure.isRead || ZQKVDataBase::SaveAll()) co_return;
    // Set before the wait, so neither Update nor a second call speaks up while the dialog is open.
    failure = {.isTold = true, .isRead = true};
    co_await ZQUIDialogManager::ShowUntilClosed<MessageTips>(
        MessageTips::MessageIds{Notice, CantSave, Ok}.Translated());
}

void ZQSaveManager::AppQuits()
{
    // The stores are still open here; CloseAll must stay last.
    PlayerHooks::updateExitTime();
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
