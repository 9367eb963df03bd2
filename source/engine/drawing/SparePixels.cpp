#include "engine/drawing/SparePixels.h"

#include <sys/mman.h>

#include <algorithm>
#include <memory>
#include <mutex>
#include <numeric>

namespace
{
using PixelList = std::vector<std::uint32_t>;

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

// Touching fresh memory in small pages takes three times as long.
void ReserveInLargePages(PixelList& pixels, std::size_t count)
{
    pixels.reserve(count);
#ifdef MADV_HUGEPAGE
    constexpr std::size_t PageSize = 4096;
    void* start = pixels.data();
    std::size_t bytes = BytesOf(pixels);
    if (std::align(PageSize, PageSize, start, bytes)) madvise(start, bytes, MADV_HUGEPAGE);
#endif
}
} // namespace

PixelList SparePixels::Take(std::size_t count)
{
    PixelList pixels = TakeSpare(count);
    if (pixels.capacity() < count) ReserveInLargePages(pixels, count);
    pixels.resize(count);
    return pixels;
}

void SparePixels::Keep(PixelList&& pixels)
{
    constexpr std::size_t Smallest = 1 << 20, MostInAll = 64 << 20; // bytes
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
