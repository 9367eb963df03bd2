#pragma once

#include "events/races/ranking/CDRank.h"
#include "events/races/ranking/CDRankC.h"
#include "events/races/ranking/ZQLocRankData.h"
#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

#include <map>
#include <span>

// Races against simulated opponents, without a server. Each race has a board, which is a row of `CDRank`. An opponent's score
// is a random one of its progress curve's present stretch, and only ever rises. A race that ends keeps its board, with its final
// scores, until CloseRank.
class ZQLocRank final : public PlayerStore, public ZQSingleton<ZQLocRank>
{
public:
    ZQLocRank() : PlayerStore("ZQLocRank.ndb") {}

    struct Field
    {
        std::span<const std::string> names; // blanks around a name don't count, and repeated names are used once
        std::vector<int> icons, leadIcons;  // avatars; those of the expected leaders
        std::vector<int> frames;
    };
    enum class Begins { AtStartTime, Now };
    // Deletes the board's last race. Nothing runs afterwards when its row or the start time is unusable.
    void StartRank(int id, const Field& field, Begins begins, DateTime nettime, DateTime starttime);
    void CloseRank(int id);

    // These take points only while the race runs, and end it at the player's target.
    void AddScore(int id, int score);
    void SetScore(int id, int score);

    // Ends the race when its time is up, and closes the board when the clock stands well before its start. A `duration` of zero is
    // that of the board's row.
    ZQLocRankState State(int id, DateTime nettime, TimeSpan duration = {});
    bool SetRankCompleted(int id, TimeSpan duration = {}); // ends it now, with the scores of its regular end

    // The ranked rows. Writes: opponents move every 30 seconds, and when the player has scored. The data stays the board's: it is valid
    // until that is started or closed, and its rows may be reordered. Null without a row for the board, and when the clock stands well
    // before its start, which closes the board.
    ZQLocRankData* GetRank(int id, DateTime nettime, ZQLocRankSort sortType = ZQLocRankSort::ByRank,
                           TimeSpan duration = {});

private:
    struct Keys;
    struct Board // in memory
    {
        ZQLocRankData data;
        bool hasRows = false, isDirty = true;
    };
    using Seconds = std::int64_t; // since the start of 2022

    static const CDRank* RowOf(int id);
    ZQLocRankState StoredState(int id);
    void Write(int id, ZQLocRankState state);

    void WriteOpponents(const CDRank& row, const Field& field);
    void WriteSlots(const CDRank& row);
    void UpdateAllAIScore(const CDRank& row, Seconds now, Seconds duration);
    struct Progress
    {
        int from = 0, to = 0; // percent of an opponent's target
    };
    Progress ProgressOf(const CDRank& row, Seconds now, Seconds duration);
    int UpdateAiScore(const CDRank& row, int opponent, int score, Progress progress);
    void Restored() override { m_boards.clear(); }

    std::map<int, Board> m_boards;
};
