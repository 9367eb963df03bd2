/*
 * Loads tables from JSON and turns rows back into text without knowing their row types: Describe
 * shows a row's columns to a visitor, and RowReader, RowWriter or Cells does the work for each
 * cell. Load finds the registered kind by the file's name, makes an empty table and lets Read fill
 * it. Read sizes the table first, because cells are read straight into the rows' fields, and
 * empties it again when a row has a fault.
 */
#include "engine/tables/Table.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/ReadWhole.h"
#include "engine/scene/FieldValue.h"
#include "engine/tables/Cells.h"

#include <nlohmann/json.hpp>

#include <limits>
#include <set>

namespace
{
using Json = nlohmann::ordered_json;

bool Take(const Json& cell, int& value)
{
    // Compared before the conversion, so that 3000000000 is refused and doesn't turn into another
    // number.
    if (!cell.is_number_integer() || cell < std::numeric_limits<int>::min() || cell > std::numeric_limits<int>::max())
        return false;
    value = cell.get<int>();
    return true;
}
bool Take(const Json& cell, float& value)
{
    // Whole numbers fit as well: 3 is read as 3.0.
    if (cell.is_number()) value = cell.get<float>();
    return cell.is_number();
}
bool Take(const Json& cell, bool& value)
{
    if (cell.is_boolean()) value = cell.get<bool>();
    return cell.is_boolean();
}
bool Take(const Json& cell, std::string& value)
{
    if (cell.is_string()) value = cell.get<std::string>();
    return cell.is_string();
}

bool Take(const Json& cell, std::vector<int>& numbers)
{
    if (!cell.is_string()) return false;
    // The numbers are appended, which relies on Read handing over new rows. After a bad part,
    // those before it stay in the list until Read drops the rows.
    for (const std::string_view part : SplitList(cell.get_ref<const std::string&>(), ';'))
        if (!ReadWhole(part, numbers.emplace_back())) return false;
    return true;
}

// The pointer only selects the overload by its type and is never read.
constexpr std::string_view Wanted(const int*) { return "a whole number"; }
constexpr std::string_view Wanted(const float*) { return "a number"; }
constexpr std::string_view Wanted(const bool*) { return "true or false"; }
constexpr std::string_view Wanted(const std::string*) { return "a text"; }
constexpr std::string_view Wanted(const std::vector<int>*) { return "numbers, as \"3;4\""; }

// Reads a row's columns from JSON. They usually come in the order of the schema.
class RowReader final : public Columns
{
public:
    // Keeps a reference to the row and a view of the address, so both must outlive the reader.
    RowReader(const Json& row, std::string_view address, std::size_t number)
        : m_row(row), m_next(row.begin()), m_address(address), m_number(number)
    {
    }

    bool IsSound() const { return m_isSound; }
    // Each schema column that is found adds one, even with a wrong type. A smaller count than the
    // row's size means that the row has a column the schema lacks.
    bool HasTakenAll() const { return m_taken == m_row.size(); }

protected:
    void See(const Cell& cell) override
    {
        // ordered_json keeps the file's order, so the wanted column is usually the one after the
        // last found; only otherwise is the row searched.
        const auto found = m_next != m_row.end() && m_next.key() == cell.name ? m_next : m_row.find(cell.name);
        // m_next stays put for a column left out: with {"id":1,"cardLevel":2}, setId is searched
        // for in vain, and cardLevel then fits at once.
        if (found == m_row.end()) return;
        m_taken++;
        std::visit(
            [&](auto* value) {
                if (Take(*found, *value)) return;
                // Only noted, so that the row's other columns are still read and their faults
                // logged in the same run.
                m_isSound = false;
                Log::Error(Table::PlaceOf(m_address, m_number) + std::string(cell.name) + " is " + found->dump() +
                           ", wanted " + std::string(Wanted(value)));
            },
            cell.value);
        m_next = std::next(found);
    }

private:
    const Json& m_row;
    Json::const_iterator m_next;
    std::string_view m_address;
    std::size_t m_number;
    std::size_t m_taken = 0;
    bool m_isSound = true;
};

Json Written(const auto& value) { return value; }
// Without this overload a list would become a JSON array, which Take refuses.
Json Written(const std::vector<int>& numbers) { return Cells::TextOf(numbers); }

class RowWriter final : public Columns
{
public:
    Json row = Json::object(); // without what is 0, false or empty

protected:
    void See(const Cell& cell) override
    {
        std::visit(
            [&](auto* value) {
                // Compares with the default of the value's own type: id 7 and setId 0 give
                // {"id":7}.
                if (*value != std::remove_pointer_t<decltype(value)>{}) row[std::string(cell.name)] = Written(*value);
            },
            cell.value);
    }
};

// Describes the row a second time, just to collect the schema's names. Read calls it only when the
// counts differ, so other rows don't pay for the set. An unknown column is a warning and doesn't
// make the table unsound.
void LogUnknownColumns(Table& table, std::size_t number, const Json& row, std::string_view address)
{
    std::set<std::string_view> known;
    Cells names([&](const Cells::Cell& cell, const std::string&) { known.insert(cell.name); });
    table.Describe(number, names);
    for (const auto& [name, cell] : row.items())
        if (!known.contains(name)) Log::Warning(Table::PlaceOf(address, number) + "there is no column " + name);
}
} // namespace

bool Table::Read(std::string_view address, std::string_view json)
{
    const std::string source = address.empty() ? "" : std::string(address) + ", ";
    Json file;
    try
    {
        file = Json::parse(json);
    }
    catch (const Json::exception& error)
    {
        return Log::Error(source + "JSON Decode Error! " + error.what()), false;
    }
    const auto rows = file.is_object() ? file.find("data") : file.end();
    // A file that is no object also gives end(), so this one test covers it and a missing "data"
    // before `rows` is used.
    if (rows == file.end() || !rows->is_array())
        return Log::Error(source + "Get JSON Null!"), false; // there is no "data", the list of rows

    // Going through 0 makes every row new. Resizing directly would keep old values in the columns
    // that the file leaves out.
    Resize(0);
    Resize(rows->size());
    bool isSound = true;
    for (std::size_t i = 0; i < rows->size(); i++)
    {
        const Json& row = (*rows)[i];
        if (!row.is_object())
        {
            isSound = false;
            Log::Error(PlaceOf(address, i) + "this is no row");
            continue;
        }
        RowReader reader(row, address, i);
        Describe(i, reader);
        isSound &= reader.IsSound();
        if (!reader.HasTakenAll()) LogUnknownColumns(*this, i, row, address);
    }
    // All rows or none, and only after the loop, so that the faults of every row reach the log.
    if (!isSound) Resize(0);
    return isSound;
}

std::vector<std::size_t> Table::Find(std::string_view cell)
{
    std::vector<std::size_t> byKey, byAny;
    for (std::size_t row = 0; row < Size(); row++)
    {
        bool isKey = false, isAny = false;
        Cells cells([&](const Cells::Cell& seen, const std::string& text) {
            // Called for each column, so the flags gather over the whole row. Lists are compared
            // as a whole: "3020" doesn't find "3020;3030".
            isAny |= text == cell;
            isKey |= text == cell && seen.place == Cells::Place::Key;
        });
        Describe(row, cells);
        if (isKey) byKey.push_back(row);
        if (isAny) byAny.push_back(row);
    }
    return byKey.empty() ? byAny : byKey;
}

std::string Table::RowText(std::size_t row)
{
    RowWriter writer;
    Describe(row, writer);
    return writer.row.dump();
}

std::string Table::PlaceOf(std::string_view address, std::size_t row)
{
    return std::string(address) + ":" + std::to_string(row + 2) + ": ";
}

std::deque<TableKind>& TableKind::All()
{
    // Created on the first call, so kinds can be registered during static initialization in any
    // order. Adding to the end of a deque leaves its elements in place, which keeps the references
    // and pointers to kinds valid.
    static std::deque<TableKind> all;
    return all;
}

std::string_view TableKind::NameIn(std::string_view address)
{
    // Without a slash, npos + 1 wraps to 0 and the whole address is kept. "CD/CDRank.asset" gives
    // "CDRank", as a view into the address.
    const std::string_view file = address.substr(address.rfind('/') + 1);
    return file.substr(0, file.rfind('.'));
}

const TableKind* TableKind::Of(std::string_view address)
{
    const std::string_view name = NameIn(address);
    const auto isIt = [name](const TableKind& kind) {
        return kind.name.ends_with('*') ? name.starts_with(kind.name.substr(0, kind.name.size() - 1))
                                        : name == kind.name;
    };
    // If several kinds fit, the one registered first wins, so a wildcard registered early hides a
    // later exact name.
    const auto found = std::ranges::find_if(All(), isIt);
    return found == All().end() ? nullptr : &*found;
}

std::vector<std::string> TableKind::Files()
{
    std::vector<std::string> files = Assets::Below("Assets/Duviriz");
    std::erase_if(files, [](const std::string& address) {
        const bool isBesideTables = address.find("/CD/") != address.npos || address.find("/CDLan/") != address.npos;
        // Both must hold: a table folder in the path and one of the two endings.
        return !isBesideTables || !(address.ends_with(".asset") || address.ends_with(".json"));
    });
    return files;
}

std::shared_ptr<Table> TableKind::Load(std::string_view address)
{
    const TableKind* kind = Of(address);
    if (!kind) return Log::Error("Nothing reads tables like " + std::string(address)), nullptr;
    const std::optional<std::string> text = Assets::LoadText(address);
    std::shared_ptr<Table> table = kind->make();
    return text && table->Read(address, *text) ? table : nullptr;
}
