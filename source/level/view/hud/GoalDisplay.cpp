/*
 * Turns a level's rules and progress into the number and the icons to show. The icon functions
 * look up an address for the rule and load its sprite, except for coins, whose icon comes straight
 * from ZQ_FightScreen.
 */
#include "level/view/hud/GoalDisplay.h"

#include "level/engine/run/ZQ_FightDataManager.h"
#include "level/engine/run/ZQ_FightScreen.h"

static const Sprite* LoadGoalIcon(const std::string& address)
{
    return address.empty() ? nullptr : Sprite::Load(address);
}

int GoalDisplay::ModeValue(const ZQ_FightDataManager& run)
{
    const ZQ_FightDataManager::Progress& progress = run.GetProgress();
    const bool isTime = run.LevelCfg().m == Enum_CF2_1_m::TimeMode;
    // The cast drops the fraction: 59.9 seconds show as 59.
    return std::max(0, isTime ? static_cast<int>(progress.SecondsLeft) : progress.GuestsShown);
}

const Sprite* GoalDisplay::ModeIcon(const CF2_1& level)
{
    return LoadGoalIcon(ZQ_FightScreen::GetModeIconAddress(level.m));
}

const Sprite* GoalDisplay::TargetIcon(const CF2_1& level)
{
    if (level.t == Enum_CF2_1_t::EarnCoins) return ZQ_FightScreen::GetFightCoinIcon();
    return LoadGoalIcon(ZQ_FightScreen::GetTargetIconAddress(level.t));
}

const Sprite* GoalDisplay::ConditionIcon(const CF2_1& level)
{
    return LoadGoalIcon(ZQ_FightScreen::GetConditionIconAddress(level.lc_Real));
}
