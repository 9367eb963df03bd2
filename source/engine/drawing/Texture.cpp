#include "engine/drawing/Texture.h"

#include "engine/base/Log.h"

#include <SDL_image.h>

#include <bit>

namespace
{
using PixelList = std::vector<std::uint32_t>;
using Channels = std::array<std::uint8_t, 4>; // red, green, blue, alpha

std::uint32_t lastId = 0;

std::uint32_t Premultiplied(std::uint32_t pixel)
{
    const auto [r, g, b, a] = std::bit_cast<Channels>(pixel);
    const auto times = [a = a](int part) { return static_cast<std::uint8_t>((part * a + 127) / 255); };
    return std::bit_cast<std::uint32_t>(Channels{times(r), times(g), times(b), a});
}

int HalfOf(int size) { return std::max(1, size / 2); }

// How much of old pixel `from` lies in new pixel `to`, when a row of `size` pixels becomes one of half as many.
std::uint64_t Share(int from, int to, int size)
{
    const int half = HalfOf(size);
    return std::min((from + 1) * half, (to + 1) * size) - std::max(from * half, to * size);
}

// Each new pixel is the mean of the box that it covers: two by two old ones, or a little more where a side is odd.
PixelList Halved(const Texture& texture)
{
    const int width = texture.Width(), height = texture.Height();
    const int newWidth = HalfOf(width), newHeight = HalfOf(height);
    const std::uint64_t whole = static_cast<std::uint64_t>(width) * height;

    PixelList half;
    half.reserve(static_cast<std::size_t>(newWidth) * newHeight);
    for (int y = 0; y < newHeight; y++)
        for (int x = 0; x < newWidth; x++)
        {
            std::array<std::uint64_t, 4> sums{whole / 2, whole / 2, whole / 2, whole / 2};
            for (int oldY = y * height / newHeight; oldY * newHeight < (y + 1) * height; oldY++)
                for (int oldX = x * width / newWidth; oldX * newWidth < (x + 1) * width; oldX++)
                {
                    const auto old = std::bit_cast<Channels>(texture.Pixels()[oldY * width + oldX]);
                    const std::uint64_t share = Share(oldX, x, width) * Share(oldY, y, height);
                    for (int i = 0; i < 4; i++) sums[i] += old[i] * share;
                }
            Channels mean;
            for (int i = 0; i < 4; i++) mean[i] = static_cast<std::uint8_t>(sums[i] / whole);
            half.push_back(std::bit_cast<std::uint32_t>(mean));
        }
    return half;
}

PixelList Greyed(const Texture& texture)
{
    PixelList grey(texture.Pixels().begin(), texture.Pixels().end());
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
    m_pixels.resize(static_cast<std::size_t>(width) * height);
}

std::shared_ptr<Texture> Texture::Load(const std::string& file)
{
    using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;
    const Surface loaded(IMG_Load(file.c_str()), SDL_FreeSurface);
    const Surface picture(loaded ? SDL_ConvertSurfaceFormat(loaded.get(), SDL_PIXELFORMAT_RGBA32, 0) : nullptr,
                          SDL_FreeSurface);
    if (!picture)
    {
        Log::Error("No picture: " + file + ": " + SDL_GetError());
        return nullptr;
    }

    PixelList pixels;
    pixels.reserve(static_cast<std::size_t>(picture->w) * picture->h);
    for (int y = 0; y < picture->h; y++)
    {
        const void* row = static_cast<const std::byte*>(picture->pixels) + y * picture->pitch;
        const std::span colors(static_cast<const std::uint32_t*>(row), picture->w);
        std::transform(colors.begin(), colors.end(), std::back_inserter(pixels), Premultiplied);
    }
    return std::make_shared<Texture>(picture->w, picture->h, std::move(pixels));
}

void Texture::Put(int x, int y, int width, int height, std::span<const std::uint32_t> pixels)
{
    for (int row = 0; row < height; row++)
        std::copy_n(pixels.begin() + row * width, width, m_pixels.begin() + (y + row) * m_width + x);
    m_version++;
    m_changes[m_version % m_changes.size()] = {y, y + height};
}

Texture::Rows Texture::RowsSince(std::uint32_t version) const
{
    if (m_version - version > m_changes.size()) return {0, m_height};

    Rows rows{m_height, 0};
    while (version != m_version)
    {
        const Rows& change = m_changes[++version % m_changes.size()];
        rows = {std::min(rows.first, change.first), std::max(rows.end, change.end)};
    }
    return rows;
}

const Texture& Texture::Half() const { return UpToDate(m_half, HalfOf(m_width), HalfOf(m_height), Halved); }
const Texture& Texture::Grey() const { return UpToDate(m_grey, m_width, m_height, Greyed); }

const Texture& Texture::UpToDate(Variant& variant, int width, int height, PixelList (*make)(const Texture&)) const
{
    if (!variant.texture)
        variant.texture = std::make_unique<Texture>(width, height, make(*this));
    else if (variant.version != m_version)
        variant.texture->Put(0, 0, width, height, make(*this));
    variant.version = m_version;
    return *variant.texture;
}
