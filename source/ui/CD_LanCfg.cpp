/*
 * Reads a language table from JSON and finds its texts, by id through a map of row positions, or
 * by old id with a search through the rows.
 */
#include "ui/CD_LanCfg.h"

#include "framework/ZQDebug.h"

#include <nlohmann/json.hpp>

#include <algorithm>

bool CD_LanCfg::Helper::LoadJsonFromString(std::string_view json, std::string_view fname)
{
    // Filled apart from m_data, so a failed load leaves the former table in use.
    std::vector<CD_LanCfg> data;
    try
    {
        const auto table = nlohmann::json::parse(json);
        if (!table.is_object() || !table.contains("data")) return ZQDebug::LogError("Get JSON Null!"), false;
        // A row without id or lan throws and fails the whole load; a missing oldid becomes 0.
        for (const auto& row : table["data"]) data.push_back({row.at("id"), row.value("oldid", 0), row.at("lan")});
    }
    catch (const nlohmann::json::exception&)
    {
        return ZQDebug::LogError("JSON Decode Error!"), false;
    }

    m_data = std::move(data);
    m_LanguageCfg.clear();
    // try_emplace keeps the first row of a repeated id.
    for (std::size_t i = 0; i < m_data.size(); i++)
        if (!m_LanguageCfg.try_emplace(m_data[i].id, i).second)
            ZQDebug::LogWarning("CD_LanCfg 语言文件" + std::string(fname) +
                         "，有重复数据！ID:" + std::to_string(m_data[i].id));
    return true;
}

std::string CD_LanCfg::Helper::GetStringById(int id) const
{
    const auto found = m_LanguageCfg.find(id);
    // An unknown id 7 shows as "Lan_7".
    return found == m_LanguageCfg.end() ? "Lan_" + std::to_string(id) : m_data[found->second].lan;
}

const CD_LanCfg* CD_LanCfg::Helper::FindByOldId(int oldid) const
{
    const auto found = std::ranges::find(m_data, oldid, &CD_LanCfg::oldid);
    // Points into m_data, so it holds only until the next successful load.
    return found == m_data.end() ? nullptr : &*found;
}
