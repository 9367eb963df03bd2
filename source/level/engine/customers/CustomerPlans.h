#pragma once

#include <deque>

struct ZQ_CustomerPlan;
class ZQ_FightConfig;
class ZQ_FightDataManager;

// Who will come to a level, in which order, and what each orders. More than it ever needs, so that nobody waits for guests.
std::deque<ZQ_CustomerPlan> MakeCustomerPlans(const ZQ_FightDataManager& run, ZQ_FightConfig& config);
