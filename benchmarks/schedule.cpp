// What it costs to ask the whole schedule, as the map does when it lists its icons.

#include "ColdStart.h"
#include "engine/base/Format.h"
#include "engine/tables/Table.h"
#include "popups/schedule/PopupDataConfig.h"

#include <benchmark/benchmark.h>

namespace
{
// Every row goes through all tests: none fails early.
void AskEightyRows(benchmark::State& state)
{
    std::optional<Driver> driver;
    ColdStart(driver, "/tmp/velkomarun-benchmark-schedule");
    driver->FinishLoading();

    std::string rows;
    for (int i = 0; i < 80; i++)
        rows += Format(R"({0}{{"id":{1},"resourceName":"Event{1}","availableLevel":"1-1-1-0","count_down":168,)"
                       R"("DisplayRefreshType":1005,"autoTime":true,"adt":"1,2,3,4,5,6,7","ref_product_id":"{2}"}})",
                       i > 0 ? "," : "", 1400000 + i, i % 3 == 0 ? "com.velkomarun.goldpass.599" : "");
    TableAsset<PopupDataConfig> table;
    table.Read("", R"({"data":[)" + rows + "]}");

    int available = 0;
    for (auto _ : state)
    {
        available = 0;
        for (PopupDataConfig& row : table.data) available += row.IsAvailable();
    }
    state.counters["available"] = available;
}
BENCHMARK(AskEightyRows)->Unit(benchmark::kMicrosecond);
} // namespace
