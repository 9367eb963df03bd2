/*
 * Keeps the tree of nodes, their active state and the destruction of subtrees. A node owns its
 * children through plain pointers, and SetParent goes through TakeFromParent and then PutInto,
 * which ends in RefreshActive. That compares the wanted state with m_isActive and calls the
 * components only when it changes. Callbacks may alter the tree, so activation walks over held
 * references and tests each before use. Destroying detaches the subtree first, makes references to
 * it read as none, and leaves the memory to the scene.
 */
#include "engine/scene/Node.h"

#include "engine/scene/Scene.h"

namespace
{
template <class T>
std::vector<Ref<T>> Hold(const std::vector<std::unique_ptr<T>>& parts)
{
    std::vector<Ref<T>> held;
    held.reserve(parts.size());
    for (const auto& part : parts) held.emplace_back(part.get());
    return held;
}
} // namespace

Node::Node(std::string name) : m_name(std::move(name)) {}

Node::~Node()
{
    // The node itself must already be out of its parent's list, since nothing here removes it.
    for (Node* child : m_children) delete child;
}

Node& Node::New(std::string name, Node* parent)
{
    auto* node = new Node(std::move(name));
    node->PutInto(parent ? *parent : Scene::Current().Root());
    return *node;
}

std::string Node::Path() const
{
    const Node* parent = Parent();
    return parent ? parent->Path() + "/" + m_name : m_name;
}

void Node::SetLayer(Layer layer, bool withChildren)
{
    m_layer = layer;
    if (!withChildren) return;
    for (Node* child : m_children) child->SetLayer(layer);
}

// ---- the tree

Node* Node::Parent() const { return Scene::IsRoot(m_parent) ? nullptr : m_parent; }

Node* Node::Child(std::string_view name) const
{
    for (Node* child : m_children)
        if (child->m_name == name) return child;
    return nullptr;
}

Node* Node::Find(std::string_view path) const
{
    const Node* node = this;
    // "a/b" steps to child a with "b" left, then to b with nothing left. A missing child makes
    // node null, which ends the loop and is the result.
    while (!path.empty() && node)
    {
        const std::size_t slash = path.find('/');
        node = node->Child(path.substr(0, slash));
        path = slash == path.npos ? std::string_view{} : path.substr(slash + 1);
    }
    return const_cast<Node*>(node);
}

bool Node::IsBelow(const Node& other) const
{
    for (const Node* node = this; node; node = node->m_parent)
        if (node == &other) return true;
    return false;
}

void Node::SetParent(Node* parent, Keep keep)
{
    Node& target = parent ? *parent : Scene::Current().Root();
    // Putting a node below itself would close a cycle that is cut off from the root.
    if (IsDestroyed() || target.IsBelow(*this)) return;

    const Vec3 position = Position();
    const Vec2 scale = WorldScale();
    const auto turn = [](const Affine& m) { return std::atan2(m.b, m.a) * 57.29578f; };
    const float angle = turn(ToWorld());
    TakeFromParent();
    PutInto(target);
    if (keep != Keep::WorldPlace) return;

    // Angles add up along the tree: to stay at 90 under a parent turned by 30, the node gets 60.
    SetRotation(angle - turn(target.ToWorld()));
    SetWorldScale(scale);
    SetPosition(position);
}

int Node::SiblingIndex() const
{
    if (!m_parent) return 0;
    const auto& siblings = m_parent->m_children;
    return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Node::SetSiblingIndex(int index)
{
    if (!m_parent) return;
    auto& siblings = m_parent->m_children;
    // Taken out first, so index counts among the others: in A, B, C, moving A to 1 gives B, A, C.
    // The clamp turns a larger index into the last place.
    std::erase(siblings, this);
    siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), this);
    m_parent->NotifyChildrenChanged();
}

void Node::TakeFromParent()
{
    // m_isActive is left alone, so a move between two active parents neither disables nor enables
    // the components.
    Node* parent = std::exchange(m_parent, nullptr);
    if (!parent) return;
    std::erase(parent->m_children, this);
    parent->NotifyChildrenChanged();
}

void Node::PutInto(Node& parent)
{
    m_parent = &parent;
    parent.m_children.push_back(this);
    Moved();
    for (const Ref<Component>& part : Hold(m_components))
        if (part) part->ParentChanged();
    parent.NotifyChildrenChanged();
    RefreshActive();
}

void Node::NotifyChildrenChanged()
{
    for (const auto& part : m_components) part->ChildrenChanged();
}

// ---- activation and destruction

void Node::SetActive(bool active)
{
    if (m_isActiveSelf == active) return;
    m_isActiveSelf = active;
    RefreshActive();
}

void Node::RefreshActive()
{
    // Comes out false without a parent, which keeps templates from running callbacks.
    const bool active = m_isActiveSelf && m_parent && m_parent->m_isActive;
    if (active == m_isActive || IsDestroyed()) return;
    m_isActive = active;

    // A callback may add, remove or toggle anything, this node included, so iterate over a snapshot.
    const std::vector<Ref<Component>> parts = Hold(m_components);
    if (active)
        for (const Ref<Component>& part : parts)
            if (part) part->EnsureCreated();
    for (const Ref<Component>& part : parts)
    {
        if (!part) continue;
        // m_isActive is read afresh, since a callback in this loop may have toggled the node.
        if (m_isActive)
            part->EnsureEnabled();
        else
            part->EnsureDisabled();
    }
    const std::vector<Ref<Node>> children(m_children.begin(), m_children.end());
    for (const Ref<Node>& child : children)
        if (child && child->m_parent == this) child->RefreshActive();
}

void Node::Adopt(std::unique_ptr<Component> component)
{
    // Held as a Ref, as EnsureCreated may lead to the component's destruction, and then it must
    // not be enabled.
    const Ref<Component> part = component.get();
    part->m_node = this;
    m_components.push_back(std::move(component));
    if (!m_isActive) return;
    part->EnsureCreated();
    if (part) part->EnsureEnabled();
}

void Node::Destroy()
{
    if (IsDestroyed()) return;
    TakeFromParent();
    InvalidateAllRefs();
    // The scene takes ownership, which needs a node made with new and no longer in a parent's
    // list.
    Scene::Current().DeferDelete(std::unique_ptr<Node>(this));
}

void Node::DestroyNow()
{
    if (IsDestroyed()) return;
    // The memory stays until the scene's next flush; m_wasNotifiedOfDestroy keeps that from
    // running the callbacks again.
    Destroy();
    RunDestroyCallbacks();
}

void Node::DestroyChildren()
{
    while (!m_children.empty()) m_children.back()->Destroy();
}

void Node::InvalidateAllRefs()
{
    InvalidateRefs();
    for (const Ref<Component>& part : Hold(m_components))
        if (part) part->InvalidateRefs();
    const std::vector<Ref<Node>> children(m_children.begin(), m_children.end());
    for (const Ref<Node>& child : children)
        if (child) child->InvalidateAllRefs();
}

void Node::RunDestroyCallbacks()
{
    if (m_wasNotifiedOfDestroy) return;
    m_wasNotifiedOfDestroy = true;
    InvalidateRefs(); // the same as for components
    for (const auto& part : m_components) Scene::NotifyDestroyed(*part);
    for (Node* child : m_children) child->RunDestroyCallbacks();
}
