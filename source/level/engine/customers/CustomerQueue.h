#pragma once

#include "level/engine/customers/ZQ_Customer.h"
#include "level/engine/customers/ZQ_FightSpecialCustomer.h"

#include <deque>

class ZQ_FightConfig;
class ZQ_FightDataManager;

// The customers who have yet to enter, and the timers that let the next one in when a seat is free.
class CustomerQueue
{
public:
    using Room = std::vector<std::unique_ptr<ZQ_Customer>>;

    // The run's level row and devices must be set up.
    void Fill(const ZQ_FightDataManager& run, ZQ_FightConfig& config);

    // For each frame in which the mode allows arrivals. Returns whether a customer entered.
    bool OnUpdateSpawn(Room& room, float seconds);
    ZQ_Customer& OnNextCustomerIn(Room& room, const ZQ_CustomerPlan& plan, int seat);

    // An order that was completed fast brings the next customer early.
    void OnTriggerServeOrderCompleted(float patienceUsed);
    void CoolDown(float seconds) { m_TriggerNextCustomerTickTimer -= seconds; }
    void Rest() { m_CustomerUpdateDelay = 0; } // nobody comes in the first second afterwards

private:
    void DrawSpecialCustomers(const ZQ_FightDataManager& run);
    void ResetAvailablePositionList(const Room& room);
    bool OnCheckCreateNextCustomer(const Room& room, float seconds); // true: the next one enters without its delay
    int RandomCustomerId(const Room& room, const ZQ_CustomerPlan& plan);

    std::deque<ZQ_CustomerPlan> m_CustomerListWaitingFight;
    std::vector<int> CustomerList; // the kitchen's customer ids
    ZQ_FightSpecialCustomer m_special;
    int m_CurrentCreateCustomerCount = 0; // who have entered so far
    std::vector<int> m_AvailablePositionList;

    float m_CustomerUpdateDelay = 0;   // seconds since arrivals are allowed
    float m_WaitNextCustomerTimer = 0; // seconds since the room is empty

    // The fast-serve trigger, in seconds: the patience that a fast order may use, the delay of the early arrival, and the
    // cool-down after it.
    float m_fastServePatience = 0, m_fastServeDelay = 0, m_fastServeCoolDown = 0;
    bool m_TriggerNextCustomer = false;
    float m_TriggerNextCustomerTick = 0, m_TriggerNextCustomerTickTimer = 0;
};
