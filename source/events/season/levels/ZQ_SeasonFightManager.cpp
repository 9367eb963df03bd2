/*
 * Decides which kitchen and which table row the next season level uses. ChooseNext fixes the
 * wanted number, then lets CheckLevelConfig and GetLevelConfig settle on a row. The row is kept in
 * lvConfig with its number in CurrentLv, and ResetLevelConfig clears both once a level was played
 * or left. The number handed to the player is counted apart from the row, since in endless mode
 * the row is a random one.
 */
#include "events/season/levels/ZQ_SeasonFightManager.h"

#include "config/CD0_GConfig_Helper.h"
#include "engine/base/Random.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/tables/ZQ_FightConfig.h"

// ---- the kitchen

int ZQ_SeasonFightManager::FightKitchen()
{
    constexpr int First = 1, LastToSearch = 10;
    // With the debug switch on, the kitchen set by hand stays and the season isn't asked.
    if (_FightKitchen_GMDebug) return _FightKitchen;
    const SeasonInfo* season = Seasons::Find(TheSeason().CurrentSeasonActivityName());
    _FightKitchen = season ? season->kitchen : First;
    // Goes upwards from the season's kitchen to the first enabled one. If the season names 9 and
    // both 9 and 10 are disabled, the counter reaches 11 and the answer is kitchen 1. Lower
    // numbers aren't tried on the way.
    while (!CD0_GConfig_Helper::Instance().IsSessonEnable(_FightKitchen))
        if (++_FightKitchen > LastToSearch) return _FightKitchen = First;
    return _FightKitchen;
}

// ---- the level

int ZQ_SeasonFightManager::GetUserLevel() const { return TheSeason().GetUserFightLevel(); }
int ZQ_SeasonFightManager::GetUserMaxLevel() const { return TheSeason().GetTotalNormalLevel(); }

std::optional<ZQ_SeasonFightManager::Next> ZQ_SeasonFightManager::ChooseNext(const ZQ_FightConfig& fc)
{
    const bool endless = TheSeason().IsEndlessMode();
    int level = GetUserLevel();
    if (level < 1)
    {
        ZQDebug::LogWarning(Format("季节活动关卡错误：{0}-{1}-{2}，修正为1关", FightWorld, FightKitchen(), level));
        level = 1;
    }
    // Drops the kept row as well, so GetLevelConfig looks up the normal level by its number and
    // finds the same one until the player advances.
    if (!endless && level <= GetUserMaxLevel()) SetUserLevel(level);
    CheckLevelConfig(fc, endless);
    const std::optional<CF2_1>& row = GetLevelConfig(fc);
    // Holds the player's number, not the row's: the 4th endless level may use the row with lv 37.
    return row ? std::optional(Next{level, *row}) : std::nullopt;
}

void ZQ_SeasonFightManager::SetUserLevel(int lv)
{
    lvConfig.reset();
    CurrentLv = lv;
}

void ZQ_SeasonFightManager::ResetLevelConfig() { SetUserLevel(0); }

void ZQ_SeasonFightManager::CheckLevelConfig(const ZQ_FightConfig& fc, bool endless)
{
    // Draws anew only when an endless row is already kept. Without one GetLevelConfig does the
    // drawing, so a single call doesn't draw twice.
    if (lvConfig && endless && lvConfig->lv > GetUserMaxLevel()) RandomLevelConfig(fc);
}

const std::optional<CF2_1>& ZQ_SeasonFightManager::GetLevelConfig(const ZQ_FightConfig& fc)
{
    if (lvConfig) return lvConfig;
    const auto& rows = fc.m_CF2_1_Level.data;
    const auto wanted = std::ranges::find(rows, CurrentLv, &CF2_1::lv);
    // A wanted number of 0, or one that the table lacks, leads to a random row.
    if (CurrentLv > 0 && wanted != rows.end())
        Choose(*wanted);
    else
        RandomLevelConfig(fc);
    return lvConfig;
}

void ZQ_SeasonFightManager::RandomLevelConfig(const ZQ_FightConfig& fc)
{
    std::vector<const CF2_1*> pool;
    for (const CF2_1& row : fc.m_CF2_1_Level.data)
        if (row.id > GetUserMaxLevel()) pool.push_back(&row);
    // With an empty pool nothing is chosen, and ChooseNext returns none if no row was kept before.
    if (!pool.empty()) Choose(**Random::rules.Item(pool));
}

void ZQ_SeasonFightManager::Choose(const CF2_1& row)
{
    // Init works on this copy, so the shared table stays as it was loaded.
    lvConfig = row;
    lvConfig->Init();
    CurrentLv = row.lv;
}
