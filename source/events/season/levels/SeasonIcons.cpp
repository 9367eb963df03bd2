/*
 * Answers which picture fits the present season and run: the coin depends on the race's win-streak
 * mode, the chef on the running level.
 */
#include "events/season/levels/SeasonIcons.h"

#include "engine/base/Format.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "level/engine/run/ZQ_FightManager.h"

std::string SeasonIcons::Coin()
{
    return TheSeasonRace().IsWinstreakMode() ? "Assets/Duviriz/Act_Season/map/Sprites/coin_icon.png"
                                             : "Assets/Duviriz/Act_Season/map/Sprites/icon_activity.png";
}

std::string SeasonIcons::ChefOfRun(const char* pose)
{
    constexpr int ShawarmaKitchen = 6;
    // Kitchen 6 counts only inside a season level. There "ShawarmaGirl_Win" becomes
    // ".../Prefab/1/ShawarmaGirl_Win.prefab".
    const bool isHers =
        TheLevel().LevelTypeD() == LevelType::Season && TheLevel().CurrentLevel().kitchenId == ShawarmaKitchen;
    return isHers ? Format("Assets/Duviriz/Act_Season/Fight/Prefab/1/{0}.prefab", pose) : "";
}
