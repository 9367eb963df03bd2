#include "ui/language/CD_LanCfg.h"

#include "engine/base/Format.h"
#include "engine/tables/Table.h"
#include "framework/core/ZQDebug.h"

#include <algorithm>

bool CD_LanCfg::Helper::LoadJsonFromString(std::string_view json, std::string_view fname)
{
    TableAsset<CD_LanCfg> table;
    if (!table.Read(fname, json)) return false;
    m_data = std::move(table.data);
    m_LanguageCfg.clear();
    for (std::size_t i = 0; i < m_data.size(); i++)
        if (!m_LanguageCfg.try_emplace(m_data[i].id, i).second)
            ZQDebug::LogWarning(Format("CD_LanCfg 语言文件{0}，有重复数据！ID:{1}", fname, m_data[i].id));
    return true;
}

std::string CD_LanCfg::Helper::GetStringById(int id) const
{
    const auto found = m_LanguageCfg.find(id);
    return found == m_LanguageCfg.end() ? "Lan_" + std::to_string(id) : m_data[found->second].lan;
}

const CD_LanCfg* CD_LanCfg::Helper::FindByOldId(int oldid) const
{
    const auto found = std::ranges::find(m_data, oldid, &CD_LanCfg::oldid);
    return found == m_data.end() ? nullptr : &*found;
}
