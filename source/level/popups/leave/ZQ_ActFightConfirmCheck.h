#pragma once

#include "level/engine/run/LevelHooks.h"
#include "level/engine/tables/LevelType.h"
#include "level/popups/leave/ZQ_ActFightConfirmItem.h"

struct PopupDataConfig;

// What one event loses with a level that isn't won. It is built for one such end of the running level, and only while its
// schedule row takes part in levels.
class ZQ_ActFightConfirmCheck
{
public:
    ZQ_ActFightConfirmCheck(const PopupDataConfig* row, LevelType type, ZQ_FightResultState end)
        : actConfig(row), levelType(type), isQuit(end == ZQ_FightResultState::Pause)
    {
    }
    virtual ~ZQ_ActFightConfirmCheck() = default;

    // Whether this end costs the event something, told or not. Decides for all that follows.
    virtual bool LosesSomething() const { return !OnCheckActConfirmLostItem().empty(); }
    virtual LostItems OnCheckActConfirmLostItem() const = 0; // what the player is told
    // The first item's panel, if it is progress.
    virtual std::string OnGetActConfirmLostProgressPrefab() const { return {}; }
    // Takes what the player had before this level. What only a win would have brought needs no taking.
    virtual void OnClearActData() const {}

protected:
    const PopupDataConfig* actConfig; // null for a check that needs no row
    LevelType levelType;
    bool isQuit; // by the player; otherwise the level is lost
};
