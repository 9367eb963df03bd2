#include "level/engine/customers/ZQ_Customer.h"

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/scene/Node.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/run/ZQ_FightScreen.h"

using Act = CustomerFigure::Act;

namespace
{
ZQ_FightDataManager& Run() { return *TheLevel().FightData(); } // guests live in it

const ZQ_CustomerPosCfg& Room() { return ZQ_FightScreen::CustomerScaleConfig(); }
float PlaceOf(int seat)
{
    return std::array{Room().CPos1_X, Room().CPos2_X, Room().CPos3_X, Room().CPos4_X}.at(seat - 1);
}

float RandomCustomerSpeed()
{
    constexpr float Steps = 20;
    const auto& guests = Run().GetGuests();
    const auto step = static_cast<float>(Random::Int(guests.SpeedMin, guests.SpeedMax));
    return ZQ_Customer::MIN_SPEED + (ZQ_Customer::MAX_SPEED - ZQ_Customer::MIN_SPEED) * step / Steps;
}
} // namespace

ZQ_Customer::ZQ_Customer(const ZQ_CustomerPlan& plan, int id, int seat, const Node* look)
    : m_plan(plan), m_id(id), m_seat(seat), m_XTarget(PlaceOf(seat))
{
    const bool isFromLeft = seat <= 2;
    m_X = isFromLeft ? Room().CInLeft : Room().CInRight;
    m_direction = isFromLeft ? 1 : -1;
    m_Speed = std::clamp(plan.Speed >= 1 ? plan.Speed : RandomCustomerSpeed(), MIN_SPEED, MAX_SPEED);
    if (look) MakeFigure(*look);
    Play(Act::Walk);
}

void ZQ_Customer::MakeFigure(const Node& look)
{
    Node& node = look.Copy(TheLevel().FightMono()->CustomerRoot());
    m_CustomerObject = node.Get<CustomerFigure>();
    if (m_CustomerObject) m_CustomerObject->Init(*this);
    node.SetActive(true);
}

ZQ_Customer::~ZQ_Customer()
{
    if (m_Order) m_Order->GetNode().Destroy();
    if (m_CustomerObject) m_CustomerObject->GetNode().Destroy();
}

void ZQ_Customer::Play(Act act, Action<> completed)
{
    if (m_CustomerObject) m_CustomerObject->Play(act, std::move(completed));
}

bool ZQ_Customer::IsInFight() const
{
    using Status = ZQ_Customer_Status;
    return m_Status == Status::MovingIn || m_Status == Status::WaitingShowOrder || m_Status == Status::WaitingOrder;
}

// ---- time

void ZQ_Customer::OnUpdate(float seconds)
{
    constexpr float UntilItMinds = 0.5f, LongestFarewell = 3;
    switch (m_Status)
    {
    case ZQ_Customer_Status::MovingIn:
        if (Walk(seconds)) SitDown();
        return;
    case ZQ_Customer_Status::WaitingShowOrder:
        m_WaitShowOrderTick += seconds;
        if (m_WaitShowOrderTick > UntilItMinds) m_Status = ZQ_Customer_Status::WaitingOrder;
        return;
    case ZQ_Customer_Status::WaitingOrder: return Wait(seconds);
    case ZQ_Customer_Status::WaitingMovingOut:
        m_WaitMovingOutTick += seconds;
        if (m_WaitMovingOutTick > LongestFarewell) GoOut();
        return;
    case ZQ_Customer_Status::MovingOut:
        if (!Walk(seconds)) return;
        m_IsMoving = false;
        m_Status = ZQ_Customer_Status::WaitDestory;
        return;
    case ZQ_Customer_Status::WaitDestory: return;
    }
}

Vec3 ZQ_Customer::Position() const
{
    constexpr float WhileMovingIn = 5, WhileMovingOut = 10;
    const bool isOnItsWayOut = m_Status == ZQ_Customer_Status::MovingOut || NeedDestory();
    return {m_X, Room().CPos_Y, isOnItsWayOut ? WhileMovingOut : m_IsMoving ? WhileMovingIn : 0};
}

float ZQ_Customer::MoveSpeed() const
{
    constexpr float m_BaseSpeed = 3.6f;
    return m_BaseSpeed * m_Speed;
}

bool ZQ_Customer::Walk(float seconds)
{
    const float step = MoveSpeed() * seconds, left = m_XTarget - m_X;
    m_direction = left < 0 ? -1 : 1;
    const bool isThere = std::abs(left) <= step;
    m_X = isThere ? m_XTarget : m_X + step * static_cast<float>(m_direction);
    return isThere;
}

// ---- at its seat

void ZQ_Customer::SitDown()
{
    constexpr float TooLate = 1;
    if (Run().LevelCfg().m == Enum_CF2_1_m::TimeMode && Run().GetProgress().SecondsLeft < TooLate)
        return OnMovingOut(m_direction > 0 ? Exit::Right : Exit::Left), GoOut();
    m_Status = ZQ_Customer_Status::WaitingShowOrder;
    Run().CustomerStandBy();
    OnShowOrder(CustomerOrder::Appears::Animated);
}

void ZQ_Customer::InitToWaitOrder(float patience)
{
    m_X = m_XTarget;
    m_Status = ZQ_Customer_Status::WaitingOrder;
    Run().CustomerStandBy();
    OnShowOrder(CustomerOrder::Appears::AtOnce);
    m_Patience = patience;
}

void ZQ_Customer::OnShowOrder(CustomerOrder::Appears how)
{
    m_IsMoving = false;
    m_direction = 1;
    m_WaitShowOrderTick = 0;
    m_Patience = m_PatienceMax = static_cast<float>(std::max(1, Run().GetGuests().PatienceSeconds));
    Play(Act::Idle);
    OnIdleIsOver();

    const LevelView* view = TheLevel().FightMono();
    CustomerOrderList* places = view ? view->OrderList() : nullptr;
    m_Order = places ? places->GetOrderByPositionId(m_id, m_seat) : nullptr;
    if (!m_Order) return ZQDebug::LogError(Format("顾客点菜PID:{0}未找到菜单组件", m_seat));
    m_Order->Show(*this, m_plan.Foods, how);
    m_Order->OnUpdatePatience(m_Patience, 1);
}

void ZQ_Customer::Wait(float seconds)
{
    if (!HasWaitingOrder()) return OnLeaveWith(Act::LeaveHappy);
    LosePatience(seconds);
    m_Order->OnUpdatePatience(m_Patience, std::max(0.0f, m_Patience) / m_PatienceMax);
    if (m_Patience >= 0 || !m_Order->HasRequestFood()) return ShowMood(seconds); // the last dish is on its way
    OnLeaveWith(Act::LeaveAngry);
    TheLevel().OnTriggerCondition(Enum_CF2_1_lc::Angry);
}

void ZQ_Customer::LosePatience(float seconds)
{
    constexpr float LongestWay = 5;
    if (m_TriggerPatienceUseItem) m_TriggerPatienceUseItemDelay += seconds;
    if (m_TriggerPatienceUseItemDelay > LongestWay) TriggerPatienceUseItem(false);
    if (!m_TriggerPatienceUseItem) m_Patience -= seconds;
}

void ZQ_Customer::ShowMood(float seconds)
{
    constexpr float AngryBelow = 0.5f;
    const bool wasAngry = std::exchange(m_AngryFlag, m_Patience < AngryBelow * m_PatienceMax);
    if (m_AngryFlag && !wasAngry) Play(Act::Angry);
    if (m_AngryFlag) return;
    if (wasAngry) Play(Act::Happy);
    m_IdleDelayTick -= seconds;
    if (m_IdleDelayTick < 0) PlayRandomIdle();
}

void ZQ_Customer::PlayRandomIdle()
{
    constexpr float LongestIdle = 10;
    m_IdleDelayTick = LongestIdle;
    Play(Act::IdleRandom, {this, &ZQ_Customer::OnIdleIsOver});
}

void ZQ_Customer::OnIdleIsOver() { m_IdleDelayTick = Random::Float(2, 3); }

void ZQ_Customer::TriggerPatienceUseItem(bool isOnItsWay)
{
    m_TriggerPatienceUseItem = isOnItsWay;
    m_TriggerPatienceUseItemDelay = 0;
}

void ZQ_Customer::SetPatience(float seconds, Above full)
{
    const bool isAllowed = full == Above::Allowed || Run().GetGuests().PatienceOverflow;
    m_Patience = isAllowed ? seconds : std::min(seconds, m_PatienceMax);
}

// ---- is served

void ZQ_Customer::ServeFood(ZQ_Food& food)
{
    if (m_Order)
        m_Order->OnServeFood(food);
    else
        ZQDebug::LogError(Format("ZQ_Customer.ServeFood:{0}未找到菜单组件", m_seat));
    food.TriggerServe();
}

void ZQ_Customer::OnServeFood(int foodId, Arrival arrival)
{
    if (!m_Order) return; // it has run out of patience meanwhile
    if (arrival.hasMoreFood) AddPatience(static_cast<float>(Run().GetGuests().PatienceFoodSeconds));
    if (m_Order->HasRequestFood())
        Play(Act::Happy);
    else if (!m_Order->HasRequestFoodOrAnimation())
        OnOrderCompleted(arrival.dish);
    Run().OnTriggerServeFood(foodId, arrival.dish);
}

void ZQ_Customer::OnOrderCompleted(const Node* dish)
{
    if (m_Patience >= static_cast<float>(Run().GetGuests().PatienceGoodSeconds))
    {
        m_Order->OnTriggerServeOrderGood();
        Run().OnTriggerServeFoodGood(dish);
    }
    Run().OnTriggerServeOrderCompleted(m_PatienceMax - m_Patience);
    TheLevel().IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType::CustomersServed);
}

// ---- leaves

void ZQ_Customer::OnLeaveWith(Act farewell)
{
    OnMovingOut(Exit::Any);
    m_Status = ZQ_Customer_Status::WaitingMovingOut;
    if (m_CustomerObject)
        Play(farewell, {this, &ZQ_Customer::GoOut});
    else
        GoOut();
}

void ZQ_Customer::OnLeave()
{
    OnMovingOut(Exit::Any);
    GoOut();
}

void ZQ_Customer::OnMovingOut(Exit exit)
{
    if (m_Order) m_Order->Hide();
    m_Order = nullptr;
    m_IsMoving = false;
    m_WaitMovingOutTick = 0;
    const bool isLeft = exit == Exit::Any ? Random::Int(0, 2) == 0 : exit == Exit::Left;
    m_XTarget = isLeft ? Room().CInLeft : Room().CInRight;
}

void ZQ_Customer::GoOut()
{
    if (m_Status == ZQ_Customer_Status::MovingOut || NeedDestory()) return;
    m_Status = ZQ_Customer_Status::MovingOut;
    m_IsMoving = true;
    Play(Act::Walk);
}

void ZQ_Customer::OnFightEndLeave()
{
    if (m_Status == ZQ_Customer_Status::MovingIn)
    {
        OnMovingOut(m_direction > 0 ? Exit::Right : Exit::Left); // through the room and out again
        GoOut();
    }
    else if (IsInFight())
        OnLeave();
}
