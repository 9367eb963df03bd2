#pragma once

#include "engine/scene/Node.h"

#include <string_view>

namespace ZQGameObjectExtensions
{
// The component of a node at "a/b/c" below; none where the node or the component is missing.
template <class T>
T* FindComponentByPathInChild(const Node& node, std::string_view path)
{
    const Node* found = node.Find(path);
    return found ? found->Get<T>() : nullptr;
}

// Destroys the children, but those named `skipChildName`. They are switched off first, so that they see it coming.
void RemoveChildren(Node& node, std::string_view skipChildName = {});
void SetAllChildrenActive(Node& node, bool active);
inline void SetAllChildrenUILayer(Node& node) { node.SetLayer(Layer::UI); } // the node itself too
} // namespace ZQGameObjectExtensions
