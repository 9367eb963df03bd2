#pragma once

#include "engine/time/Task.h"

#include <memory>
#include <vector>

class CurrencyFreeze;
class ZQRewardItem;

namespace RewardFlights
{
// Flies the rewards of these cells to where they are kept, also above what opens meanwhile: nobody has to wait for them. The
// freeze, which began before the grant, ends as the last one lands.
Task<> Begin(std::vector<Ref<ZQRewardItem>> cells, std::unique_ptr<CurrencyFreeze> freeze);
bool AreAny();
} // namespace RewardFlights
