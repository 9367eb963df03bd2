/*
 * Stores the player's map progress as single entries of a key-value data base: the latest level,
 * stars, unlocks, awards, keys, pink levels and worlds. The keys are built from ids, so a changed
 * format would lose sight of progress that is already saved. The latest places are texts of
 * numbers joined by '_', and reading one that is missing writes a default first. Saving the latest
 * global level also reports to analytics and achievements, except in a copy.
 */
#include "map/progress/GUserMapData.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "platform/achievements/ZQAchievementController.h"
#include "platform/analytics/StatisticsManager.h"

namespace
{
constexpr const char* LatestKey = "key_latest_level";
constexpr const char* LatestGlobalKey = "key_latest_global_level";
constexpr const char* CurrentWorldKey = "key_current_world_id";
constexpr const char* StayWorldKey = "key_current_key_user_stay_world";
constexpr const char* KeyAnimationKey = "key_current_key_animation_level";

std::string StarsKey(int world, int kitchen, int level) { return Format("star_{0}_{1}_{2}", world, kitchen, level); }
std::string KeyCountKey(int world) { return Format("current_key_count_{0}", world); }
std::string PinkLevelKey(int world, int kitchen) { return Format("pink_level_{0}_{1}", world, kitchen); }

// The first zero id ends the key: 2, 0, 0 gives "unlocked_2", 2, 3, 0 gives "unlocked_2_3" and 2,
// 3, 1 gives "unlocked_2_3_1". With kitchen 0 the stage is ignored.
std::string UnlockedKey(int world, int kitchen, int stage)
{
    if (kitchen == 0) return Format("unlocked_{0}", world);
    if (stage == 0) return Format("unlocked_{0}_{1}", world, kitchen);
    return Format("unlocked_{0}_{1}_{2}", world, kitchen, stage);
}

// Kitchen 0 stands for the world itself: 2, 0 gives "opened_2", and 2, 3 gives "opened_2_3".
std::string OpenedKey(int world, int kitchen)
{
    return kitchen == 0 ? Format("opened_{0}", world) : Format("opened_{0}_{1}", world, kitchen);
}

// Only the stage can be left out here: 2, 3, 0 gives "award_obtained_2_3".
std::string AwardKey(int world, int kitchen, int stage)
{
    if (stage == 0) return Format("award_obtained_{0}_{1}", world, kitchen);
    return Format("award_obtained_{0}_{1}_{2}", world, kitchen, stage);
}

void CheckKeyCount(int count)
{
    if (count < 0) ZQDebug::LogError("钥匙数量不能小于0!");
}

// The numbers in "1_2_10_3", up to the first field that is none.
std::vector<int> LeadingNumbers(std::string_view text)
{
    std::vector<int> numbers;
    for (const std::string_view field : SplitList(text, '_'))
    {
        int number = 0;
        // "1_2_x_3" ends here with 1 and 2, which is too short for a LevelPlace but enough for a
        // GlobalLevel.
        if (!ReadWhole(field, number)) break;
        numbers.push_back(number);
    }
    return numbers;
}
} // namespace

// The log reads through getters that fill gaps, so missing worlds and latest levels get their
// defaults here.
void GUserMapData::Restored()
{
    ZQDebug::Log(Format("umapdata.ndb:\nS_当前世界:{0}\nS_当前全局关卡:{1}\nS_当前关卡:{2}", GetCurrentWorldId(),
                        GetLatestGlobalLevelString(), GetLatestLevelString()));
}

// ---- the position

std::string GUserMapData::GetLatestLevelString()
{
    if (!GetDataBase().HasKey(LatestKey)) SetLatestLevel({});
    return GetDataBase().ReadString(LatestKey);
}

std::optional<LevelPlace> GUserMapData::TryGetLatestLevel()
{
    const std::vector<int> fields = LeadingNumbers(GetLatestLevelString());
    // A text that is too short gives no place at all instead of a partly filled one.
    if (fields.size() < 4) return std::nullopt;
    return LevelPlace{fields[0], fields[1], fields[2], fields[3]};
}

void GUserMapData::SetLatestLevel(const LevelPlace& place)
{
    // The order of the fields is the one that TryGetLatestLevel reads: world 1, kitchen 2, level
    // 10 and 3 stars become "1_2_10_3".
    const std::string text = Format("{0}_{1}_{2}_{3}", place.world, place.kitchen, place.level, place.stars);
    ZQDebug::Log("设置当前最新关卡：" + text);
    GetDataBase().WriteString(LatestKey, text);
}

std::string GUserMapData::GetLatestGlobalLevelString()
{
    if (!GetDataBase().HasKey(LatestGlobalKey)) SetLatestGlobalLevel({});
    return GetDataBase().ReadString(LatestGlobalKey);
}

std::optional<GlobalLevel> GUserMapData::GetGlobalLevel()
{
    const std::vector<int> fields = LeadingNumbers(GetLatestGlobalLevelString());
    if (fields.size() < 2) return std::nullopt;
    return GlobalLevel{fields[0], fields[1]};
}

int GUserMapData::GetLatestGlobalLevelInt()
{
    // Reads the entry directly, because GetLatestGlobalLevelString would write a missing one
    // through SetLatestGlobalLevel, which calls this method again, without end. A text without a
    // leading number counts as level 0.
    const std::vector<int> fields = LeadingNumbers(GetDataBase().ReadString(LatestGlobalKey));
    return fields.empty() ? 0 : fields[0];
}

void GUserMapData::SetLatestGlobalLevel(const GlobalLevel& level)
{
    // Has to come before the write, while the old level can still be read. Going from 12 to 13
    // sends "13"; more stars on the same level send nothing.
    if (!m_isCopy && GetLatestGlobalLevelInt() < level.level)
        StatisticsManager::SendEvent(StatisticsManager::Event::LevelComplete,
                                     {{"level_complete", std::to_string(level.level)}});
    // The report reads the level, and would write the default again and again to a store that refuses it.
    const bool isWritten = GetDataBase().WriteString(LatestGlobalKey, Format("{0}_{1}", level.level, level.stars));
    if (isWritten && !m_isCopy) ZQAchievementController::Instance().ReportLevelProgress();
}

int GUserMapData::GetLevelStarNum(int worldId, int kitchenId, int levelId)
{
    return GetDataBase().ReadInt(StarsKey(worldId, kitchenId, levelId));
}

void GUserMapData::SetLevelStarNum(int worldId, int kitchenId, int levelId, int starNum)
{
    // Limits the count to 0 through 3, so 5 is saved as 3. A lower count replaces a higher one.
    GetDataBase().WriteInt(StarsKey(worldId, kitchenId, levelId), std::clamp(starNum, 0, 3));
}

// ---- flags

bool GUserMapData::IsUnlocked(int worldId, int kitchenId, int stageId)
{
    // The first world, its first kitchen and that kitchen's first stage are open from the start,
    // and asking about them writes their flags. A query for 1, 1, 1 sets all three, so a Lock on
    // any of them lasts only until such a query.
    if (worldId == 1) Unlock(1);
    if (worldId == 1 && kitchenId == 1) Unlock(1, 1);
    if (worldId == 1 && kitchenId == 1 && stageId == 1) Unlock(1, 1, 1);
    return GetDataBase().ReadBool(UnlockedKey(worldId, kitchenId, stageId));
}

void GUserMapData::Unlock(int worldId, int kitchenId, int stageId)
{
    const std::string key = UnlockedKey(worldId, kitchenId, stageId);
    // Skips the write when the flag is already set, which matters because IsUnlocked comes here on
    // every query about world 1.
    if (!GetDataBase().ReadBool(key)) GetDataBase().WriteBool(key, true);
}

void GUserMapData::Lock(int worldId, int kitchenId, int stageId)
{
    // Removes this one flag; those of the kitchens or stages below it stay.
    GetDataBase().Delete(UnlockedKey(worldId, kitchenId, stageId));
}

bool GUserMapData::IsOpened(int worldId, int kitchenId)
{
    return GetDataBase().ReadBool(OpenedKey(worldId, kitchenId));
}

void GUserMapData::SetOpened(int worldId, int kitchenId)
{
    GetDataBase().WriteBool(OpenedKey(worldId, kitchenId), true);
}

bool GUserMapData::IsAwardObtained(int worldId, int kitchenId, int stageId)
{
    return GetDataBase().ReadBool(AwardKey(worldId, kitchenId, stageId));
}

void GUserMapData::SetAwardObtained(bool obtained, int worldId, int kitchenId, int stageId)
{
    GetDataBase().WriteBool(AwardKey(worldId, kitchenId, stageId), obtained);
}

// ---- keys

int GUserMapData::GetWorldCurrentKeyCount(int worldId) { return GetDataBase().ReadInt(KeyCountKey(worldId)); }

void GUserMapData::SetWorldCurrentKeyCount(int worldId, int count)
{
    CheckKeyCount(count);
    GetDataBase().WriteInt(KeyCountKey(worldId), count);
}

void GUserMapData::IncreaseWorldCurrentKeyCount(int worldId, int count)
{
    CheckKeyCount(count);
    // Adds to the saved count: 4 keys and a count of 2 give 6.
    GetDataBase().WriteInt(KeyCountKey(worldId), GetWorldCurrentKeyCount(worldId) + count);
}

int GUserMapData::GetCurrentKeyAnimationLevelRecord() { return GetDataBase().ReadInt(KeyAnimationKey); }

void GUserMapData::UpdateCurrentKeyAnimationLevelRecord(int globalLevelId)
{
    GetDataBase().WriteInt(KeyAnimationKey, globalLevelId);
}

// ---- pink levels

std::string GUserMapData::GetPinkLevelRecord(int worldId, int kitchenId)
{
    return GetDataBase().ReadString(PinkLevelKey(worldId, kitchenId));
}

void GUserMapData::UpdatePinkLevelRecord(int worldId, int kitchenId, const std::string& levelString)
{
    // The text is saved as it comes and isn't parsed here.
    GetDataBase().WriteString(PinkLevelKey(worldId, kitchenId), levelString);
}

void GUserMapData::DeletePinkLevlRecord(int worldId, int kitchenId)
{
    GetDataBase().Delete(PinkLevelKey(worldId, kitchenId));
}

// ---- worlds

int GUserMapData::ReadWorldId(const char* key)
{
    // A stored 0 counts as not set, so both world ids start at 1, and that default is saved at
    // once.
    if (const int worldId = GetDataBase().ReadInt(key)) return worldId;
    GetDataBase().WriteInt(key, 1);
    return 1;
}

int GUserMapData::GetCurrentWorldId() { return ReadWorldId(CurrentWorldKey); }
// The current world and the one where the user stays have separate entries; setting one leaves the
// other alone.
void GUserMapData::SetCurrentWorldId(int worldId) { GetDataBase().WriteInt(CurrentWorldKey, worldId); }
int GUserMapData::GetCurrentUserStayWorldId() { return ReadWorldId(StayWorldKey); }
void GUserMapData::UpdateCurrentUserStayWorldId(int worldId) { GetDataBase().WriteInt(StayWorldKey, worldId); }
