#pragma once

#include "engine/base/PlugList.h"

// The currency bar as dialogs see it: each open dialog pushes a state that says which currencies the bar shows.
struct CurrencyDisplay
{
    static constexpr int None = 1, MiddleCenter = 4; // the default display type and alignment

    virtual ~CurrencyDisplay() = default;
    virtual int PushState(int displayType, int alignment) = 0; // returns a token for the two calls below
    virtual void UpdateSortingOrder(int token, int order) = 0;
    virtual void PopState(int token) = 0;

    // The bar lives in a higher layer and plugs in here. Null while there is none.
    static inline Hook<CurrencyDisplay*()> current;
};
