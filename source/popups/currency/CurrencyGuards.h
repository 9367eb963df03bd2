#pragma once

#include "engine/base/Ref.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "player/rewards/RewardObject.h"

#include <limits>
#include <optional>

class CurrencyBar;

// The guards through which a screen borrows the currency bar. They nest, and do nothing when the bar's template is missing.
// To hold one beyond a scope, keep it in a std::optional.
class CurrencyBarGuard
{
public:
    CurrencyBarGuard(const CurrencyBarGuard&) = delete;
    CurrencyBarGuard& operator=(const CurrencyBarGuard&) = delete;

protected:
    CurrencyBarGuard();
    ~CurrencyBarGuard() = default;

    Ref<CurrencyBar> m_bar;
};

// Guard: the bar shows the coins of the world that pays or is paid, not those of the world on screen. 0 is the player's latest one.
class CurrencyWorld : CurrencyBarGuard
{
public:
    explicit CurrencyWorld(int world = 0);
    ~CurrencyWorld();

private:
    friend class CurrencyBar;
    int m_world;
};

// Guard: these currencies keep their numbers, whatever the stores say. Freeze before granting. A coin or diamond flight
// releases its currency as it lands.
class CurrencyFreeze : CurrencyBarGuard
{
public:
    explicit CurrencyFreeze(CurrencyType currencies = CurrencyType::ALL);
    ~CurrencyFreeze();

    // For a reward that was granted before the freeze: shows the stored value less this amount. Energy counts
    // seconds of unlimited energy here. Coins are those of `world`, as above, and the bar shows that one's
    // until the freeze ends.
    void Withhold(CurrencyType currency, int amount, int world = 0);

private:
    friend class CurrencyBar;
    CurrencyType m_currencies;
    std::optional<CurrencyWorld> m_paidWorld;
};

// Guard: coins or diamonds that are in the store, but whose turn to fly comes later. The bar leaves them out, also when
// another flight releases the currency. Coins are those of `world`, as above.
class CurrencyOwed : CurrencyBarGuard
{
public:
    CurrencyOwed(CurrencyType currency, int amount, int world = 0);
    ~CurrencyOwed();

    void Settle(int amount); // this much of it counts from now on

private:
    friend class CurrencyBar;
    CurrencyType m_currency;
    int m_amount, m_world;
};

// Guard: the bar ignores taps.
class CurrencyTouchOff : CurrencyBarGuard
{
public:
    CurrencyTouchOff();
    ~CurrencyTouchOff();
};

// Guard: a display state, on top of the bar's stack.
class CurrencyBarState : CurrencyBarGuard
{
public:
    static constexpr int KeepCurrentSortingOrder = std::numeric_limits<int>::min();

    explicit CurrencyBarState(CurrencyType currencies, int sortingOrder = KeepCurrentSortingOrder,
                              Corner alignment = Corner::MiddleCenter, std::optional<SortingLayer> sortingLayer = {});
    ~CurrencyBarState();

private:
    int m_token = 0;
};

// Guard: the knapsack that props fly into is on screen.
class PackIconShown : CurrencyBarGuard
{
public:
    PackIconShown();
    ~PackIconShown();
};
