/*
 * Runs the quest on a key-value store that holds the pickaxes, the current phase, its board as
 * three text records, and what the player has seen. PlaceGemsRandomly moves to a phase and draws
 * its board, Dig breaks bricks until the gems are found, and ClaimPhase pays. ClaimPhase doesn't
 * move on: PlaceGemsRandomly has to be called again. ClaimFinalReward pays at the last phase and
 * wipes the quest's data. No board is kept in memory between calls; methods load a copy and must
 * save what they change.
 */
#include "events/treasure/quest/TreasureQuestManager.h"

#include "config/AddressableAssetManager.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/GUserActivityData.h"
#include "popups/schedule/PopupManager.h"

namespace
{
// These keys name data that players have saved, so their spelling has to stay: under another key,
// the old value would no longer be found.
constexpr const char *Opened = "KEY_TQ_OPENED", *OpenedTime = "KEY_TQ_OPENED_TIME",
                     *BoardRecord = "KEY_TQ_BOARD_RECORD", *EmptyRecord = "KEY_TQ_EMPTY_RECORD",
                     *BrickRecord = "KEY_TQ_BRICK_RECORD", *ActId = "KEY_TQ_ACT_ID",
                     *PickaxeCount = "KEY_TQ_PICKAXE_COUNT", *ActivityGuide = "KEY_TQ_ACTIVITY_GUIDE",
                     *RewardProgress = "KEY_TQ_REWAED_PROGRESS", *BrickGuide = "KEY_TQ_BRICK_GUIDE",
                     *DayFormat = "yyyyMMdd";

ZQKVDataBase& Store() { return GUserActivityData::Instance().GetDataBase(); }

template <class Row>
const Row* FindRow(const std::vector<Row>& rows, int id)
{
    const auto row = std::ranges::find(rows, id, &Row::id);
    return row == rows.end() ? nullptr : &*row;
}

// An empty table stands in for one that isn't there, so lookups find nothing and need no null
// check.
template <class Row>
std::shared_ptr<TableAsset<Row>> LoadedTable()
{
    auto table = AddressableAssetManager::Instance().GetAssets<Row>();
    return table ? table : std::make_shared<TableAsset<Row>>();
}
} // namespace

// The first board is there before anybody asks for it.
void TreasureQuestManager::Init()
{
    m_phases = LoadedTable<TreasureQuestConfig>();
    m_emptyRewards = LoadedTable<TreasureQuestEmptyReward>();
    // Phase 0 means that no board has been drawn. If the draw fails, it stays 0 and the next Init
    // tries again.
    if (GetActivityID() == 0) PlaceGemsRandomly();
}

// ---- the event

PopupDataConfig* TreasureQuestManager::Row()
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(RowName);
}

bool TreasureQuestManager::IsTreasureQuestOpened() { return Store().ReadBool(Opened); }
void TreasureQuestManager::SetTreasureQuestOpened(bool isOpened) { Store().WriteBool(Opened, isOpened); }
void TreasureQuestManager::UpdateOpenTime(DateTime date) { Store().WriteString(OpenedTime, date.ToText(DayFormat)); }
DateTime TreasureQuestManager::GetOpenTime()
{
    // Text that is no date becomes the default, which ActivityCrossesCycles takes as not yet
    // opened.
    return DateTime::Parse(Store().ReadString(OpenedTime), DayFormat).value_or(DateTime());
}

bool TreasureQuestManager::ActivityCrossesCycles()
{
    constexpr int DaysAWeek = 7;
    const DateTime opened = GetOpenTime();
    if (opened == DateTime()) return false;
    // With Wednesday as day 3, 7 + 1 - 3 = 5 days lead to the Monday after it.
    const DateTime nextMonday = opened + std::chrono::days(DaysAWeek + 1 - opened.DayOfWeek());
    return ZQTimeSystem::GetCurrentDayStartDateTime() >= nextMonday;
}

// A week that has begun ahead of now, before a journey west, goes on.
bool TreasureQuestManager::IsOver()
{
    if (!Row()) return true;
    // The opening week is asked first, since an available row may already belong to the next
    // quest.
    return ActivityCrossesCycles() ||
           (!Row()->IsAvailable() && GetOpenTime() <= ZQTimeSystem::GetCurrentDayStartDateTime());
}

void TreasureQuestManager::CheckOpenTime()
{
    if (StoredMoment(ZQTimeSystem::TimeStampOf(GetOpenTime())).IsFromWrongClock())
        UpdateOpenTime(ZQTimeSystem::GetCurrentDayStartDateTime());
}

bool TreasureQuestManager::PickaxeCollectable() { return Row() && Row()->IsAvailable() && IsTreasureQuestOpened(); }
bool TreasureQuestManager::HasSomethingLeft()
{
    // The order matters: Instance() may draw a board on its first use, so it is left alone while
    // there are pickaxes or the quest isn't opened.
    return GetPickaxeCount() > 0 || (IsTreasureQuestOpened() && Instance().IsPhaseComplete());
}

void TreasureQuestManager::ResetAllData()
{
    // The two guide flags aren't in this list, so a reset doesn't bring the guides back.
    for (const char* key :
         {Opened, BoardRecord, EmptyRecord, BrickRecord, ActId, PickaxeCount, OpenedTime, RewardProgress})
        Store().Delete(key);
    // Asks the asset manager for the rows and not the instance, whose Init could draw a new board
    // in the middle of the reset.
    for (const TreasureQuestConfig& phase : AddressableAssetManager::Instance().GetRows<TreasureQuestConfig>())
        phase.ResetAwardStatus();
}

int TreasureQuestManager::GetPickaxeCount() { return Store().ReadInt(PickaxeCount); }
void TreasureQuestManager::IncreasePickaxe(int count)
{
    // A count of zero or less changes nothing, here and in ReducePickaxe.
    if (count > 0) Store().WriteInt(PickaxeCount, GetPickaxeCount() + count);
}
void TreasureQuestManager::ReducePickaxe(int count)
{
    // Stops at zero: 5 taken from 2 leaves 0.
    if (count > 0) Store().WriteInt(PickaxeCount, std::max(0, GetPickaxeCount() - count));
}

// ---- phases and boards

int TreasureQuestManager::GetActivityID() { return Store().ReadInt(ActId); }
void TreasureQuestManager::UpdateActivityID(int phaseId) { Store().WriteInt(ActId, phaseId); }

const TreasureQuestConfig* TreasureQuestManager::GetPhaseConfigById(int id) const
{
    return FindRow(m_phases->data, id);
}
const TreasureQuestEmptyReward* TreasureQuestManager::GetEmptyRewardConfigById(int id) const
{
    return FindRow(m_emptyRewards->data, id);
}

bool TreasureQuestManager::PlaceGemsRandomly(int maxTries)
{
    // From 0 to 1001, and from 1003 to 1004. Whether the current phase is complete and paid isn't
    // checked here; that is up to the caller.
    const int next = GetActivityID() == 0 ? FirstPhase : GetActivityID() + 1;
    const TreasureQuestConfig* phase = GetPhaseConfigById(next);
    if (!phase)
    {
        ZQDebug::LogError("没有找到对应的活动配置!请检查!");
        return false;
    }
    // A phase without a board leaves the old records in the store. IsPhaseComplete doesn't read
    // them for such a phase.
    if (phase->HasBoard())
    {
        const std::optional<TreasureQuestBoard> board = DrawBoard(*phase, maxTries);
        // Leaves before anything is written, so the old phase and its board stay as they were.
        if (!board) return false;
        SaveBoardState(*board);
    }
    UpdateActivityID(next);
    return true;
}

std::optional<TreasureQuestBoard> TreasureQuestManager::DrawBoard(const TreasureQuestConfig& phase, int maxTries) const
{
    std::vector<int> rewards;
    for (const TreasureQuestEmptyReward& row : m_emptyRewards->data)
        if (row.phase_id == phase.id) rewards.push_back(row.id);
    const std::vector<std::string> gems = phase.GemShapeNames();
    // Asks for one try at a time, so that each failure gets its line in the log.
    for (int tries = 1; tries <= maxTries; tries++)
    {
        const auto board =
            TreasureQuestBoard::PlaceGemsRandomly(phase.boardSize, gems, rewards, /*maxTries=*/1, Random::rules);
        if (board)
        {
            ZQDebug::Log(Format("随机放置PlacedGems完成----宝石数量{0}", board->PlacedGems.size()));
            ZQDebug::Log(board->PrintBoard());
            return board;
        }
        ZQDebug::Log(Format("随机放置PlacedGems失败第{0}次----宝石数量{1}", tries, gems.size()));
    }
    ZQDebug::LogError("无法随机摆放所有宝石，请尝试减少宝石数量或调整棋盘大小。");
    return std::nullopt;
}

void TreasureQuestManager::SaveBoardState(const TreasureQuestBoard& board)
{
    SaveGemState(board);
    Store().WriteString(EmptyRecord, board.EmptyRewardRecord());
    SaveBrickState(board);
}
void TreasureQuestManager::SaveGemState(const TreasureQuestBoard& board)
{
    Store().WriteString(BoardRecord, board.GemRecord());
}
void TreasureQuestManager::SaveBrickState(const TreasureQuestBoard& board)
{
    Store().WriteString(BrickRecord, board.BrickRecord());
}

// A record that was damaged, or that an older version has saved, is drawn anew: else its phase could never be finished.
TreasureQuestBoard TreasureQuestManager::LoadBoardState() const
{
    const TreasureQuestConfig* phase = GetPhaseConfigById(GetActivityID());
    if (!phase)
    {
        ZQDebug::LogError("没有找到对应的活动配置!请检查!");
        // A board of size 0 has no cells, so Dig refuses every place on it.
        return TreasureQuestBoard(0);
    }
    TreasureQuestBoard board(phase->boardSize);
    board.ReadRecords(Store().ReadString(BoardRecord), Store().ReadString(EmptyRecord),
                      Store().ReadString(BrickRecord));
    // A phase without a board has no gems and would fail CanBeFinished, so it is let through
    // first.
    if (!phase->HasBoard() || board.CanBeFinished()) return board;
    // A new draw loses the broken bricks and found gems, and spent pickaxes don't come back. If it
    // fails too, the board without gems that is saved fails CanBeFinished, and the next load draws
    // again.
    board = DrawBoard(*phase, TreasureQuestBoard::MaxTries).value_or(TreasureQuestBoard(phase->boardSize));
    // Saved at once, though this only loads: else each call would see another random board.
    SaveBoardState(board);
    return board;
}

bool TreasureQuestManager::IsPhaseComplete() const
{
    const TreasureQuestConfig* phase = GetPhaseConfigById(GetActivityID());
    if (!phase) return false; // a new week
    // Complete from the start, as there is nothing to find. ClaimPhase therefore asks for a board
    // itself.
    if (!phase->HasBoard()) return true;
    const TreasureQuestBoard board = LoadBoardState();
    return !board.PlacedGems.empty() && board.IsAllPlacedGemFound();
}

// ---- digging

std::optional<TreasureQuestManager::Find> TreasureQuestManager::Dig(BoardCell cell)
{
    TreasureQuestBoard board = LoadBoardState();
    // All refusals come before the pickaxe is spent.
    if (GetPickaxeCount() < 1 || !board.Has(cell) || board.IsBrickBroken(cell)) return std::nullopt;
    Find find;
    ReducePickaxe(1);
    board.BreakBrickAtPosition(cell);
    // The bricks are saved before the gem: should the gem's record fall behind, ReadRecords finds
    // it again from the bricks.
    SaveBrickState(board);
    // One call is enough. Drawn gems share no cell, so one brick can free at most one, and loading
    // has marked those that were free before.
    if (const PlacedGem* gem = board.GetNewlyDiscoveredGemCfg())
    {
        // A copy, because the board and its gems end with this method.
        find.gem = *gem;
        SaveGemState(board);
        ZQDebug::Log("找到宝石:" + gem->ShapeName);
    }
    if (const PlacedEmptyReward* placed = board.GetEmptyRewardAtPosition(cell)) ProcessReward(*placed, find);
    return find;
}

void TreasureQuestManager::ProcessReward(const PlacedEmptyReward& placed, Find& find) const
{
    ZQDebug::Log(Format("找到空白格奖励:({0}{1})------{2}", placed.Col, placed.Row, placed.ReawrdId));
    find.reward = GetEmptyRewardConfigById(placed.ReawrdId);
    // The brick stays broken and the pickaxe spent, but nothing is paid.
    if (!find.reward) return ZQDebug::LogError("找不到对应的空白奖励配置!");
    find.receipt = RewardClaim::Grant(find.reward->GetRewardData());
    IncreasePickaxe(find.reward->pickaxe);
    // The stage is the number of phases before this one: 1003 - 1001 = 2. ClaimPhase adds 1, as
    // its phase is then done.
    ProcessVuzEvent(find.reward->phase_id - FirstPhase, find.receipt.Reward());
}

BoardCell TreasureQuestManager::GetFirstGemFirstBlockPosition() const
{
    const TreasureQuestBoard board = LoadBoardState();
    constexpr BoardCell None{-1, -1};
    if (board.PlacedGems.empty())
    {
        ZQDebug::LogWarning("GetFirstGemFirstBlockPosition: PlacedGems 列表为空，无法获取坐标。");
        return None;
    }
    const PlacedGem& gem = board.PlacedGems[0];
    const std::vector<BoardCell> cells = gem.Cells();
    // The first cell that the gem covers, which needn't be its corner: "01/11/01" at column 2, row
    // 1 gives column 3, row 1.
    if (!cells.empty()) return cells[0];
    ZQDebug::LogError(
        Format("GetFirstGemFirstBlockPosition: 未在 AllGemShapes 中找到名为 {0} 的形状定义。", gem.ShapeName));
    return None;
}

// ---- rewards

std::optional<RewardReceipt> TreasureQuestManager::ClaimPhase(const TreasureQuestConfig& phase)
{
    // Only the current phase can be claimed, and one without a board is refused, although
    // IsPhaseComplete is true for it.
    if (phase.id != GetActivityID() || !phase.HasBoard() || !IsPhaseComplete()) return std::nullopt;
    // The key is the one that IsAwardObtained reads, so PhaseProgress counts the phase as done
    // from then on.
    const auto receipt =
        RewardClaim::Claim(phase.GetRewardData(),
                           RewardClaim::Once(GUserActivityData::Instance(), TreasureQuestConfig::RewardKey(phase.id)));
    if (receipt) ProcessVuzEvent(phase.id - FirstPhase + 1, receipt->Reward());
    return receipt;
}

std::optional<RewardReceipt> TreasureQuestManager::ClaimFinalReward()
{
    const TreasureQuestConfig* final = GetPhaseConfigById(FinalScene);
    // No flag is needed against a second claim: the reset deletes the phase id, which then no
    // longer equals FinalScene.
    if (!final || GetActivityID() != FinalScene) return std::nullopt;
    const auto receipt = RewardClaim::Claim(final->GetRewardData(), [] {
        // Has to come before the reset, which deletes the opening day. Without that day
        // ActivityCrossesCycles is false, and a row of the next week would be marked finished.
        if (Row() && !ActivityCrossesCycles()) Row()->SetActivityFinished(); // else the row is the next quest's by now
        ResetAllData();
        return true;
    });
    if (receipt) ProcessVuzEvent(FinalScene - FirstPhase + 1, receipt->Reward());
    return receipt;
}

float TreasureQuestManager::PhaseProgress() const
{
    constexpr float Percent = 100;
    int phases = 0, done = 0;
    for (const TreasureQuestConfig& phase : m_phases->data)
    {
        if (!phase.HasBoard()) continue;
        phases++;
        // The current phase counts from its last gem on, before its reward is taken. With 5
        // boards, 2 of them paid and the current one complete, this gives 100 * 3 / 5 = 60.
        done += phase.IsAwardObtained() || (phase.id == GetActivityID() && IsPhaseComplete());
    }
    return phases == 0 ? 0 : Percent * static_cast<float>(done) / static_cast<float>(phases);
}

// ---- what the player has seen

bool TreasureQuestManager::NeedShowGuidePopup() { return Store().ReadBool(ActivityGuide, true); }
void TreasureQuestManager::SetShowGuidePopup(bool needShow) { Store().WriteBool(ActivityGuide, needShow); }
// True while nothing is stored, so a new player gets the guide.
bool TreasureQuestManager::NeedShowBrickGuide() { return Store().ReadBool(BrickGuide, true); }
void TreasureQuestManager::SetNeedShowBrickGuide(bool needShow) { Store().WriteBool(BrickGuide, needShow); }
// Zero percent is a real progress, so it can't stand for none.
float TreasureQuestManager::GetRewardLastProgress() { return Store().ReadFloat(RewardProgress, -1); }
void TreasureQuestManager::UpdateRewardLastProgress(float percent) { Store().WriteFloat(RewardProgress, percent); }

void TreasureQuestManager::ProcessVuzEvent(int stage, const CommomRewardData& gain)
{
    constexpr int LastStage = 5;
    // A gain without diamonds, coins or props sends no resource event, but the activity event
    // below is still sent.
    if (gain.diamond + gain.coin > 0 || !gain.PropsDictionary.empty())
        QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::LostTreasure, gain);
    // The final reward comes as 1006 - 1001 + 1 = 6 and is sent as stage 5.
    QTRPro_SGameEvent::SendEvent_Activity("treasure_quest", "get_resource", std::min(stage, LastStage));
}
