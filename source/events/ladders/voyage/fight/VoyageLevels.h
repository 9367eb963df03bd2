#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "level/engine/run/LevelHooks.h"
#include "level/popups/leave/LeaveChecks.h"

// Tells a ladder how its levels begin and end. `name` is that of its LevelType.
void AddVoyageLevels(const char* name, LevelType type, Voyage& (*voyage)(), LevelHooks::Popups popups);

// The steps that are lost with a level of the ladder, even if its run has closed meanwhile; and with a level of any other kind
// that the player quits.
template <class Manager, class Panel>
struct VoyageCheck : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        const Voyage& voyage = Manager::Instance();
        const bool isAtStake = IsOwnLevel() || (isQuit && voyage.IsOpen());
        if (!isAtStake || !voyage.HasProgressToLose()) return {};
        return {{.Icon = Panel::Icon, .Count = voyage.LevelToPlay() - voyage.LevelAfterFall()}};
    }
    bool IsOwnLevel() const override { return levelType == Manager::Instance().levelType; }
    std::string OnGetActConfirmLostProgressPrefab() const override { return IsOwnLevel() ? Panel::Prefab : ""; }
    void OnClearActData() const override { Manager::Instance().FallBack(); }
};
