// Gives levels their pause, win and lose popups.

#include "level/engine/run/LevelHooks.h"
#include "level/popups/ZQ_Popup_Lose.h"
#include "level/popups/ZQ_Popup_Pause.h"
#include "level/popups/win/ZQ_Popup_Win.h"
#include "platform/analytics/QTRPro_SGameEvent.h"

namespace
{
Task<bool> ShowPause() { co_return co_await ZQ_Popup_Pause::Show() != nullptr; }

Task<bool> ShowLose()
{
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Failed);
    co_return co_await ZQ_Popup_Lose::Show() != nullptr;
}
} // namespace

PLUG_IN(LevelPopups)
{
    LevelHooks::popups.Add("Main", {.pause = ShowPause, .win = ZQ_Popup_WinBase::Show<ZQ_Popup_Win>, .lose = ShowLose});
}
