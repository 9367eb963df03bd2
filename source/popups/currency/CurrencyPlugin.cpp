/*
 * Connects the currency bar to the scene loading and to the list of screens. Both work by
 * replacing the bar's default state, which also drops whatever states were stacked on it.
 */
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/CurrencyIcons.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"

namespace
{
void ShowByDefault(CurrencyType currencies)
{
    if (CurrencyBar* bar = CurrencyBar::Instance()) bar->SetDefaultState(currencies);
}

Task<> ShowEveryField()
{
    ShowByDefault(CurrencyType::ALL | CurrencyType::STAR | CurrencyType::SEASON_ACTIVITY);
    co_return;
}

Node* FindBarWithEveryField()
{
    // The star field's root serves as the sign that the full set is up; the bar alone doesn't
    // count as this screen.
    return Screens::RootWith<CurrencyBar_StarRoot>() ? Screens::RootWith<CurrencyBar>() : nullptr;
}
} // namespace

PLUG_IN(CurrencyBar)
{
    CurrencyDisplay::current.Add("CurrencyBar", []() -> CurrencyDisplay* { return CurrencyBar::Existing(); });
    // Each view starts with an empty bar, and asks for its own currencies.
    SceneLoading::onShow.Add("CurrencyBar", [] { ShowByDefault(CurrencyType::NONE); });
    // Hiding doesn't remove the bar but goes back to the ALL set, without the extra fields that
    // show had added.
    Screens::Add({.name = "CurrencyBar",
                  .stage = Screens::Map,
                  .show = ShowEveryField,
                  .find = FindBarWithEveryField,
                  .hide = [] { ShowByDefault(CurrencyType::ALL); },
                  .secondsToSettle = 0.5f});
}
