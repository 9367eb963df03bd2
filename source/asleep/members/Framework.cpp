#include "framework/database/ZQKVBlock.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/time/ZQTimeSystem.h"

#include <algorithm>
#include <array>
#include <cstdio>

void ZQKVBlock::DeleteBlock()
{
    m_state = ZQKVBlockState::Empty;
    m_stream->WriteZeros(AddressOf(m_index), DATA_START_ADDR);
    ClearBlock();
}

std::vector<ZQKVRecord> ZQKVDataBase::GetRecordsList() const
{
    std::vector<ZQKVRecord> records;
    for (const auto& [key, record] : m_keys) records.push_back(record);
    std::ranges::sort(records, {}, &ZQKVRecord::Address);
    return records;
}

void ZQKVDataBase::WriteRecord(std::string_view key, const ZQKVDataBase& dataBase, const ZQKVRecord& rc)
{
    if (key.empty()) return;
    if (const std::optional<ZQKVValue> value = dataBase.ReadValue(rc.ReadKey().value_or(""))) WriteValue(key, *value);
}

void ZQTimeSystem::UpdateCountdown(int timerID, std::int64_t interval)
{
    if (Timer* timer = Find(timerID)) timer->TimeCount = interval;
}

void ZQTimeSystem::PauseCountdown(int timerID)
{
    if (Timer* timer = Find(timerID)) timer->isPaused = true;
}

void ZQTimeSystem::ResumeCountdown(int timerID)
{
    if (Timer* timer = Find(timerID)) timer->isPaused = false;
}

std::string ZQTimeSystem::GetWeekendTimeStamp()
{
    const bool isSunday = GetCurrentDateTime().DayOfWeek() == 7;
    return GetWeekendTimeStamp(GetWeekOfYear() + isSunday);
}
