#pragma once

#include <deque>

struct ZQ_CustomerPlan;
class ZQ_FightConfig;
class ZQ_FightDataManager;

// Builds the queue of a run: the customers in order, with their dishes and delays. It is longer than the run can use up.
std::deque<ZQ_CustomerPlan> OnInitRandomCustomer(const ZQ_FightDataManager& run, ZQ_FightConfig& config);
