#pragma once

#include "engine/assets/Sprite.h"
#include "level/engine/customers/ZQ_CustomerPosCfg.h"
#include "level/engine/tables/CF2_1.h"
#include "level/engine/tables/LevelType.h"

// The static part of ZQ_FightManager, which needs no running level: the seat layout for the screen's shape, and the icons
// of modes, goals and lose conditions.
class ZQ_FightScreen
{
public:
    static constexpr const ZQ_CustomerPosCfg& Cfg_IPhone = ZQ_CustomerPosCfgIPhone;
    static constexpr const ZQ_CustomerPosCfg& Cfg_IPad = ZQ_CustomerPosCfgPad;

    static bool IsPad(); // the screen is less than 1.61 times as wide as high
    // Chooses the layout for the current screen. It stays until the next level starts, even if the screen changes.
    static void InitScreen();
    static const ZQ_CustomerPosCfg& CustomerScaleConfig();

    // Empty for a value that has no icon.
    static std::string GetModeIconName(Enum_CF2_1_m mode);
    static std::string GetTargetIconName(Enum_CF2_1_t goal);
    static std::string GetConditionIconName(Enum_CF2_1_lc condition);
    static std::string GetModeIconAddress(Enum_CF2_1_m mode) { return IconAddress(GetModeIconName(mode)); }
    static std::string GetTargetIconAddress(Enum_CF2_1_t goal) { return IconAddress(GetTargetIconName(goal)); }
    static std::string GetConditionIconAddress(Enum_CF2_1_lc lc) { return IconAddress(GetConditionIconName(lc)); }

    // The currency that customers pay in, set at each start. Events have their own; a missing one falls back to the coin.
    static void SetFightCoinIcon(LevelType type);
    static const Sprite* GetFightCoinIcon();
    static bool ShowFightCoinIcon(); // it is the world's coin, and not an event's

private:
    static std::string IconAddress(const std::string& name);
};
