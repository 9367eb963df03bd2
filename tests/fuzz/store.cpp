// A fuzzer that looks for damage a store can't cope with. It runs until it is stopped:
//     script/build fuzz fuzz-store && build/fuzz/fuzz-store
#include "framework/database/ZQKVDatabaseDebug.h"
#include "fuzz/DamagedStore.h"

#include <cstdlib>
#include <iostream>

extern "C" int LLVMFuzzerTestOneInput(const std::uint8_t* data, std::size_t size)
{
    ZQKVDatabaseDebug::DebugType_TYPE = ZQKVDatabaseDebugType::None;
    const std::string wrong = DamagedStore::Try({data, size});
    if (wrong.empty()) return 0;
    std::cerr << wrong << '\n';
    std::abort();
}
