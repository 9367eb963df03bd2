/*
 * Runs the wheel from a stored level, phase and slot order, together with the mark on each slot
 * that is won. A draw picks among the unwon slots of one phase but changes nothing; ClaimWheel
 * then takes the points and marks the slot, and AdvanceWheel moves on when a phase or level is
 * used up. The slots handed out are pointers into the one loaded table, and some checks rely on
 * that identity.
 */
#include "events/season/state/SeasonWheel.h"

#include "engine/base/Random.h"
#include "framework/math/WeightedRandom.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"

namespace
{
constexpr const char *WheelLevelKey = "KEY_SEASON_WHEEL_LEVEL", *WheelPhaseKey = "KEY_SEASON_WHEEL_PHASE",
                     *WheelOrderKey = "KEY_SEASON_WHEEL_SLOT_ORDER";
} // namespace

std::span<const SeasonWheelConfig> SeasonWheel::GetWheelConfigs() const
{
    // A table that isn't there yet is asked for again at the next call; until then the wheel has
    // no slots.
    if (!m_slots) m_slots = AddressableAssetManager::Instance().GetAssets<SeasonWheelConfig>();
    return m_slots ? std::span<const SeasonWheelConfig>(m_slots->data) : std::span<const SeasonWheelConfig>();
}

SeasonWheel::WheelSlots SeasonWheel::GetWheelConfigsByLevel(int level) const
{
    WheelSlots slots;
    for (const SeasonWheelConfig& slot : GetWheelConfigs())
        if (slot.wheelLevel == level) slots.push_back(&slot);
    return slots;
}

SeasonWheel::WheelSlots SeasonWheel::GetWheelConfigsByPhase(int level, int phase) const
{
    WheelSlots slots = GetWheelConfigsByLevel(level);
    std::erase_if(slots, [phase](const auto* slot) { return slot->phase != phase || slot->IsAwardObtained(); });
    return slots;
}

const SeasonWheelConfig* SeasonWheel::DrawWheelReward(int level, int phase) const
{
    std::vector<WeightedRandom::RandomItem<const SeasonWheelConfig*>> bag;
    for (const SeasonWheelConfig* slot : GetWheelConfigsByPhase(level, phase)) bag.push_back({slot, slot->probability});
    // Weights count only against the slots still unwon: with 30 and 10 left, the first comes three
    // times in four.
    return WeightedRandom::GetRandomObject(bag).value_or(nullptr);
}

std::optional<RewardReceipt> SeasonWheel::ClaimWheel(const SeasonWheelConfig& slot)
{
    // The price is fixed before the claim, since an upgrade raises the level while it is being
    // paid.
    const int cost = GetSpinCost(GetWheelLevel()), left = TheHarvest().GetCurrentPlacementScore() - cost;
    if (slot.IsAwardObtained() || left < 0) return std::nullopt;
    // With 400 points on level 3 the spin costs 330; if this is the last prize, the other 70
    // become diamonds and all 400 are taken.
    const int worthless = IsLastPrize(slot) ? left : 0; // nothing else takes points, and the season's end wipes them
    CommomRewardData reward = slot.GetRewardData();
    // An upgrade slot pays only its diamonds; its real prize is the next level.
    if (slot.upgrade) reward = {.diamond = reward.diamond};
    reward.diamond += CommomRewardData::DiamondsForSeasonScore(worthless);
    return RewardClaim::Claim(reward, [&] {
        slot.SetAwardObtained(true);
        TheHarvest().IncreaseCurrentPlacementScore(-cost - worthless);
        if (slot.upgrade) BeginWheelLevel(GetWheelLevel() + 1);
        return true;
    });
}

bool SeasonWheel::IsLastPrize(const SeasonWheelConfig& slot) const
{
    // Compares addresses, so the slot must come from the table and not be a copy. Slots left unwon
    // on lower levels don't count.
    return std::ranges::all_of(GetWheelConfigsByLevel(LastWheelLevel),
                               [&](const auto* other) { return other == &slot || other->IsAwardObtained(); });
}

void SeasonWheel::BeginWheelLevel(int level)
{
    SetWheelLevel(level);
    SetWheelPhase(1);
    // The stored order names the slots of the level just left.
    ClearWheelSlotOrder();
}

void SeasonWheel::AdvanceWheel()
{
    // Without this, a finished wheel would begin its last level again at phase 1, because
    // SetWheelLevel caps the number.
    if (IsWheelCompleted()) return;
    const int level = GetWheelLevel(), phase = GetWheelPhase();
    // Asked before the phase, because a level may have fewer phases than the highest number
    // allows. Each call moves one step at most.
    if (IsWheelLevelCompleted(level))
        BeginWheelLevel(level + 1);
    else if (IsWheelPhaseCompleted(level, phase))
        SetWheelPhase(phase + 1);
}

int SeasonWheel::GetWheelLevel() const { return UserStore().ReadInt(WheelLevelKey, 1); }
int SeasonWheel::GetWheelPhase() const { return UserStore().ReadInt(WheelPhaseKey, 1); }
void SeasonWheel::SetWheelLevel(int level) { UserStore().WriteInt(WheelLevelKey, std::min(level, LastWheelLevel)); }
void SeasonWheel::SetWheelPhase(int phase) { UserStore().WriteInt(WheelPhaseKey, std::min(phase, LastWheelPhase)); }

int SeasonWheel::GetSpinCost(int level) { return level < 0 || level > LastWheelLevel ? 0 : SpinCostByLevel[level]; }

SeasonWheel::WheelSlots SeasonWheel::WheelSlotsInOrder()
{
    WheelSlots slots = GetWheelConfigsByLevel(GetWheelLevel());
    std::vector<int> ids = GetWheelSlotOrder();
    // Fails when no order is stored, or when the level's ids no longer match it, as after a change
    // to the table. Then a new one is drawn and kept.
    if (!std::ranges::is_permutation(ids, slots, {}, {}, &SeasonWheelConfig::id))
    {
        Random::Shuffle(slots, Random::visuals);
        // Brings the upgrade slots to the front and leaves the others as shuffled.
        std::ranges::stable_partition(slots, &SeasonWheelConfig::upgrade);
        ids.clear();
        for (const SeasonWheelConfig* slot : slots) ids.push_back(slot->id);
        SetWheelSlotOrder(ids);
    }
    // Sorts by the place of each id in the list: with 7, 4, 9 stored, slot 4 comes second. The
    // check above ensures that each id is found.
    std::ranges::sort(slots, {}, [&ids](const auto* slot) { return std::ranges::find(ids, slot->id); });
    return slots;
}

std::vector<int> SeasonWheel::GetWheelSlotOrder() const
{
    return ZQStringExtensions::SplitToIntList(UserStore().ReadString(WheelOrderKey));
}

void SeasonWheel::SetWheelSlotOrder(const std::vector<int>& ids)
{
    UserStore().WriteString(WheelOrderKey, ZQStringExtensions::JoinIntList(ids));
}

void SeasonWheel::ClearWheelSlotOrder() { UserStore().Delete(WheelOrderKey); }

bool SeasonWheel::IsWheelPhaseCompleted(int level, int phase) const
{
    // The list leaves out won slots, so a phase without any slots counts as completed too.
    return GetWheelConfigsByPhase(level, phase).empty();
}

bool SeasonWheel::IsWheelLevelCompleted(int level) const
{
    return std::ranges::all_of(GetWheelConfigsByLevel(level), &SeasonWheelConfig::IsAwardObtained);
}

void SeasonWheel::ResetWheelData()
{
    // Without these keys the level and phase read as 1 again. The warning's flag isn't stored, so
    // it stays set until the game restarts.
    for (const char* key : {WheelLevelKey, WheelPhaseKey, WheelOrderKey}) UserStore().Delete(key);
    UserStore().DeleteAll(SeasonWheelConfig::SeasonWheelObtainPrefix);
}
