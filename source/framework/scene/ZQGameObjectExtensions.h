#pragma once

#include "engine/drawing/Camera.h"
#include "framework/scene/ZQGameObject.h"

#include <string_view>

// Shortcuts for a node's components, children and layers.
namespace ZQGameObjectExtensions
{
// ---- finding

// There is only one scene at a time, so these need no node to name it.
using ZQGameObject::GetComponentInScene;
using ZQGameObject::GetComponentsInScene;

// The names from the topmost ancestor down to the node.
std::string GetRoute(const Node& node, std::string_view splitter = "/");

// ---- children

struct RemoveOptions
{
    bool destroyImmediate = true; // else their components get Destroyed at the end of the frame
};
// Deactivates and destroys all children but those named `skipChildName`, the last one first.
void RemoveChildren(Node& node, std::string_view skipChildName = {}, RemoveOptions options = {});

// asleep
Camera* GetCurrentSceneCamera(); // the main camera, else the first active one
template <class T>
T& GetOrAddComponent(Node& node)
{
    return node.GetOrAdd<T>();
}
template <class T>
T& GetOrCreateComponent(Node& node)
{
    return node.GetOrAdd<T>();
}
// Inactive descendants included.
template <class T>
T* GetComponentOrInChindren(const Node& node)
{
    return node.GetBelow<T>(Node::Which::All);
}
// Paths are "a/b/c". Null when the node or the component is missing.
inline Node* FindGameObjectByPathInChild(const Node& node, std::string_view path) { return node.Find(path); }
template <class T>
T* FindComponentByPathInChild(const Node& node, std::string_view path)
{
    const Node* found = node.Find(path);
    return found ? found->Get<T>() : nullptr;
}
void SetAllChildrenActive(Node& node, bool active);
// The node itself and all its descendants.
inline void SetAllChildrenLayer(Node& node, Layer layer) { node.SetLayer(layer); }
inline void SetAllChildrenUILayer(Node& node) { node.SetLayer(Layer::UI); }
inline void SetAllChildrenMapLayer(Node& node) { node.SetLayer(Layer::Map); }
} // namespace ZQGameObjectExtensions
