/*
 * Draws a queue of special guests for a level and then decides, guest by guest, whether the next
 * one in it comes. The list has to be updated first, as an empty queue gives 0 each time; the
 * loaded template tells whether an id has a figure.
 */
#include "level/engine/ZQ_FightSpecialCustomer.h"

#include "engine/base/Random.h"
#include "framework/ZQAsyncLoader.h"
#include "framework/ZQDebug.h"
#include "level/engine/CF0_7.h"

Task<> ZQ_FightSpecialCustomer::UpdateSpecialCustomerList(const CF0_7& chances)
{
    CustomerSpecialList.clear();
    const bool areNone = Random::Int(0, 100) > chances.p4 || chances.CustomerIdList.empty();
    // The upper bound is excluded, hence the + 1: p5 = 1 and p6 = 3 draw one to three ids, and the
    // same id can come twice.
    for (int n = areNone ? 0 : Random::Int(chances.p5, chances.p6 + 1); n > 0; n--)
        CustomerSpecialList.push_back(
            chances.CustomerIdList[Random::Int(0, static_cast<int>(chances.CustomerIdList.size()))]);
    if (CustomerSpecialList.empty()) co_return;

    SpecialCustomerPrefabs =
        co_await ZQAsyncLoader::LoadAssetAsync<Template>("Assets/Duviriz/RidurovOzaze/FightSpecialCustomer.prefab");
    if (!SpecialCustomerPrefabs) ZQDebug::LogError("Load FightSpecialCustomer.prefab Failed!");
}

int ZQ_FightSpecialCustomer::GetRandomSpecialCustomerId(int customerCount, bool isOneThere)
{
    constexpr int Earliest = 5, AddPercent = 10, PercentAfterOne = 40;
    if (customerCount < Earliest || isOneThere || CustomerSpecialList.empty()) return 0;
    // Each roll raises the chance of the next by 10, even a failed one. After a success it is set
    // to 40, so the following rolls have 40, 50, 60.
    const int percent = std::exchange(CurrentPercent, CurrentPercent + AddPercent);
    const int id = CustomerSpecialList.front();
    if (Random::Int(0, 100) >= percent || !GetRandomSpecialCustomerPrefab(id)) return 0;
    CustomerSpecialList.pop_front();
    CurrentPercent = PercentAfterOne;
    return id;
}

const Node* ZQ_FightSpecialCustomer::GetRandomSpecialCustomerPrefab(int id) const
{
    return SpecialCustomerPrefabs ? SpecialCustomerPrefabs->Root().Child(std::to_string(id)) : nullptr;
}
