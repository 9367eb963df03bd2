#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

class Texture;

// A picture on a texture; `uv` from 0 to 1, from the upper left.
struct TexturePart
{
    const Texture* texture = nullptr;
    Rect uv;
};

// A bitmap: premultiplied RGBA bytes, rows from the top. The GPU back end keeps a copy, and compares Version() to see
// whether that is stale.
class Texture
{
public:
    struct Rows
    {
        int first = 0, end = 0;
    };

    Texture(int width, int height, std::vector<std::uint32_t> pixels = {});
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // None, and one line in the log, when the file is missing or is no picture.
    static std::shared_ptr<Texture> Load(const std::string& file);
    // The same for several files, which are decoded side by side.
    static std::vector<std::shared_ptr<Texture>> LoadAll(const std::vector<std::string>& files);

    int Width() const { return m_width; }
    int Height() const { return m_height; }
    std::span<const std::uint32_t> Pixels() const { return m_pixels; }
    std::size_t Bytes() const; // with its half-size and grey variants

    // Copies a picture of `width` x `height` pixels into this one, with its upper left corner at (x, y).
    void Put(int x, int y, int width, int height, std::span<const std::uint32_t> pixels);

    std::uint32_t Id() const { return *m_id; }          // never used again for another texture
    std::uint32_t Version() const { return m_version; } // grows with every Put
    // The rows that have changed since that version.
    Rows RowsSince(std::uint32_t version) const;
    // Expires with this texture, so that painters can drop their copies.
    std::weak_ptr<const void> Life() const { return m_id; }

    // The next mip level, against aliasing when it is drawn small.
    const Texture& Half() const;
    // A greyscale copy of one picture on it, for disabled things. It is kept as long as this texture.
    TexturePart Grey(const Rect& uv) const;

private:
    // Built on first use, and again after this texture has changed.
    struct Variant
    {
        std::unique_ptr<Texture> texture;
        std::uint32_t version = 0;
    };
    struct GreyVariant : Variant
    {
        Rect uv; // of its original
    };
    const Texture& UpToDate(Variant& variant, int width, int height, const auto& makePixels) const;

    int m_width, m_height;
    std::vector<std::uint32_t> m_pixels;
    std::shared_ptr<const std::uint32_t> m_id;
    std::uint32_t m_version = 1;
    std::array<Rows, 32> m_changes; // the newest ones, each at its version
    mutable Variant m_half;
    mutable std::vector<GreyVariant> m_greys;
};

// The grey that Texture::Grey makes of this colour.
Color Desaturated(Color color);
