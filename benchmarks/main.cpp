#include "engine/system/Http.h"

#include <benchmark/benchmark.h>

int main(int count, char** arguments)
{
    Http::SetOnline(false); // a boot would wait for real requests
    benchmark::Initialize(&count, arguments);
    if (benchmark::ReportUnrecognizedArguments(count, arguments)) return 1;
    benchmark::RunSpecifiedBenchmarks();
}
