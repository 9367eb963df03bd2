#pragma once

#include "engine/base/Random.h"

#include <array>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// A place on the board, counted from its top left corner.
struct BoardCell
{
    int Col = 0, Row = 0;
    bool operator==(const BoardCell&) const = default;
};

// A kind of gem, by the cells that it covers: "01/11/01" are its rows. Kinds with the same cells differ in their picture.
struct GemShape
{
    std::string_view Name, Pattern;

    int Width() const
    {
        return static_cast<int>(Pattern.find('/') == Pattern.npos ? Pattern.size() : Pattern.find('/'));
    }
    int Height() const { return static_cast<int>((Pattern.size() + 1) / (Width() + 1)); }
    std::vector<BoardCell> Cells(BoardCell corner = {}) const; // on the board, row by row

    static const GemShape* Named(std::string_view name); // null when there is none
};

inline constexpr std::array<GemShape, 12> AllGemShapes{{{"1x2", "1/1"},
                                                        {"2x1_A", "11"},
                                                        {"2x2_A", "11/11"},
                                                        {"3x1", "111"},
                                                        {"1x3", "1/1/1"},
                                                        {"2x1_B", "11"},
                                                        {"2x2_B", "11/11"},
                                                        {"3x2", "111/111"},
                                                        {"2x2_C", "11/11"},
                                                        {"ir4_A", "01/11/01"},
                                                        {"ir4_B", "111/010"},
                                                        {"cross5", "010/111/010"}}};

struct PlacedGem : BoardCell // its top left corner
{
    std::string Name, ShapeName; // the first of a shape is named like it, and the next ones "2x2_A_1", "2x2_A_2"
    bool Found = false;

    std::vector<BoardCell> Cells() const;
    bool operator==(const PlacedGem&) const = default;
};

struct PlacedEmptyReward : BoardCell
{
    int ReawrdId = 0; // a row of TreasureQuestEmptyReward
};

struct BrickItemData : BoardCell
{
    bool broken = false;
};

// A phase's square of bricks, and what lies below them.
class TreasureQuestBoard
{
public:
    static constexpr int MaxTries = 1000;

    explicit TreasureQuestBoard(int size); // with nothing below its bricks

    // Gems in random places, and then the rewards in random cells that are free. None when no try finds room for all gems.
    static std::optional<TreasureQuestBoard> PlaceGemsRandomly(int size, std::span<const std::string> gemShapes,
                                                               std::span<const int> rewardIds, int maxTries,
                                                               Random::Generator& random);

    int GetBoardSize() const { return m_boardSize; }
    bool Has(BoardCell cell) const;
    const PlacedGem* GetPlacedGemByName(std::string_view name) const;
    const PlacedEmptyReward* GetEmptyRewardAtPosition(BoardCell cell) const;
    bool IsBrickBroken(BoardCell cell) const { return Has(cell) && BrickAt(cell).broken; }
    void BreakBrickAtPosition(BoardCell cell);
    bool IsAllPlacedGemFound() const;
    // Marks the next gem whose bricks are all broken, and returns it.
    const PlacedGem* GetNewlyDiscoveredGemCfg();
    bool CanBeFinished() const; // false for a damaged record: without gems, or with one that can't be found

    // As they are saved. What is malformed or off the board is skipped, and a gem whose bricks are all broken is found.
    std::string GemRecord() const;
    std::string EmptyRewardRecord() const;
    std::string BrickRecord() const;
    void ReadRecords(std::string_view gems, std::string_view rewards, std::string_view bricks);

    std::vector<PlacedGem> PlacedGems;
    std::vector<PlacedEmptyReward> PlacedEmptyRewards;
    std::vector<BrickItemData> BrickItems; // row by row

    std::string PrintBoard() const; // for the log

private:
    void PlaceRandomEmptyRewards(std::vector<BoardCell> freeCells, std::span<const int> rewardIds,
                                 Random::Generator& random);
    const BrickItemData& BrickAt(BoardCell cell) const { return BrickItems[cell.Row * m_boardSize + cell.Col]; }

    int m_boardSize;
};
