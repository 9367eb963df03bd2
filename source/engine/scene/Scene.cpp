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

Scene::Scene() : m_before(std::exchange(current, this)) { m_root.m_isActive = true; }

Scene::~Scene()
{
    m_root.DestroyChildren();
    BuryTheDead();
    if (!m_before) Wait::EndAll(); // what belongs to no node would else go on in the next game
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

    // All of the new scene is there before the first of it comes to life.
    const std::unique_ptr<Node> top = scene.Root().CopyLoose();
    const std::vector<Ref<Node>> added(top->m_children.begin(), top->m_children.end());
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
    for (m_untilFixedStep += Clock::Delta(); m_untilFixedStep >= Clock::FixedStep; m_untilFixedStep -= Clock::FixedStep)
        Tell(m_fixedUpdates);
    EventSystem::Process();
    StartNewOnes();
    Tell(m_updates);
    Wait::ResumeDue();
    Animator::AdvanceAll(Clock::Delta());
    Tween::AdvanceAll();
    // What was made in this frame is filled and placed before anybody sees it.
    StartNewOnes();
    Tell(m_lateUpdates);
    Canvas::FitAll();
    Layout::Run();
    TellResized();
    if (painter) Drawing::DrawScene(*painter);
    Wait::ResumeEndOfFrame();
    BuryTheDead();
}

void Scene::List(Component& component)
{
    if (!component.m_wasStarted) m_notStarted.push_back(&component);
    for (Listeners* listeners : {&m_fixedUpdates, &m_updates, &m_lateUpdates, &m_resizes})
    {
        if (!(component.m_wants & listeners->notice) || component.m_listed & listeners->notice) continue;
        component.m_listed |= listeners->notice;
        listeners->components.push_back(&component);
    }
}

void Scene::StartNewOnes()
{
    for (std::size_t i = 0; i < m_notStarted.size(); i++)
    {
        Component* component = m_notStarted[i];
        if (!component || component->m_wasStarted || !component->IsActive()) continue;
        component->m_wasStarted = true;
        component->Started();
    }
    m_notStarted.clear();
}

void Scene::Tell(Listeners& listeners)
{
    // Those who join during the walk are told from the next frame on; those who left fall out of the list here.
    auto& components = listeners.components;
    const std::size_t count = components.size();
    std::size_t kept = 0;
    for (std::size_t i = 0; i < count; i++)
    {
        const Ref<Component> held = components[i];
        Component* component = held;
        if (!component) continue;
        if (component->m_wasEnabled && component->m_wasStarted) (component->*listeners.tell)();
        if (!(component = held)) continue;
        if (component->m_wasEnabled && component->m_wants & listeners.notice)
            components[kept++] = held;
        else
            component->m_listed &= ~listeners.notice;
    }
    components.erase(components.begin() + static_cast<std::ptrdiff_t>(kept),
                     components.begin() + static_cast<std::ptrdiff_t>(count));
}

void Scene::TellResized()
{
    // The size is looked at here and not where it changes, so that a box that changes ten times is told of once.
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
        if (!component || component->m_sizeHeard == component->m_node->Size()) continue;
        component->m_sizeHeard = component->m_node->Size();
        component->RectResized();
    }
}

void Scene::TellDestroyed(Component& component)
{
    component.BeDisabled();
    if (std::exchange(component.m_wasCreated, false)) component.Destroyed();
}

void Scene::BuryTheDead()
{
    // Whoever hears of its end may destroy others, so hear all out before any memory goes.
    for (std::size_t i = 0, j = 0; i < m_deadNodes.size() || j < m_deadComponents.size();)
    {
        if (j < m_deadComponents.size())
            TellDestroyed(*m_deadComponents[j++]);
        else
            m_deadNodes[i++]->HearDestroyed();
    }
    m_deadComponents.clear();
    m_deadNodes.clear();
}

void Scene::AppPaused(bool paused)
{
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
    for (Component* component : FindAll<Component>())
        if (component->IsActive()) held.emplace_back(component);
    return held;
}
