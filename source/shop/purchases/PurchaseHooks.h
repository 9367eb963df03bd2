#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/DateTime.h"
#include "player/LevelPlace.h"

// What purchases and redeem codes ask of the features above them. What concerns only some products is a ProductFamily.
namespace PurchaseHooks
{
// ---- the age rules, in cents of the store's currency
inline Hook<bool(int cents)> isOverPayLimit;
inline Hook<void(int cents)> addToPayTotal;

// ---- the offer strategy's record: after the grant, before the purchase mark, and only on network time
struct Payment
{
    LevelPlace latestLevel;
    int usCents;
    int productRowId;
    DateTime date;
};
inline Hook<void(const Payment&)> recordPayment;

inline Hook<void()> commitCloudSave; // at once

// Opens the dialog which says that the ads are gone, and calls `closed` afterwards. False: it isn't shown, and `closed`
// isn't called.
inline Hook<bool(Action<> closed)> showAdsRemoved;
} // namespace PurchaseHooks
