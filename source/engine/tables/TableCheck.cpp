/*
 * Checks the table files that TableKind::Files lists and returns the faults as log lines.
 * CheckTables loads all of them first, because a rule may ask for rows of another table, and then
 * runs CheckRows on each. AllTables answers those questions; its `current` must name the file
 * being checked before a rule runs. It remembers the cells it has counted, so the tables mustn't
 * change once checking has begun.
 */
#include "engine/tables/TableCheck.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/scene/FieldValue.h"
#include "engine/tables/Cells.h"
#include "engine/tables/Table.h"

#include <set>

namespace
{
struct TableFile
{
    std::string address;
    std::unique_ptr<Table> table;

    std::string_view Name() const { return TableKind::NameIn(address); }
    std::string_view Folder() const { return std::string_view(address).substr(0, address.rfind('/')); }
};

class AllTables final : public OtherTables
{
public:
    std::vector<TableFile> files;
    // Points into `files`, so none may be added while it is in use.
    const TableFile* current = nullptr;

    // A kitchen's tables look for each other in their own folder first.
    int Count(std::string_view column, std::string_view cell) const override
    {
        const std::size_t dot = column.find('.');
        const std::string_view name = column.substr(0, dot);
        const auto isNear = [&](const TableFile& file) {
            return file.Name() == name && file.Folder() == current->Folder();
        };
        const auto near = std::ranges::find_if(files, isNear);
        // A table in the same folder decides alone, even with a count of 0. Without one, the
        // counts from all folders are added up.
        if (near != files.end()) return CountIn(*near, column, cell);
        int count = 0;
        for (const TableFile& file : files)
            if (file.Name() == name) count += CountIn(file, column, cell);
        return count;
    }

private:
    using Counts = std::map<std::string, int, std::less<>>;
    int CountIn(const TableFile& file, std::string_view column, std::string_view cell) const
    {
        const Counts& cells = CellsOf(file, column);
        const auto found = cells.find(cell);
        return found == cells.end() ? 0 : found->second;
    }
    const Counts& CellsOf(const TableFile& file, std::string_view column) const
    {
        // The first question about a column reads the whole table, later ones only look here. Map
        // entries stay in place, so the returned reference survives further insertions.
        const auto [known, isNew] = m_cells.try_emplace(file.address + " " + std::string(column));
        if (isNew)
        {
            const std::size_t dot = column.find('.');
            const std::string_view name = dot == column.npos ? "" : column.substr(dot + 1);
            Counts& cells = known->second;
            Cells collector([&](const Cells::Cell& cell, const std::string& text) {
                // "AvatarConfig" has no dot and counts key cells; "ShopDataConfig.discount" counts
                // that column. A list counts as its whole text.
                if (name.empty() ? cell.place == Cells::Place::Key : cell.name == name) cells[text]++;
            });
            for (std::size_t row = 0; row < file.table->Size(); row++) file.table->Describe(row, collector);
        }
        return known->second;
    }
    mutable std::map<std::string, Counts> m_cells;
};

std::vector<std::string_view> PartsOf(const Cells::Cell& cell, std::string_view text)
{
    const bool isList = std::holds_alternative<std::vector<int>*>(cell.value);
    return isList ? SplitList(text, ';') : std::vector{text};
}

void CheckRows(const AllTables& tables)
{
    const TableFile& file = *tables.current;
    // Declared outside the loop because both lambdas refer to it: `report` names the row that the
    // loop below has reached.
    std::size_t row = 0;
    std::set<std::tuple<std::string, int, std::string>> keys;
    std::map<std::pair<std::string, int>, double> risen; // how far, by column
    const auto report = [&](const Cells::Cell& cell, std::string_view about, const std::string& wanted) {
        const std::string quote = std::holds_alternative<std::string*>(cell.value) ? "\"" : "";
        Log::Error(Table::PlaceOf(file.address, row) + std::string(cell.name) + " is " + quote + std::string(about) +
                   quote + ", wanted " + wanted);
    };
    Cells check([&](const Cells::Cell& cell, const std::string& text) {
        // Goes by the text, so a text column with "0" counts as none too, while a bool's "false"
        // still meets the rule.
        if (cell.place == Cells::Place::Optional && (text.empty() || text == "0")) return;
        // A key repeats only if column, `within` and text all agree: level 1 may occur once in set
        // 3 and once in set 4.
        if (cell.place == Cells::Place::Key && !keys.insert({std::string(cell.name), cell.within, text}).second)
            return report(cell, text, "one that no other row has");
        if (cell.place == Cells::Place::Rising)
        {
            double number = 0;
            ReadNumber(text, number);
            // Stores this number and returns the one before; a new group starts from the 0 that
            // the map creates. With 3, 5, 4, 4 only the first 4 is reported, since it becomes the
            // new measure.
            const double before = std::exchange(risen[{std::string(cell.name), cell.within}], number);
            if (number < before)
                return report(cell, text, "at least " + WriteNumber(before) + ", like the row before it");
        }
        if (!cell.rule.holds) return;
        for (const std::string_view part : PartsOf(cell, text))
            if (!cell.rule.holds(part, cell.rule, tables)) report(cell, part, Expected(cell.rule));
    });
    for (; row < file.table->Size(); row++) file.table->Describe(row, check);
}

// One row a line, because messages name line numbers and diffs go by line.
void CheckLayout(std::string_view address, std::string_view text, std::size_t rows)
{
    const std::vector<std::string_view> lines = SplitList(text, '\n');
    // With 2 rows, lines[1] and lines[2] must begin with { and lines[3] with ], hence the <=. The
    // first fault ends the check, because one shifted line would shift all that follow.
    for (std::size_t row = 0; row <= rows; row++)
        if (row + 1 >= lines.size() || !lines[row + 1].starts_with(row < rows ? '{' : ']'))
            return Log::Error(Table::PlaceOf(address, row) + "wanted one row a line, from the second line on");
}
} // namespace

std::vector<std::string> CheckTables()
{
    std::vector<std::string> faults;
    // Read, CheckLayout and CheckRows only log, and their messages are gathered here. Warnings
    // count, so an unknown column is a fault in this check.
    const Log::Listener listener([&](LogLevel level, std::string_view text) {
        if (level >= LogLevel::Warning) faults.emplace_back(text);
    });

    AllTables tables;
    std::set<const TableKind*> found;
    for (const std::string& address : TableKind::Files())
    {
        const TableKind* kind = TableKind::Of(address);
        if (!kind)
        {
            Log::Error(address + ": nothing reads a table of this name");
            continue;
        }
        // Noted before reading, so that a broken file isn't also reported as a missing table.
        found.insert(kind);
        // A file that can't be loaded becomes an empty text, which Read refuses as broken JSON.
        const std::string text = Assets::LoadText(address).value_or("");
        auto table = kind->make();
        // A broken table stays out of `files`, so rules can't find its rows.
        if (!table->Read(address, text)) continue;
        CheckLayout(address, text, table->Size());
        tables.files.push_back({address, std::move(table)});
    }
    for (const TableKind& kind : TableKind::All())
        if (!kind.isOptional && !found.contains(&kind)) Log::Error("There is no table " + std::string(kind.name));

    for (const TableFile& file : tables.files)
    {
        tables.current = &file;
        CheckRows(tables);
    }
    return faults;
}
