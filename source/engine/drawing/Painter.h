#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

class Texture;

// A position on the surface (pixels from the upper left), a colour, and texture coordinates (0 to 1).
struct Vertex
{
    Vec2 position;
    PaintColor color;
    Vec2 uv;
};

enum class Blend {
    Normal, // source over
    Add     // additive: sparks and light
};
constexpr std::string_view NamesOf(Blend) { return "normal add"; }

// The pixels whose centres lie in a rectangle; `right` and `bottom` are exclusive.
struct PixelBox
{
    int left, top, right, bottom;

    PixelBox(int left, int top, int right, int bottom) : left(left), top(top), right(right), bottom(bottom) {}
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

// Triangles that share texture, blend mode and clip: one draw call.
struct Batch
{
    const Texture* texture = nullptr; // none: plain colour
    Blend blend = Blend::Normal;
    Rect clip; // in pixels; nothing outside is touched
    std::span<const Vertex> vertices;
    std::span<const int> indices; // three for each triangle
};

// A render back end: the GPU, or a software rasteriser.
class Painter
{
public:
    virtual ~Painter() = default;

    virtual void Begin(int width, int height, Color background) = 0; // again without End: the frame starts anew
    virtual void Draw(const Batch& batch) = 0;
    virtual void End() = 0;
};
