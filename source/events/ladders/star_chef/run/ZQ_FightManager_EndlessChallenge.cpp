/*
 * Decides which kitchen the show plays in and which row its next level uses. The kitchen is kept
 * in the user store as a world id and a kitchen id and moves along the configured list, while the
 * level number follows from the wins on the current ladder. The row of the level is held in memory
 * only, and is dropped whenever the kitchen changes or the save is replaced.
 */
#include "events/ladders/star_chef/run/ZQ_FightManager_EndlessChallenge.h"

#include "config/CD0_GConfig_Helper.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/tables/ZQ_FightConfig.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserStore.h"

namespace
{
constexpr const char *WorldKey = "KEY_ENDLESS_FW", *KitchenKey = "KEY_ENDLESS_FK", *LevelKey = "KEY_ENDLESS_FL";

const CD0_GConfig_Helper::Rows& Kitchens()
{
    const auto& rows = CD0_GConfig_Helper::Instance().GetConfigEndlessChallengeList();
    if (rows.empty()) ZQDebug::LogError("星厨秀活动配置，没有配置餐厅，请检查配置表");
    return rows;
}

bool IsListed(int worldId, int kitchenId)
{
    return std::ranges::any_of(
        CD0_GConfig_Helper::Instance().GetConfigEndlessChallengeList(),
        [=](const CD0_GConfig* row) { return row->p1_vint() == worldId && row->p2_vint() == kitchenId; });
}

// Nothing is stored before a ladder is completed, or a show has ended.
int Stored(const char* key) { return std::max(1, UserStore().ReadInt(key)); }
} // namespace

PLUG_IN(StarChefKitchen)
{
    PlayerHooks::onSaveReplaced.Add("StarChefKitchen", [] { TheShowLevel().ResetLevelConfig(); });
}

// ---- the level

int ZQ_FightManager_EndlessChallenge::GetUserLevel() { return std::max(0, TheShow().WonOfLadder()) + 1; }

const CF2_1* ZQ_FightManager_EndlessChallenge::GetLevelConfig(const ZQ_FightConfig& fc, int lv)
{
    // A held row is matched by its level number alone, so whatever changes the kitchen has to
    // reset it, as SetKitchen does.
    if (lvConfig && lvConfig->lv == lv) return &*lvConfig;
    ResetLevelConfig();
    const auto& rows = fc.m_CF2_1_Level.data;
    const auto row = std::ranges::find(rows, lv, &CF2_1::lv);
    if (row == rows.end()) return nullptr;
    // Init works on this copy and leaves the table's row as it was. The returned pointer leads
    // into the copy, so it must not be kept beyond the next reset.
    lvConfig = *row;
    lvConfig->Init();
    return &*lvConfig;
}

// ---- the kitchen

int ZQ_FightManager_EndlessChallenge::FightWorld() { return Stored(WorldKey); }
int ZQ_FightManager_EndlessChallenge::FightKitchen()
{
    const int kitchen = Stored(KitchenKey);
    // With nothing stored both ids read as 1, which gives kitchen 2 of world 1. Kitchen 1 of
    // another world stays 1.
    return FightWorld() == 1 && kitchen == 1 ? 2 : kitchen; // the first one has rules of its own
}
int ZQ_FightManager_EndlessChallenge::FightKitchenLv() { return Stored(LevelKey); }

void ZQ_FightManager_EndlessChallenge::SetKitchen(int worldId, int kitchenId)
{
    UserStore().WriteInt(WorldKey, worldId);
    UserStore().WriteInt(KitchenKey, kitchenId);
    ResetLevelConfig(); // it is the old kitchen's
}

void ZQ_FightManager_EndlessChallenge::Move(int steps)
{
    const auto& rows = Kitchens();
    const auto isCurrent = [](const CD0_GConfig* row) {
        return row->p1_vint() == FightWorld() && row->p2_vint() == FightKitchen();
    };
    const auto current = std::ranges::find_if(rows, isCurrent);
    // A kitchen that is no longer listed counts as the first row.
    const auto from = current == rows.end() ? 0 : current - rows.begin();
    // With 5 kitchens, 4 steps from index 3 give (3 + 4) % 5 = 2. The list must not be empty here,
    // which the callers check.
    const CD0_GConfig& next = *rows[(from + steps) % rows.size()];
    SetKitchen(next.p1_vint(), next.p2_vint());
}

void ZQ_FightManager_EndlessChallenge::ChangeRandomKitchen()
{
    const int count = static_cast<int>(Kitchens().size());
    // At least one step is taken to get away from the current kitchen. A lone kitchen takes 0
    // steps and is stored again.
    if (count > 0) Move(count > 1 ? Random::visuals.Int(1, count) : 0);
}

void ZQ_FightManager_EndlessChallenge::ChangeNextKitchen()
{
    if (!Kitchens().empty()) Move(1);
}

bool ZQ_FightManager_EndlessChallenge::ChangeKitchen(int worldId, int kitchenId)
{
    if (Kitchens().empty()) return false;
    const bool isListed = IsListed(worldId, kitchenId);
    if (isListed)
        SetKitchen(worldId, kitchenId);
    else
        ZQDebug::LogError(
            Format("星厨秀活动配置，没有找到对应的餐厅配置，worldId: {0}, kitchenId: {1}", worldId, kitchenId));
    return isListed;
}

bool ZQ_FightManager_EndlessChallenge::StartAct(bool refresh)
{
    if (Kitchens().empty()) return false;
    // Without a refresh the stored kitchen stays, even if it is not listed.
    if (refresh) ChangeRandomKitchen();
    return true;
}
