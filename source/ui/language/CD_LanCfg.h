#pragma once

#include "engine/tables/Columns.h"
#include "framework/assets/JsonLoader.h"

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

// The texts of the current language. Loading a file fills `data`; lookups use what was cached from it.
class CD_LanCfg::Helper : public JsonLoader<CD_LanCfg>
{
public:
    static Helper& DataInstance() { return Singletons::The<Helper>(); }

    // Of two texts with one id the first is kept. `fname` is for the warning about that.
    void CacheLanCfg(std::string_view fname);    // replaces the cached texts
    void CacheAddLanCfg(std::string_view fname); // adds to them
    void ClearData() { m_LanguageCfg.clear(); }

    std::string GetStringById(int id) const; // "Lan_" and the id for a missing text, so that it shows on screen

    // asleep
    const CD_LanCfg* FindByOldId(int oldid) const;

private:
    std::unordered_map<int, std::string> m_LanguageCfg;
};
