/*
 * Keeps the texts in a map by id, built from the rows that the loader left in `data`. A file must
 * therefore be loaded before it is cached.
 */
#include "ui/language/CD_LanCfg.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"

#include <algorithm>

void CD_LanCfg::Helper::CacheLanCfg(std::string_view fname)
{
    ClearData();
    CacheAddLanCfg(fname);
}

void CD_LanCfg::Helper::CacheAddLanCfg(std::string_view fname)
{
    // An id that is already cached keeps its text, even if it came from an earlier file.
    for (const CD_LanCfg& row : data)
        if (!m_LanguageCfg.try_emplace(row.id, row.lan).second)
            ZQDebug::LogWarning(Format("CD_LanCfg 语言文件{0}，有重复数据！ID:{1}", fname, row.id));
}

std::string CD_LanCfg::Helper::GetStringById(int id) const
{
    const auto found = m_LanguageCfg.find(id);
    return found == m_LanguageCfg.end() ? "Lan_" + std::to_string(id) : found->second;
}

// Searches the loaded rows one by one, not the cache. The result points into `data`, so don't keep
// it across a load.
const CD_LanCfg* CD_LanCfg::Helper::FindByOldId(int oldid) const
{
    const auto found = std::ranges::find(data, oldid, &CD_LanCfg::oldid);
    return found == data.end() ? nullptr : &*found;
}
