#pragma once

#include "engine/base/PlugList.h"

#include <optional>
#include <string>

class QTRParam;
class ZQKVDataBase;

// The values that analytics events take from the layers above.
namespace AnalyticsHooks
{
// ---- the player
struct MapPosition
{
    int world = 1, kitchen = 1, level = 1;
    int stars = 0; // earned on that level
    bool operator==(const MapPosition&) const = default;
};
inline Hook<MapPosition()> latestLevel;
inline Hook<int()> diamonds;
inline Hook<int(int world)> coins;
inline Hook<bool()> isUnlimitedEnergyBought;
inline Hook<int()> unlimitedEnergySeconds;
inline Hook<ZQKVDataBase*()> playerStore; // holds the counters and the once-only flags

// ---- the running level. Each adds its members to the record; the last two only after the first has answered true
enum class LevelResult { Success = 0, Failed = 1, Quit = 2 };
inline Hook<bool(QTRParam&)> addLevelContext;
inline Hook<void(QTRParam&)> addLevelEnter;
inline Hook<void(QTRParam&, LevelResult)> addLevelResult;

// ---- the cake win streak
struct StreakPosition
{
    int stage = 1, level = 1; // the level that is being played
    int stageEvents = 0;      // reports made in this stage, this one included
    bool operator==(const StreakPosition&) const = default;
};
inline Hook<StreakPosition()> countStreakEvent;

struct StreakAward
{
    int phase = 0, level = 0;
    std::string description;
    bool operator==(const StreakAward&) const = default;
};
inline Hook<std::optional<StreakAward>()> availableStreakAward;
} // namespace AnalyticsHooks
