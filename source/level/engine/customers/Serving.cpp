// What guests pay for what they get, and how that brings the level's goal nearer.

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

using Goal = Enum_CF2_1_t;
using Sound = Enum_CD11_Sounds_gt;
using DailyTask = Enum_DailyTaskConfig_TaskType;

std::vector<ZQ_Customer*> ZQ_FightDataManager::GetCustomerListForServeFood(int foodId) const
{
    std::vector<ZQ_Customer*> guests;
    for (const auto& guest : m_CustomerListInFight)
        if (guest->WantFood(foodId)) guests.push_back(guest.get());
    std::ranges::stable_sort(guests, {}, &ZQ_Customer::Patience);
    return guests;
}

// ---- earned

void ZQ_FightDataManager::OnTriggerServeFood(int foodId, const Node* dish)
{
    TheLevel().IncreaseNumberOfTaskCompletions(DailyTask::DishesMade);
    if (m_LevelCfg.t == Goal::ServeDishes)
    {
        m_progress.BasicCoin += m_prices.Food;
        Earn(1, dish);
        ZQKitchenSoundsManager::Play(Sound::DishCollected);
    }
    else if (m_LevelCfg.t == Goal::EarnCoins)
    {
        const int price = GetFoodPriceById(foodId);
        m_progress.BasicCoin += price;
        Earn(price, dish);
        if (IsUsingItem(Item::DoubleProfit)) EarnAtOnce(price);
        ZQKitchenSoundsManager::Play(Sound::CoinGained);
    }
}

void ZQ_FightDataManager::OnTriggerServeFoodGood(const Node* dish)
{
    if (m_LevelCfg.t != Goal::EarnLikes) return;
    m_progress.BasicCoin += m_prices.Good;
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

void ZQ_FightDataManager::Earn(int value, const Node* from)
{
    m_progress.ReachedWithFlying += value;
    const auto land = [run = Ref<ZQ_FightDataManager>(this), value] {
        if (run) run->m_progress.Reached += value;
    };
    const LevelView* view = TheLevel().FightMono();
    if (LevelTargetBar* bar = view ? view->TargetBar() : nullptr)
        bar->AddFlyTarget(from, land);
    else
        land();
}

void ZQ_FightDataManager::EarnAtOnce(int value)
{
    m_progress.ReachedWithFlying += value;
    m_progress.Reached += value;
}

// ---- prices

int ZQ_FightDataManager::GetFoodPriceById(int id) const
{
    Bill bill{.dish = id};
    return PriceOf(id, bill, 0);
}

int ZQ_FightDataManager::PriceOf(int id, Bill& bill, int deep) const
{
    constexpr int Deepest = 10;
    if (deep > Deepest)
    {
        ZQDebug::LogError(Format("ZQ_FightConfig.GetFoodPriceById,餐厅{0}的[{1}]食物[{2}]价格查询递归错误！",
                                 m_config->KitchenId, bill.dish, id));
        return 0;
    }
    const CF4* food = m_config->GetFoodCfgById(id);
    if (!food) return 0;

    int price = 0;
    for (const int part : food->MergeFoodList)
        if (part != id && part != bill.dish) price += PriceOf(part, bill, deep + 1);
    if (!food->MergeFoodList.empty()) return price;

    if (!bill.paid.insert(id).second) return 0;
    const int lv = GetFoodLvById(id);
    return lv == 3 ? food->p3 : lv == 2 ? food->p2 : food->p1;
}

// ---- for lessons

ZQ_Food* ZQ_FightDataManager::FindFood(int id) const
{
    ZQ_Food* best = nullptr;
    for (const auto& device : m_DeviceList)
        for (const ZQ_DeviceTool* slot : device->FindToolsHaveFood(id))
        {
            ZQ_Food* food = slot->GetFood();
            if (!food->FoodObject()) continue;
            if (food->CanCooking2()) return food;
            if (!best || food->Cooking2Progress() > best->Cooking2Progress()) best = food;
        }
    return best;
}
