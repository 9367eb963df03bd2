/*
 * Runs a scene: its root node, its frames and the delivery of callbacks. Frame calls the stages in
 * a fixed order, from fixed updates and input through updates and layout to drawing, and frees
 * what was destroyed at the very end. List enters components into the lists that Notify walks,
 * where m_wants and m_wasEnabled decide who stays. Scenes nest through m_before, so they must end
 * in the reverse order of their making.
 */
#include "engine/scene/Scene.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/drawing/Drawing.h"
#include "engine/input/EventSystem.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "engine/time/Task.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"

#include <cassert>

namespace
{
Scene* current = nullptr;
}

// The root has no parent to take its activity from, so it is switched on by hand.
Scene::Scene() : m_before(std::exchange(current, this)) { m_root.m_isActive = true; }

Scene::~Scene()
{
    // Done while this scene is still the current one, as Destroy hands its nodes to
    // Scene::Current().
    m_root.DestroyChildren();
    FlushDestroyed();
    if (!m_before) Wait::EndAll(); // else tasks without an owner would run on into the next game
    current = m_before;
}

Scene& Scene::Current()
{
    assert(current && "nothing exists outside a scene");
    return *current;
}

bool Scene::IsRoot(const Node* node) { return current && node == &current->m_root; }

void Scene::Change(std::string name, const Template& scene)
{
    const std::vector<Node*> roots = m_root.Children();
    for (Node* node : roots)
        if (!node->m_survives) node->Destroy();
    m_name = std::move(name);

    // The whole new scene exists before its first callback runs.
    const std::unique_ptr<Node> top = scene.Root().CopyLoose();
    const std::vector<Ref<Node>> added(top->m_children.begin(), top->m_children.end());
    // With the root off, SetParent adds the new nodes without activating them. Nodes that survive
    // keep their state, as only the added ones are refreshed below.
    m_root.m_isActive = false;
    while (!top->m_children.empty()) top->m_children.front()->SetParent(nullptr);
    m_root.m_isActive = true;
    for (const Ref<Node>& node : added)
        if (node) node->RefreshActive();
}

void Scene::Frame(double realSeconds, Painter* painter)
{
    Clock::Advance(realSeconds);

    StartNewOnes();
    // The remainder carries over: with a step of 0.02 and 0.05 gathered, this runs twice and
    // leaves 0.01.
    for (m_untilFixedStep += Clock::Delta(); m_untilFixedStep >= Clock::FixedStep; m_untilFixedStep -= Clock::FixedStep)
        Notify(m_fixedUpdates);
    EventSystem::Process();
    // Fixed updates and input may have created components, which must be started first, as Notify
    // calls only those that were.
    StartNewOnes();
    Notify(m_updates);
    Wait::ResumeDue();
    Animator::AdvanceAll();
    Tween::AdvanceAll();
    // What was created in this frame is started and laid out before it is drawn.
    StartNewOnes();
    Notify(m_lateUpdates);
    Canvas::FitAll();
    Layout::Run();
    NotifyResized();
    if (painter) Drawing::DrawScene(*painter);
    Wait::ResumeEndOfFrame();
    FlushDestroyed();
}

void Scene::List(Component& component)
{
    if (!component.m_wasStarted) m_notStarted.push_back(&component);
    for (Listeners* listeners : {&m_fixedUpdates, &m_updates, &m_lateUpdates, &m_resizes})
    {
        // The bit in m_listed lasts until the list drops the component, so listing it again can't
        // enter it twice.
        if (!(component.m_wants & listeners->callback) || component.m_listed & listeners->callback) continue;
        component.m_listed |= listeners->callback;
        listeners->components.push_back(&component);
    }
}

void Scene::StartNewOnes()
{
    // By index, since Started may append to the list; what it adds is started in the same pass.
    // Inactive ones are dropped with the clear and need another List.
    for (std::size_t i = 0; i < m_notStarted.size(); i++)
    {
        Component* component = m_notStarted[i];
        if (!component || component->m_wasStarted || !component->IsActive()) continue;
        component->m_wasStarted = true;
        component->Started();
    }
    m_notStarted.clear();
}

void Scene::Notify(Listeners& listeners)
{
    // Components added during the loop run from the next frame on; removed ones are dropped here.
    auto& components = listeners.components;
    const std::size_t count = components.size();
    std::size_t kept = 0;
    for (std::size_t i = 0; i < count; i++)
    {
        const Ref<Component> held = components[i];
        Component* component = held;
        if (!component) continue;
        if (component->m_wasEnabled && component->m_wasStarted) (component->*listeners.method)();
        if (!(component = held)) continue;
        if (component->m_wasEnabled && component->m_wants & listeners.callback)
            components[kept++] = held;
        else
            component->m_listed &= ~listeners.callback;
    }
    // Of 5 components with 2 dropped and 1 added meanwhile, kept is 3 and count 5: places 3 and 4
    // go, and the new one moves up from 5 to 3.
    components.erase(components.begin() + static_cast<std::ptrdiff_t>(kept),
                     components.begin() + static_cast<std::ptrdiff_t>(count));
}

void Scene::NotifyResized()
{
    // Polled here, so that ten changes of size in one frame cause one callback.
    auto& components = m_resizes.components;
    std::erase_if(components, [](const Ref<Component>& held) {
        Component* component = held;
        if (!component) return true;
        if (component->m_wasEnabled && component->m_wants & Component::Resize) return false;
        component->m_listed &= ~Component::Resize;
        return true;
    });
    for (std::size_t i = 0; i < components.size(); i++)
    {
        Component* component = components[i];
        if (!component || component->m_notifiedSize == component->m_node->Size()) continue;
        component->m_notifiedSize = component->m_node->Size();
        component->RectResized();
    }
}

void Scene::NotifyDestroyed(Component& component)
{
    component.InvalidateRefs(); // it may have come to its node after that was destroyed
    // Disabling comes before Destroyed, and a component that was never created gets no Destroyed.
    component.EnsureDisabled();
    if (std::exchange(component.m_wasCreated, false)) component.Destroyed();
}

void Scene::FlushDestroyed()
{
    // A Destroyed callback may destroy more, so run all callbacks before any memory is freed.
    for (std::size_t i = 0, j = 0; i < m_deadNodes.size() || j < m_deadComponents.size();)
    {
        // Both lists may grow during the loop. Components go first, so those added by a node's
        // callbacks are handled before the next node.
        if (j < m_deadComponents.size())
            NotifyDestroyed(*m_deadComponents[j++]);
        else
            m_deadNodes[i++]->RunDestroyCallbacks();
    }
    m_deadComponents.clear();
    m_deadNodes.clear();
}

void Scene::AppPaused(bool paused)
{
    m_isAppPaused = paused;
    for (const Ref<Component>& component : HoldActive())
        if (component) component->AppPaused(paused);
}

void Scene::AppFocused(bool focused)
{
    for (const Ref<Component>& component : HoldActive())
        if (component) component->AppFocused(focused);
}

void Scene::AppQuits()
{
    for (const Ref<Component>& component : HoldActive())
        if (component) component->AppQuits();
}

std::vector<Ref<Component>> Scene::HoldActive() const
{
    std::vector<Ref<Component>> held;
    // Held as references, since one callback may destroy a component further on.
    for (Component* component : FindAll<Component>())
        if (component->IsActive()) held.emplace_back(component);
    return held;
}
