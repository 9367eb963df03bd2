/*
 * Holds the offer rows and the player's payment record, and works out which starter and remove-ads
 * offers run. Init reads the rows and then the record; afterwards a query filters the rows by type
 * and progress and takes its dates from the record. The record is loaded at its first use and
 * shared by queries and payments, which change it in memory; SaveData writes it whole. The limited
 * offer's rules build on the same helpers.
 */
#include "shop/strategy/ZQGiftManagerSDK.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"
#include "engine/system/Files.h"
#include "engine/tables/Table.h"
#include "framework/core/ZQDebug.h"
#include "player/stores/ZQGameUserData.h"

#include <algorithm>

LevelPlace ZQGiftConfig::UnlockPlace() const
{
    // The columns fill in for a part of lv that isn't a whole number: with m_KitchenId = 2,
    // "1-x-10" gives world 1, kitchen 2, level 10. Unless lv has three parts, the columns stand
    // alone.
    LevelPlace place{m_WorldId, m_KitchenId, m_levelId};
    const std::vector<std::string_view> parts = SplitList(lv, '-');
    if (parts.size() != 3) return place;
    for (const auto& [text, number] :
         {std::pair{parts[0], &place.world}, {parts[1], &place.kitchen}, {parts[2], &place.level}})
        if (int read = 0; ReadWhole(text, read)) *number = read;
    return place;
}

// ---- the rows

void ZQGiftManagerSDK::Init(const std::string& json, DateTime date, Decisions decisions, std::string saveFile)
{
    m_DebugMode = decisions == Decisions::Logged;
    m_SaveFile = saveFile.empty() ? ZQGameUserData::gameOldVersionPersistentDataPath() + RecordFileName : saveFile;
    // The path is set before this, so that the next call of Record loads from the new file and not
    // from memory.
    ForgetRecord();
    if (!LoadJsonFromString(json)) return ZQDebug::LogError("[ZQGiftManagerSDK]无法解析数据");
    // FindRow returns the first row with an id, so a row that isn't its own match is a later
    // duplicate. It stays in the list, but lookups by id reach the first.
    for (const ZQGiftConfig& row : m_GiftConfigData)
        if (FindRow(row.id) != &row)
            ZQDebug::LogWarning(Format("[ZQGiftManagerSDK]有礼包ID,{0},重复！请检查配置表！", row.id));
    Record(date);
}

bool ZQGiftManagerSDK::LoadJsonFromString(const std::string& json)
{
    TableAsset<ZQGiftConfig> table;
    table.Read(ConfigAddress, json); // it logs what it can't read
    m_GiftConfigData = std::move(table.data);
    return !m_GiftConfigData.empty();
}

const ZQGiftConfig* ZQGiftManagerSDK::FindRow(int id) const
{
    const auto row = std::ranges::find(m_GiftConfigData, id, &ZQGiftConfig::id);
    return row == m_GiftConfigData.end() ? nullptr : &*row;
}

std::vector<const ZQGiftConfig*> ZQGiftManagerSDK::UnlockedRows(Type type, LevelPlace progress) const
{
    // The pointers lead into m_GiftConfigData and hold until Init replaces it.
    std::vector<const ZQGiftConfig*> rows;
    for (const ZQGiftConfig& row : m_GiftConfigData)
        if (row.t == type && row.UnlockPlace() <= progress) rows.push_back(&row);
    return rows;
}

// ---- the record

std::string ZQGiftManagerSDK::SaveFile() const
{
    return m_SaveFile.empty() ? ZQGameUserData::gamePersistentDataPath() + RecordFileName : m_SaveFile;
}

ZQRecordHelper& ZQGiftManagerSDK::Record(DateTime date)
{
    if (!m_ZQRecordHelper) m_ZQRecordHelper = LoadData(date);
    return *m_ZQRecordHelper;
}

ZQRecordHelper ZQGiftManagerSDK::LoadData(DateTime date) const
{
    const std::string file = SaveFile();
    Files::MakeFolder(file.substr(0, file.rfind('/')));
    // A missing file is created as an empty object, which parses to a record of defaults. A
    // damaged one is left as it is here and overwritten at the next SaveData.
    const bool isThere = !Files::IsMissing(file) || Files::Write(file, "{}", Files::Outlives::Game);
    const std::optional<std::string> text = isThere ? Files::Read(file) : std::nullopt;
    const std::optional<ZQRecordHelper> record = text ? ZQRecordHelper::Parse(*text, date) : std::nullopt;
    if (text && !record) ZQDebug::LogError("The record of payments is damaged, and starts anew");
    LogDecision(record ? Format("[礼包策略] 载入存储的数据，当前特惠礼包：{0}档", record->gift20lv)
                       : "[礼包策略] 未加载到任何存储数据");
    return record.value_or(ZQRecordHelper());
}

// Needs a loaded record, so callers go through Record first.
void ZQGiftManagerSDK::SaveData() const { Files::Write(SaveFile(), m_ZQRecordHelper->ToJson()); }

// The first question starts the show.
DateTime ZQGiftManagerSDK::GetOrUpdateGiftShowDate(int id, DateTime date)
{
    if (const std::optional<DateTime> shown = Record(date).GetGiftShowDate(id)) return *shown;
    Record(date).UpdateGiftShowDate(id, date);
    SaveData();
    return date;
}

void ZQGiftManagerSDK::LogDecision(const std::string& text) const
{
    if (m_DebugMode) ZQDebug::LogWarning(text);
}

// ---- queries

ZQGiftManagerSDK::Gifts ZQGiftManagerSDK::GetActiveGiftConfigList(LevelPlace progress, DateTime date, Type type)
{
    if (std::ranges::count(m_GiftConfigData, type, &ZQGiftConfig::t) == 0) return {};
    const Query query{progress, date};
    switch (type)
    {
    case Type::StarterPack: return StarterOffers(query);
    case Type::RemoveAdsPack: return RemoveAdsOffers(query);
    case Type::LimitedTimeOffer: return LimitedOffer(query);
    default: return {};
    }
}

ZQGiftManagerSDK::Gifts ZQGiftManagerSDK::StarterOffers(const Query& query)
{
    Gifts gifts;
    for (const ZQGiftConfig* row : UnlockedRows(Type::StarterPack, query.progress))
        gifts.push_back(
            {.id = row->id, .exp = GetOrUpdateGiftShowDate(row->id, query.date) + std::chrono::hours(row->cd1)});
    return gifts;
}

// The rows for every day, and then one of the others: the next on each day, until the last one stays.
ZQGiftManagerSDK::Gifts ZQGiftManagerSDK::RemoveAdsOffers(const Query& query)
{
    Gifts gifts, byDay;
    for (const ZQGiftConfig* row : UnlockedRows(Type::RemoveAdsPack, query.progress))
        (row->a == 1 ? gifts : byDay).push_back({.id = row->id});
    // This also keeps the clamp below valid, which needs at least one row.
    if (byDay.empty()) return gifts;

    std::ranges::sort(byDay, {}, &DGift::id);
    std::optional<DateTime>& firstDay = Record(query.date).adday;
    if (!firstDay) firstDay = query.date;
    // Calendar days count, not spans of 24 hours: if the first question comes at 23:00, the second
    // row's turn begins at midnight. With three rows, day 5 gives the third, and a clock set back
    // gives the first.
    const std::int64_t day = (query.date.Date() - firstDay->Date()) / std::chrono::days(1);
    gifts.push_back(byDay[std::clamp<std::int64_t>(day, 0, std::ssize(byDay) - 1)]);
    return gifts;
}
