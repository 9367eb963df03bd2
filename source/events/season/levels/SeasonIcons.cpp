#include "events/season/levels/SeasonIcons.h"

#include "engine/base/Format.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "level/engine/run/ZQ_FightManager.h"

std::string SeasonIcons::Coin() { return "Assets/Duviriz/UI_Pub/Sprites/icon/coin.png"; }

std::string SeasonIcons::ChefOfRun(const char* pose)
{
    constexpr int ShawarmaKitchen = 6;
    const bool isHers =
        TheLevel().LevelTypeD() == LevelType::Season && TheLevel().CurrentLevel().kitchenId == ShawarmaKitchen;
    return isHers ? Format("Assets/Duviriz/Act_Season/Fight/Prefab/1/{0}.prefab", pose) : "";
}
