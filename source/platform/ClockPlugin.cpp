#include "config/ZQGameConfigManager.h"
#include "framework/time/ClockHooks.h"
#include "platform/ZQBaseSDKManager.h"

// Gives the game clock the server's time and the build's channel.
PLUG_IN(Clock)
{
    ClockHooks::currentTime.Add("Platform", &ZQBaseSDKManager::GetCurrentTime);
    ClockHooks::lastKnownServerTime.Add("Platform", &ZQBaseSDKManager::LastKnownServerTime);
    ClockHooks::networkTimeValid.Add("Platform", []() -> std::optional<bool> {
        if (!ZQBaseSDKManager::Exists()) return std::nullopt; // without the bridge no server time is expected
        return ZQBaseSDKManager::NetworkTimeValid();
    });
    ClockHooks::isChannelCN.Add("Platform", [] { return ZQGameConfigManager::Instance().IsChannelCN(); });
}
