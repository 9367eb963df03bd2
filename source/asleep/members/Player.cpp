/*
 * Reads and writes the player's stored state: guide progress, level statistics, energy, items,
 * avatars and settings. Most of these members pass one key to a database. More happens in
 * Submit(), which carries the counts of a level over into totals, in GetItemState(), which may
 * unlock an item while it is being read, and in GetRandomList(), which draws with or without
 * repeats.
 */
#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Folders.h"
#include "engine/base/Random.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/profile/AvatarDataManager.h"
#include "player/profile/ZQRandomName.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/GUserData.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/SGameLevelStats.h"
#include "player/stores/ZQGameUserData.h"

#include <algorithm>
#include <charconv>

int GUserGuideData::GetCurrentGuideId()
{
    // The "alldone" flag wins over the stored id, so the result is -1 from then on, whatever
    // "GuideCurrentId" still holds.
    return GetDataBase().ReadBool("alldone") ? -1 : GetDataBase().ReadInt("GuideCurrentId");
}

// Adds the counts of the level to the totals over won levels. It does not reset the level's counts
// itself, so call it once for each win, before they are cleared; a second call would add them
// again.
void SGameLevelStats::Submit()
{
    using enum Enum_CD0_GEnum_stats;
    using Item = Enum_CD0_GConfig_data;
    // Each pair names the count within a level and the total that it goes into: with LevelCombos
    // at 3, WonLevelsCombos grows by 3. A new statistic of this kind needs only a new pair.
    constexpr std::pair<Stat, Stat> Totals[] = {{LevelCoinsEarned, WonLevelsCoinsEarned},
                                                {LevelCustomersServed, WonLevelsCustomersServed},
                                                {LevelAngryCustomers, WonLevelsAngryCustomers},
                                                {LevelCombos, WonLevelsCombos},
                                                {LevelDishesServed, WonLevelsDishesServed},
                                                {LevelDishesCooked, WonLevelsDishesCooked},
                                                {LevelDishesBurnt, WonLevelsDishesBurnt},
                                                {LevelDishesBinned, WonLevelsDishesBinned},
                                                {LevelLikes, WonLevelsLikes}};
    for (const auto& [inLevel, total] : Totals)
        if (const int value = Get(inLevel); value > 0) Add(total, value);
    // Uses are counted per item, so the item's number goes along as a further part of the key,
    // both for reading and for adding.
    const auto addUses = [this](Item item) {
        const int prop = static_cast<int>(item);
        if (const int uses = Get(LevelPropUses, Scope::Total, prop); uses > 0) Add(WonLevelsPropUses, prop, uses);
    };
    for (const ZQPropHelper::Booster& booster : ZQPropHelper::Boosters) addUses(booster.base);
    // These three are added by hand to those in the Boosters table. An item must not stand in both
    // places, or its uses would be added twice.
    for (const Item prop : {Item::Cake, Item::MagicWand, Item::Candy}) addUses(prop);
}

void SGameLevelStats::ClearDataBase()
{
    m_main.Clear();
    m_daily.Clear();
    Clear();
}

bool SGameLevelStats::WriteFileFromMemoryDaily(std::span<const std::uint8_t> bytes)
{
    return Instance().Restore(Instance().m_daily, bytes);
}

void UserEnergy::CostIthew(int value)
{
    // The sign of the value does not matter: 5 and -5 both send -5. During infinite energy no
    // event is sent at all.
    if (!IsIthewInInfinite()) ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, -std::abs(value));
}

// Returns the stored state, but first unlocks an item whose kitchen and level the player has
// reached. Reading can therefore write: the new state -1 is stored and returned in the same call.
int UserItems::GetItemState(Item item)
{
    // The unlock row counts kitchens and levels from these bases, while the player's values
    // include them: kitchen 3 and level 12 in the row mean 10003 and 2000012.
    constexpr int FirstKitchen = 10000, FirstLevel = 2000000, JustUnlocked = -1;
    const int state = m_values.GetConfigValueIntP2(UserValues::Key::S_PropState, item);
    const CD0_GConfig* unlock = CD0_GConfig_Helper::Instance().GetCD0_GConfigItemUnlockInfo(static_cast<int>(item));
    // A state of 1 or more needs no check, and an item without an unlock row can't be unlocked by
    // progress.
    if (state >= 1 || !unlock) return state;
    const std::pair player(m_values.GetConfigValueIntP1(UserValues::Key::S_CurrentMainKitchen),
                           m_values.GetConfigValueIntP1(UserValues::Key::S_CurrentMainLevel));
    // Pairs compare the kitchen first and the level only if the kitchens are equal. A player at
    // (10004, 2000001) is thus past (10003, 2000012), although the level number is lower.
    if (player < std::pair(unlock->UnlockKitchen() + FirstKitchen, unlock->UnlockLevel() + FirstLevel)) return state;
    SetItemUnlock(item, JustUnlocked);
    return JustUnlocked;
}

void AvatarDataManager::UnlockItemById(int avatarItemId)
{
    // An id without a row is ignored.
    if (const AvatarConfig* row = GetAvatar(avatarItemId)) row->Unlock();
}

void UserItems::ClearItemBufList()
{
    for (const Item item : GetItemBufList()) SetItemBuff(item, 0);
}

// Settings that old versions had.
void UserSettings::SetEnableDebugIntersititial(bool on)
{
    m_values.GetDataBase().WriteBool("KEY_ENABLE_DEBUG_INTERSTITIAL", on);
}
void UserSettings::SetEnableStarCheck(bool on) { m_values.GetDataBase().WriteBool("KEY_ENABLE_STARCHECK", on); }
// Counts as on until something has been written.
bool UserSettings::IsStarCheckEnable() { return m_values.GetDataBase().ReadBool("KEY_ENABLE_STARCHECK", true); }
void UserSettings::SetCanShowDebugView(bool on) { m_values.GetDataBase().WriteBool("KEY_SHOW_DEBUG_VIEW", on); }
void UserSettings::SetUnlockedMapKitchenID(int id) { m_values.GetDataBase().WriteInt("_MapKitchenID", id); }
// Answers 10001 until an id has been written.
int UserSettings::GetUnlockedMapKitchenID() { return m_values.GetDataBase().ReadInt("_MapKitchenID", 10001); }
void UserSettings::SetCurrentUnlockdFightKitchen(int kitchen)
{
    m_values.GetDataBase().WriteInt("UnlockFightKitchen", kitchen);
}
int UserSettings::GetCurrentUnlockdFightKitchen() { return m_values.GetDataBase().ReadInt("UnlockFightKitchen"); }

ZQRandomName::List ZQRandomName::GetRandomList(int count, const List& sourceList)
{
    // Asking for as many names as there are, or more, allows repeats: 3 out of 3 may bring the
    // same one twice. Asking for fewer, such as 2 out of 3, never draws the same row twice.
    const bool mayRepeat = count >= std::ssize(sourceList);
    List left = sourceList, drawn;
    // The check for an empty list ends the loop when the source has no names; the result is then
    // empty, as it is for a count of 0 or less.
    while (std::ssize(drawn) < count && !left.empty())
    {
        // Relies on Random::Int leaving out its upper bound, since an offset of size() would be
        // end().
        const auto row = left.begin() + Random::Int(0, static_cast<int>(left.size()));
        drawn.push_back(*row);
        // Erasing makes the iterator invalid, so the name has to be copied into the result first.
        // Only the local copy shrinks, not the caller's list.
        if (!mayRepeat) left.erase(row);
    }
    return drawn;
}

void SGameLevelStats::SaveAndClose()
{
    m_main.SaveAndClose();
    m_daily.SaveAndClose();
}

std::string ZQGameUserData::authenticationPersistentDataPath() { return Folders::Player(); }
