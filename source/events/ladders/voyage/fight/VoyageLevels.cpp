#include "events/ladders/voyage/fight/VoyageLevels.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/pause/LevelTitle.h"

void AddVoyageLevels(const char* name, LevelType type, Voyage& (*voyage)(), LevelHooks::Popups popups)
{
    const auto inItsLevels = [=](void (*react)(Voyage&)) {
        return [=] {
            if (TheLevel().LevelTypeD() == type) react(voyage());
        };
    };
    const auto end = inItsLevels([](Voyage& ladder) { ladder.SetInLevel(false); });

    LevelHooks::popups.Add(name, std::move(popups));
    LevelTitle::eventLevels.Add(name, [voyage] { return voyage().LevelToPlay(); });
    LevelHooks::levelStarted.Add(name, inItsLevels([](Voyage& ladder) { ladder.SetInLevel(true); }));
    LevelHooks::levelWon.Add(name, end);
    LevelHooks::levelLost.Add(name, inItsLevels([](Voyage& ladder) {
                                  ladder.FallBack();
                                  ladder.SetInLevel(false);
                              }));
    LevelHooks::levelLeft.Add(name, [end](ZQ_FightResultState) { end(); });
}
