/*
 * Keeps the monthly pass's schedule, score and purchase. What must last lives in the store, which
 * is why many methods are const although they write; the object itself holds just the cached
 * ladders, the gain not yet shown and the month of the store's sheet. Score enters through
 * IncreaseScore, and levels are worked out from it and the ladder's running totals. The first
 * question for the activity fixes the ladder, and EndMonth clears the month and then brings back a
 * purchase that was paid in the current one.
 */
#include "events/passes/golden_ticket/GoldenTicketManager.h"

#include "config/AddressableAssetManager.h"
#include "engine/base/Format.h"
#include "events/passes/golden_ticket/GoldenTicketActivityConfig.h"
#include "events/passes/golden_ticket/GoldenTicketKeys.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "framework/time/StoredMoment.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/ShopDataManager.h"

using namespace GoldenTicketKeys;

const std::map<int, GoldenTicketManager::Ladder>& GoldenTicketManager::Ladders() const
{
    // While the table is not loaded, the empty map is returned and the next call tries again. The
    // ladders hold pointers into these rows, so m_rows must live as long as they do.
    if (!m_rows) m_rows = AddressableAssetManager::Instance().GetAssets<Row>();
    if (!m_rows || !m_ladders.empty()) return m_ladders;
    for (const Row& row : m_rows->data) m_ladders[row.acitivtyId].rows.push_back(&row);
    for (auto& [activity, ladder] : m_ladders)
    {
        std::ranges::sort(ladder.rows, {}, &Row::id);
        std::ranges::copy_if(ladder.rows, std::back_inserter(ladder.freeRows),
                             [](const Row* row) { return !row->IsPaid(); });
        // The stable sort keeps free rows of one level in the order of their ids.
        std::ranges::stable_sort(ladder.freeRows, {}, &Row::level);
        int total = 0;
        for (const Row* row : ladder.freeRows)
        {
            // Only free rows are summed, so a paid row does not add its level's step a second
            // time. Steps of 0, 20 and 30 on levels 0, 1 and 2 give totals of 0, 20 and 50.
            total += row->score;
            ladder.totalScores[row->level] = total;
        }
    }
    return m_ladders;
}

// ---- the month

PopupDataConfig* GoldenTicketManager::ScheduleRow() const
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(ResourceName);
}

bool GoldenTicketManager::RemoteResourceDownloadSuccess() const
{
    const PopupDataConfig* row = ScheduleRow();
    return row && row->IsPackReady();
}

bool GoldenTicketManager::IsActAvailable() const
{
    // The order matters: the first test has also established that there is a row to dereference.
    return RemoteResourceDownloadSuccess() && ScheduleRow()->IsAvailable();
}

int GoldenTicketManager::CurrentActivityId() const
{
    constexpr int DefaultActivity = 1001;
    const int stored = Store().ReadInt(Activity);
    // A stored activity wins over the calendar as long as its ladder exists, so the ladder does
    // not change when midnight brings a new month. Deleting the key lets the next call choose
    // again.
    if (Ladders().contains(stored)) return stored;

    const auto months = AddressableAssetManager::Instance().GetRows<GoldenTicketActivityConfig>();
    const auto row =
        std::ranges::find(months, ZQTimeSystem::GetCurrentDateTime().Month(), &GoldenTicketActivityConfig::month);
    if (row == months.end()) ZQDebug::LogError("活动配置错误!");
    // A calendar month without a row gets the default, which is stored just like a regular choice.
    const int id = row == months.end() ? DefaultActivity : row->acitivtyId;
    Store().WriteInt(Activity, id);
    return id;
}

std::string GoldenTicketManager::MonthAsset(std::string_view name) const
{
    return Format("Assets/Duviriz/Act_GoldenTicket/map/Prefab/{0}/{1}", CurrentActivityId(), name);
}

const GoldenTicketManager::Ladder& GoldenTicketManager::CurrentLadder() const
{
    // Static, because a reference to it is returned. With it, lookups find no rows and totals come
    // out as 0.
    static const Ladder none;
    const auto ladder = Ladders().find(CurrentActivityId());
    return ladder == Ladders().end() ? none : ladder->second;
}

void GoldenTicketManager::SetActivityFinished() const
{
    if (PopupDataConfig* row = ScheduleRow()) row->SetActivityFinished();
}

namespace
{
// Numbers the months without a break, so that a difference also holds across a new year: December
// 2024 is 24300 and January 2025 is 24301.
int MonthOf(DateTime date) { return date.Year() * 12 + date.Month(); }
int ThisMonth() { return MonthOf(ZQTimeSystem::GetCurrentDateTime()); }
int MonthOf(StoredMoment moment) { return MonthOf(ZQTimeSystem::DateTimeOf(moment.TimeStamp())); }
} // namespace

int GoldenTicketManager::MonthsSinceStart() const
{
    PopupDataConfig* row = ScheduleRow();
    const std::int64_t start = row ? row->GetCountDownStartTime() : 0;
    // Without a row or a start, the answer is 0, as in the pass's first month. A start in a later
    // month gives a negative number.
    return start == 0 ? 0 : ThisMonth() - MonthOf(StoredMoment(start));
}

bool GoldenTicketManager::IsMainPopupDisplayed() const { return Store().ReadBool(MainPopupDisplayed); }
void GoldenTicketManager::SetMainPopupDisplayed(bool displayed) const
{
    Store().WriteBool(MainPopupDisplayed, displayed);
}
bool GoldenTicketManager::NeedShowGuidePopup() const { return Store().ReadBool(TipsAreDue, true); }
void GoldenTicketManager::SetShowGuidePopup(bool needShow) const { Store().WriteBool(TipsAreDue, needShow); }

void GoldenTicketManager::ResetAllGoldenTicketData(bool resetCountDown) const
{
    // The shop's memory of the purchase has to go too, or IsGoldenTicketPackPurchased would find
    // it there and set the flag again.
    for (const ShopDataConfig* product : ShopDataManager::Instance().GetProductByProductIDSubstring(ProductText))
        product->UnPurchase();
    ClearProgress();
    for (const char* key : {Activity, MainPopupDisplayed, Purchased, SuperPurchased}) Store().Delete(key);
    // Sent after the flags are deleted, so that listeners who ask for the purchase see the cleared
    // state.
    ZQEventDispatcher::DoEventAction(OnGoldenTicketPurchasedChanged);
    if (!resetCountDown) return;
    if (PopupDataConfig* row = ScheduleRow()) row->ClearCountDownStartTime();
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

void GoldenTicketManager::EndMonth() const
{
    // The reset leaves PaidAt and PaidProduct alone, and the restoring needs both. It must come
    // second, or the reset would wipe what it brought back.
    ResetAllGoldenTicketData(true);
    RestorePaidMonth();
}

void GoldenTicketManager::ClearProgress() const
{
    // Removes the claim marks of all rows by their common prefix, whichever ladder they belong to.
    Store().DeleteAll(Row::GoldenTicketAwardObtainPrefix);
    for (const bool isDifficult : {true, false}) ResetLevelScore(isDifficult);
    for (const char* key : {Score, LastDisplayedRow, BoxesClaimed, PhasePackSeenAtLevel, PhasePackOpenedAtLevel,
                            ScoreBarLevel, TrackLevel, TrackPercent, TrackPosition})
        Store().Delete(key);
}

// ---- score and levels

// Who has seen the track arrive at a level keeps it, also when an update makes the steps of a running month larger.
int GoldenTicketManager::GetCurrentUserScore() const
{
    // If 45 is stored but the track has shown level 2, whose total is now 50, the score counts as
    // 50.
    return std::max(Store().ReadInt(Score), GetTotalScoreByLevel(GetMainProgressLastLevel()));
}

int GoldenTicketManager::GetTotalScoreByLevel(int level) const
{
    const std::map<int, int>& totals = CurrentLadder().totalScores;
    // Finds the first level beyond the one asked for and steps back, which gives the highest
    // listed level not above it. A level before the first gives 0, and one past the end gives the
    // last total.
    const auto above = totals.upper_bound(level);
    return above == totals.begin() ? 0 : std::prev(above)->second;
}

int GoldenTicketManager::GetRewardTargetScoreByLevel(int level) const
{
    const auto row = std::ranges::find(CurrentLadder().rows, level, &Row::level);
    return row == CurrentLadder().rows.end() ? 0 : (*row)->score;
}

int GoldenTicketManager::GetNextScoreLevel() const
{
    const int score = GetCurrentUserScore();
    const std::map<int, int>& totals = CurrentLadder().totalScores;
    // The map runs by rising level, so the first total above the score is the next goal. Once all
    // are reached, the last level is returned.
    for (const auto& [level, total] : totals)
        if (total > score) return level;
    return totals.empty() ? 0 : totals.rbegin()->first;
}

int GoldenTicketManager::GetCurrentActLevel() const
{
    // Relies on levels without gaps: with totals of 0, 20 and 50, a score of 30 works towards
    // level 2 and so has reached level 1.
    return GetCurrentUserScore() < GetTotalScoreByLevel(ActMaxLevel) ? GetNextScoreLevel() - 1 : ActMaxLevel;
}

void GoldenTicketManager::IncreaseScore(int score, bool isDifficultLevel)
{
    // Added in 64 bits and then limited, so the sum can't wrap around. The icon gets the whole
    // gain, even where the cap below cuts the stored score.
    m_collectCount = ZQMath::Saturate(std::int64_t{m_collectCount} + score);
    // Builds on the score as the player sees it, not on the bare stored number. The cap is the
    // ladder's total plus 2000, enough for all 20 gift boxes.
    Store().WriteInt(Score, std::min(ZQMath::Saturate(std::int64_t{GetCurrentUserScore()} + score), MaxScore()));
    // Restores the given kind of level; the other kind keeps its reduced score.
    ResetLevelScore(isDifficultLevel);
}

namespace
{
struct LevelScore
{
    const char* key;
    int atFirst;
};
LevelScore ScoreOf(bool isDifficultLevel)
{
    return isDifficultLevel ? LevelScore{DifficultLevelScore, 30} : LevelScore{NormalLevelScore, 10};
}
} // namespace

int GoldenTicketManager::GetCurrentLevelScore(bool isDifficultLevel) const
{
    const LevelScore score = ScoreOf(isDifficultLevel);
    return Store().ReadInt(score.key, score.atFirst);
}

int GoldenTicketManager::GetReduceCurrentLevelScore(bool isDifficultLevel) const
{
    // Difficult levels fall through 30, 15, 7, 3 and 1, normal ones through 10, 5, 3 and 1. From
    // there it stays at 1, so a win still brings something.
    switch (GetCurrentLevelScore(isDifficultLevel))
    {
    case 30: return 15;
    case 15: return 7;
    case 10: return 5;
    case 7:
    case 5: return 3;
    default: return 1;
    }
}

void GoldenTicketManager::ReduceCurrentLevelScore(bool isDifficultLevel) const
{
    Store().WriteInt(ScoreOf(isDifficultLevel).key, GetReduceCurrentLevelScore(isDifficultLevel));
}

void GoldenTicketManager::ResetLevelScore(bool isDifficultLevel) const
{
    const LevelScore score = ScoreOf(isDifficultLevel);
    Store().WriteInt(score.key, score.atFirst);
}

// ---- the purchase

bool GoldenTicketManager::IsGoldenTicketSuperPackPurchased() const { return Store().ReadBool(SuperPurchased); }

bool GoldenTicketManager::IsGoldenTicketPackPurchased() const
{
    if (Store().ReadBool(Purchased)) return true;
    // The shop remembers a purchase whose flag is missing. The answer changes from the next call on. But the player's energy
    // asks early, and a shop that is created before its table would stay empty.
    if (!AddressableAssetManager::Instance().GetAssets<ShopDataConfig>()) return false;
    const ShopDataConfig* pack = ShopDataManager::Instance().GetProductByProductID(PackId);
    // The internal id tells which of the two products was bought, so the super pass is recognised
    // here as well.
    if (pack && pack->IsPurchased()) SetGoldenTicketPackPurchased(pack->product_id_internal);
    return false;
}

void GoldenTicketManager::SetGoldenTicketPackPurchased(const std::string& internalProductId) const
{
    Store().WriteBool(Purchased, true);
    // The super pass sets both flags, so a test of Purchased covers either product.
    if (internalProductId == SuperPackId) Store().WriteBool(SuperPurchased, true);
    Store().WriteLong(PaidAt, ZQTimeSystem::GetSteadyTimeStamp());
    Store().WriteString(PaidProduct, internalProductId);
    // Comes last, so that a listener finds the flags, time and product already written.
    ZQEventDispatcher::DoEventAction(OnGoldenTicketPurchasedChanged);
}

// ---- the month of a purchase: that in which it was paid, and also the old one if the store's sheet was opened in it

void GoldenTicketManager::NotePurchaseStarted() { m_monthOfSheet = ThisMonth(); }
bool GoldenTicketManager::IsBoughtForOldMonth() const
{
    // True if, for example, the pass began in May, the sheet was opened in May and the purchase is
    // confirmed in June. After a restart m_monthOfSheet is 0 and matches no month.
    return MonthsSinceStart() == 1 && m_monthOfSheet == ThisMonth() - 1;
}

static bool IsPaidForThisMonth() { return MonthOf(StoredMoment(Store().ReadLong(PaidAt))) == ThisMonth(); }

// If the pass began only last month, that month has really ended, and the purchase is for the new one.
bool GoldenTicketManager::IsPaidMonthInterrupted() const { return IsPaidForThisMonth() && MonthsSinceStart() > 1; }

void GoldenTicketManager::RestorePaidMonth() const
{
    PopupDataConfig* row = ScheduleRow();
    if (!row || !IsPaidForThisMonth()) return;
    if (row->GetCountDownStartTime() > ZQTimeSystem::GetTimeStamp()) return; // the next month's, after a journey west
    // Moves the start to the first of the current month, so MonthsSinceStart becomes 0 and the
    // month no longer counts as over.
    if (IsPaidMonthInterrupted())
        row->UpdateCountDownStartTime(ZQTimeSystem::TimeStampOf(ZQTimeSystem::GetCurrentDateTime().MonthStart()));
    // Skipped when the flag is still there, since setting it again would overwrite the time of
    // payment and notify listeners for nothing.
    if (!Store().ReadBool(Purchased)) SetGoldenTicketPackPurchased(Store().ReadString(PaidProduct));
}

// ---- what the page and the popups remember

int GoldenTicketManager::GetLastLevel() const { return Store().ReadInt(ScoreBarLevel); }
void GoldenTicketManager::UpdateLastLevel(int level) const { Store().WriteInt(ScoreBarLevel, level); }
int GoldenTicketManager::GetMainProgressLastLevel() const { return Store().ReadInt(TrackLevel); }
void GoldenTicketManager::UpdateMainProgressLastLevel(int level) const { Store().WriteInt(TrackLevel, level); }
int GoldenTicketManager::GetLatestShowPhasePackLevel() const { return Store().ReadInt(PhasePackOpenedAtLevel); }
void GoldenTicketManager::UpdateLatestShowPhasePackLevel(int level) const
{
    Store().WriteInt(PhasePackOpenedAtLevel, level);
}
int GoldenTicketManager::GetUserLevelCountWhenPhasePackDisplay() const { return Store().ReadInt(PhasePackSeenAtLevel); }
void GoldenTicketManager::UpdateUserLevelWhenPhasePackDisplay() const
{
    // Takes the level reached at this moment, so it has to be called when the pack is displayed
    // and not later.
    Store().WriteInt(PhasePackSeenAtLevel, GetCurrentActLevel());
}
