/*
 * Times the loading of all config tables, once as they are in the assets and once at full size,
 * and the check of the tables. The full tables are generated: each kind describes its columns to a
 * Filler, which sets them, and the filled row is written out many times into a temporary folder.
 * That folder is laid over the assets while the same Load runs.
 */
#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig.h"
#include "engine/assets/Assets.h"
#include "engine/system/Files.h"
#include "engine/tables/TableCheck.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace
{
void Load(benchmark::State& state)
{
    const Singletons game;
    for (auto _ : state) AddressableAssetManager::Instance().LoadConfigs();
    state.counters["rows"] = static_cast<double>(AddressableAssetManager::Instance().GetRows<CD0_GConfig>().size());
}
BENCHMARK(Load)->Name("AllTables/authored")->Unit(benchmark::kMillisecond);

void Check(benchmark::State& state)
{
    for (auto _ : state) benchmark::DoNotOptimize(CheckTables());
}
BENCHMARK(Check)->Name("CheckTables")->Unit(benchmark::kMillisecond);

// Puts a value into every column.
class Filler final : public Columns
{
    // The cell holds a pointer into the row, so writing through it changes the table itself. It
    // has one type at a time, so at most one of these lines acts.
    void See(const Cell& cell) override
    {
        if (const auto* text = std::get_if<std::string*>(&cell.value)) **text = "109101_2,109121_1";
        if (const auto* number = std::get_if<int*>(&cell.value)) **number = 9310010;
        if (const auto* number = std::get_if<float*>(&cell.value)) **number = 4.99f;
        if (const auto* flag = std::get_if<bool*>(&cell.value)) **flag = true;
    }
};

// The tables at the size of the finished game: 100 rows each, with every column filled.
void LoadFull(benchmark::State& state)
{
    const std::string folder = std::filesystem::temp_directory_path() / "velkomarun-full-tables";
    const std::string tables = folder + "/Assets/Duviriz/CD/Assets/";
    Files::MakeFolder(tables);
    for (const TableKind& kind : TableKind::All())
    {
        const auto table = kind.make();
        std::string text = "{\"data\":[";
        // One empty row, so that there is a row 0 to fill and to print.
        table->Read("", "{\"data\":[{}]}");
        Filler filler;
        table->Describe(0, filler);
        // The same filled row 100 times, with a comma before each but the first, as JSON allows
        // none at the end.
        for (int row = 0; row < 100; row++) text += (row > 0 ? ",\n" : "\n") + table->RowText(0);
        Files::Write(tables + std::string(kind.name) + ".asset", text + "\n]}\n");
    }
    // Must be in place before Load and gone after it, or benchmarks that run later would read the
    // full tables too.
    Assets::AddOverlay(folder);
    Load(state);
    Assets::RemoveOverlay(folder);
    Files::Remove(folder);
}
BENCHMARK(LoadFull)->Name("AllTables/full")->Unit(benchmark::kMillisecond);
} // namespace
