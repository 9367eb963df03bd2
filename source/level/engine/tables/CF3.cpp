/*
 * Indexes device rows by id and level, keeping the first of any duplicates, and falls back to
 * lower levels in lookups.
 */
#include "level/engine/tables/CF3.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "framework/core/ZQDebug.h"

void CF3::Helper::CacheData()
{
    m_Cfg.clear();
    for (const CF3& row : data)
        if (!m_Cfg.try_emplace({row.id, row.lv}, &row).second)
            Log::Warning(Format("CF3 重复数据！ID:{0},{1}", row.id, row.GetKey()));
}

const CF3* CF3::Helper::GetDeviceByIdLv(int id, int lv) const
{
    // With rows for levels 1 and 3, asking for 2 finds level 3 above it and steps back to 1; the
    // id test rejects another device's row.
    const auto above = m_Cfg.upper_bound({id, lv});
    if (above != m_Cfg.begin() && std::prev(above)->first.first == id) return std::prev(above)->second;
    ZQDebug::LogError(Format("设备ID:{0} 等级:{1} 未找到对应的配置！", id, lv));
    return nullptr;
}
