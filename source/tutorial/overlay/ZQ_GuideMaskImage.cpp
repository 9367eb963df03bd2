/*
 * Draws the dimming as one tinted picture over the node's box, with a coverage texture in which
 * the holes are dark. Adding or removing a hole drops that texture, and the next visible Draw
 * collects the child nodes and paints it again; without holes the picture needs no texture. Update
 * moves the colour's alpha towards m_BackgroundAlphaTarget, and at zero alpha Draw leaves early.
 * The texture is a cache, so code that moves a hole by itself has to call OnRefresh, or the old
 * place stays lit.
 */
#include "tutorial/overlay/ZQ_GuideMaskImage.h"

#include "engine/drawing/Drawing.h"
#include "engine/drawing/Texture.h"
#include "engine/time/Clock.h"

REGISTER_COMPONENT(ZQ_GuideTarget);
REGISTER_COMPONENT(ZQ_GuideMaskImage);

namespace
{
// A mask of 1080 by 1920 needs only 270 by 480 texels.
constexpr float PixelsPerTexel = 4; // the soft edge of a hole hides it

Vec2 PerSide(Vec2 size, Vec2 whole) { return {size.x / whole.x, size.y / whole.y}; }

// How far a point is outside a rounded rectangle around 0,0; negative inside.
float DistanceFrom(Vec2 point, Vec2 halfSize, float radius)
{
    // Measured from an inner box that is smaller by the radius. With half sizes of 10 and radius
    // 4, the point 13,0 gives beyond 7,-6, so the result is 7 - 4 = 3. The centre gives -6,-6 and
    // so -10.
    const Vec2 beyond{std::abs(point.x) - halfSize.x + radius, std::abs(point.y) - halfSize.y + radius};
    const Vec2 outside{std::max(beyond.x, 0.0f), std::max(beyond.y, 0.0f)};
    return outside.Length() + std::min(std::max(beyond.x, beyond.y), 0.0f) - radius;
}

float CornerRadius(ZQ_GuideTargetType shape, Vec2 size) // in pixels
{
    constexpr float OfRectangle = 24, OfOblong = 56;
    // A radius above half the shorter side would make the corners overlap.
    const float most = std::min(size.x, size.y) / 2;
    if (shape == ZQ_GuideTargetType::RoundedRect) return std::min(most, OfRectangle);
    return ZQ_GuideMaskImage::IsRound(size) ? most : std::min(most, OfOblong);
}
} // namespace

bool ZQ_GuideMaskImage::IsRound(Vec2 size)
{
    constexpr float MostDifference = 4;
    return std::abs(size.x - size.y) <= MostDifference;
}

void ZQ_GuideMaskImage::StartClear()
{
    // Sets the colour as well as the target; with the target alone, Update would still fade out
    // from the old alpha.
    SetColor(GetColor().WithAlpha(0));
    m_BackgroundAlphaTarget = 0;
}

void ZQ_GuideMaskImage::AddHighlight(const Rect& place, ZQ_GuideTargetType shape)
{
    Node& hole = Node::New("Target", &GetNode());
    hole.SetPosition(place.Center());
    hole.SetDepth(0);
    // The size is in the node's own units: at a world scale of 0.5, a place 90 wide needs a size
    // of 180.
    hole.SetSize(PerSide(place.Size(), hole.WorldScale()));
    hole.Add<ZQ_GuideTarget>().m_Type = shape;
    OnRefresh();
}

void ZQ_GuideMaskImage::RemoveHoles()
{
    GetNode().DestroyChildren();
    OnRefresh();
}

void ZQ_GuideMaskImage::ClearHighlight()
{
    RemoveHoles();
    // The holes go at once, while the dimming fades over the next updates.
    m_BackgroundAlphaTarget = 0;
}

std::vector<ZQ_GuideMaskImage::Hole> ZQ_GuideMaskImage::Holes() const
{
    std::vector<Hole> holes;
    const Rect whole = GetNode().Box();
    for (const Node* child : GetNode().Children())
    {
        const auto* target = child->IsActiveSelf() ? child->Get<ZQ_GuideTarget>() : nullptr;
        // Children past the fifth hole are left out, in child order.
        if (!target || holes.size() == MostHoles) continue;
        // In a mask from -540 to 540, a hole 108 wide at 0 runs from 0.45 to 0.55.
        const Rect box = Rect::FromCenter(child->LocalPosition().xy(), child->Size());
        holes.push_back(
            {{PerSide(box.min - whole.min, whole.Size()), PerSide(box.max - whole.min, whole.Size())}, target->m_Type});
    }
    return holes;
}

void ZQ_GuideMaskImage::Update()
{
    constexpr float FadePerSecond = 5;
    const float alpha = GetColor().a, step = FadePerSecond * Clock::UnscaledDelta();
    if (alpha == m_BackgroundAlphaTarget) return;
    // Limits the target to one step around the present alpha, so the fade can't overshoot and its
    // last step gives the target itself.
    SetColor(GetColor().WithAlpha(std::clamp(m_BackgroundAlphaTarget, alpha - step, alpha + step)));
}

void ZQ_GuideMaskImage::Draw(Drawing& drawing)
{
    if (GetColor().a <= 0) return;
    if (!m_coverage)
    {
        const std::vector<Hole> holes = Holes();
        if (holes.empty()) return drawing.Picture(nullptr, GetNode().ToWorld(), GetNode().Box(), {}, GetColor());
        m_coverage = DrawCoverage(holes);
    }
    drawing.Picture(m_coverage.get(), GetNode().ToWorld(), GetNode().Box(), {{0, 0}, {1, 1}}, GetColor());
}

std::shared_ptr<Texture> ZQ_GuideMaskImage::DrawCoverage(const std::vector<Hole>& holes) const
{
    constexpr float SoftEdge = 1.5f; // in texels
    const Vec2 size = GetNode().Size() / PixelsPerTexel;
    const int width = static_cast<int>(std::ceil(size.x)), height = static_cast<int>(std::ceil(size.y));
    // Places are scaled by the rounded-up counts, because the texture is stretched over the whole
    // box.
    const Vec2 texels{static_cast<float>(width), static_cast<float>(height)};
    std::vector<std::uint32_t> pixels(static_cast<std::size_t>(width) * height, 0xffffffff);

    for (const Hole& hole : holes)
    {
        const Rect box{hole.place.min * texels, hole.place.max * texels};
        if (box.IsEmpty()) continue;
        const float radius = CornerRadius(hole.shape, box.Size() * PixelsPerTexel) / PixelsPerTexel;
        // The soft edge reaches 0.75 texels outwards, so two are enough even after the casts cut
        // off fractions. The common part with the texture keeps the index below in range.
        const Rect touched = Rect{box.min - Vec2{2, 2}, box.max + Vec2{2, 2}}.Common({{}, texels});
        for (int y = static_cast<int>(touched.min.y); y < static_cast<int>(touched.max.y); y++)
            for (int x = static_cast<int>(touched.min.x); x < static_cast<int>(touched.max.x); x++)
            {
                const Vec2 point = Vec2{x + 0.5f, y + 0.5f} - box.Center();
                const float distance = DistanceFrom(point, box.Size() / 2, radius);
                const auto shade = static_cast<std::uint32_t>(Clamp01(distance / SoftEdge + 0.5f) * 255);
                std::uint32_t& pixel = pixels[(height - 1 - y) * width + x]; // rows run from the top
                // The product repeats the shade in all four bytes, so comparing whole pixels
                // compares shades. The minimum lets overlapping holes join instead of covering
                // each other.
                pixel = std::min(pixel, shade * 0x01010101);
            }
    }
    return std::make_shared<Texture>(width, height, std::move(pixels));
}
