/*
 * Decides whether the upgrade mark is visible, from the tips in the level tables and the player's
 * progress.
 */
#include "level/popups/lose/ZQ_Popup_LoseUpgradeTipPop.h"

#include "engine/scene/ComponentClass.h"
#include "level/engine/tables/ZQ_FightConfig.h"
#include "level/popups/upgrades/KitchenUpgrades.h"
#include "player/PlayerHooks.h"

REGISTER_COMPONENT(ZQ_Popup_LoseUpgradeTipPop);

void ZQ_Popup_LoseUpgradeTipPop::OnUpdateUI(int world, int kitchen, const ZQ_FightConfig* tables)
{
    const LevelPlace latest = PlayerHooks::latestLevel();
    const auto isDue = [&](const UpgradeTipOrderCfg& tip) {
        // If the latest level is number 10 of this kitchen, a tip for level 8 is due until it is
        // followed, while one for level 12 must wait.
        return LevelPlace{world, kitchen, tip.Lv} <= latest && !KitchenUpgrades::IsFollowed(tip, world, kitchen);
    };
    // Without tables, or with an empty list, the mark is hidden.
    GetNode().SetActive(tables && std::ranges::any_of(tables->m_CF2_1_Level.UpgradeTipOrderCfgList, isDue));
}
