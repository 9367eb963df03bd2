/*
 * Checks a task's target against the player's score and keeps a flag per task id that says whether
 * its award was taken.
 */
#include "config/tables/DailyTaskConfig.h"

#include "framework/ZQKVDataBase.h"
#include "player/PlayerSources.h"

namespace
{
std::string Obtained(int id) { return "DailyTaskAwardObtainPrefix_" + std::to_string(id); }

void WriteObtained(int id, bool isObtained)
{
    // Without a store the write is dropped, and IsAwardObtained then answers false.
    if (ZQKVDataBase* store = PlayerSources::Instance().dailyTaskStore()) store->WriteBool(Obtained(id), isObtained);
}
} // namespace

bool DailyTaskConfig::IsRewardAvailable() const { return PlayerSources::Instance().dailyTaskScore() >= taget; }

bool DailyTaskConfig::IsAwardObtained() const
{
    const ZQKVDataBase* store = PlayerSources::Instance().dailyTaskStore();
    return store && store->ReadBool(Obtained(id));
}

void DailyTaskConfig::SetAwardObtained() const { WriteObtained(id, true); }
void DailyTaskConfig::ResetAwardStatus() const { WriteObtained(id, false); }
