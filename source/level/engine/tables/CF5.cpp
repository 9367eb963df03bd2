/*
 * Warns about a recipe id that an earlier row already has; both rows stay in the table.
 */
#include "level/engine/tables/CF5.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"

#include <set>

void CF5::Helper::CacheData()
{
    std::set<int> ids;
    for (const CF5& row : data)
        if (!ids.insert(row.id).second) Log::Warning(Format("CF5 重复数据！ID:{0}", row.id));
}
