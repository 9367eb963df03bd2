/*
 * Finds what lies under a screen point, keeps the selected node and picks the input module that
 * runs. HitAt tries the canvases of the cameras first and falls back on touch areas in the world.
 * Process drives a frame: it advances the input state before the modules read it, lets at most one
 * module take over, then runs the current one. Modules join and leave the list as they are enabled
 * and disabled.
 */
#include "engine/input/EventSystem.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/input/Dispatch.h"
#include "engine/input/Input.h"
#include "engine/input/TouchArea.h"
#include "engine/ui/Canvas.h"

#include <ranges>

namespace
{
std::vector<InputModule*> modules;
Ref<InputModule> current;
Ref<Node> selected;

// What was drawn last lies on top, so children come before their parent and later ones before earlier ones.
Node* TopmostBelow(Node& node, Vec2 point)
{
    // One enabled component that blocks the point rules out this node and all its children.
    for (const auto& component : node.Components())
        if (component->IsEnabled() && !component->LetsTouchIn(point)) return nullptr;
    for (Node* child : std::views::reverse(node.Children()))
        if (child->IsActive() && !Canvas::StartsAt(*child))
            if (Node* found = TopmostBelow(*child, point)) return found;
    for (const auto& component : node.Components())
        if (component->IsEnabled() && component->IsTouched(point)) return &node;
    return nullptr;
}

// A nested canvas can't be hit where its parents block touches.
bool IsReachable(const Canvas& canvas, Vec2 point)
{
    for (const Node* node = canvas.GetNode().Parent(); node; node = node->Parent())
        for (const auto& component : node->Components())
            if (component->IsEnabled() && !component->LetsTouchIn(point)) return false;
    return true;
}
} // namespace

void InputModule::Enabled() { modules.push_back(this); }
void InputModule::Disabled() { std::erase(modules, this); }

EventSystem::Hit EventSystem::HitAt(Vec2 screenPoint)
{
    const std::vector<Camera*> cameras = Camera::InOrder();
    std::vector<DrawItem> items;
    // The camera that is last in order is asked first. A canvas hit under any camera returns
    // before the world is tried at all.
    for (const Camera* camera : std::views::reverse(cameras))
    {
        if (!camera->ScreenPart().Contains(screenPoint)) continue;
        const Vec2 point = camera->ToWorld(screenPoint);
        Drawing::CollectCanvases(*camera, items);
        for (const DrawItem& item : std::views::reverse(items))
            if (IsReachable(*item.canvas, point))
                if (Node* node = TopmostBelow(item.canvas->GetNode(), point)) return {node, true};
    }
    for (const Camera* camera : std::views::reverse(cameras))
        if (const TouchArea* area = TouchArea::At(*camera, camera->ToWorld(screenPoint)))
            return {&area->GetNode(), false};
    return {};
}

float EventSystem::DragThreshold()
{
    constexpr float Pixels = 10, OfHeight = 720;
    // A screen 1440 pixels high gives 10 * 2 = 20; one 480 high stays at 10, since the factor
    // never falls below 1.
    return Pixels * std::max(1.0f, Screen::Size().y / OfHeight);
}

Node* EventSystem::Selected() { return selected; }

void EventSystem::Select(Node* node)
{
    if (selected == node) return;
    EventData data;
    // During OnDeselect, Selected still returns the old node; during OnSelect it returns the new
    // one.
    Dispatch::Execute(selected, data, Dispatch::Event{&DeselectHandler::OnDeselect});
    selected = node;
    Dispatch::Execute(selected, data, Dispatch::Event{&SelectHandler::OnSelect});
}

InputModule* EventSystem::CurrentModule() { return current; }

void EventSystem::Process()
{
    Input::NextFrame();
    for (InputModule* module : modules) module->UpdateModule();
    for (InputModule* module : modules)
    {
        // With no current module the first in the list is taken unasked; otherwise another must
        // ask for its turn.
        if (module == current.Get() || (current && !module->ShouldActivateModule())) continue;
        if (current) current->DeactivateModule();
        current = module;
        module->ActivateModule();
        break;
    }
    // A disabled module has left the list but can still be current, so its state is checked before
    // it runs.
    if (current && current->IsActive()) current->Process();
}
