#include "level/engine/customers/CustomerPlans.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightDataManager.h"

namespace
{
using Groups = CF1::Helper::Groups;

// Pools of dishes, from which orders are drawn. A pool is used up before it begins anew, with the next group of its rows.
class DishPools
{
public:
    DishPools(const ZQ_FightDataManager& run, ZQ_FightConfig& config) : m_config(config)
    {
        for (const CF4& food : config.m_CF4_Food.data)
            if (food.s == 1 && std::ranges::all_of(food.UnlockDeviceList, [&run](int device) {
                    return device < 1 || run.GetDeviceLvById(device) > 0;
                }))
                m_unlocked.insert(food.id);
        config.m_CF4_Food.InitRandomCustomerFood(!m_unlocked.empty(), m_unlocked);
    }

    int Draw(int pool)
    {
        const int food = GetRandomFoodId(pool, 0);
        return food > 0 ? food : GetRandomFoodId(pool, 0);
    }

private:
    struct Entry
    {
        int id, left; // a dish or another pool, and how often it may still be drawn
    };
    struct Pool
    {
        std::size_t group = 0; // that comes next
        std::vector<Entry> foodList;
    };

    int GetRandomFoodId(int poolId, int deep)
    {
        constexpr int Deepest = 20;
        if (deep > Deepest)
        {
            ZQDebug::LogError(Format("GetRandomFoodId 递归深度超过20，poolId:{0}，请检查配置表", poolId));
            return 0;
        }
        std::vector<Entry>& entries = GetFoodPoolCache(poolId);
        if (entries.empty()) return 0;
        while (!entries.empty())
        {
            const auto drawn = entries.begin() + Random::Int(0, static_cast<int>(entries.size()));
            const int id = drawn->id;
            if (--drawn->left < 1) entries.erase(drawn);
            if (const int food = IsFoodIdPool(id) ? GetRandomFoodId(id, deep + 1) : id; food > 0) return food;
        }
        return m_config.m_CF4_Food.GetRandomCustomerFood();
    }

    std::vector<Entry>& GetFoodPoolCache(int poolId)
    {
        Pool& pool = m_pools[poolId];
        const Groups& groups = m_config.m_CF1_Cfg.GetParamFood(poolId);
        if (!pool.foodList.empty() || groups.empty()) return pool.foodList;
        for (const CF1* row : groups[pool.group++ % groups.size()])
            if (IsFoodIdPool(row->p2) || m_unlocked.contains(row->p2)) pool.foodList.push_back({row->p2, row->p3});
        return pool.foodList;
    }

    ZQ_FightConfig& m_config;
    std::set<int> m_unlocked;
    std::map<int, Pool> m_pools;
};

// The rows that say what guests order: first the fixed groups in turn, then the others, each shuffled.
class OrderRows
{
public:
    explicit OrderRows(const ZQ_FightDataManager::Guests& guests) : m_fixed(guests.fixed), m_random(guests.random) {}

    const CF1* Next() // none when there is nothing
    {
        if (m_rows.empty()) Refill();
        if (m_rows.empty()) return nullptr;
        const CF1* row = m_rows.front();
        if (++m_used >= row->p7) // so many guests in a row order the same
        {
            m_rows.pop_front();
            m_used = 0;
        }
        return row;
    }

private:
    void Refill()
    {
        if (m_random && !m_random->empty() && m_nextFixed >= CountOf(m_fixed))
        {
            CF1::Helper::Rows rows = (*m_random)[m_nextRandom++ % m_random->size()];
            Random::Shuffle(rows);
            m_rows.assign(rows.begin(), rows.end());
        }
        else if (CountOf(m_fixed) > 0)
        {
            const CF1::Helper::Rows& rows = (*m_fixed)[m_nextFixed++ % m_fixed->size()];
            m_rows.assign(rows.begin(), rows.end());
        }
    }
    static std::size_t CountOf(const Groups* groups) { return groups ? groups->size() : 0; }

    const Groups *m_fixed, *m_random;
    std::size_t m_nextFixed = 0, m_nextRandom = 0;
    std::deque<const CF1*> m_rows;
    int m_used = 0; // of the first one
};

int CountGuests(const CF2_1& level)
{
    const int count = level.m == Enum_CF2_1_m::TimeMode ? level.m1_Real : 2 * level.m1_Real;
    return std::clamp(count, 100, 300);
}

float SecondsUntilItComes(const CF1& refresh, bool isFirst)
{
    if (isFirst) return static_cast<float>(refresh.p10);
    if (refresh.p4 > 0) return static_cast<float>(refresh.p4) / 1000;
    return Random::Float(static_cast<float>(refresh.p2), static_cast<float>(std::max(refresh.p2, refresh.p3)));
}

std::array<int, 3> ChooseDishes(const CF1& row, DishPools& pools)
{
    std::array<int, 3> dishes{row.p4, row.p5, row.p6};
    for (int i = 0; row.p8 > 0 && i < std::min(row.p9, 3); i++)
    {
        dishes[i] = pools.Draw(row.p8);
        if (dishes[i] < 1) ZQDebug::LogError(Format("GetRandomFoodId [{0}] 未随机到菜品", row.id));
    }
    return dishes;
}

// A sixth of the guests brings a badge, and at least three.
void GiveBadges(std::deque<ZQ_CustomerPlan>& guests)
{
    std::vector<std::size_t> order(guests.size());
    for (std::size_t i = 0; i < order.size(); i++) order[i] = i;
    Random::Shuffle(order);
    order.resize(std::min(order.size(), std::max<std::size_t>(order.size() / 6, 3)));
    for (const std::size_t guest : order) guests[guest].IsEndlessChallenge = true;
}
} // namespace

std::deque<ZQ_CustomerPlan> MakeCustomerPlans(const ZQ_FightDataManager& run, ZQ_FightConfig& config)
{
    const CF2_1& level = run.LevelCfg();
    const auto log = [&](std::string_view what) {
        ZQDebug::LogError(Format("[{0}-{1}-{2}]{3}", config.KitchenId, level.lv, level.s, what));
    };
    if (!run.GetGuests().fixed && !run.GetGuests().random) return {}; // nobody is invited
    DishPools pools(run, config);
    OrderRows rows(run.GetGuests());
    std::deque<ZQ_CustomerPlan> guests;
    for (int index = 1; index <= CountGuests(level); index++)
    {
        const CF1* row = rows.Next();
        if (!row)
        {
            log("无法获取顾客配置信息");
            break;
        }
        const std::array<int, 3> dishes = ChooseDishes(*row, pools);
        if (std::ranges::all_of(dishes, [](int dish) { return dish < 1; }))
            log(Format("顾客没有随机到食物，配置ID:{0}，请检查配置表", row->id));
        else
            guests.push_back({.Index = index,
                              .Foods = dishes,
                              .TimeInUpdate = SecondsUntilItComes(run.GetGuests().refresh, guests.empty()),
                              .Speed = static_cast<float>(row->p3)});
    }
    if (run.GetLevelType() == LevelType::StarChefShow) GiveBadges(guests);
    return guests;
}
