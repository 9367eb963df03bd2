/*
 * Disables sprites and figures away from the camera's view and enables them when they come near
 * again. LateUpdate advances a frame counter that decides both when the two lists are rebuilt and
 * which slot of them is tested. Normally one slot is tested per frame, but a fast camera has all
 * of them tested at once. Disabled sprites are remembered by node id with a time, which decides
 * whether they get a marker on their return.
 */
#include "presentation/camera/ZQCameraRejectCount.h"

#include "engine/drawing/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"
#include "engine/ui/Canvas.h"

namespace
{
constexpr float Margin = 10;       // world units around the view
constexpr int SlotCount = 10;      // each renderer is tested in every tenth frame
constexpr int RebuildPeriod = 300; // frames
constexpr int CounterWrap = 5000;

template <class T, class Wanted>
void ListAll(std::vector<Ref<T>>& list, Wanted isWanted)
{
    list.clear();
    // Exemption is read only here, so a marker added later takes effect at the next rebuild.
    for (T* found : Scene::Current().FindAll<T>(Node::Which::All))
        if (!found->GetNode().template Get<ZQCameraRejectDisable>() && isWanted(*found)) list.emplace_back(found);
}
} // namespace

void ZQCameraRejectCount::Describe(Description<ZQCameraRejectCount>& is)
{
    is.Field("enable", &ZQCameraRejectCount::m_Enable);
}
REGISTER_COMPONENT(ZQCameraRejectCount);
REGISTER_COMPONENT(ZQCameraRejectDisable);
REGISTER_COMPONENT(ZQCameraRejectDisableAnimator);
REGISTER_COMPONENT(ZQCameraRejectShow);

void ZQCameraRejectCount::UpdateAllSprites()
{
    const Camera* camera = GetNode().Get<Camera>();
    // Sprites on layers that this camera doesn't see stay out of the list, and culling leaves them
    // alone.
    ListAll(m_CurrentRenderers,
            [=](const SpriteRenderer& sprite) { return camera && camera->Sees(sprite.GetNode().GetLayer()); });
}

void ZQCameraRejectCount::UpdateAllMeshRenderer()
{
    ListAll(m_MeshRenderers, [](const Figure& figure) { return !Canvas::Around(figure.GetNode()); });
}

void ZQCameraRejectCount::LateUpdate()
{
    if (!m_Enable || !GetNode().Get<Camera>()) return;
    const bool isFirst = m_frameCount == 0;
    // Runs from 1 to 5000 and back to 1, so 0 occurs only before the first frame. As 5000 is a
    // multiple of the slot count, the slots keep their order across the wrap.
    m_frameCount = m_frameCount % CounterWrap + 1;
    if (isFirst || m_frameCount % RebuildPeriod == 0) UpdateAllSprites();
    // Half a period after the sprites, so that apart from the first frame the two scene searches
    // fall in different frames.
    if (isFirst || m_frameCount % RebuildPeriod == RebuildPeriod / 2) UpdateAllMeshRenderer();

    if (HasJumped())
        for (int slot = 0; slot < SlotCount; slot++) UpdateFrameCount(slot);
    else
        UpdateFrameCount(m_frameCount);
}

// True when the camera moves so fast that it would cross the margin before every slot has been tested.
bool ZQCameraRejectCount::HasJumped()
{
    const Vec2 position = GetNode().Position().xy();
    // The limit is 10 / 10 = 1 unit per frame: at that speed the camera covers exactly the margin
    // in the ten frames that a full round takes.
    return (position - std::exchange(m_lastPosition, position)).Length() > Margin / SlotCount;
}

void ZQCameraRejectCount::UpdateFrameCount(int frameCount)
{
    const Camera* camera = GetNode().Get<Camera>();
    if (!camera) return;
    const auto slot = static_cast<std::size_t>(frameCount % SlotCount);
    const Rect view = camera->WorldPart();
    const Rect nearby{view.min - Vec2{Margin, Margin}, view.max + Vec2{Margin, Margin}};
    // Slot 3 tests the entries 3, 13, 23 and so on. An empty reference is skipped.
    for (std::size_t i = slot; i < m_CurrentRenderers.size(); i += SlotCount)
        if (SpriteRenderer* sprite = m_CurrentRenderers[i]) SetInView(*sprite, sprite->WorldBounds().Touches(nearby));

    // Figures are tested by position only, so the view's width is used on both axes.
    const float reach = view.Width() / 2 + Margin;
    for (std::size_t i = slot; i < m_MeshRenderers.size(); i += SlotCount)
        if (Figure* figure = m_MeshRenderers[i])
        {
            // With a view 14.4 wide, a figure stays enabled up to 7.2 + 10 = 17.2 units from the
            // centre on either axis.
            const Vec2 offset = figure->GetNode().Position().xy() - view.Center();
            SetInView(*figure, std::max(std::abs(offset.x), std::abs(offset.y)) <= reach);
        }
}

void ZQCameraRejectCount::SetInView(SpriteRenderer& sprite, bool isInView)
{
    // Going on only at a change keeps the stored time tied to the moment the sprite was culled.
    if (sprite.IsEnabled() == isInView) return;
    sprite.SetEnabled(isInView);
    Node& node = sprite.GetNode();
    // A sprite culled at second 100 is stored with 102. Back at 101 it gets no marker, at 103 it
    // does; the entry is removed either way.
    if (!isInView)
        m_ItemCacheTime[node.InstanceId()] = Clock::Now() + m_ShowAniTime;
    else if (const auto hidden = m_ItemCacheTime.extract(node.InstanceId()); hidden && hidden.mapped() < Clock::Now())
        node.GetOrAdd<ZQCameraRejectShow>();
}

void ZQCameraRejectCount::SetInView(Figure& figure, bool isInView)
{
    if (figure.IsEnabled() == isInView) return;
    figure.SetEnabled(isInView);
    Animator* animator = figure.GetNode().Get<Animator>();
    if (animator && !figure.GetNode().Get<ZQCameraRejectDisableAnimator>()) animator->SetEnabled(isInView);
}

bool ZQCameraRejectCount::IsRectIntersects(float left1, float top1, float right1, float bottom1, float left2,
                                           float top2, float right2, float bottom2)
{
    return Rect{{left1, top1}, {right1, bottom1}}.Touches({{left2, top2}, {right2, bottom2}});
}
