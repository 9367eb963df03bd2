/*
 * Decides which arrivals of a run are special customers. UpdateSpecialCustomerList draws a queue
 * of ids, and GetRandomSpecialCustomerId hands out the front one when a rising chance hits. The
 * queue belongs to this object, while the templates sit in one shared holder. An id is handed out
 * only if its template is loaded, and a failed LoadSpecialCustomerPrefab empties the queue, so the
 * draw comes before the load.
 */
#include "level/engine/customers/ZQ_FightSpecialCustomer.h"

#include "engine/assets/Assets.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/scene/Template.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/tables/CF0_7.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"

namespace
{
// Once loaded, they stay for all later runs.
struct SpecialTemplates
{
    std::shared_ptr<const Template> SpecialCustomerHolder;
    const ZQ_AssetsPrefab* SpecialCustomerPrefabs = nullptr; // a component of the holder
};
} // namespace

void ZQ_FightSpecialCustomer::UpdateSpecialCustomerList(const CF0_7& chances, std::string_view level)
{
    CurrentPercent = StartPercent;
    CustomerSpecialList.clear();
    if (const int roll = Random::Int(0, 100); roll > chances.specialPercent)
        return ZQDebug::LogWarning(
            Format("[特殊顾客][{0}] 随机未触发({1} > {2})", level, roll, chances.specialPercent));
    const int count = Random::Int(chances.leastSpecial, chances.mostSpecial + 1);
    if (count < 1)
        return ZQDebug::LogWarning(
            Format("[特殊顾客][{0}] 随机数量为0 ({1} -> {2})", level, chances.leastSpecial, chances.mostSpecial));

    // Ids are drawn with replacement, so one can come twice. The loop's test for an empty table
    // keeps it from drawing out of nothing.
    const std::vector<int>& all = chances.SpecialCustomerIdList();
    while (!all.empty() && Count() < count) CustomerSpecialList.push_back(*Random::rules.Item(all));
}

bool ZQ_FightSpecialCustomer::LoadSpecialCustomerPrefab()
{
    auto& [holder, prefabs] = Singletons::The<SpecialTemplates>();
    // After a failed load the holder stays null, so the next call tries again.
    if (!holder) holder = Assets::LoadTemplate("Assets/Duviriz/RidurovOzaze/FightSpecialCustomer.prefab");
    prefabs = holder ? holder->Root().Get<ZQ_AssetsPrefab>() : nullptr;
    if (prefabs) return true;
    ZQDebug::LogError(holder ? "Get ZQ_AssetsPrefab from FightSpecialCustomer.prefab Failed!"
                             : "Load FightSpecialCustomer.prefab Failed!");
    CustomerSpecialList.clear();
    return false;
}

int ZQ_FightSpecialCustomer::GetRandomSpecialCustomerId(int customerCount, bool isOneInRoom)
{
    constexpr int FirstSpecial = 5, PercentAfterOne = 40;
    if (customerCount < FirstSpecial || isOneInRoom || CustomerSpecialList.empty()) return 0;
    // The chance rises at each roll, hit or miss: 50, 60, 70 and so on. An arrival turned away by
    // the line above does not raise it.
    if (Random::Int(0, 100) >= std::exchange(CurrentPercent, CurrentPercent + AddPercent)) return 0;
    const int id = CustomerSpecialList.front();
    // Without a template the id stays at the front of the queue, and the arrival is an ordinary
    // one.
    if (!GetRandomSpecialCustomerPrefab(id)) return 0;
    CustomerSpecialList.pop_front();
    CurrentPercent = PercentAfterOne;
    return id;
}

const Node* ZQ_FightSpecialCustomer::GetRandomSpecialCustomerPrefab(int id)
{
    const ZQ_AssetsPrefab* prefabs = Singletons::The<SpecialTemplates>().SpecialCustomerPrefabs;
    const auto prefab = prefabs ? prefabs->GetPrefab(std::to_string(id)) : nullptr;
    return prefab ? &prefab->Root() : nullptr;
}
