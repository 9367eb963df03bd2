#pragma once

#include "engine/scene/Node.h"

#include <array>
#include <memory>
#include <string>
#include <vector>

class Painter;
class Template;

// The scene graph and its frame loop. There is one scene at a time.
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

    // Destroys every root that isn't marked to survive, and instantiates the template's children.
    void Change(std::string name, const Template& scene);

    // One frame, in this order: fixed steps, input, updates, due tasks, animations, late updates, layout, drawing,
    // end-of-frame tasks, destruction.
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

    // The app's life-cycle events, sent to all active components.
    void AppPaused(bool paused);
    bool IsAppPaused() const { return m_isAppPaused; } // for what has only come since
    void AppFocused(bool focused);
    void AppQuits();

private:
    friend class Node;
    friend class Component;

    // The subscribers of one per-frame callback, in the order of their activation.
    struct Listeners
    {
        Component::Callback callback;
        void (Component::*method)();
        std::vector<Ref<Component>> components;
    };

    void List(Component& component);
    void StartNewOnes();
    void Notify(Listeners& listeners);
    void NotifyResized();
    void DeferDelete(std::unique_ptr<Node> node) { m_deadNodes.push_back(std::move(node)); }
    void DeferDelete(std::unique_ptr<Component> component) { m_deadComponents.push_back(std::move(component)); }
    void FlushDestroyed();
    static void NotifyDestroyed(Component& component);
    std::vector<Ref<Component>> HoldActive() const;

    bool m_isAppPaused = false;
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
