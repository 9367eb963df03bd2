#pragma once

#include "level/engine/ZQ_CustomerViews.h"
#include "level/engine/ZQ_Customer_Status.h"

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

    // `id` is its look, seats are 1 to 4 from the left.
    ZQ_Customer(const ZQ_CustomerPlan& plan, int id, int seat);
    ~ZQ_Customer() override; // with its figure and its bubble

    int Id() const { return m_id; }
    int Index() const { return m_plan.Index; }
    int OrderPositionID() const { return m_seat; }
    bool IsEndlessChallenge() const { return m_plan.IsEndlessChallenge; }
    ZQ_Customer_Status Status() const { return m_Status; }

    // ---- where it is, in the measure of the room

    float X() const { return m_X; }
    float Depth() const; // guests who go are behind those who come, and both behind those who sit
    int Direction() const { return m_direction; } // it looks to the right (1) or left (-1)
    bool IsMoving() const { return m_isMoving; }
    float MoveSpeed() const; // a second

    // ---- its order

    void InitToWaitOrder(float patience); // has sat there for a while when the level begins
    void OnUpdate(float seconds);

    bool IsInFight() const; // on its way in or at its seat
    bool NeedDestory() const { return m_Status == ZQ_Customer_Status::WaitDestory; }
    bool IsWaitingOrder() const { return m_Status == ZQ_Customer_Status::WaitingOrder; }
    CustomerOrder* Order() const { return m_Order; }
    bool HasWaitingOrder() const; // something isn't there yet
    bool WantFood(int foodId) const;

    void ServeFood(ZQ_Food& food);
    // From the bubble: a dish has arrived. `hasMoreFood` tells whether any was still to be served when it took off, and
    // `dish` is where what is earned flies from.
    void OnServeFood(int foodId, const Node* dish, bool hasMoreFood);

    // ---- patience, in seconds

    float Patience() const { return m_Patience; }
    float PatienceMax() const { return m_PatienceMax; }
    bool IsAngry() const { return m_AngryFlag; }

    enum class Above { Never, Allowed }; // whether more than it came with is possible
    void AddPatience(float seconds, Above full = Above::Never);
    void AddPatiencePercent(float percent, Above full = Above::Never); // becomes so much of what it came with
    void AddPatienceMax(float seconds);                                // becomes full, and so much more
    // While a dish by magic is on its way to it, it doesn't lose any; at most for 5 seconds.
    void TriggerPatienceUseItem(bool isOnItsWay);

    // ---- leaving

    void OnLeave(); // because the player gives up, or all are sent away
    void OnFightEndLeave();

private:
    ZQ_CustomerPlan m_plan;
    int m_id, m_seat;
    ZQ_Customer_Status m_Status = ZQ_Customer_Status::Init;
    Ref<CustomerFigure> m_CustomerObject;
    Ref<CustomerOrder> m_Order;
    float m_X = 0, m_XTarget = 0;
    int m_direction = 1;
    bool m_isMoving = false;
    float m_Patience = 20, m_PatienceMax = 20;
    bool m_AngryFlag = false;
};
