#include "config/CD0_GConfig_Helper.h"

#include "engine/base/Log.h"

namespace
{
using Key = Enum_CD0_GConfig_k;

// What names a row among those of its key.
enum class Named {
    ByKey,     // there is one such row
    ByP1,      // a number: an item, a world
    ByP1Text,  //
    ByP1AndP2, // a world's kitchen
    ByNothing  // all are kept
};
enum class Repeated { IsLogged, IsFine };

std::pair<Named, Repeated> RuleOf(Key k)
{
    switch (k)
    {
    case Key::WorldLevelConfig:
    case Key::PropList:
    case Key::PropUnlockLevel: return {Named::ByP1, Repeated::IsLogged};
    case Key::RemoteStorageKey: return {Named::ByP1Text, Repeated::IsLogged};
    case Key::OpenYachtKitchen_Id: return {Named::ByP1Text, Repeated::IsFine};
    case Key::OpenDiningCarKitchen_World1_Kitchen2:
    case Key::OpenSeasonKitchen_World1_Kitchen2:
    case Key::OpenEndlessChallengeKitchen_World1_Kitchen2: return {Named::ByP1AndP2, Repeated::IsFine};
    case Key::S_PropState:
    case Key::S_PropCount:
    case Key::PropPrice: return {Named::ByNothing, Repeated::IsFine};
    default: return {Named::ByKey, Repeated::IsLogged};
    }
}

bool AreSame(const CD0_GConfig& a, const CD0_GConfig& b, Named named)
{
    switch (named)
    {
    case Named::ByKey: return true;
    case Named::ByP1: return a.p1_vint() == b.p1_vint();
    case Named::ByP1Text: return a.p1 == b.p1;
    case Named::ByP1AndP2: return a.p1 == b.p1 && a.p2 == b.p2;
    case Named::ByNothing: break;
    }
    return false;
}

void LogRepeated(const CD0_GConfig& row)
{
    std::string message = "CD0_GConfig 重复数据！ID:" + std::to_string(row.id);
    message += row.k == Key::WorldLevelConfig ? ",P1:" + std::to_string(row.p1_vint()) : ",k:" + NameOf(row.k);
    if (row.k == Key::RemoteStorageKey) message += ",p1:" + row.p1;
    Log::Warning(message);
}
} // namespace

int CD0_Item::Count() const { return countOf(Enum_CD0_GConfig_data{id}); }

void CD0_GConfig_Helper::CacheGConfig(std::shared_ptr<const TableAsset<CD0_GConfig>> table)
{
    m_table = std::move(table);
    m_CachedGConfigs.clear();
    for (const CD0_GConfig& row : m_table->data)
    {
        if (row.k == Key::RemoteStorageKey && row.p1.empty()) continue;
        const auto [named, repeated] = RuleOf(row.k);
        Rows& rows = m_CachedGConfigs[row.k];
        if (std::ranges::any_of(rows, [&, named = named](auto* other) { return AreSame(row, *other, named); }))
        {
            if (repeated == Repeated::IsLogged) LogRepeated(row);
            continue;
        }
        rows.push_back(&row);
        if (row.k == Key::OpenSeasonKitchen_World1_Kitchen2) m_FightKitchenDic.insert(row.p2_vint());
    }
}

const CD0_GConfig* CD0_GConfig_Helper::GetCD0_GConfigByK(Key k) const
{
    const Rows& rows = RowsOf(k);
    return rows.empty() || RuleOf(k).first != Named::ByKey ? nullptr : rows[0];
}

int CD0_GConfig_Helper::GetCfgP1ValueByK(Key k) const
{
    const CD0_GConfig* row = GetCD0_GConfigByK(k);
    return row ? row->p1_vint() : 0;
}

int CD0_GConfig_Helper::Get_NewWorldId() const
{
    constexpr int FirstOne = 10001;
    const CD0_GConfig* row = GetCD0_GConfigByK(Key::LatestEnabledWorldId);
    return row ? row->p1_vint() : FirstOne;
}

std::vector<CD0_Item> CD0_GConfig_Helper::GetUserOwendPropsList() const
{
    using Item = Enum_CD0_GConfig_data;
    const auto runsByItself = [](Item item) {
        return (item >= Item::UltraCookerUnlimited && item <= Item::AutoServingUnlimited) ||
               item == Item::UnlimitedEnergyOneMinute;
    };
    std::vector<CD0_Item> owned;
    for (const CD0_GConfig* row : RowsOf(Key::PropList))
    {
        const CD0_Item item{row->p1_vint(), row->p2_vint(), row->p3_vint()};
        if (!runsByItself(Item{item.id}) && item.Count() > 0) owned.push_back(item);
    }
    return owned;
}

const CD0_GConfig_Helper::Rows& CD0_GConfig_Helper::RowsOf(Key k) const
{
    static const Rows none;
    const auto found = m_CachedGConfigs.find(k);
    return found == m_CachedGConfigs.end() ? none : found->second;
}

const CD0_GConfig* CD0_GConfig_Helper::Find(Key k, int p1) const
{
    const Rows& rows = RowsOf(k);
    const auto found = std::ranges::find(rows, p1, [](const CD0_GConfig* row) { return row->p1_vint(); });
    return found == rows.end() ? nullptr : *found;
}
