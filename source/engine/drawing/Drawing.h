#pragma once

#include "engine/drawing/Painter.h"
#include "engine/scene/Node.h"

#include <array>
#include <vector>

class Camera;
class Canvas;
class SpriteRenderer;

// What is drawn in one go, in front of or behind the other things that a camera sees: a canvas with all on it, or one
// picture in the world.
struct DrawItem
{
    const Canvas* canvas = nullptr;
    const SpriteRenderer* sprite = nullptr;
    int layer = 0, order = 0;
    float depth = 0;
};

// One look through a camera: turns what stands in the world into triangles on a painter's surface.
class Drawing
{
public:
    // Draws what all cameras see, the later ones over the earlier ones.
    static void DrawScene(Painter& painter);
    // The canvases that a camera sees, from the back to the front.
    static void CollectCanvases(const Camera& camera, std::vector<DrawItem>& items);
    // Fills a surface of its own with a part of the world, and only with what hangs on one node.
    static void DrawAlone(Painter& painter, const Camera& camera, const Node& top, const Rect& part, int pixelsPerUnit);

    // Holds for the component that sets it, and for all nodes below.
    struct State
    {
        float opacity = 1;
        Rect clip; // pixels
        bool isGrey = false;
    };
    State state;

    // Pixels of the surface for each pixel of the design; letters are drawn in that size.
    float TextScale() const { return m_textScale; }

    // A rectangle of a texture; `uv` from 0 to 1, from the upper left.
    void Picture(const Texture* texture, const Affine& toWorld, const Rect& box, const Rect& uv, Color color);
    // Letters, put on whole pixels as long as they stand straight, so that they are crisp.
    void Letter(const Texture* texture, const Affine& toWorld, const Rect& box, const Rect& uv, Color color);
    // Any triangles; positions in the node's own measure.
    void Triangles(const Texture* texture, const Affine& toWorld, std::span<const Vertex> vertices,
                   std::span<const int> indices, Blend blend = Blend::Normal);
    // Whether any of it would be seen.
    bool Shows(const Affine& toWorld, const Rect& box) const;
    void ClipTo(const Affine& toWorld, const Rect& box);

private:
    Drawing(Painter& painter, const Affine& toPixels, const Rect& clip);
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

    // Gathered until something else than corners differs. Shared by all drawings, so that frames don't allocate.
    static std::vector<Vertex> s_vertices;
    static std::vector<int> s_indices;
    static std::vector<DrawItem> s_items;
    const Texture* m_texture = nullptr;
    Blend m_blend = Blend::Normal;
    Rect m_clip;
};
