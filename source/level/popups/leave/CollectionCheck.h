#pragma once

#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/leave/LeaveChecks.h"

// What the run has collected on the top bar for one event. Only a win would credit it, so there is nothing to take.
template <ZQ_FightActType Type>
struct CollectionCheck : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        const LevelHooks::Collection* event = LevelHooks::FindCollection(Type);
        const ZQ_FightDataManager* run = TheLevel().FightData();
        const int count = run ? run->GetActDataCount(Type) : 0;
        return event && count > 0 ? LostItems{{.Icon = event->icon, .Count = count}} : LostItems();
    }
};
