#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "level/engine/run/LevelHooks.h"
#include "level/popups/leave/LeaveChecks.h"

// Tells a ladder how its levels begin and end. `name` is that of its LevelType.
void AddVoyageLevels(const char* name, LevelType type, Voyage& (*voyage)(), LevelHooks::Popups popups);

// Warns of the steps that would be lost. Quitting a level of any kind costs them.
template <class Manager, class Panel>
struct VoyageCheck : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    std::string OnGetActConfirmLostProgressPrefab() const override
    {
        const Voyage& voyage = Manager::Instance();
        return levelType == voyage.levelType && voyage.HasProgressToLose() ? Panel::Prefab : "";
    }
    void OnClearActData() const override { Manager::Instance().FallBack(); }
};
