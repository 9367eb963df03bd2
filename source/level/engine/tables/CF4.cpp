/*
 * Reads food rows, indexes them by id and keeps a pool of dishes from which a random one can be
 * drawn. CacheData must run before GetFoodById, and InitRandomCustomerFood before
 * GetRandomCustomerFood, which otherwise finds an empty pool and yields 0.
 */
#include "level/engine/tables/CF4.h"

#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"

void CF4::Describe(Columns& has)
{
    const Rule food = InTable("CF4"), price = Between(1, 999);
    has.Key("id", id);
    has.Column("s", isDish, ZeroOrOne);
    has.Optional("d", burnsTo, food);
    has.Column("t", isDiscardable, ZeroOrOne);
    has.Optional("p1", prices[0], price);
    has.Optional("p2", prices[1], price);
    has.Optional("p3", prices[2], price);
    has.Column("cef", effect);
    has.Optional("r", MergeFoodList, food);
    has.Optional("u", UnlockDeviceList, InTable("CF3"));
    // Only a dish needs a scale from 0.1 to 5; `isDish` is read above so that it can decide this.
    has.Column("us", iconScale, isDish ? Between(0.1, 5) : Rule{});
    has.Optional("cs", sound);
    has.Column("cs1", loopsSound, ZeroOrOne);
    has.Column("ri", suffixes);
    has.Optional("e01", e01);
    has.Optional("e02", e02);
}

void CF4::Helper::CacheData()
{
    m_Cfg.clear();
    for (CF4& row : data)
    {
        // Sorting changes the row itself, so parts listed as 30, 10, 20 are 10, 20, 30 from here
        // on.
        std::ranges::sort(row.MergeFoodList);
        if (!m_Cfg.try_emplace(row.id, &row).second) Log::Warning(Format("CF4 重复数据！ID:{0}", row.id));
    }
}

const CF4* CF4::Helper::GetFoodById(int id) const
{
    const auto found = m_Cfg.find(id);
    if (found != m_Cfg.end()) return found->second;
    ZQDebug::LogError(Format("食物ID:{0} 未找到对应的配置！", id));
    return nullptr;
}

void CF4::Helper::InitRandomCustomerFood(bool haveFoodUnlock, const std::set<int>& foodUnlock)
{
    m_CustomerFood.clear();
    // With `haveFoodUnlock` false the set is ignored; with it true, an empty set leaves no dish.
    for (const CF4& row : data)
        if (row.isDish == 1 && (!haveFoodUnlock || foodUnlock.contains(row.id))) m_CustomerFood.push_back(row.id);
}

int CF4::Helper::GetRandomCustomerFood() const
{
    return m_CustomerFood.empty() ? 0 : *Random::rules.Item(m_CustomerFood);
}
