/*
 * Ties one ladder into the shared level code by name: its popups, the level number for the title,
 * and hooks that keep the in-level flag set while a level of its type is played.
 */
#include "events/ladders/voyage/fight/VoyageLevels.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/pause/LevelTitle.h"

void AddVoyageLevels(const char* name, LevelType type, Voyage& (*voyage)(), LevelHooks::Popups popups)
{
    LevelHooks::popups.Add(name, std::move(popups));
    LevelTitle::eventLevels.Add(name, [voyage] { return voyage().LevelToPlay(); });
    LevelHooks::playStarted.Add(name, [=] {
        if (TheLevel().LevelTypeD() == type) voyage().SetInLevel(true);
    });
    LevelHooks::levelLeft.Add(name, [=](ZQ_FightResultState) {
        if (TheLevel().LevelTypeD() == type) voyage().SetInLevel(false);
    });
}
