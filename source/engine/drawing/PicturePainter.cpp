/*
 * Paints frames of triangles in software, and only where they differ from the frame before. Draw
 * only collects batches. End sorts their shapes into tiles, compares each tile's keys with those
 * of the last frame, and paints the tiles that differ. Each of these starts from a saved ground or
 * the background, gets its batches from a Brush in a small buffer, and is then copied into the
 * picture. A Brush cuts triangles into strokes, whose colours come from slopes and texels and are
 * premultiplied with alpha.
 */
#include "engine/drawing/PicturePainter.h"

#include "engine/base/Log.h"
#include "engine/base/SideBySide.h"
#include "engine/drawing/Texture.h"

#include <SDL_image.h>

#include <bit>
#include <cstring>

// Triangles are rasterised in horizontal spans, four pixels at a time.
namespace
{
// SIMD vectors.
using FourNumbers = std::uint32_t __attribute__((vector_size(16)));
using SixteenBytes = std::uint8_t __attribute__((vector_size(16)));
using EightShades = std::uint16_t __attribute__((vector_size(16)));

// Four neighbouring pixels, with headroom in each channel for arithmetic.
struct FourPixels
{
    // Channels alternate as r, b, r, b and g, a, g, a, each in 16 bits, so that the upper eight
    // are free for products.
    EightShades redBlue, greenAlpha;

    static FourPixels Of(FourNumbers pixels)
    {
        const auto bytes = std::bit_cast<EightShades>(pixels);
        return {bytes & 255, bytes >> 8};
    }
    static FourPixels At(const std::uint32_t* pixels)
    {
        FourNumbers four;
        std::memcpy(&four, pixels, sizeof four);
        return Of(four);
    }
    auto Bytes() const { return std::bit_cast<SixteenBytes>(redBlue | greenAlpha << 8); }
    EightShades Alpha() const
    {
        const FourNumbers alpha = std::bit_cast<FourNumbers>(greenAlpha) >> 16;
        return std::bit_cast<EightShades>(alpha | alpha << 16);
    }
};

// `part` is 0 to 256. With `a * (256 - b)` for the destination and `a * (b + 1)` for the tint there is no rounding
// drift: white stays white, transparent stays transparent, and no channel exceeds its alpha.
EightShades Scaled(EightShades shades, EightShades part) { return shades * part >> 8; }

FourPixels operator*(const FourPixels& a, const FourPixels& b)
{
    // The + 1 makes 255 a factor of one: 200 * 256 >> 8 is 200 again. The largest product, 255 *
    // 256 = 65280, still fits into 16 bits.
    return {Scaled(a.redBlue, b.redBlue + 1), Scaled(a.greenAlpha, b.greenAlpha + 1)};
}

FourPixels Between(const FourPixels& a, const FourPixels& b, EightShades part)
{
    // If b is below a, the difference wraps around, but the sum comes out right modulo 65536, as
    // it equals a * (256 - part) + b * part. From 200 to 100 with part 64 it is (51200 - 6400) >>
    // 8 = 175.
    const auto between = [&](EightShades a, EightShades b) { return ((a << 8) + (b - a) * part) >> 8; };
    return {between(a.redBlue, b.redBlue), between(a.greenAlpha, b.greenAlpha)};
}

// Saturates at 255.
void PutSum(std::uint32_t* pixels, const FourPixels& a, const FourPixels& b)
{
    SixteenBytes sum = a.Bytes() + b.Bytes();
    // A byte that overflowed is smaller than either summand, and the comparison gives 255 for it:
    // 200 + 100 wraps to 44, which is below 200.
    sum |= sum < a.Bytes();
    std::memcpy(pixels, &sum, sizeof sum);
}

constexpr int PixelParts = 256;   // the subpixel precision of vertices
constexpr int TexelParts = 65536; // the fixed-point precision of texture coordinates and colours

// The limit keeps positions within 2^22 subpixels and texture places within 2^30, so that the
// later products of positions fit into 64 bits.
std::int64_t Rounded(double value, int parts)
{
    constexpr double Far = 16384; // larger than any screen or texture; also replaces NaN
    return std::llround((value > -Far ? std::min(value, Far) : -Far) * parts);
}

// Needs a positive `b`. Division cuts towards zero, which is already upwards for a negative `a`:
// -3 / 2 is -1. Only a positive remainder adds one: 3 / 2 becomes 2.
std::int64_t DivideUp(std::int64_t a, std::int64_t b) { return a / b + (a % b > 0); }

// The first pixel whose centre isn't left of (or above) this position.
int FirstPixel(std::int64_t place) { return static_cast<int>(DivideUp(place - PixelParts / 2, PixelParts)); }

struct Corner
{
    std::int64_t x, y; // in subpixels
    std::int64_t u, v; // in fixed-point texels, from the centre of the first one
    PaintColor color;

    friend bool operator==(const Corner&, const Corner&) = default;
};
using Triangle = std::array<Corner, 3>;

// A value interpolated linearly between three vertices.
class Slope
{
public:
    Slope(const Triangle& at, const std::array<std::int64_t, 3>& values)
    {
        const double x1 = at[1].x - at[0].x, y1 = at[1].y - at[0].y, x2 = at[2].x - at[0].x, y2 = at[2].y - at[0].y;
        // `area` must not be 0. PaintTriangle returns before that, and PaintBox accepts only
        // triangles with three different corners of a box.
        const double change1 = values[1] - values[0], change2 = values[2] - values[0], area = x1 * y2 - x2 * y1;
        m_right = (change1 * y2 - change2 * y1) / area * PixelParts;
        m_down = (change2 * x1 - change1 * x2) / area * PixelParts;
        const auto toMiddle = [](std::int64_t place) { return 0.5 - static_cast<double>(place) / PixelParts; };
        m_firstX = FirstPixel(at[0].x);
        // The value at the centre of column `m_firstX` in row 0. A vertex at subpixel 600 is at
        // 2.34 pixels; its first column is 2, whose centre at 2.5 is 0.16 further right.
        m_start = values[0] + (m_firstX + toMiddle(at[0].x)) * m_right + toMiddle(at[0].y) * m_down;
    }

    // At this pixel and at the three to its right. All steps in a row are equal, so that a part of it is painted like the whole.
    FourNumbers At(int x, int y) const
    {
        // The step is cut to a whole number before it is multiplied, so its error grows with the
        // distance; counting from a column at the triangle keeps that short. Negative results wrap
        // around modulo 2^32, and Within reads them as signed again.
        return (FourNumbers{0, 1, 2, 3} + static_cast<std::uint32_t>(x - m_firstX)) * Whole(m_right) +
               Whole(m_start + y * m_down);
    }
    std::uint32_t ToNextFour() const { return 4 * Whole(m_right); }
    bool IsLevel() const { return m_right == 0; }

private:
    static std::uint32_t Whole(double value)
    {
        constexpr double Most = 1ull << 62; // reached by slivers thinner than any pixel
        return static_cast<std::uint32_t>(static_cast<std::int64_t>(std::clamp(value, -Most, Most)));
    }

    int m_firstX;
    double m_start, m_right, m_down;
};

// Clamps to the range from 0 to `most`.
FourNumbers Within(FourNumbers numbers, std::int32_t most)
{
    using Signed = std::int32_t __attribute__((vector_size(16)));
    // As signed numbers, places before the first texel are negative and become 0. Unsigned, they
    // would be huge and end up at the far edge.
    auto result = std::bit_cast<Signed>(numbers);
    result = result > 0 ? result : 0;
    return std::bit_cast<FourNumbers>(result < most ? result : most);
}

// Bilinear sampling, clamped to the texture's edge.
class Texels
{
public:
    // The largest place lies just before the last texel, so that a right neighbour and a lower row
    // can be read. At width 4 it is 196607: index 2 with part 256, which is all of texel 3. With a
    // single row, `m_below` is 0 and both rows are the same.
    explicit Texels(const Texture& texture)
        : m_texels(texture.Pixels().data()), m_width(texture.Width()),
          m_below(texture.Height() > 1 ? texture.Width() : 0),
          m_mostU(std::max(0, (texture.Width() - 1) * TexelParts - 1)),
          m_mostV(std::max(0, (texture.Height() - 1) * TexelParts - 1))
    {
    }

    // Two neighbouring rows, and how far a place is on its way to the lower one.
    struct Rows
    {
        const std::uint32_t *upper, *lower;
        EightShades down;
    };
    // All four places must lie in the same row, as only the first one chooses it.
    Rows RowsAt(FourNumbers v) const
    {
        v = Within(v, m_mostV);
        const std::uint32_t* upper = m_texels + v[0] / TexelParts * m_width;
        return {upper, upper + m_below, Part(v)};
    }

    FourPixels At(FourNumbers u, FourNumbers v) const
    {
        u = Within(u, m_mostU);
        v = Within(v, m_mostV);
        return Mix({m_texels, m_texels + m_below, Part(v)}, v / TexelParts * m_width + u / TexelParts, Part(u));
    }

    // The fast path for an upright texture, whose four places lie in the same rows.
    FourPixels At(FourNumbers u, const Rows& rows) const
    {
        u = Within(u, m_mostU);
        return Mix(rows, u / TexelParts, Part(u));
    }

    // The faster one for a texture at its own size, where the four texels are adjacent.
    FourPixels InRow(FourNumbers u, const Rows& rows) const
    {
        // The shift rounds down, so a place left of the texture gives a negative index and takes
        // the clamped path. The fourth pixel also reads its right neighbour, `first + 4`, which
        // must still lie in the row.
        const int first = static_cast<std::int32_t>(u[0]) >> 16;
        if (first < 0 || first + 4 >= m_width) return At(u, rows);
        const EightShades toRight = Part(u);
        // Places right on the texels need no blending. The step is a whole texel, so the first
        // part stands for all four.
        if ((toRight[0] | rows.down[0]) == 0) return FourPixels::At(rows.upper + first);
        const auto between = [&](const std::uint32_t* from) {
            return Between(FourPixels::At(from), FourPixels::At(from + 1), toRight);
        };
        return Between(between(rows.upper + first), between(rows.lower + first), rows.down);
    }

private:
    FourPixels Mix(const Rows& rows, FourNumbers index, EightShades toRight) const
    {
        const auto between = [&](const std::uint32_t* from) {
            // A single column has no right neighbour, and reading pairs would run past the last
            // texel.
            if (m_width == 1)
                return FourPixels::Of(FourNumbers{from[index[0]], from[index[1]], from[index[2]], from[index[3]]});
            // Each with the one to its right, in one step.
            std::array<std::uint64_t, 4> pairs;
            for (int i = 0; i < 4; i++) std::memcpy(&pairs[i], from + index[i], sizeof pairs[i]);
            const auto [a, b] = std::bit_cast<std::array<FourNumbers, 2>>(pairs);
            return Between(FourPixels::Of(__builtin_shufflevector(a, b, 0, 2, 4, 6)),
                           FourPixels::Of(__builtin_shufflevector(a, b, 1, 3, 5, 7)), toRight);
        };
        return Between(between(rows.upper), between(rows.lower), rows.down);
    }

    // How far a place is past its texel, rounded to 256ths: 32768 gives 128, and 65535 gives 256,
    // which is all of the next texel. Both halves of a pixel get the number, to match the channels
    // in FourPixels.
    static EightShades Part(FourNumbers place)
    {
        const FourNumbers part = (place % TexelParts + 128) / 256;
        return std::bit_cast<EightShades>(part | part << 16);
    }

    const std::uint32_t* m_texels;
    int m_width, m_below;
    std::int32_t m_mostU, m_mostV;
};

// The shading of a triangle: vertex colours times texture.
struct Paint
{
    Paint(const Triangle& at, const Texture* texture);
    FourPixels ColorsAt(int x, int y) const;

    std::optional<Texels> texels;
    Slope u, v;
    FourPixels color;
    std::optional<std::array<Slope, 4>> shades; // where the corners differ in colour
};

Paint::Paint(const Triangle& at, const Texture* texture)
    : u(at, {at[0].u, at[1].u, at[2].u}), v(at, {at[0].v, at[1].v, at[2].v}),
      color(FourPixels::Of(FourNumbers{} + std::bit_cast<std::uint32_t>(at[0].color)))
{
    if (texture) texels.emplace(*texture);
    if (at[0].color == at[1].color && at[0].color == at[2].color) return;
    const auto shade = [&at](std::uint8_t PaintColor::* part) {
        // Half a step is added so that small errors in the slope don't lower a channel by one when
        // ColorsAt cuts off the fraction.
        const auto value = [part](const Corner& corner) { return corner.color.*part * TexelParts + TexelParts / 2; };
        return Slope(at, {value(at[0]), value(at[1]), value(at[2])});
    };
    shades = {shade(&PaintColor::r), shade(&PaintColor::g), shade(&PaintColor::b), shade(&PaintColor::a)};
}

FourPixels Paint::ColorsAt(int x, int y) const
{
    if (!shades) return color;
    FourNumbers colors{};
    // A group of four can reach past the end of its span, where a channel may leave its range.
    // Unclamped, it would spill into the neighbouring channels.
    for (int i = 0; i < 4; i++) colors |= Within((*shades)[i].At(x, y), 256 * TexelParts - 1) / TexelParts << 8 * i;
    return FourPixels::Of(colors);
}

// With a few spare pixels at the end, for vector writes.
using TilePixels = std::array<std::uint32_t, ChangedTiles::Width * ChangedTiles::Height + 3>;

// Rasterises a batch into a tile that lies at this place in the picture.
class Brush
{
public:
    Brush(TilePixels& pixels, const PixelBox& place, const Batch& batch);
    void PaintAll();
    bool HidesAllBelow() const { return m_hidesAll; } // not always noticed

private:
    Corner CornerAt(int index) const;
    bool PaintBox(const std::array<Corner, 6>& corners);
    void PaintTriangle(const Triangle& triangle);
    void PaintStroke(const Paint& paint, int y, int left, int right);
    template <class Colors>
    void Lay(int y, int left, int right, Colors colorsAt);
    bool IsSolid() const;

    TilePixels& m_pixels;
    PixelBox m_place;
    const Batch& m_batch;
    PixelBox m_clip; // lies in the tile
    // All greens and alphas so far, joined by AND: an alpha stays 255 only if each one was 255.
    EightShades m_leastAlpha = EightShades{} + 255;
    bool m_hidesAll = false;
};

Brush::Brush(TilePixels& pixels, const PixelBox& place, const Batch& batch)
    : m_pixels(pixels), m_place(place), m_batch(batch),
      m_clip(batch.clip.Common({Vec2(place.left, place.top), Vec2(place.right, place.bottom)}))
{
}

// Tries each triangle as a box with the next one, and otherwise paints it alone. PaintBox refuses
// before it has painted anything, so no triangle is painted twice.
void Brush::PaintAll()
{
    const std::span<const int> indices = m_batch.indices;
    for (std::size_t i = 0; i + 3 <= indices.size(); i += 3)
    {
        const Triangle triangle{CornerAt(indices[i]), CornerAt(indices[i + 1]), CornerAt(indices[i + 2])};
        if (i + 6 <= indices.size() && PaintBox({triangle[0], triangle[1], triangle[2], CornerAt(indices[i + 3]),
                                                 CornerAt(indices[i + 4]), CornerAt(indices[i + 5])}))
            i += 3;
        else
            PaintTriangle(triangle);
    }
}

Corner Brush::CornerAt(int index) const
{
    const Vertex& vertex = m_batch.vertices[index];
    Corner corner{Rounded(vertex.position.x, PixelParts), Rounded(vertex.position.y, PixelParts), 0, 0, vertex.color};
    if (m_batch.texture)
    {
        // Half a texel is taken off because places count from the centre of the first texel: `uv`
        // 0 becomes -32768, which Within turns into 0.
        corner.u = Rounded(vertex.uv.x * m_batch.texture->Width() - 0.5, TexelParts);
        corner.v = Rounded(vertex.uv.y * m_batch.texture->Height() - 0.5, TexelParts);
    }
    return corner;
}

// The fast path: nearly everything is two triangles that form an upright rectangle in one colour, one span per row.
bool Brush::PaintBox(const std::array<Corner, 6>& corners)
{
    Corner low = corners[0], high = corners[0];
    for (const Corner& corner : corners)
    {
        if (corner.x < low.x) low.x = corner.x, low.u = corner.u;
        if (corner.y < low.y) low.y = corner.y, low.v = corner.v;
        if (corner.x > high.x) high.x = corner.x, high.u = corner.u;
        if (corner.y > high.y) high.y = corner.y, high.v = corner.v;
    }

    // Each triangle has three of the box's four corners, and the two lack opposite ones.
    constexpr int LowLow = 1, HighLow = 2, LowHigh = 4, HighHigh = 8, All = 15;
    std::array missing{All, All};
    for (int i = 0; i < 6; i++)
    {
        const bool isHighX = corners[i].x == high.x, isHighY = corners[i].y == high.y;
        const Corner &x = isHighX ? high : low, &y = isHighY ? high : low;
        // `u` may depend only on x, and `v` only on y. A sheared texture or a second colour fails
        // here; a mirrored texture passes.
        if (corners[i] != Corner{x.x, y.y, x.u, y.v, low.color}) return false;
        missing[i / 3] &= ~(isHighY ? (isHighX ? HighHigh : LowHigh) : (isHighX ? HighLow : LowLow));
    }
    const auto lack = [&](int one, int other) {
        return missing == std::array{one, other} || missing == std::array{other, one};
    };
    // Upper left, upper right and lower left leave 8; upper right, lower right and lower left
    // leave 1: together they fill the box. A box without width or height leaves several bits and
    // fails.
    if (!lack(LowLow, HighHigh) && !lack(HighLow, LowHigh)) return false;

    const Paint paint({corners[0], corners[1], corners[2]}, m_batch.texture);
    const int left = std::max(m_clip.left, FirstPixel(low.x)), right = std::min(m_clip.right, FirstPixel(high.x));
    const int top = std::max(m_clip.top, FirstPixel(low.y)), bottom = std::min(m_clip.bottom, FirstPixel(high.y));
    for (int y = top; y < bottom; y++) PaintStroke(paint, y, left, right);
    const bool fillsTile =
        left == m_place.left && top == m_place.top && right == m_place.right && bottom == m_place.bottom;
    // A later box in the batch sets this anew, perhaps to false. That costs only time, as the
    // shapes below are then painted in vain.
    m_hidesAll = fillsTile && m_batch.blend == Blend::Normal && IsSolid();
    return true;
}

bool Brush::IsSolid() const { return (m_leastAlpha[1] & m_leastAlpha[3] & m_leastAlpha[5] & m_leastAlpha[7]) == 255; }

void Brush::PaintTriangle(const Triangle& triangle)
{
    const auto& [a, b, c] = triangle;
    // Without an area there is nothing to fill, and Slope would divide by 0. The products are
    // exact, at most 2^46.
    if ((b.x - a.x) * (c.y - a.y) == (c.x - a.x) * (b.y - a.y)) return;

    const Paint paint(triangle, m_batch.texture);
    const auto [top, bottom] = std::minmax({a.y, b.y, c.y});
    const int lastRow = std::min(m_clip.bottom, FirstPixel(bottom));
    for (int y = std::max(m_clip.top, FirstPixel(top)); y < lastRow; y++)
    {
        // A row's centre line always crosses two edges. Adjacent triangles agree on the pixel at their shared edge.
        const std::int64_t middle = y * PixelParts + PixelParts / 2;
        int left = m_clip.right, right = m_clip.left;
        for (int i = 0; i < 3; i++)
        {
            // Edges run downwards whichever triangle they belong to, so that two neighbours
            // compute the same crossing for their shared edge.
            const auto& [upper, lower] =
                std::minmax(triangle[i], triangle[(i + 1) % 3], [](auto& p, auto& q) { return p.y < q.y; });
            // The upper end counts and the lower one doesn't, so that where one edge ends on the
            // centre line and the next begins, only one is used. Level edges drop out here, which
            // keeps `height` above 0.
            if (middle < upper.y || middle >= lower.y) continue;
            const std::int64_t height = lower.y - upper.y;
            // The crossing's x minus half a pixel, times `height` to stay in whole numbers. For an
            // edge from (0, 0) to (512, 512), row 1 has its middle at 384: -128 * 512 + 384 * 512
            // = 131072, which divided by 256 * 512 is pixel 1.
            const std::int64_t crossing =
                (upper.x - PixelParts / 2) * height + (middle - upper.y) * (lower.x - upper.x);
            const int pixel = static_cast<int>(DivideUp(crossing, PixelParts * height));
            left = std::min(left, pixel);
            right = std::max(right, pixel);
        }
        PaintStroke(paint, y, std::max(left, m_clip.left), std::min(right, m_clip.right));
    }
}

// The functions for textures move on by four pixels at each call, whatever x they get. Lay must
// therefore call them once for each group, from left to right.
void Brush::PaintStroke(const Paint& paint, int y, int left, int right)
{
    if (!paint.texels) return Lay(y, left, right, [&](int x) { return paint.ColorsAt(x, y); });

    FourNumbers u = paint.u.At(left, y), v = paint.v.At(left, y);
    const std::uint32_t stepU = paint.u.ToNextFour(), stepV = paint.v.ToNextFour();
    if (!paint.shades && paint.v.IsLevel())
        return Lay(
            y, left, right,
            [u, stepU, texels = *paint.texels, rows = paint.texels->RowsAt(v), color = paint.color](int) mutable {
                const FourPixels texel = stepU == 4 * TexelParts ? texels.InRow(u, rows) : texels.At(u, rows);
                u += stepU;
                return color * texel;
            });
    Lay(y, left, right, [&](int x) {
        const FourPixels color = paint.ColorsAt(x, y) * paint.texels->At(u, v);
        u += stepU;
        v += stepV;
        return color;
    });
}

template <class Colors>
void Brush::Lay(int y, int left, int right, Colors colorsAt)
{
    // For Blend::Add, 0 masks out the alpha, so that what is below stays in full.
    const std::uint16_t covers = m_batch.blend == Blend::Normal ? 255 : 0;
    std::uint32_t* to = &m_pixels[(y - m_place.top) * ChangedTiles::Width + left - m_place.left];
    for (int x = left; x < right; x += 4, to += 4)
    {
        FourPixels color = colorsAt(x);
        // Comes before the cut at the right end, whose zeros would make a solid box look
        // transparent.
        m_leastAlpha &= color.greenAlpha;
        if (right - x < 4)
        {
            // With two pixels left, {0, 1, 2, 3} < 2 keeps the first two. The others are written
            // back as they were: they can be the start of the next row, or the spare pixels.
            const auto inside = std::bit_cast<EightShades>(FourNumbers{0, 1, 2, 3} < FourNumbers{} + (right - x));
            color = {color.redBlue & inside,
                     color.greenAlpha & inside}; // transparent pixels leave the picture unchanged
        }
        const FourPixels below = FourPixels::At(to);
        // Alpha 255 leaves 1, and 255 * 1 >> 8 is 0; alpha 0 leaves 256, which changes nothing;
        // alpha 128 halves what is below.
        const EightShades seenThrough = 256 - (color.Alpha() & covers);
        const FourPixels dimmed{Scaled(below.redBlue, seenThrough), Scaled(below.greenAlpha, seenThrough)};
        PutSum(to, color, dimmed);
    }
}
} // namespace

void PicturePainter::Begin(int width, int height, Color background)
{
    m_frame.Clear();
    const PaintColor color(background);
    if (width == m_width && height == m_height && color == m_background && !m_tiles.empty()) return;
    m_width = width;
    m_height = height;
    m_background = color;
    m_pixels.resize(static_cast<std::size_t>(width) * height);
    m_grid.Reset(width, height);
    // Cleared first, because resizing alone would keep old tiles with their keys. The key 0 in a
    // new tile makes it count as changed, even if no shape touches it.
    m_tiles.clear();
    m_tiles.resize(m_grid.Count());
}

// The grid serves twice: it assigns shapes and places to tiles until all are painted, and is then
// reset to turn the changed tiles into boxes for Changed().
void PicturePainter::End()
{
    FindChanges();
    PaintChanges();
    m_changed.clear();
    m_grid.Reset(m_width, m_height);
    for (const std::size_t tile : m_changedTiles) m_grid.Mark(tile);
    m_grid.Collect(m_changed);
}

void PicturePainter::FindChanges()
{
    for (Tile& tile : m_tiles) tile.shapes.clear();
    for (const FrameShapes::Shape& shape : m_frame.Shapes())
        m_grid.ForEachIn(shape.bounds, [&](std::size_t i) {
            // Paint has removed the keys below the cover from `seen`, so the shapes there are
            // dropped here too. Changes behind a cover thus don't repaint the tile.
            if (shape.key == m_tiles[i].cover) m_tiles[i].shapes.clear();
            m_tiles[i].shapes.push_back(&shape);
        });
    m_changedTiles.clear();
    for (std::size_t i = 0; i < m_tiles.size(); i++)
        if (!std::ranges::equal(m_tiles[i].shapes, m_tiles[i].seen, {}, &FrameShapes::Shape::key))
            m_changedTiles.push_back(i);
}

void PicturePainter::PaintChanges()
{
    constexpr std::size_t WorthACore = 256; // tiles
    // Each call writes its own Tile and that tile's place in the picture, and no tile is listed
    // twice, so calls don't depend on each other. For 600 tiles the second argument is 2.
    SideBySide(m_changedTiles.size(), m_changedTiles.size() / WorthACore,
               [this](std::size_t i) { Paint(m_tiles[m_changedTiles[i]], m_grid.Place(m_changedTiles[i])); });
}

// What lies below the lowest change is kept for the next frame, as it will mostly be the same shape that moves on.
void PicturePainter::Paint(Tile& tile, const PixelBox& place)
{
    const std::vector<std::uint64_t> before = std::exchange(tile.seen, {});
    for (const FrameShapes::Shape* shape : tile.shapes) tile.seen.push_back(shape->key);
    // The number of lowest shapes that are the same as before: 2 if A B C has become A B D. A
    // ground that also shows C is then useless.
    const std::size_t unchanged = std::ranges::mismatch(before, tile.seen).in1 - before.begin();
    if (tile.groundCount > unchanged) tile.groundCount = 0;

    TilePixels pixels;
    if (tile.groundCount > 0)
        std::ranges::copy(tile.ground, pixels.begin());
    else
        pixels.fill(std::bit_cast<std::uint32_t>(m_background));
    std::size_t cover = 0;
    for (std::size_t i = tile.groundCount; i < tile.shapes.size(); i++)
    {
        // With A B D, the ground is saved after A and B, just before D. If the next frame is A B
        // E, only E must be painted. A ground that already ends here is kept as it is.
        if (i == unchanged && i > tile.groundCount)
        {
            tile.ground.assign(pixels.begin(), pixels.end());
            tile.groundCount = i;
        }
        const Batch batch = m_frame.BatchOf(*tile.shapes[i]);
        Brush brush(pixels, place, batch);
        brush.PaintAll();
        // A shape that has just appeared may be gone in the next frame, so only one seen before
        // can become the cover.
        const bool isStill = std::ranges::find(before, tile.seen[i]) != before.end();
        if (brush.HidesAllBelow() && isStill) cover = i;
    }
    // From now on `seen` starts with the cover, like the list that FindChanges will build. With
    // the cover at 2, A B C D becomes C D, and a ground of three shapes counts as one, since C
    // hides the other two. At 0 there is nothing below to remove.
    if (cover > 0)
    {
        tile.cover = tile.seen[cover];
        tile.seen.erase(tile.seen.begin(), tile.seen.begin() + cover);
        tile.groundCount -= std::min(tile.groundCount, cover);
    }
    for (int y = place.top; y < place.bottom; y++)
        std::copy_n(&pixels[(y - place.top) * ChangedTiles::Width], place.right - place.left,
                    &m_pixels[y * m_width + place.left]);
}

bool PicturePainter::SavePng(const std::string& file) const
{
    // PNG files hold straight alpha.
    std::vector<std::uint32_t> pixels(Pixels().begin(), Pixels().end());
    for (std::uint32_t& pixel : pixels)
    {
        auto color = std::bit_cast<PaintColor>(pixel);
        // Alpha 0 would divide by 0, and 255 changes nothing.
        if (color.a == 0 || color.a == 255) continue;
        // Half the alpha is added to round to the nearest: 64 at alpha 128 gives (16320 + 64) /
        // 128 = 128. A channel above its alpha would pass 255, hence the limit.
        for (std::uint8_t* part : {&color.r, &color.g, &color.b})
            *part = static_cast<std::uint8_t>(std::min(255, (*part * 255 + color.a / 2) / color.a));
        pixel = std::bit_cast<std::uint32_t>(color);
    }
    // The surface only borrows the pixels, so the vector must outlive it.
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), m_width, m_height, 32, m_width * 4, SDL_PIXELFORMAT_RGBA32);
    const bool saved = surface && IMG_SavePNG(surface, file.c_str()) == 0;
    SDL_FreeSurface(surface);
    if (!saved) Log::Error("Can't save the picture " + file + ": " + SDL_GetError());
    return saved;
}
