/*
 * Looks an event up in the rows of CD19_Statistics, decides by its name whether it may still go
 * out, and hands it to the native bridge along the paths that suit the build. The marks of events
 * already sent and the counters share the player store, under keys that are built here. A second
 * table, QtrProConfig, turns numeric codes into analytics names.
 */
#include "platform/analytics/StatisticsManager.h"

#include "config/AddressableAssetManager.h"
#include "config/ZQGameConfigManager.h"
#include "framework/core/Guarded.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/math/ZQMath.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/AnalyticsHooks.h"
#include "platform/analytics/CD19_Statistics.h"
#include "platform/analytics/JsonObjectWriter.h"
#include "platform/analytics/QtrProConfig.h"

namespace
{
constexpr const char* StatisticsPrefix = "StatisticsPrefix_";

// The enum's number is part of the saved key, as in "StatisticsCountEvent_8001" for PurchaseCount.
// Renumbering a counter would lose the player's count; renaming it would not.
std::string CounterKey(StatisticsManager::Counter type)
{
    return "StatisticsCountEvent_" + std::to_string(static_cast<int>(type));
}

// False when the player's one event of this name has gone out already.
bool MarkAsSent(const std::string& name)
{
    ZQKVDataBase& store = *AnalyticsHooks::playerStore();
    if (store.ReadBool(StatisticsPrefix + name)) return false;
    // Written before the event is sent, so a failure later on can't make it go out twice.
    store.WriteBool(StatisticsPrefix + name, true);
    return true;
}

std::string ParameterJson(const StatisticsManager::Parameters& parameters)
{
    JsonObjectWriter json;
    for (const auto& [key, value] : parameters) json.Add(key, value);
    // No parameters give an empty string, not the text of an empty object.
    return parameters.empty() ? "" : json.Text();
}

void Route(const CD19_Statistics& row, const StatisticsManager::Parameters& parameters)
{
    const ZQGameConfigManager& build = ZQGameConfigManager::Instance();
    ZQBaseSDKManager& bridge = ZQBaseSDKManager::Instance();
    // This build takes only the event ID; the parameters and the other trackers are passed over.
    if (build.IsAndroidCN()) return bridge.sendEvent(row.GetEventID());
    if (!row.GetEventID().empty())
    {
        bridge.adjustTrack(row.GetEventID(), ParameterJson(parameters));
        if (!row.firebaseEventId.empty() && !build.IsIOS()) bridge.trackFirebaseEvent(row.firebaseEventId);
    }
    if (build.IsIOSCN() && !row.gravityEngineId.empty()) bridge.trackGravityEngineEvent(row.gravityEngineId);
    bridge.sendEvent(row.GetEventName());
}
} // namespace

void StatisticsManager::SendEvent(Event eventEnum, const Parameters& parameter)
{
    const auto rows = AddressableAssetManager::Instance().GetRows<CD19_Statistics>();
    const auto row = std::ranges::find(rows, eventEnum, &CD19_Statistics::event_description);
    if (row == rows.end()) return Log::Info("找不到对应的事件配置!");
    const std::string& name = row->GetEventName();
    // MarkAsSent has to come last, because asking it also uses up the player's one sending.
    if (name.empty() || (name.starts_with('1') && !MarkAsSent(name))) return;
    Route(*row, parameter);
}

void StatisticsManager::Send(Event eventEnum)
{
    Guarded([&] { SendEvent(eventEnum); });
}

int StatisticsManager::GetEventCount(Counter type) { return AnalyticsHooks::playerStore()->ReadInt(CounterKey(type)); }

void StatisticsManager::IncreaseEventCount(Counter type, int changeCount)
{
    // Summed in 64 bits, as adding to a count near 2147483647 would overflow an int before
    // Saturate sees it.
    const int count = ZQMath::Saturate(std::int64_t{GetEventCount(type)} + changeCount);
    AnalyticsHooks::playerStore()->WriteInt(CounterKey(type), count);
}

// Types, sources and uses are all looked up in the one enumValue column. The first match wins, so
// their codes must not overlap.
std::string StatisticsManager::QtrName(int code)
{
    const auto rows = AddressableAssetManager::Instance().GetRows<QtrProConfig>();
    const auto row = std::ranges::find(rows, code, &QtrProConfig::enumValue);
    return row == rows.end() ? "" : row->param;
}
