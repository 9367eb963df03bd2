#include "presentation/camera/ZQCameraRejectCount.h"

#include "engine/drawing/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"

namespace
{
constexpr float Margin = 10;  // units around the view
constexpr int SlotCount = 10; // each picture is looked at in every tenth frame
constexpr int ListAgain = 300;

template <class T, class Wanted>
void ListAll(std::vector<Ref<T>>& list, Wanted isWanted)
{
    list.clear();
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

void ZQCameraRejectCount::UpdateAllSprites()
{
    const Camera* camera = GetNode().Get<Camera>();
    ListAll(m_CurrentRenderers,
            [=](const SpriteRenderer& sprite) { return camera->Sees(sprite.GetNode().GetLayer()); });
}

void ZQCameraRejectCount::UpdateAllFigures()
{
    ListAll(m_figures, [](const Figure& figure) { return !Canvas::Around(figure.GetNode()); });
}

void ZQCameraRejectCount::LateUpdate()
{
    if (!m_Enable || !GetNode().Get<Camera>()) return;
    const bool isFirst = m_frameCount == 0;
    m_frameCount = m_frameCount % 5000 + 1;
    if (isFirst || m_frameCount % ListAgain == 0) UpdateAllSprites();
    if (isFirst || m_frameCount % ListAgain == ListAgain / 2) UpdateAllFigures();

    if (HasJumped())
        for (std::size_t slot = 0; slot < SlotCount; slot++) UpdateFrameCount(slot);
    else
        UpdateFrameCount(m_frameCount % SlotCount);
}

// Farther than the margin can hide until all have had their turn: then the map would show holes.
bool ZQCameraRejectCount::HasJumped()
{
    const Vec2 position = GetNode().Position().xy();
    return (position - std::exchange(m_lastPosition, position)).Length() > Margin / SlotCount;
}

void ZQCameraRejectCount::UpdateFrameCount(std::size_t slot)
{
    const Rect view = GetNode().Get<Camera>()->WorldPart();
    const Rect nearby{view.min - Vec2{Margin, Margin}, view.max + Vec2{Margin, Margin}};
    for (std::size_t i = slot; i < m_CurrentRenderers.size(); i += SlotCount)
        if (SpriteRenderer* renderer = m_CurrentRenderers[i])
            renderer->SetEnabled(renderer->WorldBounds().Touches(nearby));

    // Characters are wider than their place tells, so the view's width counts in both directions.
    const float reach = view.Width() / 2 + Margin;
    for (std::size_t i = slot; i < m_figures.size(); i += SlotCount)
        if (Figure* figure = m_figures[i])
        {
            const Vec2 away = figure->GetNode().Position().xy() - view.Center();
            const bool isNear = std::max(std::abs(away.x), std::abs(away.y)) <= reach;
            figure->SetEnabled(isNear);
            if (Animator* animator = figure->GetNode().Get<Animator>()) animator->SetEnabled(isNear);
        }
}
