/*
 * Keeps the drink mixer's progress in the user store: the level, the bottles and the rounds of
 * guesses at a hidden color order. GetUserRoundRecord starts a level's rounds if there are none
 * that fit. PlaceBottle and TakeBottleBack change the latest round; JudgeRound marks it and opens
 * another until the order is found. ClaimLevel then pays the level and moves on, or ends the event
 * after the last one.
 */
#include "events/collection/drink_mixer/DrinkMixerManager.h"

#include "config/AddressableAssetManager.h"
#include "engine/base/Random.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupManager.h"

namespace
{
ZQKVDataBase& Store() { return UserStore(); }
} // namespace

void DrinkMixerManager::Init()
{
    // Without the table the rows stay empty, and the lookups below return null.
    if (const auto table = AddressableAssetManager::Instance().GetAssets<DrinkMixerConfig>()) _configs = table->data;
}

// ---- the schedule

PopupDataConfig* DrinkMixerManager::Row() const
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(RowName);
}
bool DrinkMixerManager::IsActAvailable() const { return Row() && Row()->IsAvailable(); }
bool DrinkMixerManager::IsMainPopupDisplayed() const { return Store().ReadBool(KEY_DM_MAIN_DISPLAYED); }
void DrinkMixerManager::SetMainPopupDisplayed(bool displayed) { Store().WriteBool(KEY_DM_MAIN_DISPLAYED, displayed); }
// True by default, so a save without the key gets the guide.
bool DrinkMixerManager::NeedShowGuidePopup() const { return Store().ReadBool(KEY_DM_GUIDE_FLAG, true); }
void DrinkMixerManager::SetShowGuidePopup(bool needShow) { Store().WriteBool(KEY_DM_GUIDE_FLAG, needShow); }

// ---- levels

int DrinkMixerManager::GetCurrentUserLevel() const
{
    return std::clamp(Store().ReadInt(KEY_DM_LEVEL, 1), 1, LastLevel); // a damaged save may hold anything
}

const DrinkMixerConfig* DrinkMixerManager::GetCurrentMixConfig() const
{
    const auto found = std::ranges::find(_configs, GetCurrentUserLevel(), &DrinkMixerConfig::level);
    return found == _configs.end() ? nullptr : &*found;
}

const DrinkMixerConfig* DrinkMixerManager::GetFinalMixConfig() const
{
    // The final reward's row is recognized by its empty colors.
    const auto found = std::ranges::find(_configs, "", &DrinkMixerConfig::colors);
    return found == _configs.end() ? nullptr : &*found;
}

void DrinkMixerManager::IncreaseUserLevel()
{
    // The rounds belong to the old level. With them gone, the next request for rounds shuffles a
    // new target.
    Store().WriteInt(KEY_DM_LEVEL, GetCurrentUserLevel() + 1);
    ClearUserRoundRecord();
}

void DrinkMixerManager::ResetAllData()
{
    // The guide flag is left out, so a later run doesn't bring the guide back. The old color
    // target stays too, until StartRounds replaces it.
    for (const char* key : {KEY_DM_LEVEL, KEY_DM_USER_SCORE, KEY_DM_MAIN_DISPLAYED, KEY_DM_FAILED_FLAG, KEY_DM_STEP})
        Store().Delete(key);
    Store().DeleteAll(KEY_DM_STEP_RECORD);
}

std::optional<DrinkMixerManager::Win> DrinkMixerManager::ClaimLevel()
{
    constexpr int EnergySeconds = 900;
    const DrinkMixerConfig* row = GetCurrentMixConfig();
    if (!row) return std::nullopt;
    // Read before the claim, which raises the level: a win on the level before the last would
    // otherwise look like the last one.
    const bool isLast = GetCurrentUserLevel() >= LastLevel;
    // The bottles are also read early, because finishing the event deletes their count.
    Win win{.row = row, .bottlesLeft = GetCurrentUserScore()};
    const auto goOn = [&] {
        // Moving on clears the rounds, so a repeated claim meets a fresh, unsolved round and stops
        // here.
        if (!IsSolved()) return false;
        if (!isLast)
            IncreaseUserLevel();
        else
        {
            if (Row()) Row()->SetActivityFinished();
            ResetAllData();
        }
        return true;
    };
    const auto reward = RewardClaim::Claim(row->GetRewardData(), goOn);
    if (!reward) return std::nullopt;
    win.reward = *reward;
    if (!isLast) return win;
    // Only the last level gets this far. The 900 seconds, a quarter of an hour, are added even if
    // the table has no final row.
    if (const DrinkMixerConfig* last = GetFinalMixConfig()) win.finalReward = RewardClaim::Grant(last->GetRewardData());
    TheEnergy().AddIthewTime(EnergySeconds);
    return win;
}

// ---- bottles

int DrinkMixerManager::GetCurrentUserScore() const { return Store().ReadInt(KEY_DM_USER_SCORE); }

int DrinkMixerManager::GetCurrentLevelScore(bool isDifficultLevel) const
{
    constexpr int Usual = 3, Difficult = 5;
    // A loss outweighs the difficulty: the next win brings this number on a hard level too.
    if (Store().ReadBool(KEY_DM_FAILED_FLAG)) return BottlesAfterALoss;
    return isDifficultLevel ? Difficult : Usual;
}

void DrinkMixerManager::IncreaseUserScore(bool isDifficultLevel)
{
    // Counted while the flag still stands; lowering it first would pay the usual 3 or 5. One win
    // uses the flag up.
    IncreaseUserScore(GetCurrentLevelScore(isDifficultLevel));
    SetFailedFlag(false);
}

void DrinkMixerManager::IncreaseUserScore(int score)
{
    // Also takes negative amounts, but the count stops at 0.
    Store().WriteInt(KEY_DM_USER_SCORE, std::max(0, GetCurrentUserScore() + score));
}

void DrinkMixerManager::ClearUserScore() { Store().WriteInt(KEY_DM_USER_SCORE, 0); }
void DrinkMixerManager::SetFailedFlag(bool failed) { Store().WriteBool(KEY_DM_FAILED_FLAG, failed); }

// ---- rounds

std::vector<std::string> DrinkMixerManager::GetUserRoundRecord()
{
    const DrinkMixerConfig* row = GetCurrentMixConfig();
    // Has to come before HasRounds, which uses the level's row without a check.
    if (!row) return {};
    if (!HasRounds()) StartRounds(*row);
    std::vector<std::string> records;
    for (int round = 1; round <= Store().ReadInt(KEY_DM_STEP); round++)
        records.push_back(Store().ReadString(RecordKey(round)));
    return records;
}

// Rounds that don't fit their level are of no use: the save is damaged, or an update has changed the level.
bool DrinkMixerManager::HasRounds() const
{
    const int rounds = Store().ReadInt(KEY_DM_STEP);
    if (rounds < 1) return false;
    std::vector<Color> missing = GetCurrentMixConfig()->BottleColors(); // in the target
    const std::size_t slots = missing.size();
    // Strikes out each color that the target contains. With RED and ORANGE in the level and a
    // target of 101,103, ORANGE is left over and the rounds don't fit.
    for (const std::string& color : GetCurrentColorTarget())
        std::erase_if(missing, [&](Color one) { return std::to_string(one) == color; });
    bool fits = missing.empty();
    // Each saved round must have as many slots as the level has bottles; the first that differs
    // ends the search.
    for (int round = 1; fits && round <= rounds; round++)
        fits = DrinkMixerRound::Parse(Store().ReadString(RecordKey(round))).size() == slots;
    if (!fits) ZQDebug::LogWarning("the drink mixer's rounds don't fit level " + std::to_string(GetCurrentUserLevel()));
    return fits;
}

void DrinkMixerManager::StartRounds(const DrinkMixerConfig& row)
{
    std::vector<Color> target = row.BottleColors();
    Random::Shuffle(target);

    // Must come before the writes, as it deletes the color target too. It also removes the step,
    // so the empty round added below becomes round 1.
    ClearUserRoundRecord();
    Store().WriteString(KEY_DM_COLOR_TARGET, ZQStringExtensions::JoinIntList(target));
    AddUserRoundRecord(DrinkMixerRound(target.size()).Record());
}

std::string DrinkMixerManager::GetLatestRoundRecord()
{
    const std::vector<std::string> records = GetUserRoundRecord();
    return records.empty() ? "" : records.back();
}

void DrinkMixerManager::SaveUserRoundRecord(const std::string& userRecord)
{
    // Overwrites the latest round, so a round must have been started.
    Store().WriteString(RecordKey(Store().ReadInt(KEY_DM_STEP)), userRecord);
}

void DrinkMixerManager::AddUserRoundRecord(const std::string& userRecord)
{
    const int round = Store().ReadInt(KEY_DM_STEP) + 1;
    // The record is written before the step that counts it, so the step doesn't point to a round
    // that has yet to be written.
    Store().WriteString(RecordKey(round), userRecord);
    Store().WriteInt(KEY_DM_STEP, round);
}

void DrinkMixerManager::ClearUserRoundRecord()
{
    Store().Delete(KEY_DM_STEP);
    Store().DeleteAll(KEY_DM_STEP_RECORD);
    Store().Delete(KEY_DM_COLOR_TARGET);
}

std::vector<std::string> DrinkMixerManager::GetCurrentColorTarget() const
{
    // The parts are views into this string, so it has to live until they are copied into the
    // result.
    const std::string target = Store().ReadString(KEY_DM_COLOR_TARGET);
    const std::vector<std::string_view> colors = SplitList(target, ',');
    return {colors.begin(), colors.end()};
}

bool DrinkMixerManager::PlaceBottle(Color color)
{
    DrinkMixerRound round = LatestRound();
    DrinkMixerSlot* slot = round.FirstEmpty();
    // Refused when the slots are full, the color is already in the round, or no bottle is left.
    // Otherwise the bottle takes the first empty slot and costs one.
    if (!slot || round.Find(color) || GetCurrentUserScore() < 1) return false;
    *slot = {DrinkMixerSlot::Placed, color};
    IncreaseUserScore(-1);
    SaveUserRoundRecord(round.Record());
    return true;
}

bool DrinkMixerManager::TakeBottleBack(Color color)
{
    DrinkMixerRound round = LatestRound();
    DrinkMixerSlot* slot = round.Find(color);
    // Only a bottle placed in this round comes back. One kept as Right from an earlier round stays
    // where it is.
    if (!slot || slot->state != DrinkMixerSlot::Placed) return false;
    *slot = {};
    SaveUserRoundRecord(round.Record());
    IncreaseUserScore(1);
    return true;
}

bool DrinkMixerManager::IsRight(int slot, Color color) const
{
    const std::vector<std::string> target = GetCurrentColorTarget();
    // Slots count from 1. A slot of 0 wraps round to a huge index, which the check of the size
    // turns down.
    const auto index = static_cast<std::size_t>(slot - 1);
    return index < target.size() && target[index] == std::to_string(color);
}

bool DrinkMixerManager::IsSolved()
{
    const DrinkMixerRound round = LatestRound();
    for (std::size_t i = 0; i < round.size(); i++)
        if (!IsRight(static_cast<int>(i) + 1, round[i].color)) return false;
    // A round without slots passes the loop unchecked, and must not count as a win.
    return !round.empty();
}

bool DrinkMixerManager::JudgeRound()
{
    // A solved round is left as it was saved, for ClaimLevel to check again.
    if (IsSolved()) return true;
    // One copy becomes the verdict, the other the next round. With a target of 101,102,103 and a
    // guess of 101,103,102, the verdict is Right, Wrong, Wrong, and the next round starts with 101
    // in place and two empty slots. The wrong bottles are not given back.
    DrinkMixerRound result = LatestRound(), next = result;
    for (std::size_t i = 0; i < result.size(); i++)
    {
        const bool isRight = IsRight(static_cast<int>(i) + 1, result[i].color);
        result[i].state = isRight ? DrinkMixerSlot::Right : DrinkMixerSlot::Wrong;
        next[i] = isRight ? result[i] : DrinkMixerSlot();
    }
    // The verdict has to be saved first, while the judged round is still the latest; after the
    // next line it would overwrite the new round.
    SaveUserRoundRecord(result.Record());
    AddUserRoundRecord(next.Record());
    return false;
}
