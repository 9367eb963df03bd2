/*
 * Turns the outcome of one level into saved progress and statistics. A result enters through
 * UnlockToStarGrade, which stores the stars in GUserMapData, may move the latest level on, and
 * sends the events that fit. The key queries combine the row's reward columns with those stars,
 * while MapDataManager answers where the level lies relative to the latest one.
 */
#include "map/progress/MapLevelConfig.h"

#include "engine/base/Format.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapDataManager.h"
#include "platform/analytics/StatisticsManager.h"

std::string MapLevelConfig::GetLevelString() const { return Format("{0}_{1}_{2}", world_id, kitchen, kitchen_level); }

// ---- stars and keys

int MapLevelConfig::GetCurrentStarNum() const
{
    return GUserMapData::Instance().GetLevelStarNum(world_id, kitchen, kitchen_level);
}

// Adds up the grades, as a better result includes the rewards below it. With key counts 1, 0 and
// 2, grade 2 gives 1 key and grade 3 gives 3; grade 0 gives none.
int MapLevelConfig::GetKeyCountOfStarGrade(int grade) const
{
    return (grade >= 1 ? key_count_lv1 : 0) + (grade >= 2 ? key_count_lv2 : 0) + (grade >= 3 ? key_count_lv3 : 0);
}

int MapLevelConfig::GetMaxGradeOfKey() const
{
    // Tested from the top, so a gap doesn't matter: counts 1, 0 and 2 give 3.
    if (key_count_lv3 > 0) return 3;
    if (key_count_lv2 > 0) return 2;
    return key_count_lv1 > 0 ? 1 : 0;
}

void MapLevelConfig::UnlockToStarGrade(int starNum) const
{
    GUserMapData& player = GUserMapData::Instance();
    // The old stars must be read before the next line overwrites them, as `previous` tells a
    // better result from a replay.
    const int previous = GetCurrentStarNum(), grade = std::clamp(starNum, 0, MaxStars);
    player.SetLevelStarNum(world_id, kitchen, kitchen_level, grade);
    // Neither a replay of an earlier level nor a grade of 0 moves the player.
    if (grade > 0 && !IsBeforeLatestLevel()) AdvanceLatestLevel(grade);
    if (grade == GetMaxGradeOfKey())
    {
        // CountKeysInBox holds back one key for the level recorded here, so a replay that earns
        // nothing new must not write it.
        if (previous < grade) player.UpdateCurrentKeyAnimationLevelRecord(level);
        ProcessKitchenPassStatistics();
    }
    ProcessLevelPassStatistics(grade);
}

// The step beyond a stage's last level is taken back, but is still taken: it is what reports the level as completed.
void MapLevelConfig::AdvanceLatestLevel(int grade) const
{
    // The latest level is kept twice, by place and by global number. HighestPassedLevel combines
    // the two, so they have to move together.
    const auto moveBy = [&](int levels) {
        GUserMapData::Instance().SetLatestLevel({world_id, kitchen, kitchen_level + levels, grade});
        GUserMapData::Instance().SetLatestGlobalLevel({level + levels, grade});
    };
    moveBy(1);
    const MapWorldConfig* world = MapDataManager::Instance().GetMapCachedWorldInfo(world_id);
    const MapStageConfig* stage = world ? world->GetLatestUnlockedStage() : nullptr;
    // In the stage "6_10", winning level 9 leaves the latest level at 10. Winning level 10 writes
    // 11 and then 10 again, so that the next stage is entered through MapStageConfig::Unlock.
    if (stage && stage->MaxLevel() == kitchen_level) moveBy(0);
}

// ---- where it lies

bool MapLevelConfig::IsBeforeLatestLevel() const
{
    return MapDataManager::Instance().IsBeforeLatestLevel(world_id, kitchen, kitchen_level);
}

bool MapLevelConfig::IsAfterLatestLevel() const
{
    return MapDataManager::Instance().IsAfterLatestLevel(world_id, kitchen, kitchen_level);
}

bool MapLevelConfig::IsBlueLevel() const
{
    const MapWorldConfig* world = MapDataManager::Instance().CurrentMapWorldConfig();
    const MapLevelConfig* blue = world ? world->FindBlueLevel() : nullptr;
    return blue && blue->level == level;
}

// ---- statistics

void MapLevelConfig::ProcessKitchenPassStatistics() const
{
    using enum StatisticsManager::Event;
    struct LastLevel
    {
        int world, kitchen, level;
        StatisticsManager::Event event;
    };
    // The third number is the level within its kitchen, not the global one. A kitchen without an
    // entry sends nothing.
    constexpr LastLevel LastLevels[] = {{1, 1, 15, ClearedW1K1User},
                                        {1, 2, 25, ClearedW1K2User},
                                        {1, 3, 40, ClearedW1K3User},
                                        {1, 4, 40, ClearedW1K4User},
                                        {2, 3, 40, ClearedW2K3User}};
    for (const LastLevel& last : LastLevels)
        if (last.world == world_id && last.kitchen == kitchen && last.level == kitchen_level)
            StatisticsManager::Send(last.event);
}

void MapLevelConfig::ProcessLevelPassStatistics(int unlockStar) const
{
    // The name is looked up among the event's members: world 1, kitchen 2, level 10 with 3 stars
    // gives "PassW1K2L10S3". Without a member of that name nothing is sent, so renaming a member
    // silently ends its event.
    const std::string name = Format("PassW{0}K{1}L{2}S{3}", world_id, kitchen, kitchen_level, unlockStar);
    if (const auto event = MemberNumber(MembersOf(StatisticsManager::Event{}), name))
        StatisticsManager::Send(StatisticsManager::Event{*event});
}
