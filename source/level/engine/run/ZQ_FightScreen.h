#pragma once

#include "engine/assets/Sprite.h"
#include "engine/time/Task.h"
#include "level/engine/customers/ZQ_CustomerPosCfg.h"
#include "level/engine/tables/CF2_1.h"
#include "level/engine/tables/LevelType.h"

// How a level fits the screen that it is played on, and the signs for what a level asks for. Popups before and after a
// level use them too.
class ZQ_FightScreen
{
public:
    static bool IsPad(); // a screen that is nearly as high as wide
    // Chooses the seats for the screen as it is now. They stay until the next level begins, also when the screen turns.
    static void InitScreen();
    static const ZQ_CustomerPosCfg& CustomerScaleConfig();

    // None for what has no sign.
    static std::string GetModeIconAddress(Enum_CF2_1_m mode);
    static std::string GetTargetIconAddress(Enum_CF2_1_t goal);
    static std::string GetConditionIconAddress(Enum_CF2_1_lc condition);

    // What guests pay with. Events have their own; where they lack it, it is the coin.
    static const Sprite* GetFightCoinIcon(LevelType type);
};
