/*
 * Fills in what a level's run is worth to live events and how far its difficulty is adjusted.
 * CheckAct turns the available LevelHooks collections into entries for the run, and CheckFDDD
 * stores the adjustment. Clear resets isFlagLevel, which CheckAct reads, so the flag has to be set
 * between the two.
 */
#include "level/engine/run/ZQ_FightLevelParams.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/time/ZQTimeSystem.h"
#include "level/engine/run/ZQ_DynamicDifficulty.h"
#include "player/stores/UserItems.h"

const LevelHooks::Collection* LevelHooks::FindCollection(ZQ_FightActType type)
{
    for (const Collection& event : collections.Members())
        if (event.actType == type) return &event;
    return nullptr;
}

void ZQ_FightLevelParams::Clear()
{
    DynamicDifficultyConfig.reset();
    isFlagLevel = isBlueLevel = NeedAddStarSeasonActivity = NeedAddPlacementScore = false;
}

int ZQ_FightLevelParams::ScoreDoubleSecondsLeft()
{
    const DateTime end = TheItems().GetItemUnlimitedDateTime(Enum_CD0_GConfig_data::DoubleScoreSeconds);
    // Whole seconds are cut off towards zero: 0.9 s left gives 0, which CheckAct takes as not
    // running.
    const std::int64_t seconds = (end - ZQTimeSystem::GetSteadyDateTime()) / std::chrono::seconds(1);
    return static_cast<int>(std::max<std::int64_t>(0, seconds));
}

void ZQ_FightLevelParams::CheckAct()
{
    m_ActDataList.clear();
    // Comes before the flag-level test because it is recorded for other levels too.
    FlagScoreMore = ScoreDoubleSecondsLeft() > 0;
    if (!isFlagLevel) return;
    for (const LevelHooks::Collection& event : LevelHooks::collections.Members())
        if (event.isAvailable())
            m_ActDataList.push_back({event.actType, event.countType, event.canDouble && FlagScoreMore});
}

Task<> ZQ_FightLevelParams::CheckFDDD(int worldId, int kitchenId, int level, int star, LevelType lt)
{
    ZQ_DynamicDifficulty& difficulty = ZQ_DynamicDifficulty::Instance();
    if (!difficulty.Enable) co_return;
    // Dropped before the wait, so that neither another level type nor a slow Init leaves the
    // previous level's adjustment in place.
    SetDynamicDifficulty(std::nullopt);
    if (lt != LevelType::Main) co_return;
    co_await difficulty.Init();
    SetDynamicDifficulty(difficulty.GetDDDData(worldId, kitchenId, level, star));
}
