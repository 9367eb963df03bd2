#pragma once

#include "level/engine/customers/ZQ_CustomerViews.h"
#include "level/engine/customers/ZQ_Customer_Status.h"

// What is settled about a guest before it comes in.
struct ZQ_CustomerPlan
{
    int Index = -1;                  // among the level's guests, from 1; those who sit there from the start have none
    std::array<int, 3> Foods{};      // the dishes it will order; 0 for none
    float TimeInUpdate = 0;          // seconds until it comes, once it is next
    float Speed = 0;                 // how fast it walks: 1 is usual, 0 leaves it to chance
    bool IsEndlessChallenge = false; // brings a badge in the star chef show
};

// A guest. It walks to its seat, orders, loses patience, is served dish by dish, and leaves happy or angry.
class ZQ_Customer final : public Object
{
public:
    static constexpr float MIN_SPEED = 0.75f, MAX_SPEED = 1.25f;

    // Seats are 1 to 4 from the left. Without a look it comes unseen.
    ZQ_Customer(const ZQ_CustomerPlan& plan, int id, int seat, const Node* look);
    ~ZQ_Customer() override; // with its figure and its bubble

    int Id() const { return m_id; }
    int Index() const { return m_plan.Index; }
    int OrderPositionID() const { return m_seat; }
    bool IsEndlessChallenge() const { return m_plan.IsEndlessChallenge; }
    ZQ_Customer_Status Status() const { return m_Status; }
    template <class View = CustomerFigure>
    View* CustomerObject() const
    {
        return static_cast<View*>(m_CustomerObject.Get());
    }

    // ---- where it is

    Vec3 Position() const;                        // who goes is behind who comes, and both are behind those who sit
    int Direction() const { return m_direction; } // it looks to the right (1) or left (-1)
    bool IsMoving() const { return m_IsMoving; }
    float MoveSpeed() const; // a second

    // ---- its order

    void InitToWaitOrder(float patience); // has sat there for a while when the level begins
    void OnUpdate(float seconds);

    bool IsInFight() const; // on its way in or at its seat
    bool NeedDestory() const { return m_Status == ZQ_Customer_Status::WaitDestory; }
    bool IsWaitingOrder() const { return m_Status == ZQ_Customer_Status::WaitingOrder; }
    CustomerOrder* Order() const { return m_Order; }
    bool HasWaitingOrder() const { return IsInFight() && m_Order && m_Order->HasRequestFoodOrAnimation(); }
    bool WantFood(int foodId) const { return foodId > 0 && IsInFight() && m_Order && m_Order->WantFood(foodId); }

    void ServeFood(ZQ_Food& food);
    // From the bubble: a dish has arrived. What is earned with it flies from there. `hasMoreFood` tells whether anything
    // was still to be served when it took off.
    struct Arrival
    {
        const Node* dish = nullptr;
        bool hasMoreFood = false;
    };
    void OnServeFood(int foodId, Arrival arrival);

    // ---- patience, in seconds

    float Patience() const { return m_Patience; }
    float PatienceMax() const { return m_PatienceMax; }
    bool IsAngry() const { return m_AngryFlag; }

    enum class Above { Never, Allowed }; // whether it may have more than it came with
    void AddPatience(float seconds, Above full = Above::Never) { SetPatience(m_Patience + seconds, full); }
    void AddPatiencePercent(float percent, Above full = Above::Never) { SetPatience(m_PatienceMax * percent, full); }
    void AddPatienceMax(float seconds) { SetPatience(m_PatienceMax + seconds, Above::Allowed); }
    // While a dish by magic is on its way to it, it doesn't lose any; at most for 5 seconds.
    void TriggerPatienceUseItem(bool isOnItsWay);

    // ---- leaving

    void OnLeave();
    void OnFightEndLeave(); // each frame, when the level is over

private:
    enum class Exit { Any, Left, Right };

    void MakeFigure(const Node& look);
    void Play(CustomerFigure::Act act, Action<> completed = {});
    bool Walk(float seconds); // true when it is there
    void SitDown();
    void OnShowOrder(CustomerOrder::Appears how);
    void Wait(float seconds);
    void LosePatience(float seconds);
    void ShowMood(float seconds);
    void PlayRandomIdle();
    void OnIdleIsOver();
    void SetPatience(float seconds, Above full);
    void OnOrderCompleted(const Node* dish);
    void OnLeaveWith(CustomerFigure::Act farewell);
    void OnMovingOut(Exit exit);
    void GoOut();

    ZQ_CustomerPlan m_plan;
    int m_id, m_seat;
    float m_Speed;
    ZQ_Customer_Status m_Status = ZQ_Customer_Status::MovingIn;
    Ref<CustomerFigure> m_CustomerObject;
    Ref<CustomerOrder> m_Order;

    float m_X, m_XTarget;
    int m_direction;
    bool m_IsMoving = true;

    float m_Patience = 20, m_PatienceMax = 20;
    bool m_AngryFlag = false;
    bool m_TriggerPatienceUseItem = false;
    // In seconds: since it sat down, took its leave, or something is on its way to it; and until it does something.
    float m_WaitShowOrderTick = 0, m_WaitMovingOutTick = 0, m_TriggerPatienceUseItemDelay = 0, m_IdleDelayTick = 0;
};
