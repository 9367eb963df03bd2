/*
 * Draws a square board of bricks with gems and small rewards below them, lets bricks be broken,
 * and turns the board into text and back. A draw shuffles the gems and puts each in a random place
 * that is still free, with Occupancy tracking the taken cells; rewards then go to cells that are
 * left over. Occupancy and BrickItems both hold their cells row by row, so a cell's index is its
 * row times the board size plus its column. Breaking a brick doesn't mark a gem as found:
 * GetNewlyDiscoveredGemCfg has to be called afterwards.
 */
#include "events/treasure/quest/TreasureQuestBoard.h"

#include "engine/base/Format.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"

namespace
{
// While a board is drawn: which cells are taken.
class Occupancy
{
public:
    explicit Occupancy(int size) : m_size(size), m_isTaken(static_cast<std::size_t>(size) * size) {}

    // The corners at which the shape covers only free cells. On a board of 5, "01/11/01" is 2 wide
    // and 3 high, so columns 0 to 3 and rows 0 to 2 are tried: no cell falls off the board, which
    // Index doesn't check. A shape larger than the board gets no places. The zeros of a pattern
    // aren't tested, so gems may reach into each other's gaps.
    std::vector<BoardCell> PlacesFor(const GemShape& shape) const
    {
        std::vector<BoardCell> places;
        const std::vector<BoardCell> cells = shape.Cells();
        for (int row = 0; row <= m_size - shape.Height(); row++)
            for (int col = 0; col <= m_size - shape.Width(); col++)
                if (std::ranges::none_of(cells, [&](BoardCell at) { return IsTaken({at.Col + col, at.Row + row}); }))
                    places.push_back({col, row});
        return places;
    }
    void Take(std::span<const BoardCell> cells)
    {
        for (const BoardCell cell : cells) m_isTaken[Index(cell)] = true;
    }
    // A shape of one cell fits exactly where a cell is free.
    std::vector<BoardCell> FreeCells() const { return PlacesFor({"", "1"}); }

private:
    std::size_t Index(BoardCell cell) const { return static_cast<std::size_t>(cell.Row) * m_size + cell.Col; }
    bool IsTaken(BoardCell cell) const { return m_isTaken[Index(cell)]; }

    int m_size;
    std::vector<bool> m_isTaken;
};

// A gem of each shape, under names that are unique on the board.
std::vector<PlacedGem> GemsOf(std::span<const std::string> shapes)
{
    std::vector<PlacedGem> gems;
    for (const std::string& shape : shapes)
    {
        // TryToPlace dereferences the shape, so an unknown name must not get past this.
        if (!GemShape::Named(shape)) continue;
        // Counts the gems of this shape that are already listed: 1x2 three times becomes 1x2,
        // 1x2_1 and 1x2_2.
        const auto earlier = std::ranges::count(gems, shape, &PlacedGem::ShapeName);
        gems.push_back({{}, earlier == 0 ? shape : Format("{0}_{1}", shape, earlier), shape});
    }
    return gems;
}

// Takes the gems in the given order and doesn't move one again, so an early gem can block a later
// one. The try then fails as a whole and leaves some gems with new corners, which the next try
// overwrites.
std::optional<Occupancy> TryToPlace(int size, std::span<PlacedGem> gems, Random::Generator& random)
{
    Occupancy taken(size);
    for (PlacedGem& gem : gems)
    {
        std::vector<BoardCell> places = taken.PlacesFor(*GemShape::Named(gem.ShapeName));
        const BoardCell* place = random.Item(places);
        if (!place) return std::nullopt;
        // Assigns only the column and row; name, shape and found stay. It has to come before
        // Cells(), which counts from this corner.
        static_cast<BoardCell&>(gem) = *place;
        taken.Take(gem.Cells());
    }
    return taken;
}

// ---- records: "2x2_A|2x2_A|3|0|False;1x2|1x2|0|4|True"

constexpr const char* TextOf(bool value) { return value ? "True" : "False"; }

// The separator goes before an entry once the record has text, so none stands at the end. No items
// give an empty record.
template <class Item>
std::string RecordOf(const std::vector<Item>& items, std::string (*textOf)(const Item&), const char* separator = ";")
{
    std::string record;
    for (const Item& item : items) record += (record.empty() ? "" : separator) + textOf(item);
    return record;
}

std::string GemText(const PlacedGem& gem)
{
    return Format("{0}|{1}|{2}|{3}|{4}", gem.Name, gem.ShapeName, gem.Col, gem.Row, TextOf(gem.Found));
}

// The Read overloads return false when the text isn't a value of their type, and ReadRecord then
// drops the whole entry.
bool Read(std::string_view text, int& value) { return ReadWhole(text, value); }
bool Read(std::string_view text, std::string& value)
{
    value = text;
    return !text.empty();
}
bool Read(std::string_view text, bool& value)
{
    // False text and unreadable text both leave the value false; only the result tells them apart.
    value = text == "True" || text == "true";
    return value || text == "False" || text == "false";
}

// Calls `add` with each entry that has these fields.
template <class... Fields>
void ReadRecord(std::string_view record, const auto& add)
{
    for (const std::string_view entry : SplitList(record, ';'))
    {
        const std::vector<std::string_view> parts = SplitList(entry, '|');
        // The count has to match first, because readAll steps through the parts without looking
        // for their end.
        if (parts.size() != sizeof...(Fields)) continue;
        std::tuple<Fields...> fields;
        const auto readAll = [&](auto&... field) {
            auto part = parts.begin();
            // Reads from left to right and stops at the first field that fails.
            return (Read(*part++, field) && ...);
        };
        if (std::apply(readAll, fields)) std::apply(add, fields);
    }
}
} // namespace

// ---- shapes

std::vector<BoardCell> GemShape::Cells(BoardCell corner) const
{
    std::vector<BoardCell> cells;
    // Each row of the pattern is followed by a slash, hence Width() + 1. In "01/11/01" rows begin
    // 3 characters apart: index 7 is column 7 % 3 = 1 and row 7 / 3 = 2. A slash isn't '1', so it
    // is passed over.
    for (std::size_t i = 0; i < Pattern.size(); i++)
        if (const int at = static_cast<int>(i); Pattern[i] == '1')
            cells.push_back({corner.Col + at % (Width() + 1), corner.Row + at / (Width() + 1)});
    return cells;
}

const GemShape* GemShape::Named(std::string_view name)
{
    const auto shape = std::ranges::find(AllGemShapes, name, &GemShape::Name);
    return shape == AllGemShapes.end() ? nullptr : &*shape;
}

// Empty for an unknown shape. Callers have to test for that, as all_of is true for an empty list.
std::vector<BoardCell> PlacedGem::Cells() const
{
    const GemShape* shape = GemShape::Named(ShapeName);
    return shape ? shape->Cells(*this) : std::vector<BoardCell>();
}

// ---- the board

TreasureQuestBoard::TreasureQuestBoard(int size) : m_boardSize(size)
{
    // This order is what BrickAt and BreakBrickAtPosition count on when they compute an index.
    for (int row = 0; row < size; row++)
        for (int col = 0; col < size; col++) BrickItems.push_back({{col, row}});
}

std::optional<TreasureQuestBoard> TreasureQuestBoard::PlaceGemsRandomly(int size,
                                                                        std::span<const std::string> gemShapes,
                                                                        std::span<const int> rewardIds, int maxTries,
                                                                        Random::Generator& random)
{
    TreasureQuestBoard board(size);
    board.PlacedGems = GemsOf(gemShapes);
    std::optional<Occupancy> taken;
    for (int tries = 0; tries < maxTries && !taken; tries++)
    {
        // A new order for each try: a large gem that found no room at the end may now come first.
        Random::Shuffle(board.PlacedGems, random);
        taken = TryToPlace(size, board.PlacedGems, random);
    }
    if (!taken) return std::nullopt;
    // Only after the gems, so that a reward can't take a cell that a gem needs.
    board.PlaceRandomEmptyRewards(taken->FreeCells(), rewardIds, random);
    return board;
}

void TreasureQuestBoard::PlaceRandomEmptyRewards(std::vector<BoardCell> freeCells, std::span<const int> rewardIds,
                                                 Random::Generator& random)
{
    Random::Shuffle(freeCells, random);
    // With fewer free cells than rewards, the last rewards are left out: 5 cells and 7 ids place
    // the first 5 ids.
    for (std::size_t i = 0; i < std::min(freeCells.size(), rewardIds.size()); i++)
        PlacedEmptyRewards.push_back({freeCells[i], rewardIds[i]});
}

bool TreasureQuestBoard::Has(BoardCell cell) const
{
    return cell.Col >= 0 && cell.Col < m_boardSize && cell.Row >= 0 && cell.Row < m_boardSize;
}

const PlacedGem* TreasureQuestBoard::GetPlacedGemByName(std::string_view name) const
{
    const auto gem = std::ranges::find(PlacedGems, name, &PlacedGem::Name);
    return gem == PlacedGems.end() ? nullptr : &*gem;
}

const PlacedEmptyReward* TreasureQuestBoard::GetEmptyRewardAtPosition(BoardCell cell) const
{
    const auto reward = std::ranges::find_if(PlacedEmptyRewards, [&](const BoardCell& at) { return at == cell; });
    return reward == PlacedEmptyRewards.end() ? nullptr : &*reward;
}

void TreasureQuestBoard::BreakBrickAtPosition(BoardCell cell)
{
    // Without the test, column 5 of row 0 on a board of 5 would have index 5 and break the first
    // brick of row 1.
    if (Has(cell)) BrickItems[cell.Row * m_boardSize + cell.Col].broken = true;
}

// Also true without any gems, so IsPhaseComplete asks for that separately.
bool TreasureQuestBoard::IsAllPlacedGemFound() const { return std::ranges::all_of(PlacedGems, &PlacedGem::Found); }

// One gem for each call, in list order, and null when no more are found. The pointer leads into
// PlacedGems and holds until that list changes.
const PlacedGem* TreasureQuestBoard::GetNewlyDiscoveredGemCfg()
{
    for (PlacedGem& gem : PlacedGems)
    {
        const std::vector<BoardCell> cells = gem.Cells();
        // Without cells, the next test would be true and a gem of unknown shape would count as
        // found.
        if (gem.Found || cells.empty()) continue;
        if (!std::ranges::all_of(cells, [this](BoardCell cell) { return IsBrickBroken(cell); })) continue;
        gem.Found = true;
        return &gem;
    }
    return nullptr;
}

bool TreasureQuestBoard::CanBeFinished() const
{
    return !PlacedGems.empty() && std::ranges::all_of(PlacedGems, [this](const PlacedGem& gem) {
        const std::vector<BoardCell> cells = gem.Cells();
        // A gem that is already found needs no check of its cells; another one must have a known
        // shape and lie wholly on the board.
        return gem.Found || (!cells.empty() && std::ranges::all_of(cells, [this](BoardCell at) { return Has(at); }));
    });
}

// ---- records

std::string TreasureQuestBoard::GemRecord() const { return RecordOf(PlacedGems, &GemText); }

std::string TreasureQuestBoard::EmptyRewardRecord() const
{
    // The id comes first here, then column and row; ReadRecords takes them in the same order.
    return RecordOf<PlacedEmptyReward>(PlacedEmptyRewards, [](const PlacedEmptyReward& reward) {
        return Format("{0}|{1}|{2}", reward.ReawrdId, reward.Col, reward.Row);
    });
}

std::string TreasureQuestBoard::BrickRecord() const
{
    return RecordOf<BrickItemData>(BrickItems, [](const BrickItemData& brick) {
        return Format("{0}|{1}|{2}", brick.Col, brick.Row, TextOf(brick.broken));
    });
}

// Adds to the lists, so it expects a board that was just made.
void TreasureQuestBoard::ReadRecords(std::string_view gems, std::string_view rewards, std::string_view bricks)
{
    ReadRecord<std::string, std::string, int, int, bool>(
        gems, [this](std::string name, std::string shape, int col, int row, bool isFound) {
            PlacedGems.push_back({{col, row}, std::move(name), std::move(shape), isFound});
        });
    ReadRecord<int, int, int>(rewards,
                              [this](int id, int col, int row) { PlacedEmptyRewards.push_back({{col, row}, id}); });
    ReadRecord<int, int, bool>(bricks, [this](int col, int row, bool isBroken) {
        // Bricks start whole, so only the broken ones matter, and their order in the record
        // doesn't.
        if (isBroken) BreakBrickAtPosition({col, row});
    });
    // Catches a gem whose last brick was saved as broken while its own record still says False.
    // Each call marks one more gem, so the loop ends.
    while (GetNewlyDiscoveredGemCfg())
    {
    }
}

std::string TreasureQuestBoard::PrintBoard() const
{
    std::string picture;
    for (int row = 0; row < m_boardSize; row++, picture += "\r\n")
        for (int col = 0; col < m_boardSize; col++)
        {
            const BoardCell cell{col, row};
            const bool hasGem = std::ranges::any_of(PlacedGems, [&](const PlacedGem& gem) {
                const std::vector<BoardCell> cells = gem.Cells();
                return std::ranges::find(cells, cell) != cells.end();
            });
            // A gem hides a reward on the same cell in the picture.
            picture += hasGem ? " # " : GetEmptyRewardAtPosition(cell) ? " * " : " 0 ";
        }
    return picture + RecordOf(PlacedGems, &GemText, "\r\n");
}
