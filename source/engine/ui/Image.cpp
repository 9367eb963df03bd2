#include "engine/ui/Image.h"

#include "engine/drawing/Drawing.h"
#include "engine/drawing/Texture.h"

void Image::Describe(Description<Image>& is)
{
    is.Also<Graphic>();
    is.Field("sprite", &Image::GetSprite, &Image::SetSprite);
    is.Field("fill", &Image::Fill, &Image::SetFill);
    is.Field("fill-from", &Image::m_fillFrom);
    is.Field("keep-shape", &Image::m_keepsShape);
    is.Field("tile", &Image::m_isTiled);
}
REGISTER_COMPONENT(Image, "image");

void Image::SetSprite(const Sprite* sprite)
{
    m_sprite = sprite;
    // An image without a size takes that of its first sprite.
    const Node::Anchors& anchors = GetNode().GetAnchors();
    if (GetNode().SizeDelta() == Vec2{} && anchors.min == anchors.max) SetNativeSize();
}

void Image::SetNativeSize()
{
    if (m_sprite) GetNode().SetSize(m_sprite->Size());
}

static Rect FilledPart(Rect box, float fill, FillFrom from)
{
    const Vec2 cut = box.Size() * (1 - fill);
    if (from == FillFrom::Left) box.max.x -= cut.x;
    if (from == FillFrom::Right) box.min.x += cut.x;
    if (from == FillFrom::Bottom) box.max.y -= cut.y;
    if (from == FillFrom::Top) box.min.y += cut.y;
    return box;
}

// The rows of a texture count from the top.
static FillFrom InTexture(FillFrom from)
{
    if (from == FillFrom::Bottom) return FillFrom::Top;
    return from == FillFrom::Top ? FillFrom::Bottom : from;
}

Color Image::Tint() const { return m_isGrey ? Desaturated(m_color) : m_color; }

void Image::Draw(Drawing& drawing)
{
    if (m_fill <= 0) return;
    Rect box = GetNode().Box();
    if (!m_sprite) return drawing.Picture(nullptr, GetNode().ToWorld(), box, {}, Tint());
    const Texture* texture = m_sprite->GetTexture();
    if (!texture) return;

    const TexturePart picture = m_isGrey ? texture->Grey(m_sprite->Uv()) : TexturePart{texture, m_sprite->Uv()};
    // A sliced sprite isn't cut off by its fill, but drawn into a shorter box, so that a bar keeps its round end.
    if (!m_sprite->GetBorders().IsEmpty()) box = FilledPart(box, m_fill, m_fillFrom);
    if (m_keepsShape)
    {
        const Vec2 size = m_sprite->Size();
        box = Rect::FromCenter(box.Center(), size * std::min(box.Width() / size.x, box.Height() / size.y));
    }
    if (m_isTiled)
        DrawTiled(drawing, picture, box);
    else if (!m_sprite->GetBorders().IsEmpty())
        DrawStretched(drawing, picture, box);
    else if (m_fillFrom == FillFrom::Clock && m_fill < 1)
        DrawClock(drawing, picture, box);
    else
        drawing.Picture(picture.texture, GetNode().ToWorld(), FilledPart(box, m_fill, m_fillFrom),
                        FilledPart(picture.uv, m_fill, InTexture(m_fillFrom)), Tint());
    if (!m_isGrey) drawing.Blink(*m_sprite, GetNode().ToWorld(), box, m_color);
}

// Nine-slice: corners keep their size, edges stretch one way, the centre both.
void Image::DrawStretched(Drawing& drawing, const TexturePart& picture, const Rect& box) const
{
    const Sprite::Borders& border = m_sprite->GetBorders();
    const Vec2 size = m_sprite->Size();
    const Rect uv = picture.uv;
    // A box smaller than its borders squeezes them, so that a nearly empty bar still has round ends.
    const float down = std::min(1.0f, box.Height() / std::max(1.0f, border.top + border.bottom));
    // A low box narrows the side borders by as much, so one button sprite has round corners at every height.
    const float across = std::min(down, box.Width() / std::max(1.0f, border.left + border.right));

    const float x[] = {box.min.x, box.min.x + border.left * across, box.max.x - border.right * across, box.max.x};
    const float y[] = {box.max.y, box.max.y - border.top * down, box.min.y + border.bottom * down, box.min.y};
    const float u[] = {uv.min.x, uv.min.x + uv.Width() * border.left / size.x,
                       uv.max.x - uv.Width() * border.right / size.x, uv.max.x};
    const float v[] = {uv.min.y, uv.min.y + uv.Height() * border.top / size.y,
                       uv.max.y - uv.Height() * border.bottom / size.y, uv.max.y};
    for (int row = 0; row < 3; row++)
        for (int column = 0; column < 3; column++)
        {
            const Rect piece{{x[column], y[row + 1]}, {x[column + 1], y[row]}};
            if (piece.IsEmpty()) continue;
            drawing.Picture(picture.texture, GetNode().ToWorld(), piece,
                            {{u[column], v[row]}, {u[column + 1], v[row + 1]}}, Tint());
        }
}

// A radial fill that starts at the top and grows clockwise.
void Image::DrawClock(Drawing& drawing, const TexturePart& picture, const Rect& box) const
{
    const Rect uv = picture.uv;
    std::array<Vertex, 7> corners;
    std::array<int, 15> indices;
    const auto add = [&](std::size_t i, Vec2 p) { // from -1 to 1 in both directions
        const Vec2 part = (p + Vec2{1, 1}) / 2;
        corners[i] = {box.min + box.Size() * part, PaintColor(Tint()), uv.min + uv.Size() * Vec2{part.x, 1 - part.y}};
    };
    const float angle = m_fill * 6.2831853f;
    const Vec2 hand{std::sin(angle), std::cos(angle)};
    constexpr Vec2 Turns[] = {{1, 1}, {1, -1}, {-1, -1}, {-1, 1}};

    std::size_t count = 0;
    add(count++, {0, 0});
    add(count++, {0, 1});
    for (std::size_t i = 0; i < 4 && m_fill > 0.125f + 0.25f * static_cast<float>(i); i++) add(count++, Turns[i]);
    add(count++, hand / std::max(std::abs(hand.x), std::abs(hand.y)));

    std::size_t used = 0;
    for (std::size_t i = 2; i < count; i++)
        for (const std::size_t corner : {std::size_t{0}, i - 1, i}) indices[used++] = static_cast<int>(corner);
    drawing.Triangles(picture.texture, GetNode().ToWorld(), std::span(corners).first(count),
                      std::span(indices).first(used));
}

// From the upper left corner; the last column and row are cut off.
void Image::DrawTiled(Drawing& drawing, const TexturePart& picture, const Rect& box) const
{
    const Vec2 size = m_sprite->Size();
    const Rect uv = picture.uv;
    for (float top = box.max.y; top > box.min.y; top -= size.y)
        for (float left = box.min.x; left < box.max.x; left += size.x)
        {
            const Rect tile = box.Common({{left, top - size.y}, {left + size.x, top}});
            const Vec2 shown{tile.Width() / size.x, tile.Height() / size.y};
            drawing.Picture(picture.texture, GetNode().ToWorld(), tile, {uv.min, uv.min + uv.Size() * shown}, Tint());
        }
}
