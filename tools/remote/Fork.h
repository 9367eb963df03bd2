#pragma once

#include <unistd.h>

#if __has_feature(address_sanitizer)
#include <sanitizer/allocator_interface.h>
#endif

// Copies this process. Unlike fork(), _Fork() calls no handlers. The sanitizers' own only matter to threads, and copy megabytes
// each time. The freed memory that they keep back is given up first, or the copy would soon recycle it, page after page.
inline pid_t Fork()
{
#if __has_feature(address_sanitizer)
    __sanitizer_purge_allocator();
#endif
    return _Fork();
}
