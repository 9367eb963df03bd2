#include "map/progress/MapLevelConfig.h"

#include "engine/base/Format.h"
#include "platform/analytics/StatisticsManager.h"

int MapLevelConfig::GetMaxGradeOfKey() const
{
    if (key_count_lv3 > 0) return 3;
    if (key_count_lv2 > 0) return 2;
    return key_count_lv1 > 0 ? 1 : 0;
}

void MapLevelConfig::ProcessKitchenPassStatistics(int world) const
{
    using enum StatisticsManager::Event;
    struct LastLevel
    {
        int world, kitchen, level;
        StatisticsManager::Event event;
    };
    constexpr LastLevel LastLevels[] = {{1, 1, 15, ClearedW1K1User},
                                        {1, 2, 25, ClearedW1K2User},
                                        {1, 3, 40, ClearedW1K3User},
                                        {1, 4, 40, ClearedW1K4User},
                                        {2, 3, 40, ClearedW2K3User}};
    for (const LastLevel& last : LastLevels)
        if (last.world == world && last.kitchen == kitchen && last.level == kitchen_level)
            StatisticsManager::Send(last.event);
}

void MapLevelConfig::ProcessLevelPassStatistics(int world, int unlockStar) const
{
    const std::string name = Format("PassW{0}K{1}L{2}S{3}", world, kitchen, kitchen_level, unlockStar);
    if (const auto event = MemberNumber(MembersOf(StatisticsManager::Event{}), name))
        StatisticsManager::Send(StatisticsManager::Event{*event});
}
