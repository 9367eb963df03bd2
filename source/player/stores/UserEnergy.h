#pragma once

#include "player/stores/TimeInDoubt.h"

#include <cstdint>

class UserValues;

// The player's energy ("thew"). Starting a level reserves a unit, which stays part of the stored value. A win releases it; else
// the map charges it on entry.
class UserEnergy
{
public:
    explicit UserEnergy(UserValues& values) : m_values(values) {}

    static constexpr int MAX_THEW_VALUE = 5, MAX_THEW_VALUE_PAID = 8; // the latter with the pass
    static int MaxThewValue();
    int GetThewValue(); // the stored units, with the reserved ones
    bool IsThewFull();
    bool HaveEnoughIthewToPlay();
    void SetCurrentThewValue(int thewValue); // ignored outside 0 to the maximum
    void SetFullIthew() { SetCurrentThewValue(MaxThewValue()); }

    int GetTempThewCostValue(); // the reserved units
    void IncreaseTempThewCostValue();
    void SubtractTempThewCostValue();
    void ClearTempThewCostValue();
    // Gives up reserved units that aren't there: a restart may reserve one, but never costs more than is held.
    void ForgetUncoveredCost();

    // Unlimited energy: a period in which levels cost nothing.
    void AddIthewTime(int seconds, bool fromPurchase = false);
    void FollowServerTime();                    // corrects what a wrong clock has dated
    void ForgetDoubts() { m_inDoubt = {}; }     // another save has taken its place
    bool IsIthewInInfinite();                   // writes: forgets one that has ended
    int GetIthewTimeSeconds();                  // seconds left
    std::int64_t GetInfiniteRefreshTimeStamp(); // when it was last granted
    bool GetPurchaseuUlimitedThewStatus();
    void SetPurchaseUlimitedThewStatus(bool isBought);
    void CheckOldVersionThewData(); // converts an old version's end time, once; runs when the file opens

    // asleep
    static int GetMaxThewNumber() { return MaxThewValue(); }
    void CostIthew(int value);

private:
    TimedPeriod UnlimitedPeriod();
    void StoreUnlimited(const TimedPeriod& period);

    UserValues& m_values;
    TimeInDoubt m_inDoubt;
};

UserEnergy& TheEnergy();
