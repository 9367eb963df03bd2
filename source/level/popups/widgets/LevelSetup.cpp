/*
 * Copies the current level's place, config row and parameters into one value.
 */
#include "level/popups/widgets/LevelSetup.h"

LevelSetup LevelSetup::OfRun()
{
    const ZQ_FightManager& level = TheLevel();
    return {level.CurrentLevel(), level.FightData() ? level.FightData()->LevelCfg() : CF2_1(), level.LevelParams()};
}
