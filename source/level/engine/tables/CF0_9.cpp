/*
 * Indexes the rows by world, kitchen, level and star, all of which must match, as Get has no
 * fallback. Of duplicate rows the first is kept and the later ones are reported.
 */
#include "level/engine/tables/CF0_9.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"

void CF0_9::Helper::CacheData()
{
    m_Cfg.clear();
    for (const CF0_9& row : data)
        if (!m_Cfg.try_emplace({row.world, row.kitchen, row.level, row.star}, &row).second)
            Log::Warning(
                Format("CF0_9 重复数据！ID:{0},{1}_{2}_{3}_{4}", row.id, row.world, row.kitchen, row.level, row.star));
}

const CF0_9* CF0_9::Helper::Get(int worldId, int kitchenId, int level, int star) const
{
    const auto found = m_Cfg.find({worldId, kitchenId, level, star});
    return found == m_Cfg.end() ? nullptr : found->second;
}
