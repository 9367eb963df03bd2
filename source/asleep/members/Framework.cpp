/*
 * Reads, lists and copies entries of the key-value store, changes timers, works out timestamps
 * within a week, empties the object pool and saves pictures of nodes. The timer functions look the
 * timer up by its id and do nothing if there is none. The week functions count Sunday as day 7.
 */
#include "engine/base/Log.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/system/Files.h"
#include "framework/core/ZQObjectPool.h"
#include "framework/database/ZQKVBlock.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/scene/ZQGameObjectExtensions.h"
#include "framework/scene/ZQSnapShotUtil.h"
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
    // The records come in the order of m_keys; sorting puts them in the order of their addresses.
    std::ranges::sort(records, {}, &ZQKVRecord::Address);
    return records;
}

void ZQKVDataBase::WriteRecord(std::string_view key, const ZQKVDataBase& dataBase, const ZQKVRecord& rc)
{
    if (key.empty()) return;
    // The value is read from the other database under the record's own key and stored here under
    // `key`, so the copy can have a new name. If no value is found, nothing is written.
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
    // The bool adds 1 on a Sunday, which so belongs to the following week's number: in week 10 it
    // asks for week 11.
    return GetWeekendTimeStamp(GetWeekOfYear() + isSunday);
}

Camera* ZQGameObjectExtensions::GetCurrentSceneCamera()
{
    Camera* main = Camera::Main();
    return main ? main : GetComponentInScene<Camera>();
}

std::string ZQTimeSystem::GetWeekSomeDayTiemStamp(int week, int day)
{
    // On day 3 of week 10, day 1 of week 11 is 1 - 3 + 7 = 5 days ahead; an earlier day gives a
    // negative number. Both weeks have to be of the same year, as only their numbers are compared.
    const int daysAhead = day - GetCurrentDateTime().DayOfWeek() + 7 * (week - GetWeekOfYear());
    return std::to_string(GetTodayTimeStamp() + daysAhead * SecondsPerDay);
}

bool ZQTimeSystem::DayOfWeekRange(int day1, int day2)
{
    const int today = GetCurrentDateTime().DayOfWeek();
    // Both ends count. The range doesn't wrap around: 6 to 1 matches no day.
    return today >= day1 && today <= day2;
}

void ZQObjectPool::OnDestory()
{
    // The exchange empties m_spares before the first node is destroyed, so the pool doesn't offer
    // a node that is on its way out. Nodes that are already gone are skipped.
    for (const Ref<Node>& spare : std::exchange(m_spares, {}))
        if (spare) spare->Destroy();
}

std::vector<std::uint8_t> ZQKVDataBase::ReadBytes(std::string_view id, std::vector<std::uint8_t> defaultValue) const
{
    const std::optional<ZQKVRecord> record = Find(id, ZQKVDataType::t_Bytes);
    auto bytes = record ? record->ReadBytes() : std::nullopt;
    // Stored but empty bytes count as missing and give the default. Both branches are lvalues, so
    // the move saves a copy.
    return std::move(bytes && !bytes->empty() ? *bytes : defaultValue);
}

bool ZQSnapShotUtil::SnapShotToFile(const Camera& targetCamera, const Node& targetObject, const std::string& filePath,
                                    std::span<const SpriteRenderer* const> cullingBoxRenders)
{
    const std::optional<Rect> frame = SpriteRenderer::BoundsBelow(targetObject, Node::Which::Active, cullingBoxRenders);
    PicturePainter painter;
    if (frame) Drawing::DrawAlone(painter, targetCamera, targetObject, *frame, DesiredHeight);
    if (painter.Width() > 0 && painter.Height() > 0) return painter.SavePng(filePath);
    Log::Error("No snapshot of " + targetObject.Path() + ": it has no visible sprites");
    return false;
}

std::optional<std::string> ZQSnapShotUtil::ReadFileData(const std::string& filePath) { return Files::Read(filePath); }
