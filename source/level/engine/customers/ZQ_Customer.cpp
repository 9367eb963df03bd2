/*
 * Runs one customer's visit as a state machine. OnUpdate takes the customer to its seat, shows the
 * order, drains patience while dishes are missing, then plays a leave animation and walks it to an
 * entrance, where it is marked for removal. Dishes arrive from outside that loop, through the
 * bubble's call to OnServeFood; the next update finds nothing left to wait for and sends the
 * customer off happy. Entrances and seats are shared by all customers, so InitPos has to run
 * before the first one is constructed. The states advance even without a figure or a bubble.
 */
#include "level/engine/customers/ZQ_Customer.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/scene/Node.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/run/ZQ_FightScreen.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

using Act = CustomerFigure::Act;

namespace
{
ZQ_FightDataManager& Run() { return *TheLevel().FightData(); } // it owns the customers, so it exists

// The entrances and seats of the running level.
struct RoomPositions
{
    float CustomerInLeft = -11.7f, CustomerInRight = 10.2f;
    float CustomerPosition1_X = -3.5f, CustomerPosition2_X = -1.7f, CustomerPosition3_X = 0.2f, CustomerPosition4_X = 2;
    float CustomerPosition_Y = 1;
};
RoomPositions& Positions() { return Singletons::The<RoomPositions>(); }

// Any number other than 2, 3 or 4 gets the first seat.
float SeatX(int seat)
{
    switch (seat)
    {
    case 2: return Positions().CustomerPosition2_X;
    case 3: return Positions().CustomerPosition3_X;
    case 4: return Positions().CustomerPosition4_X;
    default: return Positions().CustomerPosition1_X;
    }
}

void PlayPatiencePropEffects(Enum_CD0_GConfig_data item, Node& bar)
{
    constexpr float EffectSeconds = 1;
    const bool isCake = item == Enum_CD0_GConfig_data::Cake;
    const LevelView* level = TheLevel().FightMono();
    if (!level || (!isCake && item != Enum_CD0_GConfig_data::Candy)) return;
    level->PlayEffectOnce(isCake ? "eff_heart" : "eff_star2", bar, EffectSeconds);
    level->PlayEffectOnce("eff_face", bar, EffectSeconds);
    if (isCake) ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::CakeActive);
}
} // namespace

void ZQ_Customer::InitPos()
{
    const ZQ_CustomerPosCfg& cfg = ZQ_FightScreen::CustomerScaleConfig();
    // Filled by position, so the values must stay in the order in which RoomPositions declares its
    // fields.
    Positions() = {cfg.CInLeft, cfg.CInRight, cfg.CPos1_X, cfg.CPos2_X, cfg.CPos3_X, cfg.CPos4_X, cfg.CPos_Y};
}

ZQ_Customer::ZQ_Customer(const ZQ_CustomerPlan& plan, int id, int seat)
    : m_plan(plan), m_id(id), m_seat(seat), m_XTarget(SeatX(seat))
{
    const bool isFromRight = seat == 3 || seat == 4;
    m_X = isFromRight ? Positions().CustomerInRight : Positions().CustomerInLeft;
    m_direction = isFromRight ? -1 : 1;
    // The clamp covers a planned factor as well as a drawn one: 1.5 becomes 1.25, while 0.8 counts
    // as unset and is drawn.
    m_Speed = std::clamp(plan.Speed >= 1 ? plan.Speed : Run().RandomCustomerSpeed(), MIN_SPEED, MAX_SPEED);
    CreateView();
}

// A customer whose template is missing takes a random one, and that one's id.
void ZQ_Customer::CreateView()
{
    const LevelView* level = TheLevel().FightMono();
    if (!level || !level->CustomerRoot()) return;
    const Node* original = level->GetCustomerById(m_id);
    if (!original)
    {
        ZQDebug::LogError(Format("找不到顾客的Prefab，Id={0}", m_id));
        original = level->GetRandomCustomer(m_id);
    }
    if (!original) return ZQDebug::LogError(Format("找不到顾客的Prefab，Id={0}", m_id));
    Node& node = original->Copy(level->CustomerRoot());
    m_CustomerObject = node.Get<CustomerFigure>();
    if (m_CustomerObject) m_CustomerObject->Init(*this);
    node.SetActive(true);
}

ZQ_Customer::~ZQ_Customer()
{
    // Only a customer destroyed before it leaves still holds a bubble, because OnMovingOut lets go
    // of it.
    if (m_Order) m_Order->GetNode().Destroy();
    if (m_CustomerObject) m_CustomerObject->GetNode().Destroy();
}

void ZQ_Customer::Play(Act act, Action<> completed)
{
    // Without a figure `completed` is dropped and does not run, so nothing may depend on it alone.
    if (m_CustomerObject) m_CustomerObject->Play(act, std::move(completed));
}

bool ZQ_Customer::IsInFight() const
{
    using Status = ZQ_Customer_Status;
    return m_Status == Status::Init || m_Status == Status::MovingIn || m_Status == Status::WaitingShowOrder ||
           m_Status == Status::WaitingOrder;
}

// ---- updates

void ZQ_Customer::OnUpdate(float seconds)
{
    constexpr float UntilPatienceRuns = 0.5f, LongestLeaveAnimation = 3;
    switch (m_Status)
    {
    case ZQ_Customer_Status::Init:
        Play(Act::Walk);
        m_Status = ZQ_Customer_Status::MovingIn;
        return;
    case ZQ_Customer_Status::MovingIn:
        if (Walk(seconds)) SitDown();
        return;
    case ZQ_Customer_Status::WaitingShowOrder:
        m_WaitShowOrderTick += seconds;
        if (m_WaitShowOrderTick > UntilPatienceRuns) m_Status = ZQ_Customer_Status::WaitingOrder;
        return;
    case ZQ_Customer_Status::WaitingOrder: return UpdateWaitingOrder(seconds);
    case ZQ_Customer_Status::WaitingMovingOut:
        m_WaitMovingOutTick += seconds;
        // Fallback for a leave animation whose end is not reported in time.
        if (m_WaitMovingOutTick > LongestLeaveAnimation) StartWalkingOut();
        return;
    case ZQ_Customer_Status::MovingOut:
        if (!Walk(seconds)) return;
        m_IsMoving = false;
        m_Status = ZQ_Customer_Status::WaitDestory;
        return;
    case ZQ_Customer_Status::WaitDestory: return;
    }
}

void ZQ_Customer::OnResume()
{
    if (m_CustomerObject) m_CustomerObject->OnResume();
}

Vec3 ZQ_Customer::Position() const
{
    constexpr float WhileMovingIn = 5, WhileMovingOut = 10;
    const bool isLeaving = m_Status == ZQ_Customer_Status::MovingOut || NeedDestory();
    // Leaving is tested first because m_IsMoving is also true on the way out, and would give 5
    // instead of 10.
    return {m_X, Positions().CustomerPosition_Y, isLeaving ? WhileMovingOut : m_IsMoving ? WhileMovingIn : 0};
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
    // Arrival is tested before the step, so the customer lands exactly on its target instead of
    // swinging around it. At factor 1, a frame of 0.1 seconds covers 0.36 units; with 0.2 left it
    // snaps to the target.
    const bool isThere = std::abs(left) <= step;
    m_X = isThere ? m_XTarget : m_X + step * static_cast<float>(m_direction);
    return isThere;
}

// ---- at its seat

void ZQ_Customer::SitDown()
{
    constexpr float TooLate = 1;
    // In the last second of a timed level the customer neither sits down nor orders, and
    // CustomerStandBy is not called for it.
    if (Run().LevelCfg().m == Enum_CF2_1_m::TimeMode && Run().GetProgress().SecondsLeft < TooLate) return WalkThrough();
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
    // Set after OnShowOrder, which fills patience to the maximum; the bubble has to be told again
    // for the same reason.
    m_Patience = patience;
    ShowPatience();
}

void ZQ_Customer::OnShowOrder(CustomerOrder::Appears how)
{
    m_IsMoving = false;
    m_direction = 1;
    m_WaitShowOrderTick = 0;
    // At least 1, because ShowPatience divides by the maximum.
    m_Patience = m_PatienceMax = static_cast<float>(std::max(1, Run().PatienceSeconds()));
    Play(Act::Idle);
    RestartIdleDelay();

    const LevelView* view = TheLevel().FightMono();
    CustomerOrderList* orders = view ? view->OrderList() : nullptr;
    m_Order = orders ? orders->GetOrderByPositionId(m_id, m_seat) : nullptr;
    if (!m_Order) return ZQDebug::LogError(Format("顾客点菜PID:{0}未找到菜单组件", m_seat));
    m_Order->Show(*this, m_plan.Foods, how);
    ShowPatience();
}

void ZQ_Customer::UpdateWaitingOrder(float seconds)
{
    // Tested before patience is lost, so a customer whose last dish has landed cannot turn angry
    // in this frame. A dish still in flight keeps it waiting.
    if (!HasWaitingOrder()) return OnHappyLeave();
    LosePatience(seconds);
    m_Order->OnUpdate(seconds, m_Patience, m_PatienceMax);
    ShowPatience();
    if (m_Patience >= 0) return ShowMood(seconds);
    OnAngryLeave();
    TheLevel().OnTriggerCondition_Angry(*this);
}

void ZQ_Customer::LosePatience(float seconds)
{
    constexpr float LongestFreeze = 5;
    if (m_TriggerPatienceUseItem) m_TriggerPatienceUseItemDelay += seconds;
    if (m_TriggerPatienceUseItemDelay > LongestFreeze) TriggerPatienceUseItem(false);
    if (!m_TriggerPatienceUseItem && !m_TriggerPatienceAdd) m_Patience -= seconds;
}

void ZQ_Customer::ShowPatience()
{
    // The share is cut at 0 but not at 1: with a maximum of 20, patience 25 gives 1.25 and -0.1
    // gives 0.
    if (m_Order) m_Order->OnUpdatePatience(m_Patience, std::max(0.0f, m_Patience) / m_PatienceMax);
}

void ZQ_Customer::ShowMood(float seconds)
{
    constexpr float AngryBelow = 0.5f;
    // The exchange stores the new mood and returns the old one, so an animation plays only when
    // the mood changes. With a maximum of 20, patience 9.9 is angry and 10 is not.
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
    // Set before Play, so that the completion can replace it with the short delay. If no
    // completion comes, the next idle follows after 10 seconds.
    m_IdleDelayTick = LongestIdle;
    Play(Act::IdleRandom, {this, &ZQ_Customer::RestartIdleDelay});
}

void ZQ_Customer::RestartIdleDelay()
{
    constexpr float IdleAnimationRandomDelayA = 2, IdleAnimationRandomDelayB = 3;
    m_IdleDelayTick = Random::visuals.Float(IdleAnimationRandomDelayA, IdleAnimationRandomDelayB);
}

// ---- props

void ZQ_Customer::AddItemUseAddPatience(Enum_CD0_GConfig_data item, const Node& icon, float amount, Overflow overflow,
                                        PatienceMode mode)
{
    if (!m_Order) return;
    m_TriggerPatienceAdd = true;
    // The flight can outlast the customer, so the action holds a Ref and does nothing once the
    // customer is gone.
    m_Order->FlyToPatienceBar(icon, [=, customer = Ref<ZQ_Customer>(this)](Node& bar) {
        if (!customer) return;
        // Percent is a level to reach, not an addition: with a maximum of 20 and amount 0.5,
        // patience 6 becomes 10 and 15 stays 15. AboveMax with amount 5 gives at least 25, however
        // little was left.
        if (mode == PatienceMode::Percent) customer->AddPatiencePercent(amount, overflow);
        if (mode == PatienceMode::Add) customer->AddPatience(amount, overflow);
        if (mode == PatienceMode::AboveMax) customer->AddPatienceMax(amount);
        customer->m_TriggerPatienceAdd = false;
        PlayPatiencePropEffects(item, bar);
    });
}

void ZQ_Customer::TriggerPatienceUseItem(bool isFlying)
{
    m_TriggerPatienceUseItem = isFlying;
    m_TriggerPatienceUseItemDelay = 0;
}

// Whoever calls it means to help, so what a prop has given above the maximum stays.
void ZQ_Customer::RaisePatience(float seconds, Overflow overflow)
{
    const bool isAllowed = overflow == Overflow::Allowed || Run().PatienceOverflow();
    // `seconds` is the new value, not an increase. With a maximum of 20 and no overflow, 18 plus 5
    // ends at 20; 25 plus 3 is cut to 20, and the outer max then keeps the 25.
    m_Patience = std::max(m_Patience, isAllowed ? seconds : std::min(seconds, m_PatienceMax));
}

// ---- serving

void ZQ_Customer::ServeFood(ZQ_Food& food)
{
    if (m_Order)
        m_Order->OnServeFood(food);
    else
        ZQDebug::LogError(Format("ZQ_Customer.ServeFood:{0}未找到菜单组件", m_seat));
    food.TriggerServe();
}

void ZQ_Customer::OnServeFood(int foodId, const Node* dish)
{
    // With two dishes in flight, the first to land finds nothing unserved but one still flying,
    // and changes nothing here; the second completes the order.
    if (!m_Order)
        ZQDebug::Log("OnServeFood order is null"); // it left while the dish was flying, and pays all the same
    else if (m_Order->HasRequestFood())
        Play(Act::Happy);
    else if (!m_Order->HasRequestFoodOrAnimation())
        OnOrderCompleted(dish);
    Run().OnTriggerServeFood(foodId, dish);
}

void ZQ_Customer::OnCheckMoreFoodPatience(bool hasMoreFood)
{
    if (hasMoreFood) AddPatience(static_cast<float>(Run().PatienceFoodSeconds()));
}

void ZQ_Customer::OnOrderCompleted(const Node* dish)
{
    m_Order->OnOrderCompleted(m_Patience, m_PatienceMax);
    if (m_Patience >= static_cast<float>(Run().PatienceGoodSeconds()))
    {
        m_Order->OnTriggerServeOrderGood();
        Run().OnTriggerServeFoodGood(dish);
    }
    // Passes what is missing from full patience, not the time since the customer sat down: a
    // freeze or a dish's bonus makes it smaller, and patience 25 out of 20 gives -5.
    Run().OnTriggerServeOrderCompleted(m_PatienceMax - m_Patience);
    TheLevel().IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType::CustomersServed);
}

// ---- leaving

void ZQ_Customer::LeaveAfter(Act animation)
{
    OnMovingOut(Exit::Any);
    // Set before Play, because a completion that runs at once moves the state on to MovingOut,
    // which this line would otherwise undo.
    m_Status = ZQ_Customer_Status::WaitingMovingOut;
    if (m_CustomerObject)
        Play(animation, {this, &ZQ_Customer::StartWalkingOut});
    else
        StartWalkingOut();
}

void ZQ_Customer::OnLeave()
{
    OnMovingOut(Exit::Any);
    StartWalkingOut();
}

// Keeps its direction, and leaves by the far entrance.
void ZQ_Customer::WalkThrough()
{
    OnMovingOut(m_direction > 0 ? Exit::Right : Exit::Left);
    StartWalkingOut();
}

void ZQ_Customer::OnMovingOut(Exit exit)
{
    if (m_Order) m_Order->Hide();
    m_Order = nullptr;
    m_IsMoving = false;
    m_WaitMovingOutTick = 0;
    const bool isLeft = exit == Exit::Any ? Random::Int(0, 100) > 50 : exit == Exit::Left;
    m_XTarget = isLeft ? Positions().CustomerInLeft : Positions().CustomerInRight;
}

void ZQ_Customer::StartWalkingOut()
{
    // The walk animation below can interrupt the leave animation, whose completion then calls this
    // method again. The state is changed before Play, so that call ends here, as does one that
    // comes after the time limit.
    if (m_Status == ZQ_Customer_Status::MovingOut || NeedDestory()) return;
    m_Status = ZQ_Customer_Status::MovingOut;
    m_IsMoving = true;
    Play(Act::Walk);
}

// Repeated calls change nothing, since the states from WaitingMovingOut on match no branch.
void ZQ_Customer::OnFightEndLeave()
{
    if (m_Status == ZQ_Customer_Status::Init)
        m_Status = ZQ_Customer_Status::WaitDestory; // nobody has seen it yet
    else if (m_Status == ZQ_Customer_Status::MovingIn)
        WalkThrough();
    else if (IsInFight())
        OnLeave();
}
