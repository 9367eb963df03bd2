#pragma once

#include "engine/drawing/Painter.h"
#include "engine/scene/Node.h"

#include <array>
#include <vector>

class Camera;
class Canvas;
class Sprite;
class SpriteRenderer;

// The unit of sorting: a canvas with all its content, or one sprite in the world.
struct DrawItem
{
    const Canvas* canvas = nullptr;
    const SpriteRenderer* sprite = nullptr;
    int layer = 0, order = 0;
    float depth = 0;
};

// One camera's render pass: turns the scene into batches of triangles for a painter.
class Drawing
{
public:
    // Draws all cameras in their order.
    static void DrawScene(Painter& painter);
    // The canvases that a camera sees, from the back to the front.
    static void CollectCanvases(const Camera& camera, std::vector<DrawItem>& items);
    // Renders one node's subtree, within a rectangle of the world, to a surface of its own.
    static void DrawAlone(Painter& painter, const Camera& camera, const Node& top, const Rect& part, int pixelsPerUnit);
    static Affine ToSurface(const Camera& camera); // from world units to pixels from the upper left

    // Applies to the component that sets it, and to all nodes below.
    struct State
    {
        float opacity = 1;
        Rect clip; // pixels
    };
    State state;

    // Surface pixels per design pixel; glyphs are rasterised at that scale.
    float TextScale() const { return m_textScale; }

    // A rectangle of a texture; `uv` from 0 to 1, from the upper left.
    void Picture(const Texture* texture, const Affine& toWorld, const Rect& box, const Rect& uv, Color color);
    // Glyph quads, snapped to whole pixels while they are upright, so that they stay crisp.
    void Letter(const Texture* texture, const Affine& toWorld, const Rect& box, const Rect& uv, Color color);
    // Arbitrary triangles, in the node's local space.
    void Triangles(const Texture* texture, const Affine& toWorld, std::span<const Vertex> vertices,
                   std::span<const int> indices, Blend blend = Blend::Normal);
    // Figures blink: lays the other look of their eyes over a picture that has just been drawn.
    void Blink(const Sprite& sprite, const Affine& toWorld, const Rect& box, Color color);
    void ClipTo(const Affine& toWorld, const Rect& box);

private:
    Drawing(Painter& painter, const Affine& toPixels, const Rect& clip);
    static void DrawCameras(Painter& painter);
    static void CollectBelow(const Node& top, const Camera& camera);
    void DrawItems();
    void DrawCanvas(const Canvas& canvas);
    void DrawNode(const Node& node);
    void Quad(const Texture* texture, const std::array<Vec2, 4>& corners, const Rect& uv, Color color);
    void Prepare(const Texture* texture, Blend blend);
    void Flush();

    Painter& m_painter;
    Affine m_toPixels;
    Rect m_wholeClip;
    float m_textScale;

    // The current batch, flushed when texture, blend mode or clip change. Static, so that frames don't allocate.
    static std::vector<Vertex> s_vertices;
    static std::vector<int> s_indices;
    static std::vector<DrawItem> s_items;
    const Texture* m_texture = nullptr;
    Blend m_blend = Blend::Normal;
    Rect m_clip;
};
