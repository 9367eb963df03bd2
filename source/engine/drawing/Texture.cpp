/*
 * Loads PNG files as premultiplied bitmaps, tracks which rows change, and derives half-size and
 * grey variants. LoadAll decodes and premultiplies files in parallel, then makes the textures one
 * after the other. Each Put raises the version and records its rows, from which painters learn
 * what to upload again. The variants are textures themselves, built on request and refilled when
 * their version lags behind. Pixel memory goes back to SparePixels when a texture dies.
 */
#include "engine/drawing/Texture.h"

#include "engine/base/Log.h"
#include "engine/base/SideBySide.h"
#include "engine/drawing/Painter.h"
#include "engine/drawing/Png.h"
#include "engine/drawing/SparePixels.h"
#include "engine/system/Files.h"
#include "engine/system/MappedFile.h"

#include <bit>
#include <deque>

namespace
{
using PixelList = std::vector<std::uint32_t>;
using Channels = std::array<std::uint8_t, 4>; // red, green, blue, alpha

// Not guarded by a lock, so textures must not be constructed on several threads at once.
std::uint32_t lastId = 0;

// Whole atlas pages go through the next two functions while a screen opens, so they work on two channels at a time.
constexpr std::uint32_t EverySecondByte = 0x00ff00ff;
static_assert(std::endian::native == std::endian::little, "alpha is the highest byte");

// Each product has 16 bits to itself: 255 * 255 + 128 is 65153, so nothing carries into the
// neighbour. The second addition makes the shift by 8 a rounded division by 255: for 200 at alpha
// 128, 25600 + 128 = 25728, plus 100 is 25828, and >> 8 gives 100.
std::uint32_t Premultiplied(std::uint32_t pixel)
{
    const auto timesAlpha = [alpha = pixel >> 24](std::uint32_t pair) { // divided by 255, and rounded
        const std::uint32_t product = (pair & EverySecondByte) * alpha + 0x00800080;
        return (product + (product >> 8 & EverySecondByte)) >> 8 & EverySecondByte;
    };
    // The second pair is green and alpha. Alpha is replaced by 255 first, so that multiplying it
    // by itself over 255 leaves it as it was.
    return timesAlpha(pixel) | timesAlpha(pixel >> 8 | 0x00ff0000) << 8;
}

std::optional<Png> DecodePremultiplied(const MappedFile& file)
{
    std::optional<Png> picture = Png::Decode(file.Bytes());
    if (picture)
        for (std::uint32_t& pixel : picture->pixels) pixel = Premultiplied(pixel);
    return picture;
}

// For even sides, which all atlas pages have.
PixelList HalvedEvenly(const Texture& texture)
{
    const int width = texture.Width() / 2, height = texture.Height() / 2;
    PixelList half = SparePixels::Take(static_cast<std::size_t>(width) * height);
    for (int y = 0; y < height; y++)
    {
        const std::uint32_t *upper = &texture.Pixels()[2 * y * texture.Width()], *lower = upper + texture.Width();
        for (int x = 0; x < width; x++)
        {
            const auto mean = [&](int shift) {
                const auto pair = [shift](std::uint32_t pixel) { return pixel >> shift & EverySecondByte; };
                const std::uint32_t sum =
                    pair(upper[2 * x]) + pair(upper[2 * x + 1]) + pair(lower[2 * x]) + pair(lower[2 * x + 1]);
                // Four bytes add up to 1020 at most, which fits into the 16 bits of each channel.
                // Adding 2 rounds: 10, 11, 12 and 12 give 47 >> 2 = 11.
                return ((sum + 0x00020002) >> 2 & EverySecondByte) << shift;
            };
            half[y * width + x] = mean(0) | mean(8);
        }
    }
    return half;
}

// A side of one pixel stays at one, so that no variant is ever empty.
int HalfOf(int size) { return std::max(1, size / 2); }

// The source pixels that one target pixel covers, and their weights.
struct Cover
{
    static constexpr std::uint32_t Whole = 4096;

    // The shares of one cover add up to Whole. Three are enough, as a target pixel spans 2 + 1 /
    // half source pixels when the side is odd.
    int first = 0, count = 0;
    std::array<std::uint32_t, 3> shares{};
};

// For a row of `size` pixels that becomes one of half as many.
std::vector<Cover> CoversOf(int size)
{
    std::vector<Cover> covers(HalfOf(size));
    const int half = static_cast<int>(covers.size());
    for (int i = 0; i < half; i++)
    {
        Cover& cover = covers[i];
        cover.first = i * size / half;
        std::uint32_t filled = 0;
        for (int old = cover.first; old * half < (i + 1) * size; old++)
        {
            const int end = std::min((old + 1) * half, (i + 1) * size) - i * size; // of `size`
            // Each share is the difference of two running totals, so rounding errors cancel out
            // and the last total is exactly Whole. Rounding each share by itself could darken or
            // brighten the picture.
            const std::uint32_t upToHere = end * Cover::Whole / size;
            cover.shares[cover.count++] = upToHere - std::exchange(filled, upToHere);
        }
    }
    return covers;
}

std::uint32_t MeanOf(const Texture& texture, const Cover& column, const Cover& row)
{
    // The weights of all pixels add up to 4096 * 4096 = 2^24. Even 255 times that, plus the
    // rounding, stays below 2^32.
    constexpr std::uint32_t Whole = Cover::Whole * Cover::Whole, Rounding = Whole / 2;
    std::array<std::uint32_t, 4> sums{Rounding, Rounding, Rounding, Rounding};
    for (int y = 0; y < row.count; y++)
        for (int x = 0; x < column.count; x++)
        {
            const int index = (row.first + y) * texture.Width() + column.first + x;
            const auto old = std::bit_cast<Channels>(texture.Pixels()[index]);
            const std::uint32_t share = row.shares[y] * column.shares[x];
            for (int i = 0; i < 4; i++) sums[i] += old[i] * share;
        }
    Channels mean;
    for (int i = 0; i < 4; i++) mean[i] = static_cast<std::uint8_t>(sums[i] / Whole);
    return std::bit_cast<std::uint32_t>(mean);
}

// A box filter: each target pixel is the mean of two by two source pixels, or slightly more where a side is odd.
PixelList Halved(const Texture& texture)
{
    if (texture.Width() % 2 == 0 && texture.Height() % 2 == 0) return HalvedEvenly(texture);
    const std::vector<Cover> columns = CoversOf(texture.Width()), rows = CoversOf(texture.Height());
    PixelList half;
    half.reserve(columns.size() * rows.size());
    for (const Cover& row : rows)
        for (const Cover& column : columns) half.push_back(MeanOf(texture, column, row));
    return half;
}

// Copies the box row by row, then replaces each colour by its brightness. The weights add up to
// 1000, so the grey never exceeds the alpha of a premultiplied pixel.
PixelList Greyed(const Texture& texture, const PixelBox& box)
{
    PixelList grey;
    for (int y = box.top; y < box.bottom; y++)
    {
        const auto row = texture.Pixels().subspan(y * texture.Width() + box.left, box.right - box.left);
        grey.insert(grey.end(), row.begin(), row.end());
    }
    for (std::uint32_t& pixel : grey)
    {
        const auto [r, g, b, a] = std::bit_cast<Channels>(pixel);
        const auto light = static_cast<std::uint8_t>((r * 299 + g * 587 + b * 114 + 500) / 1000);
        pixel = std::bit_cast<std::uint32_t>(Channels{light, light, light, a});
    }
    return grey;
}
} // namespace

Texture::Texture(int width, int height, PixelList pixels)
    : m_width(width), m_height(height), m_pixels(std::move(pixels)), m_id(std::make_shared<std::uint32_t>(++lastId))
{
    // Without pixels, this makes a fully transparent bitmap.
    m_pixels.resize(static_cast<std::size_t>(width) * height);
}

Texture::~Texture() { SparePixels::Keep(std::move(m_pixels)); }

std::shared_ptr<Texture> Texture::Load(const std::string& file) { return LoadAll({file}).front(); }

// The result has one entry per file in the same order, null where loading failed.
std::vector<std::shared_ptr<Texture>> Texture::LoadAll(const std::vector<std::string>& files)
{
    const std::deque<MappedFile> mapped(files.begin(), files.end());
    std::vector<std::optional<Png>> pictures(files.size());
    // Each task writes just its own slot, so the results need no lock.
    SideBySide(files.size(), files.size(), [&](std::size_t i) { pictures[i] = DecodePremultiplied(mapped[i]); });

    std::vector<std::shared_ptr<Texture>> textures(files.size());
    for (std::size_t i = 0; i < files.size(); i++)
        if (std::optional<Png>& picture = pictures[i])
            textures[i] = std::make_shared<Texture>(picture->width, picture->height, std::move(picture->pixels));
        else if (Files::Exists(files[i])) // else it was logged that it is missing
            Log::Error("No picture: " + files[i] + " is broken, or no PNG file with 8-bit RGBA");
    return textures;
}

std::size_t Texture::Bytes() const
{
    const auto bytesOf = [](const Variant& variant) { return variant.texture ? variant.texture->Bytes() : 0; };
    std::size_t bytes = m_pixels.capacity() * sizeof m_pixels[0] + bytesOf(m_half);
    for (const Variant& grey : m_greys) bytes += bytesOf(grey);
    return bytes;
}

// Doesn't check its bounds: the rectangle must lie within the texture, and `pixels` must hold
// width * height values.
void Texture::Put(int x, int y, int width, int height, std::span<const std::uint32_t> pixels)
{
    for (int row = 0; row < height; row++)
        std::copy_n(pixels.begin() + row * width, width, m_pixels.begin() + (y + row) * m_width + x);
    // The version goes up first, so that the change is filed under the version it leads to. The
    // ring then overwrites the change from 32 versions ago.
    m_version++;
    m_changes[m_version % m_changes.size()] = {y, y + height};
}

// Returns one range around all changes: rows 10 to 20 and 50 to 60 give 10 to 60. For the current
// version it is {m_height, 0}, so callers compare versions first.
Texture::Rows Texture::RowsSince(std::uint32_t version) const
{
    // The changes of older versions are overwritten, so all rows count as changed.
    if (m_version - version > m_changes.size()) return {0, m_height};

    Rows rows{m_height, 0};
    while (version != m_version)
    {
        const Rows& change = m_changes[++version % m_changes.size()];
        rows = {std::min(rows.first, change.first), std::max(rows.end, change.end)};
    }
    return rows;
}

// A stale variant is refilled in place. It keeps its address and id, so references to it stay
// valid and painters update the copy they have.
const Texture& Texture::UpToDate(Variant& variant, int width, int height, const auto& makePixels) const
{
    if (!variant.texture)
        variant.texture = std::make_unique<Texture>(width, height, makePixels());
    else if (variant.version != m_version)
        variant.texture->Put(0, 0, width, height, makePixels());
    variant.version = m_version;
    return *variant.texture;
}

const Texture& Texture::Half() const
{
    // The half is a Texture too, so calling Half on it gives the next smaller level.
    return UpToDate(m_half, HalfOf(m_width), HalfOf(m_height), [this] { return Halved(*this); });
}

TexturePart Texture::Grey(const Rect& uv) const
{
    constexpr Vec2 Margin{2, 2}; // filtering reads a little beyond the picture
    const Vec2 whole{static_cast<float>(m_width), static_cast<float>(m_height)};
    const Rect picture{uv.min * whole, uv.max * whole};
    // The margin is cut off at the texture's edges, so the box never reaches outside the pixels.
    const PixelBox box(Rect{picture.min - Margin, picture.max + Margin}.Common({{}, whole}));
    const int width = box.right - box.left, height = box.bottom - box.top;

    auto known = std::ranges::find(m_greys, uv, &GreyVariant::uv);
    // Inserting may move the other variants, but not the textures they point to, so parts returned
    // earlier stay valid.
    if (known == m_greys.end()) known = m_greys.insert(known, {{}, uv});
    const Texture& grey = UpToDate(*known, width, height, [&] { return Greyed(*this, box); });

    const Vec2 corner{static_cast<float>(box.left), static_cast<float>(box.top)};
    const Vec2 perPixel{1 / static_cast<float>(width), 1 / static_cast<float>(height)};
    // The uv is relative to the grey copy: a picture from x = 100 to 200 in a box from 98 to 202
    // gets 2/104 to 102/104.
    return {&grey, {(picture.min - corner) * perPixel, (picture.max - corner) * perPixel}};
}

Color Desaturated(Color color)
{
    // These weights must match those in Greyed.
    const float grey = 0.299f * color.r + 0.587f * color.g + 0.114f * color.b;
    return {grey, grey, grey, color.a};
}
