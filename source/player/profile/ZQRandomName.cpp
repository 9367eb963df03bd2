/*
 * Loads the table of ready-made names, sorts it into four lists by user and language, and draws
 * random rows from them.
 */
#include "player/profile/ZQRandomName.h"

#include "config/AddressableAssetManager.h"
#include "engine/base/Random.h"

PLUG_IN(RandomNames) { RegisterTables<CDRN>(); }

void ZQRandomName::Init() { Init(Assets::LoadText(AddressableAssetManager::AddressOf("CDRN")).value_or("")); }

void ZQRandomName::Init(std::string_view data)
{
    CDRN::Helper& loader = CDRN::Helper::DataInstance();
    if (loader.LoadJsonFromString(data, "CDRN")) ParseDataList(loader.data);
}

void ZQRandomName::ParseDataList(std::span<const CDRN> ds)
{
    // Emptied first, so that loading again replaces the names instead of doubling them.
    m_List_CN_AI = m_List_CN_User = m_List_EN_AI = m_List_EN_User = {};
    for (const CDRN& row : ds)
    {
        // Only Player counts as a player; None falls to the opponents. Likewise,
        // TraditionalChinese goes to the EN lists.
        const bool isPlayer = row.t == Enum_CDRN_t::Player;
        if (row.l == Enum_CDRN_l::Chinese)
            (isPlayer ? m_List_CN_User : m_List_CN_AI).push_back(row);
        else
            (isPlayer ? m_List_EN_User : m_List_EN_AI).push_back(row);
    }
}

const CDRN* ZQRandomName::GetRandomCDRN(const List& list) { return Random::rules.Item(list); }
