/*
 * Turns canvases and sprites into batches of triangles for a painter. `DrawScene` goes through the
 * cameras, `DrawAlone` takes one subtree; both fill `s_items`, sort it from the back and let a
 * short-lived `Drawing` go through it. What is drawn gets that object, and adds to `s_vertices`
 * and `s_indices` through `Picture`, `Letter` or `Triangles`, under the current `state`. `Prepare`
 * flushes when texture, blend or clip change, and `DrawItems` flushes the rest. The three lists
 * are static, so only one pass can be under way at a time.
 */
#include "engine/drawing/Drawing.h"

#include "engine/assets/AtlasPage.h"
#include "engine/assets/Sprite.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Fonts.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/drawing/Texture.h"
#include "engine/time/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"

std::vector<Vertex> Drawing::s_vertices;
std::vector<int> Drawing::s_indices;
std::vector<DrawItem> Drawing::s_items;

namespace
{
DrawItem ItemOf(const Canvas& canvas)
{
    return {&canvas, nullptr, static_cast<int>(canvas.GetSortingLayer()), canvas.Order(),
            canvas.GetNode().Position().z};
}

DrawItem ItemOf(const SpriteRenderer& sprite)
{
    return {nullptr, &sprite, static_cast<int>(sprite.sortingLayer), sprite.order, sprite.GetNode().Position().z};
}

// Ties go to whatever became active later; larger depths are farther away.
void SortFromTheBack(std::vector<DrawItem>& items)
{
    std::stable_sort(items.begin(), items.end(), [](const DrawItem& a, const DrawItem& b) {
        // Depth is negated to put the farthest first: depths 5 and 2 compare as -5 and -2, so 5 is
        // drawn before 2.
        return std::tuple(a.layer, a.order, -a.depth) < std::tuple(b.layer, b.order, -b.depth);
    });
}

// What was destroyed in this frame has lost its parent's place, and would stand in the middle of the screen.
void AddCanvases(const Camera& camera, std::vector<DrawItem>& items)
{
    for (const Canvas* canvas : Canvas::Active())
        if (!canvas->IsDestroyed() && canvas->IsSeenBy(camera)) items.push_back(ItemOf(*canvas));
}

void AddSprites(const Camera& camera, std::vector<DrawItem>& items)
{
    const Rect seen = camera.WorldPart();
    for (const SpriteRenderer* sprite : SpriteRenderer::Active())
        if (!sprite->IsDestroyed() && camera.Sees(sprite->GetNode().GetLayer()) && sprite->WorldBounds().Overlaps(seen))
            items.push_back(ItemOf(*sprite));
}

// From the upper left, clockwise.
std::array<Vec2, 4> CornersOf(const Rect& box, const Affine& place)
{
    return {place.Apply({box.min.x, box.max.y}), place.Apply(box.max), place.Apply({box.max.x, box.min.y}),
            place.Apply(box.min)};
}
} // namespace

void Drawing::DrawScene(Painter& painter)
{
    Fonts::MakeRoom();
    AtlasPage::BeginFrame();
    DrawCameras(painter);
    // When this returns true, all cameras are drawn again, so a painter can get a second `Begin`
    // before the single `End`.
    if (AtlasPage::LoadMissing()) DrawCameras(painter);
    painter.End();
    AtlasPage::EndFrame();
}

void Drawing::DrawCameras(Painter& painter)
{
    const std::vector<Camera*>& cameras = Camera::InOrder();
    const Vec2 size = Screen::Size();
    // Only the first camera's background counts, made opaque; without cameras the frame is black.
    const Color background = cameras.empty() ? Color{0, 0, 0, 1} : cameras.front()->background.WithAlpha(1);
    painter.Begin(static_cast<int>(size.x), static_cast<int>(size.y), background);
    for (const Camera* camera : cameras)
    {
        const Rect part = camera->ScreenPart();
        s_items.clear();
        AddCanvases(*camera, s_items);
        // Sprites are added after the canvases and the sort is stable, so a sprite is drawn over a
        // canvas of equal layer, order and depth.
        AddSprites(*camera, s_items);
        SortFromTheBack(s_items);
        // `ScreenPart` counts y from below, the clip from above: on a screen 600 high, a part from
        // 0 to 200 becomes 400 to 600.
        Drawing(painter, ToSurface(*camera), {{part.min.x, size.y - part.max.y}, {part.max.x, size.y - part.min.y}})
            .DrawItems();
    }
}

Affine Drawing::ToSurface(const Camera& camera)
{
    // Applied after `WorldToScreen`, this turns y into height - y: at a height of 600, 0 becomes
    // 600.
    return Affine{1, 0, 0, -1, 0, Screen::Size().y} * camera.WorldToScreen();
}

void Drawing::CollectBelow(const Node& top, const Camera& camera)
{
    s_items.clear();
    for (const Canvas* canvas : top.AllBelow<Canvas>())
        if (canvas->IsSeenBy(camera)) s_items.push_back(ItemOf(*canvas));
    for (const SpriteRenderer* sprite : top.AllBelow<SpriteRenderer>())
        if (camera.Sees(sprite->GetNode().GetLayer())) s_items.push_back(ItemOf(*sprite));
    SortFromTheBack(s_items);
}

void Drawing::DrawAlone(Painter& painter, const Camera& camera, const Node& top, const Rect& part, int pixelsPerUnit)
{
    const auto scale = static_cast<float>(pixelsPerUnit);
    // Cut to whole pixels, so that the clip is exactly as large as the surface: 7.5 becomes 7.
    const Vec2 size{std::trunc(part.Width() * scale), std::trunc(part.Height() * scale)};
    CollectBelow(top, camera);

    painter.Begin(static_cast<int>(size.x), static_cast<int>(size.y), camera.background);
    // Moves the part's upper left corner to (0, 0) and turns y downwards. With a scale of 100 and
    // a top of 3, a point at y = 2 lands on -200 + 300 = 100.
    Drawing(painter, {scale, 0, 0, -scale, -part.min.x * scale, part.max.y * scale}, {{0, 0}, size}).DrawItems();
    painter.End();
}

void Drawing::CollectCanvases(const Camera& camera, std::vector<DrawItem>& items)
{
    // Works on the caller's list, and so leaves `s_items` alone.
    items.clear();
    AddCanvases(camera, items);
    SortFromTheBack(items);
}

Drawing::Drawing(Painter& painter, const Affine& toPixels, const Rect& clip)
    : m_painter(painter), m_toPixels(toPixels), m_wholeClip(clip), m_textScale(toPixels.a / 100)
{
}

void Drawing::DrawItems()
{
    for (const DrawItem& item : s_items)
    {
        // `DrawCanvas` applies the parents' groups and masks to `state` without undoing them, so
        // each item has to start afresh.
        state = {1, m_wholeClip};
        if (item.canvas)
            DrawCanvas(*item.canvas);
        else
            item.sprite->Paint(*this);
    }
    // The last batch has no successor that would flush it, and would otherwise stay in the static
    // lists for the next pass.
    Flush();
}

// For the parents, only groups and masks are drawn; their other components would paint the
// parents' content once more.
void Drawing::DrawCanvas(const Canvas& canvas)
{
    // A nested canvas is sorted on its own, but inherits its parents' opacity and clipping.
    for (const Node* node = canvas.GetNode().Parent(); node; node = node->Parent())
        for (const auto& component : node->Components())
            if (dynamic_cast<CanvasGroup*>(component.get()) || dynamic_cast<RectMask*>(component.get()))
                component->Draw(*this);
    DrawNode(canvas.GetNode());
}

void Drawing::DrawNode(const Node& node)
{
    // Components change `state` for their node and those below it. Putting it back at the end
    // keeps the changes from the node's siblings.
    const State before = state;
    // A group goes first, wherever it was added, so that it also fades the node's own image or text.
    CanvasGroup* group = node.Components().size() > 1 ? node.Get<CanvasGroup>() : nullptr;
    if (group && group->IsEnabled()) group->Draw(*this);
    for (const auto& component : node.Components())
        if (component.get() != group && component->IsEnabled()) component->Draw(*this);
    // Nested canvases are left out, as they are items of their own and would be drawn twice.
    if (state.opacity > 0 && !state.clip.IsEmpty())
        for (const Node* child : node.Children())
            if (child->IsActive() && !Canvas::StartsAt(*child)) DrawNode(*child);
    state = before;
}

void Drawing::ClipTo(const Affine& toWorld, const Rect& box)
{
    // The clip can only shrink on the way down. It stays an upright rectangle, so a turned box
    // clips to the bounds around it.
    state.clip = state.clip.Common((m_toPixels * toWorld).BoundsOf(box));
}

void Drawing::Picture(const Texture* texture, const Affine& toWorld, const Rect& box, const Rect& uv, Color color)
{
    Quad(texture, CornersOf(box, m_toPixels * toWorld), uv, color);
}

// Not while they can be seen through: the eyes below would show.
void Drawing::Blink(const Sprite& sprite, const Affine& toWorld, const Rect& box, Color color)
{
    const bool isSolid = color.a * state.opacity >= 1;
    for (const Face& face : sprite.Faces())
    {
        const bool isLoaded = face.IsLoaded();
        const Face::Look* look = face.LookAt(Clock::GameNow());
        if (!isSolid || !isLoaded || !look) continue;
        // A look's place counts y from the top, the box from the bottom: 0.2 to 0.3 becomes 0.7 to
        // 0.8.
        const Vec2 low{look->place.min.x, 1 - look->place.max.y}, high{look->place.max.x, 1 - look->place.min.y};
        const Rect eyes{box.min + box.Size() * low, box.min + box.Size() * high};
        Picture(look->sprite->GetTexture(), toWorld, eyes, look->sprite->Uv(), color);
    }
}

void Drawing::Letter(const Texture* texture, const Affine& toWorld, const Rect& box, const Rect& uv, Color color)
{
    const Affine place = m_toPixels * toWorld;
    std::array<Vec2, 4> corners = CornersOf(box, place);
    const float drawnWidth = uv.Width() * static_cast<float>(texture->Width());
    // Snaps only glyphs that are neither turned nor scaled: 12 texels drawn 12.3 pixels wide are
    // snapped, 12.6 are not. All corners move by the same shift, so the size stays as it is.
    if (place.b == 0 && place.c == 0 && std::abs(corners[1].x - corners[0].x - drawnWidth) < 0.5f)
    {
        const Vec2 shift = Vec2{std::round(corners[0].x), std::round(corners[0].y)} - corners[0];
        for (Vec2& corner : corners) corner += shift;
    }
    Quad(texture, corners, uv, color);
}

void Drawing::Quad(const Texture* texture, const std::array<Vec2, 4>& corners, const Rect& uv, Color color)
{
    Rect bounds{corners[0], corners[0]};
    for (const Vec2 corner : corners) bounds = bounds.Around({corner, corner});
    color.a *= state.opacity;
    // Leaving before `Prepare` means that a quad nobody sees doesn't break up the current batch.
    if (color.a <= 0 || !bounds.Overlaps(state.clip)) return;

    if (texture)
    {
        // A texture that is drawn much smaller than it is aliases, unless a mip level is used. What is narrower than a
        // pixel needs none: a dialog that begins to grow would have those of all its pages made in one frame.
        const float width = (corners[1] - corners[0]).Length();
        float shrink = width < 1 ? 1 : uv.Width() * static_cast<float>(texture->Width()) / width;
        // A texture 512 wide, drawn whole at 64 pixels, has a shrink of 8, then 4, then 2, and so
        // is halved twice. `uv` holds fractions, and fits the halves unchanged.
        for (; shrink > 2.3f && texture->Width() > 1; shrink /= 2) texture = &texture->Half();
    }
    Prepare(texture, Blend::Normal);
    // Counted after `Prepare`, which may have emptied the lists; indices start from 0 in each
    // batch.
    const int first = static_cast<int>(s_vertices.size());
    const PaintColor paint(color);
    s_vertices.push_back({corners[0], paint, uv.min});
    s_vertices.push_back({corners[1], paint, {uv.max.x, uv.min.y}});
    s_vertices.push_back({corners[2], paint, uv.max});
    s_vertices.push_back({corners[3], paint, {uv.min.x, uv.max.y}});
    for (const int corner : {0, 1, 2, 0, 2, 3}) s_indices.push_back(first + corner);
}

void Drawing::Triangles(const Texture* texture, const Affine& toWorld, std::span<const Vertex> vertices,
                        std::span<const int> indices, Blend blend)
{
    if (state.opacity <= 0) return;
    Prepare(texture, blend);
    const Affine place = m_toPixels * toWorld;
    const int first = static_cast<int>(s_vertices.size());
    // Scales red, green and blue along with alpha, as suits colours already multiplied by their
    // alpha. Fractions are cut off: 255 at an opacity of 0.5 becomes 127.
    const auto fade = [this](std::uint8_t part) {
        return static_cast<std::uint8_t>(static_cast<float>(part) * state.opacity);
    };
    for (Vertex vertex : vertices)
    {
        vertex.position = place.Apply(vertex.position);
        PaintColor& color = vertex.color;
        color.r = fade(color.r), color.g = fade(color.g), color.b = fade(color.b), color.a = fade(color.a);
        s_vertices.push_back(vertex);
    }
    for (const int index : indices) s_indices.push_back(first + index);
}

void Drawing::Prepare(const Texture* texture, Blend blend)
{
    if (texture == m_texture && blend == m_blend && m_clip == state.clip) return;
    // Has to come before the new values are set, as the collected triangles belong to the old
    // ones.
    Flush();
    m_texture = texture;
    m_blend = blend;
    m_clip = state.clip;
}

void Drawing::Flush()
{
    if (!s_indices.empty()) m_painter.Draw({m_texture, m_blend, m_clip, s_vertices, s_indices});
    // Clearing keeps the memory, which the next batch fills again.
    s_vertices.clear();
    s_indices.clear();
}
