/*
 * Simulates a leaderboard on which one player meets invented opponents. StartRank() draws each
 * opponent's name, icons, final rank and final score and stores them. Nothing runs between calls:
 * GetRank() works out from the time how far the opponents have come, stores their new scores and
 * keeps the rows in m_boards. A race ends when the time is up or a target score is reached, and
 * the time is checked only when State() or GetRank() is called. Scores change only through a
 * stored state, so the state decides what each method may still do.
 */
#include "events/races/ranking/ZQLocRank.h"

#include "config/AddressableAssetManager.h"
#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "engine/base/Trim.h"
#include "framework/core/ZQDebug.h"

#include <numeric>
#include <set>

using Random::visuals; // a race must not change how levels go

namespace
{
constexpr DateTime Date2022{2022, 1, 1};
constexpr std::int64_t SecondsOfGrace = 300; // by which the clock may stand before a race's start
constexpr std::int64_t SecondsBetweenMoves = 30;
constexpr int Percent = 100;

// Whole seconds since the start of 2022. An earlier time is negative, which StartRank() refuses.
std::int64_t SecondsOf(DateTime time) { return (time - Date2022) / std::chrono::seconds(1); }
std::int64_t SecondsOf(TimeSpan span) { return span / std::chrono::seconds(1); }
std::int64_t DurationOf(const CDRank& row, TimeSpan duration)
{
    // A duration of zero means that the caller sets none, and the table's applies.
    return SecondsOf(duration > TimeSpan{} ? duration : row.Duration());
}

using Curve = std::vector<CDRankC>;
Curve CurveOf(const CDRank& row)
{
    Curve curve;
    for (const CDRankC& point : AddressableAssetManager::Instance().GetRows<CDRankC>())
        if (point.id == row.ct) curve.push_back(point);
    // ProgressOf() looks for the first point beyond the present time, and WriteOpponents() for the
    // last two, so both need the points by time.
    std::ranges::stable_sort(curve, {}, &CDRankC::pt);
    return curve;
}

// The upper bound of Int is excluded while SEnd belongs to the range, hence the 1.
int RandomScore(const CDRankScore& range) { return visuals.Int(range.SStart, range.SEnd + 1); }
int RandomItem(const std::vector<int>& list) { return list.empty() ? 0 : *visuals.Item(list); }

// A wrong row must not end a race that the player has joined.
const CDRankScore* TargetOf(const CDRank& row, int rank)
{
    try
    {
        if (const CDRankScore* range = row.GetTargetScore(rank)) return range;
        ZQDebug::LogError("未找到期望目标配置，请检查配置表！");
    }
    catch (const ZQLocRankException& error)
    {
        ZQDebug::LogError(error);
    }
    return nullptr;
}

// Gives each number from `from` on exactly once, in random order, so no two participants share a
// rank or a place.
std::vector<int> ShuffledNumbers(int from, int count)
{
    std::vector<int> numbers(static_cast<std::size_t>(count));
    std::iota(numbers.begin(), numbers.end(), from);
    Random::Shuffle(numbers, visuals);
    return numbers;
}
} // namespace

// A board's keys: "3001.state", "3001.p.s" for the player, "3001.ai.7.s" for an opponent. The text is valid until the next one.
struct ZQLocRank::Keys
{
    explicit Keys(int id) : text(std::to_string(id) + '.'), board(text.size()) {}

    std::string_view Of(std::string_view name)
    {
        // Cuts the text back to "3001." and reuses its memory. An earlier result points into the
        // same text, so it must be used up before the next call.
        text.resize(board);
        return text += name;
    }
    std::string_view Of(int opponent, std::string_view name)
    {
        Of("ai.");
        text += std::to_string(opponent);
        text += '.';
        return text += name;
    }

    // Must stay declared before `board`, which is initialised from its length.
    std::string text;
    std::size_t board;
};

const CDRank* ZQLocRank::RowOf(int id)
{
    for (const CDRank& row : AddressableAssetManager::Instance().GetRows<CDRank>())
        if (row.id == id) return &row;
    ZQDebug::LogError(Format("未找到排行榜配置数据:{0}", id));
    return nullptr;
}

ZQLocRankState ZQLocRank::StoredState(int id)
{
    return static_cast<ZQLocRankState>(GetDataBase().ReadInt(Keys(id).Of("state")));
}
void ZQLocRank::Write(int id, ZQLocRankState state)
{
    GetDataBase().WriteInt(Keys(id).Of("state"), static_cast<int>(state));
}

// ---- the start

void ZQLocRank::StartRank(int id, const Field& field, Begins begins, DateTime nettime, DateTime starttime)
{
    // Comes before the checks, so a start that fails leaves no board at all instead of the old
    // one.
    CloseRank(id);
    const CDRank* row = RowOf(id);
    if (!row) return;
    if (row->Opponents() < 1) return ZQDebug::LogError("AI玩家数<1");
    // The board's start, from which its duration counts. It can lie before the moment of joining.
    const std::int64_t start = SecondsOf(begins == Begins::Now ? nettime : starttime);
    if (start < 0) return ZQDebug::LogError("活动开始时间无效！");

    WriteOpponents(*row, field);
    WriteSlots(*row);
    ZQKVDataBase& store = GetDataBase();
    Keys keys(id);
    store.WriteInt(keys.Of("p.s"), 0);
    store.WriteLong(keys.Of("st"), start);
    // The opponents' own clock. If a 24 hour race is joined after 6 hours and p3 is 1, they begin
    // at the curve's start and run through it in the remaining 18 hours.
    store.WriteLong(keys.Of("sct"), SecondsOf(row->p3 == 1 ? nettime : starttime));
    // Written last, when everything that a running board reads is in place.
    Write(id, ZQLocRankState::Running);
}

void ZQLocRank::WriteOpponents(const CDRank& row, const Field& field)
{
    constexpr float Leaders = 0.1f;
    constexpr int FewestLeaders = 3;
    std::vector<int> names;
    std::set<std::string> seen;
    for (std::size_t i = 0; i < field.names.size(); i++)
        if (seen.insert(std::string(Trim(field.names[i]))).second) names.push_back(static_cast<int>(i));
    Random::Shuffle(names, visuals);

    const Curve curve = CurveOf(row);
    // The final score is a share between the percentages of the curve's last two points. With 90
    // and 100, a draw of 95 and a score of 98 from the range give 95 * 98 / 100 = 93.
    const int lowest = curve.size() < 2 ? Percent : curve[curve.size() - 2].pv;
    const int highest = curve.empty() ? Percent : curve.back().pv;
    // The final ranks are those among the opponents. The player has none and pushes in between by
    // score.
    const std::vector<int> ranks = ShuffledNumbers(1, row.Opponents());
    ZQKVDataBase& store = GetDataBase();
    Keys keys(row.id);
    for (int i = 0; i < row.Opponents(); i++)
    {
        // The first three or the first tenth, whichever is more: 5 of 50. This chooses only the
        // icon, as the final rank is drawn separately.
        const bool isLeader =
            i < FewestLeaders || static_cast<float>(i) < static_cast<float>(row.Opponents()) * Leaders;
        const int rank = ranks[i];
        // When the names run out, the remaining opponents share the first one of the list.
        store.WriteInt(keys.Of(i, "n"), i < std::ssize(names) ? names[i] : 0);
        store.WriteInt(keys.Of(i, "id"), i + 1);
        store.WriteInt(keys.Of(i, "i"), RandomItem(isLeader ? field.leadIcons : field.icons));
        store.WriteInt(keys.Of(i, "ib"), RandomItem(field.frames));
        store.WriteInt(keys.Of(i, "s"), row.StartScore());
        store.WriteInt(keys.Of(i, "r"), rank);
        // Without a range no final score is stored, and UpdateAiScore() leaves the opponent at its
        // present score.
        if (const CDRankScore* range = TargetOf(row, rank))
            store.WriteInt(keys.Of(i, "st"), visuals.Int(lowest, highest) * RandomScore(*range) / Percent);
    }
}

// The places in which a board that isn't ranked lists its participants.
void ZQLocRank::WriteSlots(const CDRank& row)
{
    // One place more than there are opponents. With 4 of them the places are 0 to 4, and the
    // player gets the one left over.
    const std::vector<int> slots = ShuffledNumbers(0, row.Opponents() + 1);
    Keys keys(row.id);
    for (int i = 0; i < row.Opponents(); i++) GetDataBase().WriteInt(keys.Of(i, "ss"), slots[i]);
    GetDataBase().WriteInt(keys.Of("p.ss"), slots.back());
}

void ZQLocRank::CloseRank(int id)
{
    // Rows that GetRank() has handed out live in this entry, so pointers to them end here.
    m_boards.erase(id);
    // The dot at the end of the prefix matters: "300." doesn't touch the keys of board 3001.
    GetDataBase().DeleteAll(Keys(id).text);
}

// ---- the player's score

void ZQLocRank::AddScore(int id, int score) { SetScore(id, GetDataBase().ReadInt(Keys(id).Of("p.s")) + score); }

void ZQLocRank::SetScore(int id, int score)
{
    // Once a race has ended its scores are final, and points that come later are dropped.
    if (StoredState(id) != ZQLocRankState::Running) return;
    GetDataBase().WriteInt(Keys(id).Of("p.s"), score);
    Board& board = m_boards[id];
    // Makes the next GetRank() rebuild the rows even if the pause between moves isn't over.
    board.isDirty = true;
    board.data.NeedUpdateSort = true;
    for (ZQLocRankDataAI& participant : board.data.RankList) // they aren't rebuilt if this ends the race
        if (participant.IsPlayer) participant.Score = score;
    const CDRank* row = RowOf(id);
    if (row && row->t > 0 && score >= row->t) Write(id, ZQLocRankState::PlayerReachedTarget);
}

// ---- the end

ZQLocRankState ZQLocRank::State(int id, DateTime nettime, TimeSpan duration)
{
    const CDRank* row = RowOf(id);
    const ZQLocRankState state = row ? StoredState(id) : ZQLocRankState::Invalid;
    if (state != ZQLocRankState::Running) return state;
    const Seconds start = GetDataBase().ReadLong(Keys(id).Of("st")), now = SecondsOf(nettime);
    // With a start at second 1000, a time of 700 is still accepted and 699 drops the board with
    // its scores.
    if (now < start - SecondsOfGrace)
    {
        CloseRank(id);
        return ZQLocRankState::Invalid;
    }
    if (now < start + DurationOf(*row, duration)) return state;
    // Gives the opponents their last move before the race closes. The update may itself store that
    // a target was reached, and the time-out written after it replaces that.
    UpdateAllAIScore(*row, now, DurationOf(*row, duration));
    Write(id, ZQLocRankState::TimedOut);
    return ZQLocRankState::TimedOut;
}

bool ZQLocRank::SetRankCompleted(int id, TimeSpan duration)
{
    const CDRank* row = RowOf(id);
    if (!row || StoredState(id) != ZQLocRankState::Running) return false;
    const Seconds seconds = DurationOf(*row, duration);
    // Takes the planned end as the present time, so the opponents get the scores of a full race
    // however early this is called.
    UpdateAllAIScore(*row, GetDataBase().ReadLong(Keys(id).Of("st")) + seconds, seconds);
    Write(id, ZQLocRankState::TimedOut);
    return true;
}

// ---- the rows

ZQLocRankData* ZQLocRank::GetRank(int id, DateTime nettime, ZQLocRankSort sortType, TimeSpan duration)
{
    const CDRank* row = RowOf(id);
    if (!row) return nullptr;
    Keys keys(id);
    ZQKVDataBase& store = GetDataBase();
    const ZQLocRankState state = StoredState(id);
    Board& board = m_boards[id];
    ZQLocRankData& data = board.data;
    // Updated tells the caller whether this call has put the rows in a new order. The request is
    // cleared so that the next call doesn't sort again.
    data.Updated = std::exchange(data.NeedUpdateSort, false);
    if (data.Updated) data.Sort(sortType);
    // The rows of an ended race stay as they are. After a launch there are none in memory yet, so
    // they are built once more from the store.
    if (board.hasRows && state != ZQLocRankState::Running) return &data;

    const Seconds start = store.ReadLong(keys.Of("st")), now = SecondsOf(nettime), length = DurationOf(*row, duration);
    if (state != ZQLocRankState::Invalid && now < start - SecondsOfGrace)
    {
        CloseRank(id);
        return nullptr;
    }
    const bool isTimeUp = state == ZQLocRankState::Running && now >= start + length;
    // Between two moves the same rows are returned, unless the player's score has changed or the
    // time is up.
    if (board.hasRows && !board.isDirty && !isTimeUp && std::max(now, start) <= store.ReadLong(keys.Of("ut")))
        return &data;

    if (isTimeUp) Write(id, ZQLocRankState::TimedOut);
    // A move at second 1000 keeps the rows through second 1030. The later of both times is taken
    // because the clock may stand shortly before the start.
    if (state != ZQLocRankState::Invalid) store.WriteLong(keys.Of("ut"), std::max(now, start) + SecondsBetweenMoves);
    UpdateAllAIScore(*row, now, length);
    // The rebuild lists the player first and then the opponents in the order of their numbers, and
    // asks for sorting. It is done here, so the request is taken back below.
    data.Sort(sortType);
    data.NeedUpdateSort = false;
    data.Updated = true;
    board.isDirty = false;
    return &data;
}

// Rebuilds the rows. A board that was never started gets them too, but writes nothing.
void ZQLocRank::UpdateAllAIScore(const CDRank& row, Seconds now, Seconds duration)
{
    ZQKVDataBase& store = GetDataBase();
    Keys keys(row.id);
    const bool isStarted = StoredState(row.id) != ZQLocRankState::Invalid;
    Board& board = m_boards[row.id];
    board.hasRows = true;
    board.data.NeedUpdateSort = true;
    std::vector<ZQLocRankDataAI>& rows = board.data.RankList;
    rows.clear();
    const int playerScore = store.ReadInt(keys.Of("p.s"));
    rows.push_back({.Score = playerScore, .IsPlayer = true, .Sort = store.ReadInt(keys.Of("p.ss"))});

    // A board that was never started has no clock to read, so its opponents show their stored
    // scores.
    const Progress progress = isStarted ? ProgressOf(row, now, duration) : Progress{};
    bool hasReachedTarget = false;
    for (int i = 0; i < row.Opponents(); i++)
    {
        int score = store.ReadInt(keys.Of(i, "s"));
        if (isStarted) score = UpdateAiScore(row, i, score, progress);
        hasReachedTarget = hasReachedTarget || (row.ta >= 1 && score >= row.ta);
        // Values in braces are evaluated in order, so each key has been read before the next Of()
        // overwrites the text.
        rows.push_back({.Id = store.ReadInt(keys.Of(i, "id"), i + 1),
                        .Name = store.ReadInt(keys.Of(i, "n")),
                        .Icon = store.ReadInt(keys.Of(i, "i")),
                        .IconBorder = store.ReadInt(keys.Of(i, "ib")),
                        .Score = score,
                        .Sort = store.ReadInt(keys.Of(i, "ss"))});
    }
    if (!isStarted) return;
    if (hasReachedTarget) Write(row.id, ZQLocRankState::OpponentReachedTarget);
    // Comes after the opponents' check, so if both have reached their targets the player's end is
    // the one that stays.
    if (row.t >= 1 && playerScore >= row.t) Write(row.id, ZQLocRankState::PlayerReachedTarget);
}

// The score that an opponent has by now, at a random point of the curve's current stretch.
int ZQLocRank::UpdateAiScore(const CDRank& row, int opponent, int score, Progress progress)
{
    ZQKVDataBase& store = GetDataBase();
    Keys keys(row.id);
    const CDRankScore* range = TargetOf(row, store.ReadInt(keys.Of(opponent, "r"), opponent + 1));
    if (!range) return score;
    int target = store.ReadInt(keys.Of(opponent, "st"));
    // No final score was stored, so one is drawn for this move alone.
    if (target < 1) target = RandomScore(*range);
    // With a stretch from 40 to 60, a draw of 50 and a final score of 95 give 50 * 95 / 100 = 47.
    const int newScore = visuals.Int(progress.from, progress.to) * target / Percent;
    // Scores never fall, and a gain below s1 waits for a later move: from 45 with a step of 5, 47
    // is refused and 50 is taken.
    if (newScore <= score || (row.s1 >= 1 && newScore < score + row.s1)) return score;
    store.WriteInt(keys.Of(opponent, "s"), newScore);
    return newScore;
}

// The stretch of the board's curve that its opponents have reached.
ZQLocRank::Progress ZQLocRank::ProgressOf(const CDRank& row, Seconds now, Seconds duration)
{
    Keys keys(row.id);
    const Seconds clock = GetDataBase().ReadLong(keys.Of("sct")),
                  end = GetDataBase().ReadLong(keys.Of("st")) + duration;
    // The clock may start exactly at the race's end, and the length must not be 0 then.
    const auto length = static_cast<float>(end == clock ? 1 : end - clock);
    // Time before the opponents' clock counts as 0 percent, as they can't move yet.
    const float percent = std::max(0.f, static_cast<float>(now - clock) * Percent / length);
    const Curve curve = CurveOf(row);
    const auto next = std::ranges::find_if(curve, [=](const CDRankC& point) { return percent < point.pt; });
    if (curve.empty() || next == curve.begin()) return {};
    // With points at 0, 50 and 100 percent of the time and values of 0, 40 and 100, a quarter of
    // the time gives the stretch from 0 to 40. Past the last point both ends are its value, so the
    // opponents reach their full final score.
    return {std::prev(next)->pv, next == curve.end() ? curve.back().pv : next->pv};
}
