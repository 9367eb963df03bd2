// The way home to the world map.

#include "Driver.h"
#include "engine/system/Device.h"
#include "framework/net/ZQOnlineParam.h"
#include "map/hub/MapMainUI.h"
#include "platform/update/ZQUpdateCheck.h"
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

void InstallUpdate(DriverLine& line)
{
    const nlohmann::json records{{"googleplay", {{"latestVersion", Device::AppVersion()}, {"diamond", line.Int(0)}}}};
    ZQOnlineParam::SaveCacheFile(nlohmann::json{{"version", 1}, {"upgrade", records.dump()}}.dump());
    ZQUpdateCheck::SetUpdatedVersion(Device::AppVersion());
}
} // namespace

PLUG_IN(HubLines)
{
    driverCommands.Add("wait-map", {"SECONDS", WaitForMap});
    driverCommands.Add("installed update", {"DIAMONDS", InstallUpdate});
}
