// The way home to the world map.

#include "Driver.h"
#include "Finger.h"
#include "Learner.h"
#include "View.h"
#include "engine/time/Clock.h"
#include "level/popups/start/ZQ_Popup_Level.h"
#include "map/hub/MapMainUI.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "tutorial/overlay/ZQ_Guide.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"

namespace
{
bool IsMapReadyForTaps()
{
    return MapMainUI::Instance() && !Screens::RootWith<SceneLoading>() && !GlobalEventInterrupter::IsEventInterrupted();
}

bool IsHubInReach()
{
    Node* picture = View::Find("MapMainUI/content/Avatar");
    return picture && !Finger::Obstacle(*picture);
}

void WaitForMap(DriverLine& line)
{
    constexpr double LongestClosing = 0.5;
    Driver& driver = Driver::Current();
    if (IsMapReadyForTaps())
        driver.AdvanceUntil(IsHubInReach, LongestClosing); // a page that was just closed covers it for a moment longer
    else if (!driver.AdvanceUntil(IsMapReadyForTaps, line.Number(0)))
        DriverLine::Fail("the map takes no taps");
}

bool IsLevelOffered()
{
    const auto popup = ZQUIDialogManager::GetDialog<ZQ_Popup_Level>();
    return popup && popup->State() == ZQUIDialogState::OnShowed;
}

// As a player who only wants to play the next level: does what lessons show, and closes what pops up, until the map stays
// quiet, or opens that level.
void Arrive(DriverLine& line)
{
    constexpr double QuietSeconds = 1.5, SecondsPerLook = 0.4;
    Driver& driver = Driver::Current();
    const double end = Clock::Now() + line.Number(0);
    Learner learner;
    std::vector<Node*> before; // what could be tapped as the back key was last pressed
    for (double busyAt = Clock::Now(); Clock::Now() < busyAt + QuietSeconds && !IsLevelOffered();)
    {
        if (Clock::Now() > end) DriverLine::Fail("the map takes no taps");
        while (learner.Follow()) continue;
        driver.Advance(SecondsPerLook);
        if (ZQ_Guide::Active() || !IsMapReadyForTaps())
            busyAt = Clock::Now();
        else if (ZQUIDialogManager::IsAnyDialogShow())
        {
            const std::vector<Node*> targets = Finger::Targets();
            const bool hasKeyFailed = std::exchange(before, targets) == targets;
            const auto button = std::ranges::find(targets, "btn_close", &Node::Name);
            if (hasKeyFailed && button != targets.end())
                Finger::Tap(View::CenterOnScreen(**button));
            else
                Finger::PressBackKey();
            busyAt = Clock::Now();
        }
    }
}
} // namespace

PLUG_IN(HubLines)
{
    driverCommands.Add("wait-map", {"SECONDS", WaitForMap});
    driverCommands.Add("arrive", {"SECONDS", Arrive});
}
