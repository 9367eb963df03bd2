#include "engine/drawing/Png.h"

#include <libdeflate.h>
#include <sys/mman.h>

#include <cstdlib>
#include <cstring>
#include <memory>
#include <string>

namespace
{
constexpr std::size_t BytesPerPixel = 4;
enum class RowFilter : std::uint8_t { None, Left, Up, Average, Paeth };

std::uint32_t BigEndianAt(std::string_view bytes, std::size_t at)
{
    std::uint32_t value = 0;
    for (const char byte : bytes.substr(at, 4)) value = value << 8 | static_cast<std::uint8_t>(byte);
    return value;
}

// The joined contents of all chunks of a type.
std::string ChunksOf(std::string_view file, std::string_view type)
{
    constexpr std::size_t Signature = 8, LengthAndType = 8, Checksum = 4;
    std::string contents;
    for (std::size_t at = Signature; at + LengthAndType <= file.size();)
    {
        const std::size_t length = BigEndianAt(file, at);
        if (file.substr(at + 4, 4) == type) contents += file.substr(at + LengthAndType, length);
        at += LengthAndType + length + Checksum;
    }
    return contents;
}

// Touching fresh memory in small pages would take longer than decoding a picture into it.
void ResizeInLargePages(std::vector<std::uint32_t>& pixels, std::size_t count)
{
    pixels.reserve(count);
#ifdef MADV_HUGEPAGE
    constexpr std::size_t PageSize = 4096;
    void* start = pixels.data();
    std::size_t bytes = count * BytesPerPixel;
    if (std::align(PageSize, PageSize, start, bytes)) madvise(start, bytes, MADV_HUGEPAGE);
#endif
    pixels.resize(count);
}

bool InflateExactly(std::string_view packed, std::uint8_t* to, std::size_t size)
{
    const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> inflater(
        libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
    return libdeflate_zlib_decompress(inflater.get(), packed.data(), packed.size(), to, size, nullptr) ==
           LIBDEFLATE_SUCCESS;
}

int Predict(RowFilter filter, int left, int up, int corner)
{
    if (filter == RowFilter::Left) return left;
    if (filter == RowFilter::Average) return (left + up) / 2;
    const int fromLeft = std::abs(up - corner), fromUp = std::abs(left - corner);
    const int fromCorner = std::abs(left + up - 2 * corner);
    return fromLeft <= fromUp && fromLeft <= fromCorner ? left : fromUp <= fromCorner ? up : corner;
}

void Unfilter(RowFilter filter, std::uint8_t* row, const std::uint8_t* above, std::size_t size)
{
    if (filter == RowFilter::None) return;
    if (filter == RowFilter::Up) // that of all atlas pages, in a loop that can be vectorised
    {
        for (std::size_t i = 0; i < size; i++) row[i] += above[i];
        return;
    }
    const auto before = [](const std::uint8_t* bytes, std::size_t i) {
        return i < BytesPerPixel ? 0 : bytes[i - BytesPerPixel];
    };
    for (std::size_t i = 0; i < size; i++) row[i] += Predict(filter, before(row, i), above[i], before(above, i));
}
} // namespace

std::optional<Png> Png::Decode(std::string_view file)
{
    constexpr std::string_view PlainRgba{"\x08\x06\0\0\0", 5};
    constexpr std::size_t HeaderSize = 13, LongestSide = 16384;
    const std::string header = ChunksOf(file, "IHDR");
    if (!file.starts_with("\x89PNG") || header.size() != HeaderSize || !header.ends_with(PlainRgba))
        return std::nullopt;
    const std::size_t width = BigEndianAt(header, 0), height = BigEndianAt(header, 4);
    if (width == 0 || height == 0 || width > LongestSide || height > LongestSide) return std::nullopt;

    // Each row comes after a byte that names its filter. The rows are unpacked into the pixels, and then close up.
    Png png{static_cast<int>(width), static_cast<int>(height), {}};
    const std::size_t stride = width * BytesPerPixel;
    ResizeInLargePages(png.pixels, (width + 1) * height);
    auto* bytes = reinterpret_cast<std::uint8_t*>(png.pixels.data());
    if (!InflateExactly(ChunksOf(file, "IDAT"), bytes, (stride + 1) * height)) return std::nullopt;

    const std::vector<std::uint8_t> blankRow(stride);
    for (std::size_t y = 0; y < height; y++)
    {
        std::uint8_t* row = bytes + y * stride;
        const auto filter = static_cast<RowFilter>(row[y]);
        if (filter > RowFilter::Paeth) return std::nullopt;
        std::memmove(row, row + y + 1, stride);
        Unfilter(filter, row, y > 0 ? row - stride : blankRow.data(), stride);
    }
    png.pixels.resize(width * height);
    return png;
}
