// The way home to the world map.

#include "Driver.h"
#include "map/hub/MapMainUI.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"

namespace
{
bool IsMapReadyForTaps()
{
    const MapMainUI* hub = MapMainUI::Instance();
    return hub && hub->IsActive() && !Screens::RootWith<SceneLoading>() &&
           !GlobalEventInterrupter::IsEventInterrupted();
}

void WaitForMap(DriverLine& line)
{
    if (!Driver::Current().AdvanceUntil(IsMapReadyForTaps, line.Number(0))) DriverLine::Fail("the map takes no taps");
}
} // namespace

PLUG_IN(HubLines) { driverCommands.Add("wait-map", {"SECONDS", WaitForMap}); }
