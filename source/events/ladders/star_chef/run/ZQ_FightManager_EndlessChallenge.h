#pragma once

#include "framework/core/SingleTon.h"
#include "level/engine/tables/CF2_1.h"

#include <optional>

class ZQ_FightConfig;

// What the star-chef show plays next: its kitchen, which changes with each completed ladder, and the level.
class ZQ_FightManager_EndlessChallenge final : public SingleTon<ZQ_FightManager_EndlessChallenge>
{
public:
    static int FightWorld();
    static int FightKitchen();
    static int GetUserLevel(); // from 1 to 10

    // The row of a level, or null. Its random values are rolled once, and hold until another level is asked for, the kitchen
    // changes, or the row is forgotten.
    const CF2_1* GetLevelConfig(const ZQ_FightConfig& fc, int lv);
    void ResetLevelConfig() { lvConfig.reset(); }

    // Each logs an error, and changes nothing, while no kitchen is listed.
    void ChangeRandomKitchen(); // to any other one

    // asleep
    static int FightKitchenLv(); // as stored; the level to play is GetUserLevel
    bool ChangeKitchen(int worldId, int kitchenId);
    void ChangeNextKitchen();
    bool StartAct(bool refresh = false); // makes sure that there is a kitchen; with `refresh`, another one

private:
    void Move(int steps); // forwards in the list, and around its end
    void SetKitchen(int worldId, int kitchenId);

    std::optional<CF2_1> lvConfig;
};

inline ZQ_FightManager_EndlessChallenge& TheShowLevel() { return ZQ_FightManager_EndlessChallenge::Instance(); }
