/*
 * Marks touches with copies of one template node. Update follows the real touches from Began to
 * Ended, while the static calls look up the overlay in the current scene and let SimTouch mark a
 * point of their choosing. Both ways pass through CreateMarker, which needs the template and a
 * camera, and leave the removal to DestroyLater.
 */
#include "asleep/screens/ZQDebugTouch.h"

#include "engine/base/Random.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/system/Settings.h"

void ZQDebugTouch::Describe(Description<ZQDebugTouch>& is) { is.Field("circle", &ZQDebugTouch::m_circle); }
REGISTER_COMPONENT(ZQDebugTouch);

void ZQDebugTouch::SetShown(bool shown)
{
    Settings::SetInt("ZQDebugTouch", shown);
    if (auto* overlay = Scene::Current().Find<ZQDebugTouch>(Node::Which::All)) overlay->GetNode().SetActive(shown);
}

void ZQDebugTouch::SimTouchScreenPosition(Vec2 screen)
{
    // The search has to reach an inactive overlay too, since the next steps switch it on.
    auto* overlay = Scene::Current().Find<ZQDebugTouch>(Node::Which::All);
    if (!overlay) return;
    overlay->GetNode().SetActive(true);
    overlay->SimTouch(screen, Scatter::None);
}

void ZQDebugTouch::SimTouchWorldPosition(Vec2 world)
{
    auto* overlay = Scene::Current().Find<ZQDebugTouch>();
    const Camera* camera = overlay ? overlay->GetNode().Get<Camera>() : nullptr;
    if (camera) overlay->SimTouch(camera->ToScreen(world), Scatter::Random);
}

void ZQDebugTouch::SimTouch(Vec2 screen, Scatter scatter)
{
    constexpr int MaxOffset = 15; // pixels
    const auto offset = [] { return static_cast<float>(Random::visuals.Int(-MaxOffset, MaxOffset)); };
    // Each axis gets its own offset: a touch at 100, 200 lands between 85 and 115 across and
    // between 185 and 215 up.
    if (scatter == Scatter::Random) screen += Vec2{offset(), offset()};
    DestroyLater(CreateMarker("Touch 999", screen), 0.5f);
}

Node* ZQDebugTouch::CreateMarker(const std::string& name, Vec2 screen) const
{
    const Camera* camera = GetNode().Get<Camera>();
    // Callers must expect null; Update and DestroyLater both test the marker before they use it.
    if (!m_circle || !camera) return nullptr;
    Node& marker = m_circle->Copy();
    marker.SetName(name);
    marker.SetLayer(Layer::DebugTest);
    marker.SetPosition(Vec3{camera->ToWorld(screen)});
    marker.SetActive(true);
    return &marker;
}

Task<> ZQDebugTouch::DestroyLater(Ref<Node> marker, float seconds)
{
    co_await Seconds(seconds);
    if (marker) marker->Destroy();
}

void ZQDebugTouch::Update()
{
    const Camera* camera = GetNode().Get<Camera>();
    for (const Input::Touch& touch : Input::Touches())
    {
        // A touch whose Began was not seen gets an empty entry here, so its moves are skipped.
        Ref<Node>& marker = m_touches[touch.id];
        if (touch.phase == Input::Phase::Began)
            marker = CreateMarker("Touch" + std::to_string(touch.id), touch.position);
        if (touch.phase == Input::Phase::Moved && marker && camera)
            marker->SetPosition(Vec3{camera->ToWorld(touch.position)});
        if (touch.phase != Input::Phase::Ended) continue;
        DestroyLater(marker, 0.35f);
        // The erase comes last, because marker refers into this map entry; DestroyLater already
        // holds a Ref of its own.
        m_touches.erase(touch.id);
    }
}
