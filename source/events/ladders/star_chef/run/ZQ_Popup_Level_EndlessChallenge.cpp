/*
 * Opens the start popup for the show's next level. Show asks the show for its kitchen and level,
 * loads that kitchen's tables, fetches the level's row and passes the setup to the shared start
 * popup, together with the way to leave the map. If the tables are incomplete or lack the row, it
 * logs an error and opens nothing.
 */
#include "events/ladders/star_chef/run/ZQ_Popup_Level_EndlessChallenge.h"

#include "engine/base/Format.h"
#include "events/ladders/star_chef/map/EndlessChallengeMapScene.h"
#include "events/ladders/star_chef/run/ZQ_FightManager_EndlessChallenge.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/tables/ZQ_FightConfig.h"

REGISTER_DIALOG(ZQ_Popup_Level_EndlessChallenge);

namespace
{
LevelSetup SetupOf(const CF2_1& row)
{
    constexpr int Star = 1;
    return {{TheShowLevel().FightWorld(), TheShowLevel().FightKitchen(), row.lv, Star},
            row,
            {.type = LevelType::StarChefShow, .isFlagLevel = true, .isBlueLevel = true}};
}
} // namespace

LevelStartPopup::Data ZQ_Popup_Level_EndlessChallenge::Sample()
{
    constexpr int Level = 8;
    // Written by hand with its _Real values filled in, because this row doesn't go through Init.
    const CF2_1 row{.lv = Level,
                    .m = Enum_CF2_1_m::TimeMode,
                    .t = Enum_CF2_1_t::ServeDishes,
                    .m1_Real = 90,
                    .t1_Real = 24,
                    .lc_Real = Enum_CF2_1_lc::Burnt};
    return {.level = SetupOf(row), .number = Level};
}

Task<> ZQ_Popup_Level_EndlessChallenge::Show(std::string fromlocation)
{
    ZQ_FightManager_EndlessChallenge& show = TheShowLevel();
    // Read before the wait, so the tables, the row and the log go by the same values.
    const int world = show.FightWorld(), kitchen = show.FightKitchen(), level = show.GetUserLevel();
    const auto tables = co_await LoadKitchen(world, kitchen, LevelType::StarChefShow);
    // Incomplete tables are not searched. The log then names "fc", and "cfg" when only the row is
    // missing.
    const CF2_1* row = tables->IsComplete() ? show.GetLevelConfig(*tables, level) : nullptr;
    if (!row)
        co_return ZQDebug::LogError(
            Format("星厨秀活动关卡配置错误,{0} is null：[{1}]wid={2}, kitchenId={3}, level={4}, star=1",
                   tables->IsComplete() ? "cfg" : "fc", fromlocation, world, kitchen, level));
    co_await ShowOrRefresh<ZQ_Popup_Level_EndlessChallenge>({.level = SetupOf(*row),
                                                             .number = level,
                                                             .startLog = "开始星厨秀关卡",
                                                             .leaveMap = &EndlessChallengeMapScene::Leave});
}
