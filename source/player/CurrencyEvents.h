#pragma once

#include "framework/core/SingleTon.h"
#include "framework/events/ZQEventObserver.h"

// Handles the currency events (GameEvents::AddCoin and the like) by writing the store, whether or not a currency bar is on
// screen; the wallet does so for coins. After each write comes CurrencyChanged, which is what displays listen to.
class CurrencyEvents final : public SingleTon<CurrencyEvents>
{
protected:
    void Init() override;

private:
    void OnCurrencyStatusChanged(EventKey event, int value);
};
