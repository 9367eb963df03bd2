/*
 * Compares the week's stored score with a row's taget, and reads whether its award was taken.
 */
#include "events/passes/daily_tasks/DailyTaskConfig.h"

#include "events/passes/daily_tasks/DailyTaskDataManager.h"

bool DailyTaskConfig::IsRewardAvailable() const
{
    return DailyTaskDataManager::Instance().GetCurrentUserScore() >= taget;
}

bool DailyTaskConfig::IsAwardObtained() const
{
    return DailyTaskDataManager::Instance().GetDataBase().ReadBool(ObtainedKey());
}
