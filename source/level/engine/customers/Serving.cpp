// What served dishes earn: coins, and progress towards the goal.

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

using Goal = Enum_CF2_1_t;
using Sound = Enum_CD11_Sounds_gt;
using DailyTask = Enum_DailyTaskConfig_TaskType;

std::vector<ZQ_Customer*> ZQ_FightDataManager::GetCustomerListForServeFood(int foodId) const
{
    std::vector<ZQ_Customer*> customers;
    for (const auto& customer : m_CustomerListInFight)
        if (customer->WantFood(foodId)) customers.push_back(customer.get());
    std::ranges::stable_sort(customers, {}, &ZQ_Customer::Patience);
    return customers;
}

// ---- earnings

void ZQ_FightDataManager::OnTriggerServeFood(int foodId, const Node* dish)
{
    TheLevel().IncreaseNumberOfTaskCompletions(DailyTask::DishesMade);
    if (LevelTargetBar* bar = m_FightMono ? m_FightMono->TargetBar() : nullptr) bar->CountPlate();
    if (m_LevelCfg.t == Goal::ServeDishes)
    {
        m_progress.BasicCoin += _cookPriceFood;
        Earn(1, dish);
        ZQKitchenSoundsManager::Play(Sound::DishCollected);
    }
    else if (m_LevelCfg.t == Goal::EarnCoins)
    {
        const bool isDoubled = IsUsingItem(Item::DoubleProfit);
        const int price = GetFoodPriceById(foodId) + (isDoubled ? 0 : _cookPriceExAdd);
        m_progress.BasicCoin += price;
        Earn(price, dish);
        if (isDoubled) EarnAtOnce(price);
        ZQKitchenSoundsManager::Play(Sound::CoinGained);
    }
}

void ZQ_FightDataManager::OnTriggerServeFoodGood(const Node* dish)
{
    if (m_LevelCfg.t != Goal::EarnLikes) return;
    m_progress.BasicCoin += _cookPriceGood;
    Earn(1, dish);
    ZQKitchenSoundsManager::Play(Sound::CustomerLike);
    TheLevel().IncreaseNumberOfTaskCompletions(DailyTask::LikesEarned);
}

void ZQ_FightDataManager::OnTriggerServeOrderCompleted(float patienceUsed)
{
    m_queue.OnTriggerServeOrderCompleted(patienceUsed);
}

void ZQ_FightDataManager::OnTriggerComboCoin(int coin)
{
    m_progress.CoinCombo += coin;
    if (m_LevelCfg.t == Goal::EarnCoins) EarnAtOnce(IsUsingItem(Item::DoubleProfit) ? 2 * coin : coin);
}

// Earnings that are still flying land afterwards, at their single value.
void ZQ_FightDataManager::OnDoubleCoin() { EarnAtOnce(m_progress.Reached); }

void ZQ_FightDataManager::Earn(int value, const Node* from)
{
    m_progress.ReachedWithFlying += value;
    const auto land = [run = Ref<ZQ_FightDataManager>(this), value] {
        if (run) run->m_progress.Reached += value;
    };
    if (LevelTargetBar* bar = m_FightMono ? m_FightMono->TargetBar() : nullptr)
        bar->AddFlyTarget(from, land);
    else
        land();
}

void ZQ_FightDataManager::EarnAtOnce(int value)
{
    m_progress.ReachedWithFlying += value;
    m_progress.Reached += value;
}

int ZQ_FightDataManager::GetActDataCount(ZQ_FightActType actType) const
{
    const auto entry = std::ranges::find(m_ActDataList, actType, &ZQ_FightActData::ActType);
    return entry == m_ActDataList.end() ? 0 : (*entry)->RealCount;
}

// ---- prices

int ZQ_FightDataManager::GetFoodPriceById(int id) const
{
    Bill bill{.dish = id};
    return PriceOf(id, bill, 0);
}

int ZQ_FightDataManager::PriceOf(int id, Bill& bill, int depth) const
{
    constexpr int MaxDepth = 10;
    if (depth > MaxDepth)
    {
        ZQDebug::LogError(Format("ZQ_FightConfig.GetFoodPriceById,餐厅{0}的[{1}]食物[{2}]价格查询递归错误！",
                                 m_config->KitchenId, bill.dish, id));
        return 0;
    }
    const CF4* food = m_config->GetFoodCfgById(id);
    if (!food)
    {
        ZQDebug::LogError(Format("ZQ_FightConfig.GetFoodPriceById,餐厅{0}的[{1}]食物[{2}]合成配置信息未找到",
                                 m_config->KitchenId, bill.dish, id));
        return 0;
    }

    int price = 0;
    for (const int part : food->MergeFoodList)
        if (part != id && part != bill.dish) price += PriceOf(part, bill, depth + 1);
    if (!food->MergeFoodList.empty()) return price;

    if (const CF9::Helper* scripts = m_config->VisualConfig())
        if (const auto special = scripts->GetVisualSubFoodSpecialPrice(*this, id, bill.paid)) return *special;
    if (!bill.paid.insert(id).second) return 0;
    return food->PriceAt(GetFoodLvById(id));
}
