#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <vector>

// Pixels that painters can draw from: RGBA bytes, rows from the top, colours multiplied by alpha. A painter that draws
// on the graphics card keeps its own copy there and looks at Version() to see whether that copy is out of date.
class Texture
{
public:
    Texture(int width, int height, std::vector<std::uint32_t> pixels = {});
    ~Texture();
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;

    // None, and one line in the log, when the file is missing or is no picture.
    static std::shared_ptr<Texture> Load(const std::string& file);

    int Width() const { return m_width; }
    int Height() const { return m_height; }
    std::span<const std::uint32_t> Pixels() const { return m_pixels; }

    // Copies a picture of `width` x `height` pixels into this one, with its upper left corner at (x, y).
    void Put(int x, int y, int width, int height, std::span<const std::uint32_t> pixels);

    std::uint32_t Id() const { return m_id; }           // never used again for another texture
    std::uint32_t Version() const { return m_version; } // grows with every Put

    // The same picture in half the width and height, for things drawn small: it keeps them from glittering.
    const Texture& Half() const;
    // The same picture without colour, for what can't be used now.
    const Texture& Grey() const;

private:
    int m_width, m_height;
    std::vector<std::uint32_t> m_pixels;
    std::uint32_t m_id, m_version = 1;
    mutable std::unique_ptr<Texture> m_half, m_grey;
    mutable std::uint32_t m_halfVersion = 0, m_greyVersion = 0;
};
