#pragma once

#include "level/engine/customers/ZQ_Customer.h"
#include "level/engine/customers/ZQ_FightSpecialCustomer.h"

#include <deque>

class ZQ_FightConfig;
class ZQ_FightDataManager;

// The guests behind the door, next first. Who they are, what they order and how long they take is settled before the level
// begins; when a seat is free, the next one comes in.
class CustomerQueue
{
public:
    using Room = std::vector<std::unique_ptr<ZQ_Customer>>;

    // For a run that knows its level and its devices.
    void Fill(const ZQ_FightDataManager& run, ZQ_FightConfig& config);

    // A frame in which guests may come. Answers whether one came.
    bool LetIn(Room& room, float seconds);
    ZQ_Customer& Welcome(Room& room, const ZQ_CustomerPlan& plan, int seat);

    // Who was served fast, brings the next one earlier.
    void OnTriggerServeOrderCompleted(float patienceUsed);
    void CoolDown(float seconds) { m_TriggerNextCustomerTickTimer -= seconds; }

private:
    bool OnCheckCreateNextCustomer(const Room& room, float seconds);
    // Of who isn't there already, if possible.
    int RandomCustomerId(const Room& room, const ZQ_CustomerPlan& plan);
    const Node* FindLook(int& id) const;

    std::deque<ZQ_CustomerPlan> m_CustomerListWaitingFight;
    std::vector<int> CustomerList; // whose looks guests of this kitchen have
    ZQ_FightSpecialCustomer m_special;
    int m_CurrentCreateCustomerCount = 0; // who have come until now

    // In seconds: since guests may come, and since nobody was there.
    float m_CustomerUpdateDelay = 0, m_WaitNextCustomerTimer = 0;

    // After a fast serve: what counts as one, until the next guest comes, and until another one counts.
    float m_fastWithin = 0, m_fastServeDelay = 0, m_fastServeInterval = 0;
    bool m_TriggerNextCustomer = false;
    float m_TriggerNextCustomerTick = 0, m_TriggerNextCustomerTickTimer = 0;
};
