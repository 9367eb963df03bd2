#pragma once

#include "config/Ids.h"
#include "level/engine/customers/ZQ_CustomerViews.h"
#include "level/engine/customers/ZQ_Customer_Status.h"

// What is decided about a customer while it is still in the queue.
struct ZQ_CustomerPlan
{
    int Index = -1;                  // in the queue, from 1; -1 for preset customers
    std::array<int, 3> Foods{};      // the dishes it will order; 0 for none
    float TimeInUpdate = 0;          // seconds that it waits at the head of the queue
    float Speed = 0;                 // factor of the walking speed; below 1 it is drawn at random
    bool IsEndlessChallenge = false; // its order carries a badge in the star-chef show
};

// A customer in the room. It walks to its seat, orders, loses patience, is served dish by dish, and leaves happy or angry.
class ZQ_Customer final : public Object
{
public:
    static constexpr float MIN_SPEED = 0.75f, MAX_SPEED = 1.25f;

    // Takes the entrances and seats of all customers from the screen's layout, at the start of a level.
    static void InitPos();

    // Places it at its entrance and builds its view. Seats are 1 to 4 from the left.
    ZQ_Customer(const ZQ_CustomerPlan& plan, int id, int seat);
    ~ZQ_Customer() override; // destroys its view and its bubble

    int Id() const { return m_id; } // of its template
    int Index() const { return m_plan.Index; }
    int OrderPositionID() const { return m_seat; }
    bool IsEndlessChallenge() const { return m_plan.IsEndlessChallenge; }
    ZQ_Customer_Status Status() const { return m_Status; }
    template <class View = CustomerFigure>
    View* CustomerObject() const // null when the level has no customer template
    {
        return static_cast<View*>(m_CustomerObject.Get());
    }

    // ---- movement

    Vec3 Position() const;                        // z: seated in front, then those who enter, then those who leave
    int Direction() const { return m_direction; } // it faces right (1) or left (-1)
    bool IsMoving() const { return m_IsMoving; }
    float MoveSpeed() const; // units per second

    void OnUpdate(float seconds);
    void OnResume(); // after a pause, during which its animation keeps playing

    // ---- its order

    void InitToWaitOrder(float patience); // for a preset customer: seated, with its order shown

    bool IsInFight() const; // about to enter, walking in, or at its seat
    bool NeedDestory() const { return m_Status == ZQ_Customer_Status::WaitDestory; }
    bool IsWaitingOrder() const { return m_Status == ZQ_Customer_Status::WaitingOrder; }
    CustomerOrder* Order() const { return m_Order; }
    bool HasWaitingOrder() const { return IsInFight() && m_Order && m_Order->HasRequestFoodOrAnimation(); }
    bool HasRequestFood() const { return IsInFight() && m_Order && m_Order->HasRequestFood(); }
    bool WantFood(int foodId) const { return foodId > 0 && IsInFight() && m_Order && m_Order->WantFood(foodId); }

    void ServeFood(ZQ_Food& food);
    // Called by the bubble when a dish has landed in it. Earnings fly from `dish` to the goal counter.
    void OnServeFood(int foodId, const Node* dish);
    void OnCheckMoreFoodPatience(bool hasMoreFood); // a dish gives patience back while others are still wanted

    // ---- patience, in seconds

    float Patience() const { return m_Patience; }
    float PatienceMax() const { return m_PatienceMax; }

    // None of these lowers it.
    enum class Overflow { AsLevelSays, Allowed }; // whether patience may exceed its maximum
    void AddPatience(float seconds, Overflow overflow = {}) { RaisePatience(m_Patience + seconds, overflow); }
    void AddPatiencePercent(float part, Overflow overflow = {}) { RaisePatience(m_PatienceMax * part, overflow); }
    void AddPatienceMax(float seconds) { RaisePatience(m_PatienceMax + seconds, Overflow::Allowed); }

    // A patience prop: a copy of `icon` flies to the bubble. Patience is frozen meanwhile, and raised when it lands.
    enum class PatienceMode { Percent = 0, Add = 1, AboveMax = 2 }; // which of the three operations above gets `amount`
    void AddItemUseAddPatience(Enum_CD0_GConfig_data item, const Node& icon, float amount, Overflow overflow,
                               PatienceMode mode);
    // Freezes patience while a serving prop flies to the bubble, for at most 5 seconds.
    void TriggerPatienceUseItem(bool isFlying);

    // ---- leaving

    void OnHappyLeave() { LeaveAfter(CustomerFigure::Act::LeaveHappy); }
    void OnAngryLeave() { LeaveAfter(CustomerFigure::Act::LeaveAngry); }
    void OnLeave();         // at once, without an animation
    void OnFightEndLeave(); // each frame after the level has ended

private:
    enum class Exit { Any, Left, Right };

    void CreateView();
    void Play(CustomerFigure::Act act, Action<> completed = {});
    bool Walk(float seconds); // true when it has arrived
    void SitDown();
    void OnShowOrder(CustomerOrder::Appears how);
    void UpdateWaitingOrder(float seconds);
    void LosePatience(float seconds);
    void ShowPatience();
    void ShowMood(float seconds);
    void PlayRandomIdle();
    void RestartIdleDelay();
    void RaisePatience(float seconds, Overflow overflow);
    void OnOrderCompleted(const Node* dish);
    void LeaveAfter(CustomerFigure::Act animation);
    void WalkThrough();
    void OnMovingOut(Exit exit);
    void StartWalkingOut();

    ZQ_CustomerPlan m_plan;
    int m_id, m_seat;
    float m_Speed;
    ZQ_Customer_Status m_Status = ZQ_Customer_Status::Init;
    Ref<CustomerFigure> m_CustomerObject;
    Ref<CustomerOrder> m_Order;

    float m_X, m_XTarget;
    int m_direction;
    bool m_IsMoving = true;

    float m_Patience = 20, m_PatienceMax = 20;
    bool m_AngryFlag = false;
    bool m_TriggerPatienceAdd = false, m_TriggerPatienceUseItem = false; // a prop's flight freezes patience

    float m_WaitShowOrderTick = 0;           // seconds since it sat down
    float m_WaitMovingOutTick = 0;           // seconds since its leave animation began
    float m_TriggerPatienceUseItemDelay = 0; // seconds since a serving prop took off
    float m_IdleDelayTick = 0;               // seconds until its next random idle animation
};
