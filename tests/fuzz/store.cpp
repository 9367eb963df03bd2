// Looks for damage that a store can't cope with, for as long as it is let:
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
