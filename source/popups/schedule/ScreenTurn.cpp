/*
 * Tells whether the screen is free from the dialogs, the schedule's hooks and the input block, and
 * waits for a turn to end.
 */
#include "popups/schedule/ScreenTurn.h"

#include "engine/time/Clock.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/dialogs/ZQUIDialogManager.h"

bool ScreenTurn::IsCovered() { return !ZQUIDialogManager::IsIdle() || ScheduleHooks::isScreenTaken(); }
bool ScreenTurn::IsScreenFree() { return !IsCovered() && !GlobalEventInterrupter::IsEventInterrupted(); }

Task<> ScreenTurn::WaitForEnd(Completion<bool> done)
{
    // Time counts only while unbroken: 0.6 s empty, a dialog and another 0.6 s don't reach the
    // grace.
    for (double emptyFor = 0; emptyFor < Grace && !(done.IsSet() && IsScreenFree());)
    {
        co_await NextFrame();
        emptyFor = IsScreenFree() ? emptyFor + Clock::Delta() : 0;
    }
}
