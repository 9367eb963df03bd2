/*
 * Draws a copy of one circle node at each finger and removes it shortly after the finger lifts.
 * Update follows the real touches by their id, while the SimTouch calls place a mark that belongs
 * to no touch. Both go through Mark to create it and through Fade to destroy it after a delay.
 */
#include "presentation/input/ZQDebugTouch.h"

#include "engine/base/Random.h"
#include "engine/drawing/Camera.h"
#include "engine/scene/Scene.h"
#include "engine/system/Settings.h"

void ZQDebugTouch::Describe(Description<ZQDebugTouch>& is) { is.Field("circle", &ZQDebugTouch::m_circle); }
REGISTER_COMPONENT(ZQDebugTouch);

void ZQDebugTouch::SetShown(bool shown)
{
    Settings::SetInt("ZQDebugTouch", shown);
    // Searches with Which::All, since the node to switch on may be inactive now.
    if (auto* marks = Scene::Current().Find<ZQDebugTouch>(Node::Which::All)) marks->GetNode().SetActive(shown);
}

void ZQDebugTouch::SimTouchScreenPosition(Vec2 screen)
{
    auto* marks = Scene::Current().Find<ZQDebugTouch>(Node::Which::All);
    if (!marks) return;
    marks->GetNode().SetActive(true);
    marks->SimTouch(screen);
}

void ZQDebugTouch::SimTouchWorldPosition(Vec2 world)
{
    constexpr int Thumb = 15; // pixels
    auto* marks = Scene::Current().Find<ZQDebugTouch>();
    const Camera* camera = marks ? marks->GetNode().Get<Camera>() : nullptr;
    if (!camera) return;
    const auto tremble = [] { return static_cast<float>(Random::Int(-Thumb, Thumb)); };
    marks->SimTouch(camera->ToScreen(world) + Vec2{tremble(), tremble()});
}

void ZQDebugTouch::SimTouch(Vec2 screen) { Fade(Mark("Touch 999", screen), 0.5f); }

Node* ZQDebugTouch::Mark(const std::string& name, Vec2 screen) const
{
    const Camera* camera = GetNode().Get<Camera>();
    if (!m_circle || !camera) return nullptr;
    Node& mark = m_circle->Copy();
    mark.SetName(name);
    mark.SetLayer(Layer::DebugTest);
    mark.SetPosition(Vec3{camera->ToWorld(screen)});
    mark.SetActive(true);
    return &mark;
}

Task<> ZQDebugTouch::Fade(Ref<Node> mark, float seconds)
{
    co_await Seconds(seconds);
    if (mark) mark->Destroy();
}

void ZQDebugTouch::Update()
{
    const Camera* camera = GetNode().Get<Camera>();
    for (const Input::Touch& touch : Input::Touches())
    {
        // Makes an empty entry for a touch whose start wasn't seen here; moves then skip it, and
        // Fade has nothing to destroy.
        Ref<Node>& mark = m_touches[touch.id];
        if (touch.phase == Input::Phase::Began) mark = Mark("Touch" + std::to_string(touch.id), touch.position);
        if (touch.phase == Input::Phase::Moved && mark && camera)
            mark->SetPosition(Vec3{camera->ToWorld(touch.position)});
        if (touch.phase != Input::Phase::Ended) continue;
        // Fade holds its own Ref, so the entry can go at once while the mark stays for 0.35 s. The
        // reference into the map is dead after the erase.
        Fade(mark, 0.35f);
        m_touches.erase(touch.id);
    }
}
