// The season's economy: the hen, the idle income and the wheel.
#include "events/season/state/SeasonActivityDataManager.h"

#include "engine/base/Random.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/WeightedRandom.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/rewards/RewardClaim.h"

namespace
{
constexpr const char *HenDateKey = "KEY_HEN_DAILY_DATE", *HenCountKey = "KEY_HEN_COLLECT_COUNT",
                     *HenStartKey = "KEY_HEN_STAGE_START_TIME",
                     *PlacementScoreKey = "KEY_SEASON_ACTIVITY_PLACEMENT_SCORE",
                     *PlacementBaseKey = "KEY_SEASON_PLACEMENT_BASE_TIME",
                     *PlacementConsumedKey = "season_placement_score_consumed",
                     *WheelLevelKey = "KEY_SEASON_WHEEL_LEVEL", *WheelPhaseKey = "KEY_SEASON_WHEEL_PHASE",
                     *WheelOrderKey = "KEY_SEASON_WHEEL_SLOT_ORDER";
// The day is only compared as text, while times are parsed back. After a change of TimeFormat,
// stored times that no longer parse make SecondsSince begin anew.
constexpr const char *DayFormat = "yyyyMMdd", *TimeFormat = "yyyyMMddHHmmss";

DateTime Now() { return ZQTimeSystem::GetCurrentDateTime(); }

void WriteTime(ZQKVDataBase& store, const char* key, DateTime time) { store.WriteString(key, time.ToText(TimeFormat)); }

// Whole seconds since a stored time; none when there is none. A time that is damaged, or lies ahead because the clock was set
// back, would hold up what is waited for: it begins anew.
std::optional<int> SecondsSince(ZQKVDataBase& store, const char* key)
{
    // What a missing time means is left to the caller: the hen takes it as a wait that is over,
    // the idle income as no time passed.
    if (!store.HasKey(key)) return std::nullopt;
    const std::optional<DateTime> start = DateTime::Parse(store.ReadString(key), TimeFormat);
    if (start && *start <= Now()) return static_cast<int>((Now() - *start) / std::chrono::seconds(1));
    // So a mere question may write to the store. The wait then runs once more in full from now.
    WriteTime(store, key, Now());
    return 0;
}

int HenSeconds(int collected)
{
    // Goes by the eggs collected before this one, so the first egg of a day has a wait of its own.
    return collected == 0 ? SeasonActivityDataManager::HenFirstStageCDSeconds
                          : SeasonActivityDataManager::HenNormalStageCDSeconds;
}
} // namespace

// ---- the hen

void SeasonActivityDataManager::CheckAndResetHenDailyData()
{
    const std::string today = Now().ToText(DayFormat);
    // Any other date starts a new day, and so does a missing one: the count returns to 0 and the
    // first wait begins now.
    if (Store().ReadString(HenDateKey) == today) return;
    Store().WriteString(HenDateKey, today);
    Store().WriteInt(HenCountKey, 0);
    WriteTime(Store(), HenStartKey, Now());
}

int SeasonActivityDataManager::GetHenCollectCount()
{
    CheckAndResetHenDailyData();
    return Store().ReadInt(HenCountKey);
}

int SeasonActivityDataManager::GetHenEggCDSeconds()
{
    // The count has to be asked for first, since that may begin a new day and rewrite the start
    // time read below.
    const int wait = HenSeconds(GetHenCollectCount());
    // With a wait of 300 seconds, 120 elapsed leave 180, and 400 leave 0 rather than -100. Without
    // a start time the wait is subtracted from itself, and the egg is ready.
    return std::max(0, wait - SecondsSince(Store(), HenStartKey).value_or(wait));
}

std::optional<RewardReceipt> SeasonActivityDataManager::CollectHenEgg()
{
    // The reward is rolled up front, but the function passed along decides whether it is due. When
    // it is, the same step counts the egg and starts the next wait.
    return RewardClaim::Claim(GenerateHenEggReward(), [this] {
        if (!CanCollectHenEgg()) return false;
        Store().WriteInt(HenCountKey, Store().ReadInt(HenCountKey) + 1);
        WriteTime(Store(), HenStartKey, Now());
        return true;
    });
}

CommomRewardData SeasonActivityDataManager::GenerateHenEggReward()
{
    constexpr int All = 100;
    const int roll = Random::Int(0, All);
    // The two weights cut the range into parts, and what they leave of 100 goes to the last
    // reward. If they were 50 and 30, a roll of 40 would give 1 diamond, 60 would give 100 coins
    // and 90 would give 2 diamonds.
    if (roll < HenReward1DiamondWeight) return CommomRewardData::BuildRewardData({.diamond = 1});
    if (roll < HenReward1DiamondWeight + HenReward100CoinWeight)
        return CommomRewardData::BuildRewardData({.coin = 100});
    return CommomRewardData::BuildRewardData({.diamond = 2});
}

void SeasonActivityDataManager::ResetHenData()
{
    for (const char* key : {HenDateKey, HenCountKey, HenStartKey}) Store().Delete(key);
}

void SeasonActivityDataManager::StartHenTimer()
{
    // Ends an earlier countdown, so that repeated calls don't leave two running.
    StopHenTimer();
    if (IsHenDailyDone()) return;
    const int seconds = GetHenEggCDSeconds();
    // An egg that is already there is announced at once, without a countdown.
    if (seconds <= 0) return ZQEventDispatcher::DoEventAction(OnHenEggReady);
    const auto end = [this] {
        // Comes before the event, so that a listener who asks for the remaining time gets 0.
        MarkHenEggReady();
        ZQEventDispatcher::DoEventAction(OnHenEggReady);
    };
    m_henTimer = ZQTimeSystem::OpenCountdown(seconds, end, [](std::int64_t left) {
        ZQEventDispatcher::DoEventAction(OnHenEggTick, static_cast<int>(left));
    });
}

// A countdown may run a little ahead of the clock, but its egg must be there when it ends.
void SeasonActivityDataManager::MarkHenEggReady()
{
    // Moves the start back by the whole wait of the current egg. With a wait of 300 seconds,
    // 12:05:00 is stored as 12:00:00, and GetHenEggCDSeconds gives 0.
    WriteTime(Store(), HenStartKey, Now() - std::chrono::seconds(HenSeconds(Store().ReadInt(HenCountKey))));
}

// ---- the idle income

void SeasonActivityDataManager::InitPlacementBaseTimestamp()
{
    // Only a missing time is written, so calling this again doesn't set back income that is
    // already growing.
    if (!Store().HasKey(PlacementBaseKey)) WriteTime(Store(), PlacementBaseKey, Now());
}

bool SeasonActivityDataManager::HasPendingPlacement()
{
    return SecondsSince(Store(), PlacementBaseKey).value_or(0) >= PlacementCycleSeconds;
}

int SeasonActivityDataManager::GetSecondsUntilNextPlacement()
{
    const std::optional<int> elapsed = SecondsSince(Store(), PlacementBaseKey);
    // The result runs from a full cycle down to 1 and is 0 only without a base time. With a cycle
    // of 3600 seconds, 1000 elapsed leave 2600, but 3600 elapsed give 3600 again, the countdown of
    // the following cycle.
    return elapsed ? PlacementCycleSeconds - *elapsed % PlacementCycleSeconds : 0;
}

int SeasonActivityDataManager::GetPlacementLevelFromSeconds(std::int64_t seconds)
{
    // The less time is left, the higher the level. If the limits were 2400 and 1200, 3000 seconds
    // would give level 0, 1500 level 1 and 600 level 2. Level 1 exists only while the first limit
    // is the greater one.
    if (seconds >= PlacementLevel0MaxSeconds) return 0;
    return seconds >= PlacementLevel1MaxSeconds ? 1 : 2;
}

int SeasonActivityDataManager::GetCurrentPlacementLevel()
{
    // Ripeness is asked first, because after a full cycle the remaining seconds start from the top
    // again and would look like fresh income.
    return HasPendingPlacement() ? PlacementRipe : GetPlacementLevelFromSeconds(GetSecondsUntilNextPlacement());
}

void SeasonActivityDataManager::MarkPlacementPending()
{
    WriteTime(Store(), PlacementBaseKey, Now() - std::chrono::seconds(PlacementCycleSeconds));
}

bool SeasonActivityDataManager::CollectPlacement()
{
    if (!HasPendingPlacement()) return false;
    // The base moves to now, however long the income has waited: three cycles pay one unit, like
    // one. It is written before the score, so listeners to the score event already find a new
    // cycle.
    WriteTime(Store(), PlacementBaseKey, Now());
    IncreaseCurrentPlacementScore(PlacementScorePerUnit);
    return true;
}

void SeasonActivityDataManager::StartPlacementTimer()
{
    // It goes on with ripe income, since its ticks also tell the views when the network's time comes or goes.
    const auto end = [this] {
        // Sent at the end of each countdown, also when income from an earlier cycle is still
        // uncollected.
        ZQEventDispatcher::DoEventAction(OnPlacementReady);
        StartPlacementTimer();
    };
    m_placementTimer = ZQTimeSystem::OpenCountdown(GetSecondsUntilNextPlacement(), end, [](std::int64_t left) {
        ZQEventDispatcher::DoEventAction(OnPlacementTick, static_cast<int>(left));
    });
}

int SeasonActivityDataManager::GetCurrentPlacementScore() const { return Store().ReadInt(PlacementScoreKey); }

void SeasonActivityDataManager::IncreaseCurrentPlacementScore(int score)
{
    // A negative score spends. The total stops at 0: 30 with -50 gives 0.
    Store().WriteInt(PlacementScoreKey, std::max(0, GetCurrentPlacementScore() + score));
    ZQEventDispatcher::DoEventAction(OnPlacementScoreChanged);
}

void SeasonActivityDataManager::ClearPlacementScore() { Store().Delete(PlacementScoreKey); }
bool SeasonActivityDataManager::IsPlacementScoreConsumed() const { return Store().ReadBool(PlacementConsumedKey); }
void SeasonActivityDataManager::SetPlacementScoreConsumed() { Store().WriteBool(PlacementConsumedKey, true); }
void SeasonActivityDataManager::ClearPlacementScoreConsumedStatus() { Store().Delete(PlacementConsumedKey); }

void SeasonActivityDataManager::ResetAllPlacementData()
{
    ClearPlacementScore();
    ClearPlacementScoreConsumedStatus();
    Store().Delete(PlacementBaseKey);
    // The clearing methods above send nothing themselves, so the views are told once, after all of
    // it is gone.
    ZQEventDispatcher::DoEventAction(OnPlacementScoreChanged);
}

// ---- the wheel

std::span<const SeasonWheelConfig> SeasonActivityDataManager::GetWheelConfigs() const { return RowsOf(m_wheel); }

SeasonActivityDataManager::WheelSlots SeasonActivityDataManager::GetWheelConfigsByLevel(int level) const
{
    WheelSlots slots;
    for (const SeasonWheelConfig& slot : GetWheelConfigs())
        if (slot.wheelLevel == level) slots.push_back(&slot);
    return slots;
}

SeasonActivityDataManager::WheelSlots SeasonActivityDataManager::GetWheelConfigsByPhase(int level, int phase) const
{
    WheelSlots slots = GetWheelConfigsByLevel(level);
    // Slots already won are dropped, so a slot can't be drawn twice, and an empty result is how
    // IsWheelPhaseCompleted knows the end of a phase.
    std::erase_if(slots, [phase](const auto* slot) { return slot->phase != phase || slot->IsAwardObtained(); });
    return slots;
}

const SeasonWheelConfig* SeasonActivityDataManager::DrawWheelReward(int level, int phase) const
{
    std::vector<WeightedRandom::RandomItem<const SeasonWheelConfig*>> bag;
    // Only picks: nothing is paid or marked until ClaimWheel. With no open slot in the phase, the
    // bag is empty.
    for (const SeasonWheelConfig* slot : GetWheelConfigsByPhase(level, phase)) bag.push_back({slot, slot->probability});
    return WeightedRandom::GetRandomObject(bag).value_or(nullptr);
}

std::optional<RewardReceipt> SeasonActivityDataManager::ClaimWheel(const SeasonWheelConfig& slot)
{
    CommomRewardData reward = slot.GetRewardData();
    // An upgrade slot pays out only its diamonds; its other contents are dropped, as its real
    // prize is the next level.
    if (slot.upgrade) reward = {.diamond = reward.diamond};
    return RewardClaim::Claim(reward, [&] {
        // Price and conditions are checked in the same step that marks the slot and pays, and a
        // false leaves everything as it was. The cost is read before BeginWheelLevel, which may
        // change the level it depends on.
        const int cost = GetSpinCost(GetWheelLevel());
        if (slot.IsAwardObtained() || GetCurrentPlacementScore() < cost) return false;
        slot.SetAwardObtained(true);
        IncreaseCurrentPlacementScore(-cost);
        // An upgrade leaves the level at once, even with other slots still open.
        if (slot.upgrade) BeginWheelLevel(GetWheelLevel() + 1);
        return true;
    });
}

void SeasonActivityDataManager::BeginWheelLevel(int level)
{
    SetWheelLevel(level);
    SetWheelPhase(1);
    // The stored order lists the ids of the level that was left, so the new one needs its own.
    ClearWheelSlotOrder();
}

void SeasonActivityDataManager::AdvanceWheel()
{
    if (IsWheelCompleted()) return;
    const int level = GetWheelLevel(), phase = GetWheelPhase();
    // The level is tested before the phase, since in a finished level the phase is empty as well
    // and would merely be raised. Each call takes one step: with phase 1 used up and phase 2 open
    // it moves to phase 2; with all slots won, to phase 1 of the next level.
    if (IsWheelLevelCompleted(level))
        BeginWheelLevel(level + 1);
    else if (IsWheelPhaseCompleted(level, phase))
        SetWheelPhase(phase + 1);
}

int SeasonActivityDataManager::GetWheelLevel() const { return Store().ReadInt(WheelLevelKey, 1); }
int SeasonActivityDataManager::GetWheelPhase() const { return Store().ReadInt(WheelPhaseKey, 1); }
void SeasonActivityDataManager::SetWheelLevel(int level)
{
    // Capped, so that an upgrade on the last level stays there instead of pointing at a level that
    // has no cost.
    Store().WriteInt(WheelLevelKey, std::min(level, LastWheelLevel));
}
void SeasonActivityDataManager::SetWheelPhase(int phase)
{
    Store().WriteInt(WheelPhaseKey, std::min(phase, LastWheelPhase));
}

int SeasonActivityDataManager::GetSpinCost(int level)
{
    // The level is an index into the costs, so they need an entry for each level from 0 to
    // LastWheelLevel. Outside that range the cost is 0.
    return level < 0 || level > LastWheelLevel ? 0 : SpinCostByLevel[static_cast<std::size_t>(level)];
}

SeasonActivityDataManager::WheelSlots SeasonActivityDataManager::WheelSlotsInOrder()
{
    WheelSlots slots = GetWheelConfigsByLevel(GetWheelLevel());
    std::vector<int> ids = GetWheelSlotOrder();
    // The stored order holds only if it names exactly the slots of this level. 3,1,2 fits the ids
    // 1, 2 and 3; after a fourth slot is added, or when nothing is stored, a new order is made.
    if (!std::ranges::is_permutation(ids, slots, {}, {}, &SeasonWheelConfig::id))
    {
        Random::Shuffle(slots, Random::visuals);
        // Brings the upgrade slots to the front and keeps the shuffled order within both groups.
        std::ranges::stable_partition(slots, &SeasonWheelConfig::upgrade);
        ids.clear();
        for (const SeasonWheelConfig* slot : slots) ids.push_back(slot->id);
        SetWheelSlotOrder(ids);
    }
    // Sorts by each id's place in the list. Every id is found, because the list was either checked
    // or just built from these slots.
    std::ranges::sort(slots, {}, [&ids](const auto* slot) { return std::ranges::find(ids, slot->id); });
    return slots;
}

std::vector<int> SeasonActivityDataManager::GetWheelSlotOrder() const
{
    return ZQStringExtensions::SplitToIntList(Store().ReadString(WheelOrderKey));
}

void SeasonActivityDataManager::SetWheelSlotOrder(const std::vector<int>& ids)
{
    Store().WriteString(WheelOrderKey, ZQStringExtensions::JoinIntList(ids));
}

void SeasonActivityDataManager::ClearWheelSlotOrder() { Store().Delete(WheelOrderKey); }

bool SeasonActivityDataManager::IsWheelPhaseCompleted(int level, int phase) const
{
    return GetWheelConfigsByPhase(level, phase).empty();
}

bool SeasonActivityDataManager::IsWheelLevelCompleted(int level) const
{
    // True as well for a level without any rows.
    return std::ranges::all_of(GetWheelConfigsByLevel(level), &SeasonWheelConfig::IsAwardObtained);
}

void SeasonActivityDataManager::ResetWheelData()
{
    for (const char* key : {WheelLevelKey, WheelPhaseKey, WheelOrderKey}) Store().Delete(key);
    // The marks of won slots share this prefix, so they go for all levels at once, without the
    // table being read.
    Store().DeleteAll(SeasonWheelConfig::SeasonWheelObtainPrefix);
}
