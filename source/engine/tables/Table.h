#pragma once

#include "engine/base/ClassName.h"
#include "engine/tables/Columns.h"

#include <deque>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

// A list of rows from a file, {"data":[…]} with a row a line, whatever the rows are. What a row leaves out is 0, false or
// an empty text.
class Table
{
public:
    virtual ~Table() = default;

    virtual std::size_t Size() const = 0;
    virtual void Describe(std::size_t row, Columns& columns) = 0;

    // False, with each fault in the log, when the file is broken anywhere: then there are no rows at all.
    bool Read(std::string_view address, std::string_view json);
    // The rows with this key; if there is none, those that have it in any column.
    std::vector<std::size_t> Find(std::string_view cell);
    // The row as JSON.
    std::string RowText(std::size_t row);
    // "CDRank.asset:3: ", for messages about a row.
    static std::string PlaceOf(std::string_view address, std::size_t row);

protected:
    virtual void Resize(std::size_t rows) = 0;
};

// The table of one row type. Each load makes a new one, so changes to its rows are never written back.
template <class Row>
class TableAsset final : public Table
{
public:
    std::vector<Row> data;

    std::size_t Size() const override { return data.size(); }
    void Describe(std::size_t row, Columns& columns) override { data[row].Describe(columns); }

protected:
    void Resize(std::size_t rows) override { data.resize(rows); }
};

// A registered row type, by the name of its files. A trailing * is a wildcard.
struct TableKind
{
    std::string name;
    std::unique_ptr<Table> (*make)();
    bool isOptional = false; // the game may have no file of this kind

    static std::deque<TableKind>& All();
    static const TableKind* Of(std::string_view address);
    static std::string_view NameIn(std::string_view address);
    static std::vector<std::string> Files(); // all tables there are
    // None, with the reason in the log, when the table is missing or broken.
    static std::shared_ptr<Table> Load(std::string_view address);
};

template <class Row>
TableKind& RegisterTable(std::string name = ClassName(typeid(Row)))
{
    return TableKind::All().emplace_back(
        TableKind{std::move(name), []() -> std::unique_ptr<Table> { return std::make_unique<TableAsset<Row>>(); }});
}

// For tables that their users load themselves, from files that are named after their row types.
template <class... Rows>
void RegisterTables()
{
    (RegisterTable<Rows>(), ...);
}
