#include "level/engine/customers/CustomerQueue.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/customers/CustomerPlans.h"
#include "level/engine/run/ZQ_FightDataManager.h"
#include "level/engine/tables/CF0_7.h"

void CustomerQueue::Fill(const ZQ_FightDataManager& run, ZQ_FightConfig& config)
{
    const int world = config.WorldId, kitchen = config.KitchenId, lv = run.LevelCfg().lv;
    const CF0_7* row = CF0_7::Helper::DataInstance().GetCustomerConfigById(world, kitchen);
    CustomerList = row ? row->CustomerIdList : std::vector<int>{};
    if (CustomerList.empty())
        ZQDebug::LogError(Format("当前餐厅没有配置顾客数据[{0}-{1}-{2}-{3}]", world, kitchen, lv, run.LevelCfg().s));

    m_fastServePatience = run.CustomerOrderTriggerPatience();
    m_fastServeDelay = static_cast<float>(run.LevelCfg().fastServeDelay);
    m_fastServeCoolDown = run.CustomerOrderTriggerCD();
    m_CustomerListWaitingFight = OnInitRandomCustomer(run, config);
    DrawSpecialCustomers(run);
}

void CustomerQueue::DrawSpecialCustomers(const ZQ_FightDataManager& run)
{
    const int world = run.Config().WorldId, kitchen = run.Config().KitchenId, lv = run.LevelCfg().lv;
    const std::string level = Format("{0}-{1}-{2}", world, kitchen, lv);
    if (run.LevelCfg().hasSpecialCustomers != 1) return ZQDebug::Log(Format("当前餐厅没有开启特殊顾客[{0}]", level));
    const CF0_7* chances = CF0_7::Helper::DataInstance().GetSpecialCustomerConfigById(world, kitchen, lv);
    if (!chances) return ZQDebug::LogWarning(Format("当前餐厅没有配置特殊顾客数据[{0}]", level));

    m_special.UpdateSpecialCustomerList(*chances, level);
    if (m_special.Count() == 0) return ZQDebug::LogWarning(Format("当前餐厅没有加载到特殊顾客数据[{0}]", level));
    m_special.LoadSpecialCustomerPrefab();
    ZQDebug::LogWarning(Format("当前餐厅加载到特殊顾客数据[{0}] -> {1}", level, m_special.Count()));
}

// ---- spawning

// A customer who is leaving no longer holds its seat.
void CustomerQueue::ResetAvailablePositionList(const Room& room)
{
    m_AvailablePositionList = {1, 2, 3, 4};
    for (const auto& customer : room)
        if (customer->IsInFight()) std::erase(m_AvailablePositionList, customer->OrderPositionID());
}

bool CustomerQueue::OnUpdateSpawn(Room& room, float seconds)
{
    constexpr float QuietStart = 1;
    ResetAvailablePositionList(room);
    const int freeSeats = static_cast<int>(m_AvailablePositionList.size());
    m_CustomerUpdateDelay += seconds;
    if (m_CustomerUpdateDelay <= QuietStart || freeSeats == 0 || m_CustomerListWaitingFight.empty()) return false;

    ZQ_CustomerPlan& next = m_CustomerListWaitingFight.front();
    const bool comesAtOnce = m_CurrentCreateCustomerCount > 0 && OnCheckCreateNextCustomer(room, seconds);
    next.TimeInUpdate -= seconds;
    if (next.TimeInUpdate >= 0 && !comesAtOnce) return false;
    OnNextCustomerIn(room, next, m_AvailablePositionList[Random::Int(0, freeSeats)]);
    m_CustomerListWaitingFight.pop_front();
    return true;
}

bool CustomerQueue::OnCheckCreateNextCustomer(const Room& room, float seconds)
{
    constexpr float LongestEmpty = 0.5f;
    if (m_TriggerNextCustomer && (m_TriggerNextCustomerTick -= seconds) < 0)
    {
        m_TriggerNextCustomer = false;
        m_TriggerNextCustomerTickTimer = m_fastServeCoolDown;
        return true;
    }
    const bool isOccupied = std::ranges::any_of(room, [](const auto& customer) {
        return customer->IsInFight() || customer->Status() == ZQ_Customer_Status::WaitingMovingOut;
    });
    m_WaitNextCustomerTimer = isOccupied ? 0 : m_WaitNextCustomerTimer + seconds;
    if (m_WaitNextCustomerTimer <= LongestEmpty) return false;
    m_WaitNextCustomerTimer = 0;
    return true;
}

void CustomerQueue::OnTriggerServeOrderCompleted(float patienceUsed)
{
    constexpr float RestOfTheLevel = 999; // one slow order turns the trigger off
    if (m_TriggerNextCustomerTickTimer > 0) return;
    m_TriggerNextCustomerTickTimer = RestOfTheLevel;
    if (patienceUsed >= m_fastServePatience || m_fastServeDelay == 0) return;
    m_TriggerNextCustomer = true;
    m_TriggerNextCustomerTick = m_fastServeDelay;
}

// ---- entering

ZQ_Customer& CustomerQueue::OnNextCustomerIn(Room& room, const ZQ_CustomerPlan& plan, int seat)
{
    m_CurrentCreateCustomerCount++;
    const int id = RandomCustomerId(room, plan);
    return *room.emplace_back(std::make_unique<ZQ_Customer>(plan, id, seat));
}

// Prefers an id that isn't in the room yet.
int CustomerQueue::RandomCustomerId(const Room& room, const ZQ_CustomerPlan& plan)
{
    if (CustomerList.empty()) ZQDebug::LogError("[顾客数据未正确加载]CustomerList.Count<1");
    const bool mayBeSpecial = plan.Index > 0;
    const bool isSpecialInRoom = std::ranges::any_of(
        room, [](const auto& customer) { return ZQ_FightSpecialCustomer::IsSpecial(customer->Id()); });
    if (const int id =
            mayBeSpecial ? m_special.GetRandomSpecialCustomerId(m_CurrentCreateCustomerCount, isSpecialInRoom) : 0)
        return id;

    std::vector<int> others = CustomerList;
    for (const auto& customer : room)
        if (const auto same = std::ranges::find(others, customer->Id()); same != others.end()) others.erase(same);
    const std::vector<int>& from = others.empty() ? CustomerList : others;
    return from.empty() ? 0 : *Random::rules.Item(from);
}
