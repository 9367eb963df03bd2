#pragma once

#include "shop/strategy/ZQGiftConfig.h"

#include <optional>

// What features ask of the offer strategy, for the player as they stand now.
namespace OfferStrategy
{
int PaidInLastWeek(); // US cents

// By which packs choose their price: nothing paid in the last week, less than $4.99, or more.
enum class PayTier { None = 1, Small, Large };
PayTier CurrentPayTier();

std::optional<DGift> LimitedOffer(); // that runs now. When one is due, the question starts it
} // namespace OfferStrategy
