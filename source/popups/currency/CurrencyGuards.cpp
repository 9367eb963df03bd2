/*
 * Ties changes of the currency bar to the lifetime of objects. A constructor enters its guard in
 * the bar, as a pointer in a list, a count or a token on the state stack, and the destructor takes
 * it out again. The guards whose entry alters the shown values then make the bar update, so the
 * lists must be changed before that call. Without a bar these steps are skipped.
 */
#include "popups/currency/CurrencyGuards.h"

#include "popups/currency/CurrencyBar.h"

CurrencyBarGuard::CurrencyBarGuard() : m_bar(CurrencyBar::Instance()) {}

// Stars are taken out of the request, so even a freeze of everything leaves them running.
CurrencyFreeze::CurrencyFreeze(CurrencyType currencies) : m_currencies(Without(currencies, CurrencyType::STAR))
{
    if (m_bar) m_bar->m_freezes.push_back(this);
}

CurrencyFreeze::~CurrencyFreeze()
{
    if (!m_bar) return;
    std::erase(m_bar->m_freezes, this);
    m_bar->UpdateUI(CurrencyBar::Countdown::Update);
}

void CurrencyFreeze::Withhold(CurrencyType currency, int amount, int world)
{
    m_currencies = m_currencies | currency;
    // Taken before the amount is withheld, so that the bar already shows the paying world's coins.
    // As a member it outlives the destructor's body: the freeze ends first, then the world.
    if (currency == CurrencyType::COIN && amount > 0) m_paidWorld.emplace(world);
    if (m_bar) m_bar->Withhold(currency, amount, world);
}

CurrencyOwed::CurrencyOwed(CurrencyType currency, int amount, int world)
    : m_currency(currency), m_amount(amount), m_world(world)
{
    if (!m_bar) return;
    m_bar->m_owed.push_back(this);
    m_bar->ForceUpdate();
}

CurrencyOwed::~CurrencyOwed()
{
    if (!m_bar) return;
    std::erase(m_bar->m_owed, this);
    m_bar->ForceUpdate();
}

void CurrencyOwed::Settle(int amount)
{
    // Of 10 owed coins, Settle(4) leaves 6 hidden from the bar.
    m_amount -= amount;
    if (m_bar) m_bar->ForceUpdate();
}

CurrencyWorld::CurrencyWorld(int world) : m_world(world)
{
    if (!m_bar) return;
    m_bar->m_worlds.push_back(this);
    m_bar->ForceUpdate();
}

CurrencyWorld::~CurrencyWorld()
{
    if (!m_bar) return;
    std::erase(m_bar->m_worlds, this);
    m_bar->ForceUpdate();
}

CurrencyTouchOff::CurrencyTouchOff()
{
    if (m_bar) m_bar->m_touchGuards++;
}

CurrencyTouchOff::~CurrencyTouchOff()
{
    if (m_bar) m_bar->m_touchGuards--;
}

CurrencyBarState::CurrencyBarState(CurrencyType currencies, int sortingOrder, Corner alignment,
                                   std::optional<SortingLayer> sortingLayer)
{
    if (m_bar) m_token = m_bar->PushState(currencies, sortingOrder, alignment, sortingLayer);
}

CurrencyBarState::~CurrencyBarState()
{
    if (m_bar) m_bar->PopState(m_token);
}

PackIconShown::PackIconShown()
{
    // Guards nest by count: the first one in and the last one out update the knapsack, those
    // between change just the number.
    if (m_bar && ++m_bar->m_packGuards == 1) m_bar->UpdatePack();
}

PackIconShown::~PackIconShown()
{
    if (m_bar && --m_bar->m_packGuards == 0) m_bar->UpdatePack();
}
