#pragma once

#include <cstddef>
#include <functional>

#if __has_feature(address_sanitizer) // which reports each allocation
extern "C" int __sanitizer_install_malloc_and_free_hooks(void (*allocated)(const volatile void*, std::size_t),
                                                         void (*freed)(const volatile void*));

// How many heap allocations this thread makes while `work` runs.
inline int CountAllocations(const std::function<void()>& work)
{
    static thread_local int count = 0;
    [[maybe_unused]] static const int installed = __sanitizer_install_malloc_and_free_hooks(
        [](const volatile void*, std::size_t) { count++; }, [](const volatile void*) {});
    count = 0;
    work();
    return count;
}
#endif
