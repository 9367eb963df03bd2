/*
 * Checks and indexes a table whose columns change meaning with the kind. Describe picks the rules
 * for p1 to p10 by kind. CacheData sorts the rows into m_Cfg, a list per kind and key, or into
 * m_Pools, where neighbouring rows form groups. The lookups read these maps, which point into the
 * table, so CacheData must run first and again after the rows change.
 */
#include "level/engine/tables/CF1.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"

void CF1::Describe(Columns& has)
{
    using Kind = Enum_CF1_p;
    const Rule key = Between(1, 99999), seconds = Between(0, 600), percent = Between(0, 100), level = Between(0, 3);
    const Rule device = InTable("CF3"), food = InTable("CF4"), pool = InTable("CF1.p1");

    std::array<Rule, 11> rules; // indexed by column number
    // Entry 0 stays unused, so that the first rule lands at index 1, for p1. A list may hold at
    // most ten rules, or the copy runs past the array.
    const auto columnsAre = [&rules](std::initializer_list<Rule> list) { std::ranges::copy(list, rules.begin() + 1); };
    switch (kind)
    {
    case Kind::DishPriceForDishGoal:
    case Kind::DishPriceForLikeGoal:
    case Kind::FastServeInterval:
    case Kind::FastServePatience: columnsAre({key}); break;
    case Kind::CustomerRefreshDifficulty: columnsAre({key, seconds, seconds, Between(1, 60000)}); break;
    case Kind::FirstCustomerTime: columnsAre({key, seconds}); break;
    case Kind::CustomerSpeed: columnsAre({key, Between(0, 20), Between(0, 20)}); break;
    case Kind::PatienceDifficulty: columnsAre({key, Between(1, 600), percent, percent, ZeroOrOne}); break;
    case Kind::BurnDifficulty: columnsAre({key, Between(1, 600)}); break;
    // By IsFoodIdPool, 250 must be a pool and 1234 a food.
    case Kind::RandomDishPool: columnsAre({key, IsFoodIdPool(p2) ? pool : food, Between(1, 999)}); break;
    case Kind::CustomerPool: columnsAre({key, {}, {}, food, food, food, Between(1, 99), pool, Between(1, 3)}); break;
    case Kind::InitialDeviceLevel:
    case Kind::DeviceMinLevelAfterUnlock: columnsAre({device, level}); break;
    case Kind::InitialFoodLevel:
    case Kind::FoodMinLevelAfterUnlock: columnsAre({food, level}); break;
    case Kind::NewDishStrongGuide:
    case Kind::NewDishWeakGuide:
        columnsAre({InTable("CF2_1.lv"), device, food, TextId, ZeroOrOne, ZeroOrOne, food, ZeroOrOne});
        break;
    default: break; // smart hints
    }

    has.Key("id", id);
    has.Column("p", kind);
    has.Column("p1", p1, rules[1]);
    // A guide step may name a food in p3 instead of a device, so p2 can be left out.
    if (kind == Kind::NewDishStrongGuide || kind == Kind::NewDishWeakGuide)
        has.Optional("p2", p2, rules[2]);
    else
        has.Column("p2", p2, rules[2]);
    has.Optional("p3", p3, rules[3]);
    has.Optional("p4", p4, rules[4]);
    has.Optional("p5", p5, rules[5]);
    has.Optional("p6", p6, rules[6]);
    has.Optional("p7", p7, rules[7]);
    has.Optional("p8", p8, rules[8]);
    has.Optional("p9", p9, rules[9]);
    has.Optional("p10", p10, rules[10]);
}

void CF1::Helper::CacheData()
{
    m_Cfg.clear();
    m_Pools.clear();
    m_LastGroup.clear();
    for (const CF1& row : data) Add(row);
}

void CF1::Helper::Add(const CF1& row)
{
    switch (row.kind)
    {
    case Kind::RandomDishPool:
    case Kind::CustomerPool: return AddToPool(row);
    case Kind::NewDishStrongGuide:
    case Kind::NewDishWeakGuide:
        if (row.Key() < 1) return Log::Warning(Format("CF1 [{0}]数据错误！ID:{1}", NameOf(row.kind), row.id));
        // A level may have several steps, so rows are appended and keep the table's order.
        return m_Cfg[{row.kind, row.Key()}].push_back(&row);
    case Kind::CustomerRefreshDifficulty:
    case Kind::FirstCustomerTime:
    case Kind::CustomerSpeed:
    case Kind::PatienceDifficulty:
    case Kind::BurnDifficulty:
    case Kind::InitialDeviceLevel:
    case Kind::InitialFoodLevel:
    case Kind::DeviceMinLevelAfterUnlock:
    case Kind::FoodMinLevelAfterUnlock:
        // Rows without a key are skipped silently; for equal keys the first row stays.
        if (row.Key() < 1) return;
        if (!m_Cfg.try_emplace({row.kind, row.Key()}, Rows{&row}).second)
            Log::Warning(Format("CF1 [{0}]重复数据！ID:{1},P1:{2}", NameOf(row.kind), row.id, row.Key()));
        return;
    // In these kinds p1 can be a value, such as a price, so the key is 0, as GetCfg expects.
    default:
        if (!m_Cfg.try_emplace({row.kind, 0}, Rows{&row}).second)
            Log::Warning(Format("CF1 重复数据！ID:{0},P1:{1}", row.id, row.Key()));
    }
}

void CF1::Helper::AddToPool(const CF1& row)
{
    if (row.Key() < 1) return;
    Groups& groups = m_Pools[{row.kind, row.Key()}];
    // Inserts only for the kind's first row; later ones still find the previous row's number here.
    const auto [last, isFirst] = m_LastGroup.try_emplace(row.kind, row.Group());
    // The number is compared with the kind's previous row, whatever its pool. Neighbouring rows of
    // one pool with the numbers 1, 1, 2, 1 give groups of 2, 1 and 1 rows.
    if (groups.empty() || last->second != row.Group()) groups.emplace_back();
    groups.back().push_back(&row);
    last->second = row.Group();
}

CF1::Helper::Row CF1::Helper::Find(Kind kind, int key) const
{
    const Rows& rows = RowsOf(kind, key);
    return rows.empty() ? nullptr : rows.front();
}

const CF1::Helper::Rows& CF1::Helper::RowsOf(Kind kind, int key) const
{
    // Static, because a reference to it is returned.
    static const Rows none;
    const auto found = m_Cfg.find({kind, key});
    return found == m_Cfg.end() ? none : found->second;
}

const CF1::Helper::Groups& CF1::Helper::GroupsOf(Kind kind, int key) const
{
    static const Groups none;
    const auto found = m_Pools.find({kind, key});
    return found == m_Pools.end() ? none : found->second;
}

CF1::Helper::Rows CF1::Helper::AllOf(Kind kind) const
{
    Rows rows;
    // Keeps the table's order and leaves out rows that CacheData skipped or found to be
    // duplicates.
    for (const CF1& row : data)
        if (row.kind == kind && Find(kind, row.Key()) == &row) rows.push_back(&row);
    return rows;
}

int CF1::Helper::LevelIn(Kind kind, int id) const
{
    const Row row = Find(kind, id);
    // A missing row can't be told from one whose level is 0.
    return row ? row->Level() : 0;
}
