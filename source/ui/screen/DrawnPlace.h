#pragma once

#include "engine/scene/Node.h"

#include <optional>

// What a node's template says of its place, its size and its scale, for a page that fits the node to the screen. In a window that has
// changed its shape, the page takes them back and measures anew.
class DrawnPlace
{
public:
    void Restore(Node& node) // the first time it finds them, and keeps them
    {
        if (!m_drawn) m_drawn = {node.At(), node.SizeDelta(), node.Scale()};
        node.SetAt(m_drawn->at);
        node.SetSizeDelta(m_drawn->sizeDelta);
        node.SetScale(m_drawn->scale);
    }

private:
    struct Place
    {
        Vec2 at, sizeDelta, scale;
    };
    std::optional<Place> m_drawn;
};
