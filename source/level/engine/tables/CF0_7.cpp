/*
 * Binds one row layout to several kinds of data and indexes the rows by kind, world, kitchen and
 * level. CacheData has to run before the getters, which only read its map, and again whenever the
 * rows change, since the map points into them. The getters try the most specific place first and
 * then wider ones.
 */
#include "level/engine/tables/CF0_7.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "level/engine/tables/LevelType.h"

void CF0_7::Describe(Columns& has)
{
    using Kind = Enum_CF0_7_t;
    has.Key("id", id);
    has.Column("t", kind);
    // The kind decides which members p3 to p6 bind to: 10 in p3 is Combo3 in a combo row, but the
    // level in other rows.
    const bool isCombo = kind == Kind::ComboDefault || kind == Kind::ComboKitchen;
    const Rule coins = Between(0, 999), customer = kind == Kind::SpecialCustomer ? Between(900, 999) : InTable("CF0_6");

    const bool isEventWorld =
        world == static_cast<int>(LevelType::Season) || world == static_cast<int>(LevelType::Yacht);
    has.Optional("p1", world, isEventWorld ? Rule{} : InTable("MapWorldConfig"));
    has.Optional("p2", kitchen, InTable("MapKitchenConfig.kitchen"));
    has.Column("p3", isCombo ? Combo3 : level, isCombo ? coins : Between(0, 99));
    has.Column("p4", isCombo ? Combo4 : specialPercent, isCombo ? coins : Between(0, 100));
    has.Column("p5", isCombo ? Combo5 : leastSpecial, isCombo ? coins : Between(0, 99));
    has.Column("p6", isCombo ? FoodPrice : mostSpecial, isCombo ? coins : Between(leastSpecial, 99));
    has.Column("p7", GoodPrice, coins);
    has.Optional("p8", p8);
    has.Optional("p9", p9);
    has.Optional("s1", CustomerIdList, customer);
    has.Optional("s2", s2);
    has.Optional("s3", s3);
    has.Optional("s4", s4);
    has.Optional("s5", s5);
}

void CF0_7::Helper::CacheData()
{
    m_Cfg.clear();
    for (const CF0_7& row : data)
    {
        std::string_view what;
        Place place{row.kind, row.world, row.kitchen, 0};
        switch (row.kind)
        {
        case Enum_CF0_7_t::Undefined: continue;
        case Enum_CF0_7_t::CustomerDefault:
        // Defaults ignore the world and kitchen columns, and a later row replaces an earlier one
        // without a warning.
        case Enum_CF0_7_t::ComboDefault: m_Cfg[{row.kind, 0, 0, 0}] = &row; continue;
        case Enum_CF0_7_t::CustomerKitchen: what = "顾客配置"; break;
        case Enum_CF0_7_t::ComboKitchen: what = "连击配置"; break;
        case Enum_CF0_7_t::SpecialCustomer:
            what = "特殊顾客配置";
            // Only this kind is told apart by level; the others keep 0, the value their getters
            // look for.
            std::get<3>(place) = row.level;
            break;
        }
        // The first row of a place stays.
        if (!m_Cfg.try_emplace(place, &row).second) Log::Warning(Format("[{0}]CF0_7 重复数据！ID:{1}", what, row.id));
    }
}

const CF0_7* CF0_7::Helper::GetComboConfig(int worldId, int kitchenId) const
{
    const CF0_7* own = Find({Enum_CF0_7_t::ComboKitchen, worldId, kitchenId, 0});
    return own ? own : Find({Enum_CF0_7_t::ComboDefault, 0, 0, 0});
}

const CF0_7* CF0_7::Helper::GetCustomerConfigById(int worldId, int kitchenId) const
{
    const CF0_7* own = Find({Enum_CF0_7_t::CustomerKitchen, worldId, kitchenId, 0});
    return own ? own : Find({Enum_CF0_7_t::CustomerDefault, 0, 0, 0});
}

const CF0_7* CF0_7::Helper::GetSpecialCustomerConfigById(int worldId, int kitchenId, int level) const
{
    constexpr Enum_CF0_7_t Kind = Enum_CF0_7_t::SpecialCustomer;
    // For world 2, kitchen 3, level 7 the places tried are (2,3,7), (2,3,0) and (2,0,0). No
    // default spans all worlds, so the result can be null.
    for (const Place& place :
         {Place{Kind, worldId, kitchenId, level}, {Kind, worldId, kitchenId, 0}, {Kind, worldId, 0, 0}})
        if (const CF0_7* row = Find(place)) return row;
    return nullptr;
}

const CF0_7* CF0_7::Helper::Find(const Place& place) const
{
    const auto found = m_Cfg.find(place);
    return found == m_Cfg.end() ? nullptr : found->second;
}
