#include "engine/drawing/SparePixels.h"

#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <memory>
#include <mutex>
#include <numeric>

namespace
{
using PixelList = std::vector<std::uint32_t>;

constexpr std::size_t Smallest = 128 << 10, MostInAll = 32 << 20; // bytes

#ifdef M_MMAP_THRESHOLD
// Else the heap would keep what is freed, as soon as a first large texture was.
const int givesBack = mallopt(M_MMAP_THRESHOLD, Smallest);
#endif

struct Spares
{
    std::mutex mutex;
    std::vector<PixelList> lists; // the oldest first
};
// Never destroyed, because textures may live until the program ends.
Spares& spares = *new Spares;

std::size_t BytesOf(const PixelList& pixels) { return pixels.capacity() * sizeof pixels[0]; }

// Under the lock.
std::size_t BytesOfAll()
{
    return std::transform_reduce(spares.lists.begin(), spares.lists.end(), std::size_t{}, std::plus(), BytesOf);
}

// The smallest one that is large enough, unless that would waste much.
PixelList TakeSpare(std::size_t count)
{
    const std::lock_guard lock(spares.mutex);
    auto best = spares.lists.end();
    for (auto list = spares.lists.begin(); list != spares.lists.end(); ++list)
        if (list->capacity() >= count && list->capacity() <= count + count / 4 &&
            (best == spares.lists.end() || list->capacity() < best->capacity()))
            best = list;
    if (best == spares.lists.end()) return {};
    PixelList pixels = std::move(*best);
    spares.lists.erase(best);
    return pixels;
}

// Touching fresh memory page by page takes three times as long.
void ReserveAtOnce(PixelList& pixels, std::size_t count)
{
    pixels.reserve(count);
#ifdef MADV_POPULATE_WRITE
    static const auto pageSize = static_cast<std::size_t>(sysconf(_SC_PAGESIZE));
    void* start = pixels.data();
    std::size_t bytes = BytesOf(pixels);
    if (bytes < Smallest || !std::align(pageSize, pageSize, start, bytes)) return;
    madvise(start, bytes, MADV_HUGEPAGE);
    madvise(start, bytes, MADV_POPULATE_WRITE);
#endif
}
} // namespace

PixelList SparePixels::Take(std::size_t count)
{
    PixelList pixels = TakeSpare(count);
    if (pixels.capacity() < count) ReserveAtOnce(pixels, count);
    pixels.resize(count);
    return pixels;
}

void SparePixels::Keep(PixelList&& pixels)
{
    if (BytesOf(pixels) < Smallest) return;
    {
        const std::lock_guard lock(spares.mutex);
        spares.lists.push_back(std::move(pixels));
    }
    DropDownTo(MostInAll);
}

std::size_t SparePixels::Bytes()
{
    const std::lock_guard lock(spares.mutex);
    return BytesOfAll();
}

void SparePixels::DropDownTo(std::size_t bytes)
{
    const std::lock_guard lock(spares.mutex);
    while (BytesOfAll() > bytes) spares.lists.erase(spares.lists.begin());
}
