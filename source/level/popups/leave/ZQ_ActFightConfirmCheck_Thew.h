#pragma once

#include "level/popups/leave/ZQ_ActFightConfirmCheck.h"

// The unit of energy that the level has reserved.
class ZQ_ActFightConfirmCheck_Thew final : public ZQ_ActFightConfirmCheck
{
public:
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;

    static ZQ_ActFightConfirmItem Unit();
    static bool IsAtStake(); // not in the first two levels, nor if energy was or is unlimited
    static void Release();   // the run is won, and costs nothing

    LostItems OnCheckActConfirmLostItem() const override;
};
