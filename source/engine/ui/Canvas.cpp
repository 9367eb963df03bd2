/*
 * Keeps the nodes of enabled canvases sized, scaled and placed to cover their camera's viewport.
 * Enabling, a new camera or match, and FitAll lead to Fit, which takes the scale from ScaleFactor.
 * A nested canvas takes its scale and visibility from the outermost one and isn't fitted.
 */
#include "engine/ui/Canvas.h"

namespace
{
std::vector<Canvas*> active;
}

void Canvas::Describe(Description<Canvas>& is)
{
    is.Field("sorting", &Canvas::m_sortingLayer);
    is.Field("order", &Canvas::m_order);
    is.Field("camera", &Canvas::m_camera);
    is.Field("design", &Canvas::m_designSize);
    is.Field("match", &Canvas::m_match);
}
REGISTER_COMPONENT(Canvas);

void Canvas::Enabled()
{
    active.push_back(this);
    Fit();
}

void Canvas::Disabled() { std::erase(active, this); }
const std::vector<Canvas*>& Canvas::Active() { return active; }

bool Canvas::StartsAt(const Node& node)
{
    for (const auto& component : node.Components())
        if (component->IsEnabled() && dynamic_cast<Canvas*>(component.get())) return true;
    return false;
}

Canvas* Canvas::Above() const
{
    // Starts at the parent, or the search could find this canvas itself.
    const Node* parent = GetNode().Parent();
    return parent ? Around(*parent) : nullptr;
}

bool Canvas::IsSeenBy(const Camera& camera) const
{
    if (const Canvas* above = Above()) return above->IsSeenBy(camera);
    return m_camera ? m_camera == &camera : camera.Sees(GetNode().GetLayer());
}

Camera* Canvas::SeenBy() const
{
    for (Camera* camera : Camera::InOrder())
        if (IsSeenBy(*camera)) return camera;
    return nullptr;
}

void Canvas::SetCamera(Camera* camera)
{
    m_camera = camera;
    Fit();
}

void Canvas::SetMatch(float match)
{
    if (std::exchange(m_match, match) != match) Fit();
}

float Canvas::ScaleFactor() const
{
    if (const Canvas* above = Above()) return above->ScaleFactor();
    if (!m_camera) return 1;
    const Vec2 screen = m_camera->ScreenPart().Size();
    const float across = screen.x / m_designSize.x, down = screen.y / m_designSize.y;
    if (m_match < 0) return std::min(across, down);
    // In a squarer window than a tablet's, the sides would be cut off.
    constexpr float TabletShape = 4.0f / 3;
    // With a design of 1440 by 720 this is 1.5 * across, so at match 1 a screen of 1000 by 1000
    // gives 1.04 instead of 1.39, and the canvas stays 960 units wide.
    const float mostDown = across * m_designSize.x / m_designSize.y / TabletShape;
    // Blended as logarithms, so that ratios count evenly: 1 and 1.44 at 0.5 give 1.2.
    return std::exp2(Lerp(std::log2(across), std::log2(std::min(down, mostDown)), m_match));
}

void Canvas::Fit()
{
    if (!m_camera || Above()) return;
    Node& node = GetNode();
    const Vec2 size = m_camera->ScreenPart().Size() / ScaleFactor();
    node.SetSize(size);
    // Makes the height span twice the camera's size in world units.
    node.SetScale(2 * m_camera->size / size.y);
    node.SetPosition(m_camera->GetNode().Position().xy());
}

void Canvas::FitAll()
{
    for (Canvas* canvas : active) canvas->Fit();
}
