#include "engine/drawing/PicturePainter.h"

#include "engine/base/Log.h"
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
    return {Scaled(a.redBlue, b.redBlue + 1), Scaled(a.greenAlpha, b.greenAlpha + 1)};
}

FourPixels Between(const FourPixels& a, const FourPixels& b, EightShades part)
{
    const auto between = [&](EightShades a, EightShades b) { return (a * (256 - part) + b * part) >> 8; };
    return {between(a.redBlue, b.redBlue), between(a.greenAlpha, b.greenAlpha)};
}

// Saturates at 255.
void PutSum(std::uint32_t* pixels, const FourPixels& a, const FourPixels& b)
{
    SixteenBytes sum = a.Bytes() + b.Bytes();
    sum |= sum < a.Bytes();
    std::memcpy(pixels, &sum, sizeof sum);
}

constexpr int PixelParts = 256;   // the subpixel precision of vertices
constexpr int TexelParts = 65536; // the fixed-point precision of texture coordinates and colours

std::int64_t Rounded(double value, int parts)
{
    constexpr double Far = 16384; // larger than any screen or texture; also replaces NaN
    return std::llround((value > -Far ? std::min(value, Far) : -Far) * parts);
}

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
        const double change1 = values[1] - values[0], change2 = values[2] - values[0], area = x1 * y2 - x2 * y1;
        m_right = (change1 * y2 - change2 * y1) / area * PixelParts;
        m_down = (change2 * x1 - change1 * x2) / area * PixelParts;
        const auto toMiddle = [](std::int64_t place) { return 0.5 - static_cast<double>(place) / PixelParts; };
        m_firstX = FirstPixel(at[0].x);
        m_start = values[0] + (m_firstX + toMiddle(at[0].x)) * m_right + toMiddle(at[0].y) * m_down;
    }

    // At this pixel and at the three to its right. All steps in a row are equal, so that a part of it is painted like the whole.
    FourNumbers At(int x, int y) const
    {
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
    auto result = std::bit_cast<Signed>(numbers);
    result = result > 0 ? result : 0;
    return std::bit_cast<FourNumbers>(result < most ? result : most);
}

// Bilinear sampling, clamped to the texture's edge.
class Texels
{
public:
    explicit Texels(const Texture& texture)
        : m_texels(texture.Pixels().data()), m_width(texture.Width()), m_right(texture.Width() > 1 ? 1 : 0),
          m_below(texture.Height() > 1 ? texture.Width() : 0),
          m_mostU(std::max(0, (texture.Width() - 1) * TexelParts - 1)),
          m_mostV(std::max(0, (texture.Height() - 1) * TexelParts - 1))
    {
    }

    FourPixels At(FourNumbers u, FourNumbers v) const
    {
        u = Within(u, m_mostU);
        v = Within(v, m_mostV);
        const FourNumbers index = v / TexelParts * m_width + u / TexelParts;
        const auto pick = [&](int offset) {
            const std::uint32_t* from = m_texels + offset;
            return FourPixels::Of(FourNumbers{from[index[0]], from[index[1]], from[index[2]], from[index[3]]});
        };
        return Mix(pick, u, v);
    }

    // The fast path for a texture at its own size, where the four texels are adjacent.
    FourPixels InRow(FourNumbers u, FourNumbers v) const
    {
        const int first = static_cast<std::int32_t>(u[0]) >> 16;
        if (first < 0 || first + 4 >= m_width) return At(u, v);
        v = Within(v, m_mostV);
        const std::uint32_t* from = m_texels + v[0] / TexelParts * m_width + first;
        if ((u[0] | v[0]) % TexelParts == 0) return FourPixels::At(from);
        return Mix([&](int offset) { return FourPixels::At(from + offset); }, u, v);
    }

private:
    template <class Pick>
    FourPixels Mix(Pick pick, FourNumbers u, FourNumbers v) const
    {
        const EightShades toRight = Part(u);
        return Between(Between(pick(0), pick(m_right), toRight),
                       Between(pick(m_below), pick(m_below + m_right), toRight), Part(v));
    }

    static EightShades Part(FourNumbers place)
    {
        const FourNumbers part = (place % TexelParts + 128) / 256;
        return std::bit_cast<EightShades>(part | part << 16);
    }

    const std::uint32_t* m_texels;
    int m_width, m_right, m_below;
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
        const auto value = [part](const Corner& corner) { return corner.color.*part * TexelParts + TexelParts / 2; };
        return Slope(at, {value(at[0]), value(at[1]), value(at[2])});
    };
    shades = {shade(&PaintColor::r), shade(&PaintColor::g), shade(&PaintColor::b), shade(&PaintColor::a)};
}

FourPixels Paint::ColorsAt(int x, int y) const
{
    if (!shades) return color;
    FourNumbers colors{};
    for (int i = 0; i < 4; i++) colors |= Within((*shades)[i].At(x, y), 256 * TexelParts - 1) / TexelParts << 8 * i;
    return FourPixels::Of(colors);
}

// Rasterises a batch into a picture that has three spare pixels after its last one.
class Brush
{
public:
    Brush(std::uint32_t* pixels, int width, int height, const Batch& batch);
    void PaintAll();

private:
    Corner CornerAt(int index) const;
    bool PaintBox(const std::array<Corner, 6>& corners);
    void PaintTriangle(const Triangle& triangle);
    void PaintStroke(const Paint& paint, int y, int left, int right);
    template <class Colors>
    void Lay(int y, int left, int right, Colors colorsAt);

    std::uint32_t* m_pixels;
    int m_width;
    const Batch& m_batch;
    PixelBox m_clip; // lies in the picture
};

Brush::Brush(std::uint32_t* pixels, int width, int height, const Batch& batch)
    : m_pixels(pixels), m_width(width), m_batch(batch),
      m_clip(batch.clip.Common({{0, 0}, {static_cast<float>(width), static_cast<float>(height)}}))
{
}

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
        if (corners[i] != Corner{x.x, y.y, x.u, y.v, low.color}) return false;
        missing[i / 3] &= ~(isHighY ? (isHighX ? HighHigh : LowHigh) : (isHighX ? HighLow : LowLow));
    }
    const auto lack = [&](int one, int other) {
        return missing == std::array{one, other} || missing == std::array{other, one};
    };
    if (!lack(LowLow, HighHigh) && !lack(HighLow, LowHigh)) return false;

    const Paint paint({corners[0], corners[1], corners[2]}, m_batch.texture);
    const int left = std::max(m_clip.left, FirstPixel(low.x)), right = std::min(m_clip.right, FirstPixel(high.x));
    const int bottom = std::min(m_clip.bottom, FirstPixel(high.y));
    for (int y = std::max(m_clip.top, FirstPixel(low.y)); y < bottom; y++) PaintStroke(paint, y, left, right);
    return true;
}

void Brush::PaintTriangle(const Triangle& triangle)
{
    const auto& [a, b, c] = triangle;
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
            const auto& [upper, lower] =
                std::minmax(triangle[i], triangle[(i + 1) % 3], [](auto& p, auto& q) { return p.y < q.y; });
            if (middle < upper.y || middle >= lower.y) continue;
            const std::int64_t height = lower.y - upper.y;
            const std::int64_t crossing =
                (upper.x - PixelParts / 2) * height + (middle - upper.y) * (lower.x - upper.x);
            const int pixel = static_cast<int>(DivideUp(crossing, PixelParts * height));
            left = std::min(left, pixel);
            right = std::max(right, pixel);
        }
        PaintStroke(paint, y, std::max(left, m_clip.left), std::min(right, m_clip.right));
    }
}

void Brush::PaintStroke(const Paint& paint, int y, int left, int right)
{
    if (!paint.texels) return Lay(y, left, right, [&](int x) { return paint.ColorsAt(x, y); });

    FourNumbers u = paint.u.At(left, y), v = paint.v.At(left, y);
    const std::uint32_t stepU = paint.u.ToNextFour(), stepV = paint.v.ToNextFour();
    if (!paint.shades && paint.v.IsLevel())
        return Lay(y, left, right, [u, v, stepU, texels = *paint.texels, color = paint.color](int) mutable {
            const FourPixels mixed = color * (stepU == 4 * TexelParts ? texels.InRow(u, v) : texels.At(u, v));
            u += stepU;
            return mixed;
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
    const std::uint16_t covers = m_batch.blend == Blend::Normal ? 255 : 0;
    std::uint32_t* row = m_pixels + y * m_width;
    for (int x = left; x < right; x += 4)
    {
        FourPixels color = colorsAt(x);
        if (right - x < 4)
        {
            const auto inside = std::bit_cast<EightShades>(FourNumbers{0, 1, 2, 3} < FourNumbers{} + (right - x));
            color = {color.redBlue & inside,
                     color.greenAlpha & inside}; // transparent pixels leave the picture unchanged
        }
        const FourPixels below = FourPixels::At(row + x);
        const EightShades seenThrough = 256 - (color.Alpha() & covers);
        const FourPixels dimmed{Scaled(below.redBlue, seenThrough), Scaled(below.greenAlpha, seenThrough)};
        PutSum(row + x, color, dimmed);
    }
}
} // namespace

void PicturePainter::Begin(int width, int height, Color background)
{
    constexpr int Overhang = 3; // of the last vector write
    m_frame.Clear();
    m_background = PaintColor(background);
    if (width == m_width && height == m_height && !m_pixels.empty()) return;
    m_width = width;
    m_height = height;
    m_pixels.clear();
    m_pixels.resize(static_cast<std::size_t>(width) * height + Overhang);
    m_isBlank = true;
}

void PicturePainter::End()
{
    FindChanges();
    for (const PixelBox& part : m_changed) Paint(part);
    std::swap(m_frame, m_lastFrame);
    m_lastBackground = m_background;
}

void PicturePainter::FindChanges()
{
    m_changed.clear();
    m_tiles.Reset(m_width, m_height);
    if (std::exchange(m_isBlank, false) || m_background != m_lastBackground)
        m_tiles.MarkAll();
    else
        FrameShapes::Compare(m_lastFrame, m_frame, [this](const PixelBox& bounds) { m_tiles.Mark(bounds); });
    m_tiles.Collect(m_changed);
}

void PicturePainter::Paint(const PixelBox& part)
{
    for (int y = part.top; y < part.bottom; y++)
        std::fill_n(&m_pixels[y * m_width + part.left], part.right - part.left,
                    std::bit_cast<std::uint32_t>(m_background));
    const Rect clip{Vec2(part.left, part.top), Vec2(part.right, part.bottom)};
    for (const FrameShapes::Shape& shape : m_frame.Shapes())
    {
        if (!shape.bounds.Overlaps(part)) continue;
        Batch batch = m_frame.BatchOf(shape);
        batch.clip = batch.clip.Common(clip);
        Brush(m_pixels.data(), m_width, m_height, batch).PaintAll();
    }
}

bool PicturePainter::SavePng(const std::string& file) const
{
    // PNG files hold straight alpha.
    std::vector<std::uint32_t> pixels(Pixels().begin(), Pixels().end());
    for (std::uint32_t& pixel : pixels)
    {
        auto color = std::bit_cast<PaintColor>(pixel);
        if (color.a == 0 || color.a == 255) continue;
        for (std::uint8_t* part : {&color.r, &color.g, &color.b})
            *part = static_cast<std::uint8_t>(std::min(255, (*part * 255 + color.a / 2) / color.a));
        pixel = std::bit_cast<std::uint32_t>(color);
    }
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(pixels.data(), m_width, m_height, 32, m_width * 4, SDL_PIXELFORMAT_RGBA32);
    const bool saved = surface && IMG_SavePNG(surface, file.c_str()) == 0;
    SDL_FreeSurface(surface);
    if (!saved) Log::Error("Can't save the picture " + file + ": " + SDL_GetError());
    return saved;
}
