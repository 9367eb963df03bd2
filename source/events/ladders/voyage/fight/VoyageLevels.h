#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "level/engine/run/LevelHooks.h"
#include "level/popups/leave/LeaveChecks.h"

// Tells a ladder how its levels begin and end. `name` is that of its LevelType.
void AddVoyageLevels(const char* name, LevelType type, Voyage& (*voyage)(), LevelHooks::Popups popups);

// The steps that are lost with a level of the ladder, even if its run has closed meanwhile; and, untold, with a level of any
// other kind that the player quits.
template <class Manager, class Panel>
struct VoyageCheck : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    bool LosesSomething() const override
    {
        const Voyage& voyage = Manager::Instance();
        return (IsOwnLevel() || (isQuit && voyage.IsOpen())) && voyage.HasProgressToLose();
    }
    LostItems OnCheckActConfirmLostItem() const override
    {
        const Voyage& voyage = Manager::Instance();
        if (!IsOwnLevel()) return {};
        return {{.Icon = Panel::Icon, .Count = voyage.LevelToPlay() - voyage.LevelAfterFall()}};
    }
    std::string OnGetActConfirmLostProgressPrefab() const override { return Panel::Prefab; }
    void OnClearActData() const override { Manager::Instance().FallBack(); }

private:
    bool IsOwnLevel() const { return levelType == Manager::Instance().levelType; }
};
