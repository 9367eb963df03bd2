#pragma once

#include "offers/pack/PackPopup.h"

// The base of the pass's scheduled popups. They count the month down.
class PassPopup : public PackPopup
{
protected:
    void OnDataAssigned() override { CloseIn(Config()->GetLeftCountDownTime()); }
};
