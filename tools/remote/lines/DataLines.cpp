// The player's stores and the game's tables.

#include "lines/DataLines.h"

#include "Driver.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Folders.h"
#include "engine/tables/Table.h"
#include "framework/database/ZQKVDataBase.h"
#include "player/stores/PlayerStore.h"

#include <filesystem>
#include <set>

namespace
{
// The store that the game has open, or else its file.
void UseStore(const std::string& name, const std::function<void(ZQKVDataBase&)>& use)
{
    // A store that the game has open is used as it is, so no second one is opened on the same
    // file.
    if (ZQKVDataBase* open = ZQKVDataBase::FindOpen("/" + name)) return use(*open);
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Folders::Player()))
    {
        // Compares the bare file name, in any subfolder. If two folders hold the same name, the
        // one that the iterator meets first is used, and that order isn't specified.
        if (entry.path().filename() != name) continue;
        ZQKVDataBase store(entry.path());
        return use(store);
    }
    DriverLine::Fail("there is no store " + name + ", or the game hasn't opened it yet");
}

// In the main store, "S_Coin,p1.1" stands for "k.119001,p1.1".
std::string KeyNamed(const std::string& word)
{
    // Without a comma, find gives npos, which min turns into the word's length, so that
    // substr(end) below is empty instead of throwing. In "S_Coin,p1.1", end is 6: "S_Coin" is
    // looked up, and ",p1.1" goes back behind the number.
    const std::size_t end = std::min(word.find(','), word.size());
    const std::optional<int> number = MemberNumber(MembersOf(Enum_CD0_GConfig_k{}), word.substr(0, end));
    // A word that names no member stays as it is, so a raw key such as "k.119001" works too.
    return number ? "k." + std::to_string(*number) + word.substr(end) : word;
}

void GetStoredValue(DriverLine& line)
{
    UseStore(line[0], [&line](const ZQKVDataBase& store) {
        if (!line.Has(1))
        {
            // Set even for an empty store, which then answers with an empty list rather than with
            // no "keys" at all.
            line.answer["keys"] = DriverLine::Json::array();
            for (const auto& [key, value] : store.ReadAllData()) line.answer["keys"].push_back(key);
            return;
        }
        const std::optional<ZQKVValue> value = store.ReadValue(KeyNamed(line[1]));
        if (!value) DriverLine::Fail(line[0] + " has no " + line[1]);
        line.answer["type"] = WordFor(*value);
        line.answer["value"] = ToText(*value);
    });
}

void SeeStores(DriverLine& line)
{
    // A set, because a store can be both open and on disk: it is printed once, and the stores come
    // in the order of their names.
    std::set<std::string> names;
    for (const std::filesystem::path file : ZQKVDataBase::OpenFiles()) names.insert(file.filename());
    for (const auto& entry : std::filesystem::recursive_directory_iterator(Folders::Player()))
        if (entry.path().extension() == ".ndb") names.insert(entry.path().filename());
    for (const std::string& name : names)
        UseStore(name, [&](const ZQKVDataBase& store) {
            for (const auto& [key, value] : store.ReadAllData())
                line.printed.push_back(
                    {{"store", name}, {"key", key}, {"type", WordFor(value)}, {"value", ToText(value)}});
        });
}

void SetStoredValue(DriverLine& line)
{
    // Parsed first, so a value that doesn't fit its type ends the line before the boot is finished
    // or a store is touched.
    const std::optional<ZQKVValue> value = ParseZQKVValue(line[2], line[3]);
    if (!value) throw DriverLine::Mistake(line[3] + " is no " + line[2]);
    Driver::Current().FinishLoading(); // the boot would wipe the value with a new player's save
    PlayerStore::OpenAll();            // and it has left their files deleted
    UseStore(line[0], [&](ZQKVDataBase& store) {
        if (!store.WriteValue(KeyNamed(line[1]), *value)) DriverLine::Fail(line[0] + " refuses the value");
    });
}

// The rows with the line's id, in all tables of the line's name or address.
std::vector<DriverLine::Json> TableRows(const DriverLine& line)
{
    std::vector<DriverLine::Json> rows;
    for (const std::string& address : TableKind::Files())
    {
        // Several tables can share a name, and their rows are then collected together. A full
        // address picks out a single table.
        if (TableKind::NameIn(address) != line[0] && address != line[0]) continue;
        const std::shared_ptr<Table> table = TableKind::Load(address);
        if (!table) DriverLine::Fail(address + " can't be read");
        for (const std::size_t row : table->Find(line[1])) rows.push_back(DriverLine::Json::parse(table->RowText(row)));
    }
    if (rows.empty()) DriverLine::Fail("there is no such row");
    return rows;
}

void ExpectTableRow(DriverLine& line)
{
    const std::vector<DriverLine::Json> rows = TableRows(line);
    // The 2 skips NAME and ID, so matching starts at the first COLUMN=VALUE. One matching row is
    // enough, even if others with the same id differ.
    if (std::ranges::none_of(rows, [&line](const DriverLine::Json& row) { return line.Matches(row, 2); }))
        DriverLine::Fail("the table has " + DriverLine::Json(rows).dump());
}
} // namespace

void ExpectStoredValue(DriverLine& line)
{
    const std::string& expected = line[2];
    GetStoredValue(line);
    const std::string value = line.answer["value"];
    // Compares text, not numbers: the expected value must be spelled as ToText writes it, so "07"
    // doesn't equal "7".
    if (value != expected) DriverLine::Fail(line[1] + " is " + value);
}

PLUG_IN(DataLines)
{
    driverCommands.Add("get", {"STORE [KEY]", GetStoredValue});
    driverCommands.Add("see stores", {"", SeeStores});
    driverCommands.Add("set", {"STORE KEY TYPE VALUE", SetStoredValue});
    driverCommands.Add("watch belongings", {"", [](DriverLine&) { Driver::Current().WatchBelongings(); }});
    driverCommands.Add("see table", {"NAME ID", [](DriverLine& line) { line.printed = TableRows(line); }});
    driverCommands.Add("expect table", {"NAME ID COLUMN=VALUE [COLUMN=VALUE...]", ExpectTableRow});
}
