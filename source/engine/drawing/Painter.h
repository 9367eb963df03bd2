#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

#include <memory>
#include <span>
#include <string>
#include <vector>

class Texture;

// A corner of a triangle: where it lies in the picture (pixels, from the upper left), its colour, and the place in the
// texture (0 to 1) that is drawn there.
struct Vertex
{
    Vec2 position;
    PaintColor color;
    Vec2 uv;
};

enum class Blend {
    Normal, // over what is there
    Add     // brightens it: sparks and light
};

// The pixels whose middles lie in a rectangle; `right` and `bottom` are the first ones beyond it.
struct PixelBox
{
    int left, top, right, bottom;

    explicit PixelBox(const Rect& r)
        : left(First(r.min.x)), top(First(r.min.y)), right(First(r.max.x)), bottom(First(r.max.y))
    {
    }
    bool IsEmpty() const { return left >= right || top >= bottom; }

private:
    static int First(float edge)
    {
        constexpr float Far = 16384; // no screen is larger
        return static_cast<int>(std::ceil(std::max(-Far, std::min(Far, edge)) - 0.5f));
    }
};

// Triangles that share everything but their corners, so that they can be drawn in one go.
struct Batch
{
    const Texture* texture = nullptr; // none: plain colour
    Blend blend = Blend::Normal;
    Rect clip; // in pixels; nothing outside is touched
    std::span<const Vertex> vertices;
    std::span<const int> indices; // three for each triangle
};

// Puts a frame on a surface: on the player's graphics card, or into a picture.
class Painter
{
public:
    virtual ~Painter() = default;

    virtual void Begin(int width, int height, Color background) = 0;
    virtual void Draw(const Batch& batch) = 0;
    virtual void End() = 0;
};

// Draws without a window and without a graphics card. The same frame gives the same bytes, on every machine.
class PicturePainter final : public Painter
{
public:
    void Begin(int width, int height, Color background) override;
    void Draw(const Batch& batch) override;
    void End() override {}

    int Width() const { return m_width; }
    int Height() const { return m_height; }
    // RGBA bytes, rows from the top.
    std::span<const std::uint32_t> Pixels() const
    {
        return {m_pixels.data(), static_cast<std::size_t>(m_width * m_height)};
    }
    bool SavePng(const std::string& file) const;

private:
    int m_width = 0, m_height = 0;
    std::vector<std::uint32_t> m_pixels; // and a few spare ones, so that painting may step over the end
};
