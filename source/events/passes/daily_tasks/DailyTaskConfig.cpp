#include "events/passes/daily_tasks/DailyTaskConfig.h"

#include "framework/database/ZQKVDataBase.h"

namespace
{
std::string ObtainedKey(int id) { return DailyTaskConfig::DailyTaskAwardObtainPrefix + std::to_string(id); }

void WriteObtained(int id, bool isObtained)
{
    if (ZQKVDataBase* store = DailyTaskConfig::taskStore()) store->WriteBool(ObtainedKey(id), isObtained);
}
} // namespace

bool DailyTaskConfig::IsRewardAvailable() const { return weeklyScore() >= taget; }

bool DailyTaskConfig::IsAwardObtained() const
{
    const ZQKVDataBase* store = DailyTaskConfig::taskStore();
    return store && store->ReadBool(ObtainedKey(id));
}

void DailyTaskConfig::SetAwardObtained() const { WriteObtained(id, true); }
void DailyTaskConfig::ResetAwardStatus() const { WriteObtained(id, false); }
