/*
 * Decodes PNG files of one plain RGBA format into pixels, and gives nullopt for others. Decode
 * checks the header, joins the compressed chunks and inflates them straight into the pixel buffer.
 * It then goes through the rows from the top, closing the gaps and undoing each row's filter with
 * the help of the finished row above.
 */
#include "engine/drawing/Png.h"

#include "engine/drawing/SparePixels.h"

#include <libdeflate.h>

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

// The contents of a file's chunks of one type. A large one isn't copied: all atlas pages have only one.
class Chunks
{
public:
    Chunks(std::string_view file, std::string_view type)
    {
        constexpr std::size_t Signature = 8, LengthAndType = 8, Checksum = 4;
        // The condition leaves room for a length and a type. A length that reaches past the end is
        // cut by `substr` and ends the loop.
        for (std::size_t at = Signature; at + LengthAndType <= file.size();)
        {
            const std::size_t length = BigEndianAt(file, at);
            if (file.substr(at + 4, 4) == type) Add(file.substr(at + LengthAndType, length));
            at += LengthAndType + length + Checksum;
        }
    }
    // The view points into the file or into this object, so it must not outlive either.
    std::string_view All() const { return m_joined.empty() ? m_first : m_joined; }

private:
    void Add(std::string_view contents)
    {
        if (m_first.empty())
        {
            m_first = contents;
            return;
        }
        if (m_joined.empty()) m_joined = m_first;
        m_joined += contents;
    }

    std::string_view m_first;
    std::string m_joined; // if there are several
};

bool InflateExactly(std::string_view packed, std::uint8_t* to, std::size_t size)
{
    const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> inflater(
        libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
    // With nullptr for the actual size, libdeflate succeeds only if the output fills `size`
    // exactly.
    return libdeflate_zlib_decompress(inflater.get(), packed.data(), packed.size(), to, size, nullptr) ==
           LIBDEFLATE_SUCCESS;
}

int Predict(RowFilter filter, int left, int up, int corner)
{
    if (filter == RowFilter::Left) return left;
    if (filter == RowFilter::Average) return (left + up) / 2;
    // Distances from the estimate left + up - corner, shortened. For 100, 50 and 60 the estimate
    // is 90, the distances are 10, 40 and 30, and left wins. Ties go to left, then up.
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
    // Goes from left to right, as each byte needs the finished one a pixel before it. Sums wrap
    // around at 256, as the filters intend.
    for (std::size_t i = 0; i < size; i++) row[i] += Predict(filter, before(row, i), above[i], before(above, i));
}
} // namespace

std::optional<Png> Png::Decode(std::string_view file)
{
    constexpr std::string_view PlainRgba{"\x08\x06\0\0\0", 5};
    constexpr std::size_t HeaderSize = 13, LongestSide = 16384;
    const Chunks headers(file, "IHDR");
    const std::string_view header = headers.All();
    if (!file.starts_with("\x89PNG") || header.size() != HeaderSize || !header.ends_with(PlainRgba))
        return std::nullopt;
    const std::size_t width = BigEndianAt(header, 0), height = BigEndianAt(header, 4);
    if (width == 0 || height == 0 || width > LongestSide || height > LongestSide) return std::nullopt;

    // Each row comes after a byte that names its filter. The rows are unpacked into the pixels, and then close up.
    Png png{static_cast<int>(width), static_cast<int>(height), SparePixels::Take((width + 1) * height)};
    const std::size_t stride = width * BytesPerPixel;
    auto* bytes = reinterpret_cast<std::uint8_t*>(png.pixels.data());
    if (!InflateExactly(Chunks(file, "IDAT").All(), bytes, (stride + 1) * height)) return std::nullopt;

    const std::vector<std::uint8_t> blankRow(stride);
    for (std::size_t y = 0; y < height; y++)
    {
        // Row y was unpacked at y * (stride + 1), so its filter byte is `row[y]`. With a stride of
        // 8, row 2 has it at 18, and its bytes 19 to 26 move to 16 to 23. They overlap, hence
        // memmove; later rows lie further on and stay intact.
        std::uint8_t* row = bytes + y * stride;
        const auto filter = static_cast<RowFilter>(row[y]);
        if (filter > RowFilter::Paeth) return std::nullopt;
        std::memmove(row, row + y + 1, stride);
        Unfilter(filter, row, y > 0 ? row - stride : blankRow.data(), stride);
    }
    // Drops the extra pixel per row that made room for the filter bytes.
    png.pixels.resize(width * height);
    return png;
}
