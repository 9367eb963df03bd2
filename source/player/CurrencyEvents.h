#pragma once

#include "framework/core/SingleTon.h"
#include "framework/events/ZQEventObserver.h"

// The till. What the game's currency events say is paid in and out here, whether or not a screen shows it. When it is written,
// "CurrencyChanged" comes with the event and its value; that is for those who show what the player owns.
class CurrencyEvents final : public SingleTon<CurrencyEvents>
{
protected:
    void Init() override;

private:
    void OnCurrencyStatusChanged(EventKey event, int value);
};
