// A node's transform: from its anchors in the parent's rectangle to world space.

#include "engine/scene/Node.h"

void Node::Moved()
{
    // The children of a dirty node are dirty already.
    if (!m_isPlaced) return;
    m_isPlaced = false;
    for (Node* child : m_children) child->Moved();
}

Vec2 Node::AnchorPoint() const
{
    if (!m_parent) return {};
    const Vec2 size = m_parent->Size();
    // Where the anchors differ, the pivot picks the point between them. With anchors from 0.25 to
    // 0.75, pivot 0 and a parent 200 wide around its middle, it is 0.25, hence 50 left of the
    // parent's pivot.
    const Vec2 anchor = m_anchors.min + (m_anchors.max - m_anchors.min) * m_pivot;
    return (anchor - m_parent->m_pivot) * size;
}

const Node::Placed& Node::Place() const
{
    if (m_isPlaced) return m_placed;

    const Placed parent = m_parent ? m_parent->Place() : Placed{};
    m_placed.size = (m_anchors.max - m_anchors.min) * parent.size + m_sizeDelta;
    m_placed.depth = parent.depth + m_depth;

    // In an orthographic view, a rotation about x or y only scales or mirrors.
    const Vec3 turn = m_rotation * RadiansPerDegree;
    const float sinX = std::sin(turn.x), cosX = std::cos(turn.x), sinY = std::sin(turn.y), cosY = std::cos(turn.y);
    const float sinZ = std::sin(turn.z), cosZ = std::cos(turn.z);
    const Affine tilt{cosY, 0, sinX * sinY, cosX, 0, 0};
    const Affine spin{cosZ * m_scale.x, sinZ * m_scale.x, -sinZ * m_scale.y, cosZ * m_scale.y, 0, 0};
    const Vec2 at = AnchorPoint() + m_at;
    // Read from right to left: a point is scaled and spun about z, tilted about x and then y,
    // moved, and taken to the world by the parent.
    m_placed.toWorld = parent.toWorld * Affine{1, 0, 0, 1, at.x, at.y} * tilt * spin;
    m_isPlaced = true;
    return m_placed;
}

Vec3 Node::LocalPosition() const { return {AnchorPoint() + m_at, m_depth}; }

void Node::SetLocalPosition(Vec3 position)
{
    SetAt(position.xy() - AnchorPoint());
    SetDepth(position.z);
}

Vec3 Node::Position() const
{
    const Placed& placed = Place();
    return {placed.toWorld.tx, placed.toWorld.ty, placed.depth};
}

void Node::SetPosition(Vec3 position)
{
    if (!m_parent) return SetLocalPosition(position);
    // Depths add up: world depth 5 under a parent at 3 is stored as 2.
    SetLocalPosition({m_parent->ToLocal(position.xy()), position.z - m_parent->Place().depth});
}

void Node::SetWorldScale(Vec2 scale)
{
    const Vec2 parent = m_parent ? m_parent->WorldScale() : Vec2{1, 1};
    // Under a parent shrunk to 0 no scale can reach the wanted one, so 0 stands in and avoids a
    // division by zero.
    SetScale({parent.x != 0 ? scale.x / parent.x : 0, parent.y != 0 ? scale.y / parent.y : 0});
}

void Node::SetSize(Vec2 size)
{
    // Undoes the sum in Place: a width of 100 between anchors 150 apart is a delta of -50.
    const Vec2 between = m_parent ? (m_anchors.max - m_anchors.min) * m_parent->Size() : Vec2{};
    SetSizeDelta(size - between);
}
