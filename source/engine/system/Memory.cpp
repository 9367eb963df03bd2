/*
 * Asks the kernel for the process's resident memory and the allocator for the heap in use.
 */
#include "engine/system/Memory.h"

#include <fstream>
#include <malloc.h>
#include <unistd.h>

// The address sanitizer has a heap of its own.
extern "C" [[gnu::weak]] std::size_t __sanitizer_get_current_allocated_bytes();

std::size_t Memory::Resident()
{
    std::size_t pages = 0, residentPages = 0;
    std::ifstream("/proc/self/statm") >> pages >> residentPages;
    return residentPages * static_cast<std::size_t>(sysconf(_SC_PAGESIZE));
}

std::size_t Memory::Heap()
{
    // The weak symbol's address is null unless the sanitizer is linked in.
    if (__sanitizer_get_current_allocated_bytes) return __sanitizer_get_current_allocated_bytes();
    const struct mallinfo2 heap = mallinfo2();
    // uordblks leaves out blocks that malloc mapped separately; hblkhd adds them.
    return heap.uordblks + heap.hblkhd;
}
