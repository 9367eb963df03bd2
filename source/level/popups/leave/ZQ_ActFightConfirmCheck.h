#pragma once

#include "level/engine/tables/LevelType.h"
#include "level/popups/leave/ZQ_ActFightConfirmItem.h"

struct PopupDataConfig;

// Tells what one event would lose if the player gave up the running level: either items, or progress that a panel pictures.
// It is built for one question, and only while its schedule row takes part in levels.
class ZQ_ActFightConfirmCheck
{
public:
    ZQ_ActFightConfirmCheck(const PopupDataConfig* row, LevelType type) : actConfig(row), levelType(type) {}
    virtual ~ZQ_ActFightConfirmCheck() = default;

    virtual LostItems OnCheckActConfirmLostItem() const { return {}; }
    // The address of a template with a ConfirmProgress_Act on its root; empty while no progress is at stake.
    virtual std::string OnGetActConfirmLostProgressPrefab() const { return {}; }
    // Opens ZQ_Popup_LostProgress around that panel, if there is one. Override it for a popup of the event's own.
    virtual bool OnShowActConfimDialog() const;

    // The player has quit: drops the streak or the ladder.
    virtual void OnClearActData() const {}

protected:
    const PopupDataConfig* actConfig; // null for a check that needs no row
    LevelType levelType;
};
