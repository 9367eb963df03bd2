/*
 * Keeps a signed score of how the player is doing and turns it into the adjustment of a run. Init
 * loads the state from the user's store and has to finish first, since GetDDDData answers only for
 * the kitchen found there. The adjustment is passed back to AddWinCount after the run, so a win is
 * judged by the band that the run was played with. Both results go through AddScore, which keeps
 * the score within the latest level's bounds, and are then saved.
 */
#include "level/engine/run/ZQ_DynamicDifficulty.h"

#include "level/engine/tables/CF0_9.h"
#include "level/engine/tables/ZQ_FightConfig.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserStore.h"

namespace
{
constexpr const char *WinCountKey = "FDD_WinCount", *ScoreKey = "FDD_Score", *FlagKey = "FDD_Flag",
                     *WorldKey = "FDD_World", *KitchenKey = "FDD_Kitchen", *ActTimeKey = "FDD_ActTime";
constexpr int ScorePerStreakStep = 10;

std::int64_t MinutesNow() { return ZQBaseSDKManager::GetCurrentTime().SinceYear1() / std::chrono::minutes(1); }

// Tested from the lowest score up, because a score low enough for the much easier band also meets
// the easier limit. With limits of -60 and -30, a score of -70 is MuchEasier, -40 is Easier and
// -10 is neither. A limit of 0 turns its band off.
void ChooseBand(const CF0_8& bands, ZQ_DynamicDifficultyData& run)
{
    const auto choose = [&run](DifficultyBand band, const CF0_8::Help& values, int restore) {
        // Assigns just the base part, so the score and streak already in the run stay.
        static_cast<CF0_8::Help&>(run) = values;
        run.DiffType = band;
        run.ScoreRestore = restore;
    };
    if (bands.muchEasierUpTo < 0 && run.Score <= bands.muchEasierUpTo)
        return choose(DifficultyBand::MuchEasier, bands.muchEasier, bands.restoredByMuchEasier);
    if (bands.easierUpTo < 0 && run.Score <= bands.easierUpTo)
        return choose(DifficultyBand::Easier, bands.easier, bands.restoredByEasier);
    if (bands.harderFrom > 0 && run.Score >= bands.harderFrom)
        choose(DifficultyBand::Harder, {.Patience = bands.harderPatience, .CookTime = bands.harderCookTime}, 0);
}
} // namespace

// ---- before a run

Task<> ZQ_DynamicDifficulty::Init()
{
    co_await ZQ_FightConfig::LoadFightConfig(); // a player who returns after days hasn't loaded a kitchen yet
    const LevelPlace latest = PlayerHooks::latestLevel();
    _WorldId = latest.world;
    _KitchenId = latest.kitchen;
    _Level = latest.level;

    ZQKVDataBase& db = UserStore();
    _WinCount = db.ReadInt(WinCountKey);
    _Score = db.ReadInt(ScoreKey);
    _DDFlag = static_cast<DifficultyRestore>(db.ReadInt(FlagKey));
    // Before Decay, which should work on the score of the new kitchen and not on that of the old
    // one.
    if (db.ReadInt(WorldKey) != _WorldId || db.ReadInt(KitchenKey) != _KitchenId) StartOver(0);
    if (const std::int64_t lastActive = db.ReadLong(ActTimeKey); lastActive > 0) Decay(MinutesNow() - lastActive);

    Save();
    db.WriteInt(WorldKey, _WorldId);
    db.WriteInt(KitchenKey, _KitchenId);
    // Last, because Decay needs the previous time, which this overwrites.
    SaveTime(db);
}

const CF0_8* ZQ_DynamicDifficulty::LatestBands() const
{
    return CF0_8::Helper::DataInstance().Get(_WorldId, _KitchenId, _Level);
}

void ZQ_DynamicDifficulty::StartOver(int score)
{
    _Score = score;
    _WinCount = 0;
    _DDFlag = {};
}

// After a few days away the levels are no longer harder, and after a week they are easier.
void ZQ_DynamicDifficulty::Decay(std::int64_t idleMinutes)
{
    constexpr int Day = 24 * 60, ShortBreak = 3 * Day, LongBreak = 6 * Day;
    const CF0_8* bands = LatestBands();
    if (!bands || idleMinutes < ShortBreak) return;
    // A ceiling, not a new value: with easierUpTo at -30, a score of 50 falls to 0 after 4 days
    // and to -30 after 7, while -45 stays as it is, along with its streak.
    const int ceiling = idleMinutes > LongBreak ? bands->easierUpTo : 0;
    if (_Score > ceiling) StartOver(ceiling);
}

std::optional<ZQ_DynamicDifficultyData> ZQ_DynamicDifficulty::GetDDDData(int worldId, int kitchenId, int level,
                                                                         int star)
{
    if (!Enable || worldId != _WorldId || kitchenId != _KitchenId) return std::nullopt;
    ZQ_DynamicDifficultyData run;
    run.WinCount = _WinCount;
    run.Score = _Score;
    const CF0_8* bands = CF0_8::Helper::DataInstance().Get(worldId, kitchenId, level);
    // A level without bands still gets its score and streak, with no band and no changes.
    if (!bands) return run;

    ChooseBand(*bands, run);
    const CF0_9* target = CF0_9::Helper::DataInstance().Get(worldId, kitchenId, level, star);
    // A target counts only in a run that has a band, and it is read only after this check has
    // ruled out null.
    run.ScoreRestoreTargetFlag = target && run.DiffType != DifficultyBand::None;
    if (run.ScoreRestoreTargetFlag) run.ScoreRestoreTarget = target->score;
    // A run outside the easier bands makes the one-time restores available again. The change is
    // stored with the next Save.
    if (!run.IsEasier()) _DDFlag = {};
    run.Flag = _DDFlag;
    run.PatienceLimit = bands->leastPatience;
    run.CookTimeLimit = bands->leastCookTime;
    return run;
}

// ---- after a run

void ZQ_DynamicDifficulty::AddWinCount(const ZQ_DynamicDifficultyData& run)
{
    // A win after losses starts a new streak at 1. Three in a row add 10, 20 and 30, so 60 in all.
    // A win that restored the score adds nothing more, but still passes through AddScore for the
    // bounds.
    _WinCount = std::max(_WinCount, 0) + 1;
    AddScore(Restore(run) ? 0 : _WinCount * ScorePerStreakStep);
    Save();
}

// A win with help lifts the score in one jump: to the level's target if it has one, else once for each band.
bool ZQ_DynamicDifficulty::Restore(const ZQ_DynamicDifficultyData& run)
{
    if (!run.IsEasier() || _Score >= 0) return false;
    if (run.ScoreRestoreTargetFlag)
    {
        _Score = run.ScoreRestoreTarget;
        return true;
    }
    const bool isFirstBand = run.DiffType == DifficultyBand::Easier;
    const DifficultyRestore restore = isFirstBand ? DifficultyRestore::OfEasier : DifficultyRestore::OfMuchEasier;
    // The values are ordered, 11 below 21: after the easier restore the much easier one is still
    // open, but not the other way round.
    if (run.ScoreRestore == 0 || run.Flag >= restore) return false;
    _DDFlag = restore;
    _Score += run.ScoreRestore;
    return true;
}

void ZQ_DynamicDifficulty::AddLoseCount()
{
    // The mirror of a win: after any wins the first loss gives -1, and three in a row cost 10, 20
    // and 30.
    _WinCount = std::min(_WinCount, 0) - 1;
    AddScore(_WinCount * ScorePerStreakStep);
    Save();
}

void ZQ_DynamicDifficulty::AddScore(int score)
{
    _Score += score;
    const CF0_8* bands = LatestBands();
    if (!bands) return;
    // The lower bound is applied last, so it wins if a row has its bounds crossed.
    _Score = std::max(std::min(_Score, bands->highestScore), bands->lowestScore);
    // Once the score has climbed out of the easier bands, the one-time restores may be used again.
    if (_Score > bands->easierUpTo) _DDFlag = {};
}

void ZQ_DynamicDifficulty::Save() const
{
    ZQKVDataBase& db = UserStore();
    db.WriteInt(WinCountKey, _WinCount);
    db.WriteInt(ScoreKey, _Score);
    db.WriteInt(FlagKey, static_cast<int>(_DDFlag));
}

void ZQ_DynamicDifficulty::SaveTime(ZQKVDataBase& db) { db.WriteLong(ActTimeKey, MinutesNow()); }
