#include "level/engine/customers/CustomerQueue.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/customers/CustomerPlans.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/tables/CF0_7.h"

void CustomerQueue::Fill(const ZQ_FightDataManager& run, ZQ_FightConfig& config)
{
    const int world = config.WorldId, kitchen = config.KitchenId, lv = run.LevelCfg().lv;
    const CF0_7::Helper& table = CF0_7::Helper::DataInstance();
    const CF0_7* looks = table.GetCustomerConfigById(world, kitchen);
    CustomerList = looks ? looks->CustomerIdList : std::vector<int>{};
    if (CustomerList.empty())
        ZQDebug::LogError(Format("当前餐厅没有配置顾客数据[{0}-{1}-{2}-{3}]", world, kitchen, lv, run.LevelCfg().s));

    const auto& guests = run.GetGuests();
    m_fastWithin = guests.OrderTriggerPatience;
    m_fastServeDelay = static_cast<float>(run.LevelCfg().h12);
    m_fastServeInterval = guests.OrderTriggerCD;
    m_CustomerListWaitingFight = MakeCustomerPlans(run, config);

    if (run.LevelCfg().sc != 1) return;
    if (const CF0_7* chances = table.GetSpecialCustomerConfigById(world, kitchen, lv))
        m_special.UpdateSpecialCustomerList(*chances);
    else
        ZQDebug::LogWarning(Format("当前餐厅没有配置特殊顾客数据[{0}-{1}-{2}]", world, kitchen, lv));
}

// ---- the next one

bool CustomerQueue::LetIn(Room& room, float seconds)
{
    constexpr float Settling = 1;
    std::array<int, 4> seats; // the free ones
    int free = 0;
    for (const int seat : {1, 2, 3, 4})
        if (std::ranges::none_of(
                room, [seat](const auto& guest) { return guest->IsInFight() && guest->OrderPositionID() == seat; }))
            seats[free++] = seat;
    m_CustomerUpdateDelay += seconds;
    if (m_CustomerUpdateDelay <= Settling || free == 0 || m_CustomerListWaitingFight.empty()) return false;

    ZQ_CustomerPlan& next = m_CustomerListWaitingFight.front();
    const bool comesAtOnce = m_CurrentCreateCustomerCount > 0 && OnCheckCreateNextCustomer(room, seconds);
    next.TimeInUpdate -= seconds;
    if (next.TimeInUpdate >= 0 && !comesAtOnce) return false;
    Welcome(room, next, seats[Random::Int(0, free)]);
    m_CustomerListWaitingFight.pop_front();
    return true;
}

bool CustomerQueue::OnCheckCreateNextCustomer(const Room& room, float seconds)
{
    constexpr float LongestEmpty = 0.5f;
    if (m_TriggerNextCustomer && (m_TriggerNextCustomerTick -= seconds) < 0)
    {
        m_TriggerNextCustomer = false;
        m_TriggerNextCustomerTickTimer = m_fastServeInterval;
        return true;
    }
    const bool isSomebodyThere = std::ranges::any_of(room, [](const auto& guest) {
        return guest->IsInFight() || guest->Status() == ZQ_Customer_Status::WaitingMovingOut;
    });
    m_WaitNextCustomerTimer = isSomebodyThere ? 0 : m_WaitNextCustomerTimer + seconds;
    if (m_WaitNextCustomerTimer <= LongestEmpty) return false;
    m_WaitNextCustomerTimer = 0;
    return true;
}

void CustomerQueue::OnTriggerServeOrderCompleted(float patienceUsed)
{
    constexpr float NoMoreInThisLevel = 999; // one slow order, and guests keep to their own pace
    if (m_TriggerNextCustomerTickTimer > 0) return;
    m_TriggerNextCustomerTickTimer = NoMoreInThisLevel;
    if (patienceUsed >= m_fastWithin || m_fastServeDelay == 0) return;
    m_TriggerNextCustomer = true;
    m_TriggerNextCustomerTick = m_fastServeDelay;
}

// ---- who it is

ZQ_Customer& CustomerQueue::Welcome(Room& room, const ZQ_CustomerPlan& plan, int seat)
{
    int id = RandomCustomerId(room, plan);
    const Node* look = FindLook(id);
    m_CurrentCreateCustomerCount++;
    return *room.emplace_back(std::make_unique<ZQ_Customer>(plan, id, seat, look));
}

int CustomerQueue::RandomCustomerId(const Room& room, const ZQ_CustomerPlan& plan)
{
    const bool mayBeSpecial = plan.Index > 0;
    const bool isSpecialThere =
        std::ranges::any_of(room, [](const auto& guest) { return ZQ_FightSpecialCustomer::IsSpecial(guest->Id()); });
    if (const int id =
            mayBeSpecial ? m_special.GetRandomSpecialCustomerId(m_CurrentCreateCustomerCount, isSpecialThere) : 0)
        return id;

    std::vector<int> others = CustomerList;
    for (const auto& guest : room)
        if (const auto same = std::ranges::find(others, guest->Id()); same != others.end()) others.erase(same);
    const std::vector<int>& from = others.empty() ? CustomerList : others;
    return from.empty() ? 0 : from[Random::Int(0, static_cast<int>(from.size()))];
}

// Who has none, gets another one's.
const Node* CustomerQueue::FindLook(int& id) const
{
    const LevelView* view = ZQ_FightManager::Instance().FightMono();
    if (!view || !view->CustomerRoot()) return nullptr;
    if (const Node* look = view->GetCustomerById(id)) return look;
    ZQDebug::LogError(Format("找不到顾客的Prefab，Id={0}", id));
    return view->GetRandomCustomer(id);
}
