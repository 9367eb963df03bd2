#pragma once

#include "engine/tables/Columns.h"

#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

// One text of the game in one language: a row of Assets/Duviriz/CDLan/CD9_Lan_….json.
struct CD_LanCfg
{
    int id = 0, oldid = 0;
    std::string lan;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("oldid", oldid);
        has.Column("lan", lan);
    }

    class Helper;
};

// All texts of the language that the game speaks.
class CD_LanCfg::Helper
{
public:
    // False when this is no language table: then the texts stay what they were. `fname` is for the log.
    bool LoadJsonFromString(std::string_view json, std::string_view fname);

    std::string GetStringById(int id) const; // "Lan_" and the id when there is none, for all to see
    const CD_LanCfg* FindByOldId(int oldid) const;
    const std::vector<CD_LanCfg>& Rows() const { return m_data; }

private:
    std::vector<CD_LanCfg> m_data;
    std::unordered_map<int, std::size_t> m_LanguageCfg; // where the row of an id is
};
