#pragma once

#include "engine/scene/Node.h"

#include <array>
#include <memory>
#include <string>
#include <vector>

class Painter;
class Template;

// All that exists right now, and the frame that moves it. There is one scene at a time.
class Scene
{
public:
    Scene();
    ~Scene();
    Scene(const Scene&) = delete;
    Scene& operator=(const Scene&) = delete;

    static Scene& Current();
    static bool IsRoot(const Node* node);

    Node& Root() { return m_root; }
    const std::string& Name() const { return m_name; }

    // Destroys all that isn't marked to survive, and puts what lies in the template in its place.
    void Change(std::string name, const Template& scene);

    // One frame, in this order: fixed steps, fingers, updates, due tasks, animations, late updates, layout, drawing, ends
    // of frame, and at last what was destroyed.
    void Frame(double realSeconds, Painter* painter = nullptr);

    template <class T>
    T* Find(Node::Which which = Node::Which::Active) const
    {
        return m_root.GetBelow<T>(which);
    }
    template <class T>
    std::vector<T*> FindAll(Node::Which which = Node::Which::Active) const
    {
        return m_root.AllBelow<T>(which);
    }

    // The phone's notices, for everyone who is active.
    void AppPaused(bool paused);
    void AppFocused(bool focused);
    void AppQuits();

private:
    friend class Node;
    friend class Component;

    // Components that want to hear of something each frame, in the order in which they became active.
    struct Listeners
    {
        Component::Notice notice;
        void (Component::*tell)();
        std::vector<Ref<Component>> components;
    };

    void List(Component& component);
    void StartNewOnes();
    void Tell(Listeners& listeners);
    void TellResized();
    void Bury(std::unique_ptr<Node> node) { m_deadNodes.push_back(std::move(node)); }
    void Bury(std::unique_ptr<Component> component) { m_deadComponents.push_back(std::move(component)); }
    void BuryTheDead();
    static void TellDestroyed(Component& component);
    std::vector<Ref<Component>> HoldActive() const;

    Node m_root{""};
    std::string m_name;
    double m_untilFixedStep = 0;
    std::vector<Ref<Component>> m_notStarted;
    Listeners m_fixedUpdates{Component::Fixed, &Component::FixedUpdate, {}};
    Listeners m_updates{Component::Frame, &Component::Update, {}};
    Listeners m_lateUpdates{Component::Late, &Component::LateUpdate, {}};
    Listeners m_resizes{Component::Resize, &Component::RectResized, {}};
    std::vector<std::unique_ptr<Node>> m_deadNodes;
    std::vector<std::unique_ptr<Component>> m_deadComponents;
    Scene* m_before;
};
