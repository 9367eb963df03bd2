#pragma once

#include "platform/analytics/Enum_CD19_Statistics.h"
#include "platform/analytics/Enum_QtrProConfig.h"

#include <string>
#include <utility>
#include <vector>

// Sends the numbered statistics events to the back ends of this build's channel, and keeps the player's counters by which
// callers decide that one is due. An event whose name in CD19_Statistics begins with "1" goes out once per player.
class StatisticsManager
{
public:
    using Event = Enum_CD19_Statistics_event_description;
    using Parameters = std::vector<std::pair<std::string, std::string>>;
    static void SendEvent(Event eventEnum, const Parameters& parameter = {});
    static void Send(Event eventEnum); // logs a failure instead of throwing

    enum class StatisticsCountEventType {
        PurchaseCount = 8001,
        RewardedVideoViews = 8002,
        BanknoteDecorationBuys = 8003,
        DiamondEnergyBuys = 8004,
        DiamondPropBuys = 8005,
        DiamondInstantUpgrades = 8006,
        PropUses = 8007,
        DiamondSpends = 8008,
        DiamondsSpent = 8009,
        MainLevelsCleared = 8010
    };
    using Counter = StatisticsCountEventType;
    static int GetEventCount(Counter type);
    static void IncreaseEventCount(Counter type, int changeCount = 1);

    // The analytics name of a code; empty without a row in QtrProConfig.
    static std::string GetQtrResTypeString(Enum_QtrProConfig_ResType code) { return QtrName(static_cast<int>(code)); }
    static std::string GetQtrResTypeString(Enum_QtrProConfig_ResSourceGet code)
    {
        return QtrName(static_cast<int>(code));
    }
    static std::string GetQtrResTypeString(Enum_QtrProConfig_ResSourceUse code)
    {
        return QtrName(static_cast<int>(code));
    }

private:
    static std::string QtrName(int code);
};
