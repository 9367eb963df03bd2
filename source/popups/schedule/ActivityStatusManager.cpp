/*
 * Runs the registered settlement steps in list order, each with its own completion, and suspends
 * until a step has reported back before the next begins; the caller's callback comes last.
 */
#include "popups/schedule/ActivityStatusManager.h"

#include "config/ZQPADManager.h"
#include "framework/core/ZQDebug.h"
#include "popups/schedule/PopupDataConfig.h"
#include "popups/schedule/ScreenTurn.h"

Task<> ActivityStatusManager::CheckActivityStatus(Action<> complete)
{
    for (const SettlementStep& step : steps.Members())
    {
        if (step.needsNetworkTime && !ZQTimeSystem::IsNetworkTimeValid()) continue;
        const Completion<bool> done;
        try
        {
            step.run([done] { done.Set(true); });
        }
        catch (const std::exception& error)
        {
            ZQDebug::LogError(std::string("A settlement step failed: ") + error.what());
            // A step that throws counts as done, or the wait below could hold up the rest forever.
            done.Set(true);
        }
        if (!done.IsSet()) co_await ScreenTurn::WaitForEnd(done);
    }
    complete();
}

bool ActivityStatusManager::RequirePack(const PopupDataConfig& row)
{
    if (row.IsPackReady()) return true;
    ZQPADManager::Instance().DownloadPack_Background(row.remotePackName);
    return false;
}
