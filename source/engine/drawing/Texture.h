#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

// Pixels that painters can draw from: RGBA bytes, rows from the top, colours multiplied by alpha. A painter that
// draws on the graphics card keeps its own copy there and looks at Version() to see whether that copy is out of date.
class Texture
{
public:
    struct Rows
    {
        int first = 0, end = 0;
    };

    Texture(int width, int height, std::vector<std::uint32_t> pixels = {});
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // None, and one line in the log, when the file is missing or is no picture.
    static std::shared_ptr<Texture> Load(const std::string& file);

    int Width() const { return m_width; }
    int Height() const { return m_height; }
    std::span<const std::uint32_t> Pixels() const { return m_pixels; }
    std::size_t Bytes() const; // with its half-size and grey variants

    // Copies a picture of `width` x `height` pixels into this one, with its upper left corner at (x, y).
    void Put(int x, int y, int width, int height, std::span<const std::uint32_t> pixels);

    std::uint32_t Id() const { return *m_id; }          // never used again for another texture
    std::uint32_t Version() const { return m_version; } // grows with every Put
    // What a painter must copy again that copied that version.
    Rows RowsSince(std::uint32_t version) const;
    // Expires with this texture, so that painters can drop their copies.
    std::weak_ptr<const void> Life() const { return m_id; }

    // The same picture in half the width and height, for things drawn small: it keeps them from glittering.
    const Texture& Half() const;
    // The same picture without colour, for what can't be used now.
    const Texture& Grey() const;

private:
    // Made of this picture when it is first asked for, and again when this one has changed.
    struct Variant
    {
        std::unique_ptr<Texture> texture;
        std::uint32_t version = 0;
    };
    const Texture& UpToDate(Variant& variant, int width, int height,
                            std::vector<std::uint32_t> (*make)(const Texture&)) const;

    int m_width, m_height;
    std::vector<std::uint32_t> m_pixels;
    std::shared_ptr<const std::uint32_t> m_id;
    std::uint32_t m_version = 1;
    std::array<Rows, 32> m_changes; // the newest ones, each at its version
    mutable Variant m_half, m_grey;
};
