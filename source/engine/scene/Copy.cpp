// Cloning of nodes, which is also how templates are instantiated.

#include "engine/base/Log.h"
#include "engine/scene/ComponentClass.h"
#include "engine/scene/Scene.h"

// Makes the nodes and components but leaves the components' fields to CopyFields. The two passes
// are needed because a field may refer to a node that comes later in the tree and has no copy yet.
std::unique_ptr<Node> Node::CopyTree(Copies& copies) const
{
    auto copy = std::make_unique<Node>(m_name);
    copies.Add(*this, *copy);
    copy->m_layer = m_layer;
    copy->m_isActiveSelf = m_isActiveSelf;
    copy->m_at = m_at;
    copy->m_depth = m_depth;
    copy->m_rotation = m_rotation;
    copy->m_scale = m_scale;
    copy->m_anchors = m_anchors;
    copy->m_pivot = m_pivot;
    copy->m_sizeDelta = m_sizeDelta;

    for (const auto& component : m_components)
    {
        const ComponentClass* known = ComponentClass::Of(*component);
        if (!known)
        {
            Log::Error("A component of " + Path() + " was left out of its copy: it isn't registered");
            continue;
        }
        // The copy has no parent and so isn't active; Adopt therefore runs no callbacks before the
        // fields are filled in.
        copy->Adopt(known->make());
        copy->m_components.back()->m_isEnabled = component->m_isEnabled;
        copies.Add(*component, *copy->m_components.back());
    }
    for (const Node* child : m_children)
    {
        copy->m_children.push_back(child->CopyTree(copies).release());
        copy->m_children.back()->m_parent = copy.get();
    }
    return copy;
}

void Node::CopyFields(const Copies& copies) const
{
    for (const auto& component : m_components)
    {
        Component* copy = copies.Of(component.get());
        // Copies gives back the original where there is no copy, which marks a component that
        // CopyTree left out. It must be skipped before the null from ComponentClass::Of would be
        // used.
        if (copy == component.get()) continue;
        for (const ComponentClass::Field& field : ComponentClass::Of(*component)->fields)
            field.copy(*component, *copy, copies);
    }
    for (const Node* child : m_children) child->CopyFields(copies);
}

std::unique_ptr<Node> Node::CopyLoose() const
{
    Copies copies;
    std::unique_ptr<Node> copy = CopyTree(copies);
    CopyFields(copies);
    return copy;
}

Node& Node::Copy(Node* parent) const
{
    Node* copy = CopyLoose().release();
    copy->m_name += "(Clone)";
    // Only now, with all fields copied, does the clone join a parent, which can run its callbacks.
    copy->PutInto(parent ? *parent : Scene::Current().Root());
    return *copy;
}
