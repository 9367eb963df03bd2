#include "level/engine/customers/CustomerPlans.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightDataManager.h"

namespace
{
using Groups = CF1::Helper::Groups;

// The pools that random dishes are drawn from. A pool is used up before it is refilled with its next group of rows.
class DishPools
{
public:
    DishPools(const ZQ_FightDataManager& run, ZQ_FightConfig& config) : m_config(config)
    {
        for (const CF4& food : config.m_CF4_Food.data)
            if (food.isDish == 1 && std::ranges::all_of(food.UnlockDeviceList, [&run](int device) {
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
    struct ZQFoodPoolItem
    {
        int foodId; // or the id of another pool
        int count;  // draws left
    };
    struct ZQFoodPoolCache
    {
        std::size_t group = 0; // the next one to load
        std::vector<ZQFoodPoolItem> foodList;
    };

    int GetRandomFoodId(int poolId, int depth)
    {
        constexpr int MaxDepth = 20;
        if (depth > MaxDepth)
        {
            ZQDebug::LogError(Format("GetRandomFoodId 递归深度超过20，poolId:{0}，请检查配置表", poolId));
            return 0;
        }
        std::vector<ZQFoodPoolItem>& entries = GetFoodPoolCache(poolId);
        if (entries.empty()) return 0;
        while (!entries.empty())
        {
            const auto drawn = entries.begin() + Random::Int(0, static_cast<int>(entries.size()));
            const int id = drawn->foodId;
            if (--drawn->count < 1) entries.erase(drawn);
            if (const int food = IsFoodIdPool(id) ? GetRandomFoodId(id, depth + 1) : id; food > 0) return food;
        }
        return m_config.m_CF4_Food.GetRandomCustomerFood();
    }

    std::vector<ZQFoodPoolItem>& GetFoodPoolCache(int poolId)
    {
        ZQFoodPoolCache& pool = m_pools[poolId];
        const Groups& groups = m_config.m_CF1_Cfg.GetParamFood(poolId);
        if (!pool.foodList.empty() || groups.empty()) return pool.foodList;
        for (const CF1* row : groups[pool.group++ % groups.size()])
            if (const int id = row->DishOrPool(); IsFoodIdPool(id) || m_unlocked.contains(id))
                pool.foodList.push_back({id, row->Servings()});
        return pool.foodList;
    }

    ZQ_FightConfig& m_config;
    std::set<int> m_unlocked;
    std::map<int, ZQFoodPoolCache> m_pools;
};

// Yields the customer rows: first the fixed groups in order, then the random groups in a cycle, each shuffled.
class OrderRows
{
public:
    explicit OrderRows(const ZQ_FightDataManager& run) : m_fixed(run.CfgMode3()), m_random(run.CfgMode4()) {}

    const CF1* Next() // null when there are no rows
    {
        if (m_rows.empty()) Refill();
        if (m_rows.empty()) return nullptr;
        const CF1* row = m_rows.front();
        if (++m_used >= row->Customers())
        {
            m_rows.pop_front();
            m_used = 0;
        }
        return row;
    }

private:
    void Refill()
    {
        if (!m_random.empty() && m_nextFixed >= m_fixed.size())
        {
            CF1::Helper::Rows rows = m_random[m_nextRandom++ % m_random.size()];
            Random::Shuffle(rows);
            m_rows.assign(rows.begin(), rows.end());
        }
        else if (!m_fixed.empty())
        {
            const CF1::Helper::Rows& rows = m_fixed[m_nextFixed++ % m_fixed.size()];
            m_rows.assign(rows.begin(), rows.end());
        }
    }

    const Groups &m_fixed, &m_random;
    std::size_t m_nextFixed = 0, m_nextRandom = 0;
    std::deque<const CF1*> m_rows;
    int m_used = 0; // customers made from the first row
};

int QueueLength(const CF2_1& level)
{
    const int count = level.m == Enum_CF2_1_m::TimeMode ? level.m1_Real : 2 * level.m1_Real;
    return std::clamp(count, 100, 300);
}

float ArrivalDelay(const CF1& arrivals, bool isFirst)
{
    if (isFirst) return arrivals.FirstDelay();
    return arrivals.FixedDelay() > 0 ? arrivals.FixedDelay()
                                     : Random::Float(arrivals.LeastDelay(), arrivals.MostDelay());
}

std::array<int, 3> ChooseDishes(const CF1& row, DishPools& pools)
{
    std::array<int, 3> dishes = row.Dishes();
    for (int i = 0; i < row.DishesFromPool(); i++)
    {
        dishes[i] = pools.Draw(row.DishPool());
        if (dishes[i] < 1) ZQDebug::LogError(Format("GetRandomFoodId [{0}] 未随机到菜品", row.id));
    }
    return dishes;
}

// Just under a sixth of the customers carry a badge, and at least three.
void GiveBadges(std::deque<ZQ_CustomerPlan>& customers)
{
    constexpr double Share = 0.166666;
    const auto badges = static_cast<std::size_t>(static_cast<double>(customers.size()) * Share);
    std::vector<ZQ_CustomerPlan*> chosen;
    for (ZQ_CustomerPlan& customer : customers) chosen.push_back(&customer);
    Random::Shuffle(chosen);
    chosen.resize(std::min(chosen.size(), std::max<std::size_t>(badges, 3)));
    for (ZQ_CustomerPlan* customer : chosen) customer->IsEndlessChallenge = true;
}
} // namespace

std::deque<ZQ_CustomerPlan> OnInitRandomCustomer(const ZQ_FightDataManager& run, ZQ_FightConfig& config)
{
    const CF2_1& level = run.LevelCfg();
    if (run.CfgMode3().empty() && run.CfgMode4().empty()) return {}; // a level with preset customers only
    DishPools pools(run, config);
    OrderRows rows(run);
    std::deque<ZQ_CustomerPlan> customers;
    for (int index = 1; index <= QueueLength(level); index++)
    {
        const CF1* row = rows.Next();
        if (!row)
        {
            ZQDebug::LogError(Format("无法获取顾客配置信息[{0}-{1}-{2}]", config.KitchenId, level.lv, level.s));
            break;
        }
        const std::array<int, 3> dishes = ChooseDishes(*row, pools);
        if (std::ranges::all_of(dishes, [](int dish) { return dish < 1; }))
            ZQDebug::LogError(Format("[{0}-{1}-{2}-{3}]顾客没有随机到食物，配置ID:{4}，请检查配置表", config.WorldId,
                                     config.KitchenId, level.lv, level.s, row->id));
        else
            customers.push_back({.Index = index,
                                 .Foods = dishes,
                                 .TimeInUpdate = ArrivalDelay(run.CfgMode2(), customers.empty()),
                                 .Speed = row->WalkingSpeed()});
    }
    if (!customers.empty())
        ZQDebug::Log(Format("首个顾客时间：[{0}-{1}-{2}] {3}秒", config.KitchenId, level.lv, level.s,
                            run.CfgMode2().FirstDelay()));
    if (run.GetLevelType() == LevelType::StarChefShow) GiveBadges(customers);
    return customers;
}
