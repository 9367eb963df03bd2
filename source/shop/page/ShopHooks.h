#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"

#include <string>

struct ShopDataConfig;

// What the shop's page asks of the features above it. Their free offers come through ProductHooks::freeOffers.
namespace ShopHooks
{
// The address of a template that shows this product in place of the shop's own. Its root has a ShopBaseItem.
inline Hook<std::string(const ShopDataConfig&)> itemPrefab;
// The one skip-ads pack that the shop shows.
inline Hook<const ShopDataConfig*()> skipAdsPack;

inline Hook<bool()> isWheelSpinFree;
inline Hook<void(Action<> closed)> showLuckyWheel;

inline Hook<void()> showFreeDiamonds; // the popup for a player who leaves without buying
} // namespace ShopHooks
