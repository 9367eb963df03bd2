/*
 * Builds a node's path of names, and removes or switches its children. Both loops over children
 * walk a snapshot of Refs and test each one before use.
 */
#include "framework/scene/ZQGameObjectExtensions.h"

#include <ranges>

namespace
{
// A snapshot, because activating or deactivating one child may destroy others.
std::vector<Ref<Node>> SnapshotChildren(const Node& node) { return {node.Children().begin(), node.Children().end()}; }
} // namespace

std::string ZQGameObjectExtensions::GetRoute(const Node& node, std::string_view splitter)
{
    // Recurses up to the topmost node: "c" below "b" below "a" gives "a/b/c", and a node without a
    // parent gives just its name.
    return node.Parent() ? GetRoute(*node.Parent(), splitter).append(splitter) + node.Name() : node.Name();
}

void ZQGameObjectExtensions::RemoveChildren(Node& node, std::string_view skipChildName, RemoveOptions options)
{
    const std::vector<Ref<Node>> children = SnapshotChildren(node);
    for (const Ref<Node>& child : std::views::reverse(children))
    {
        if (!child || (!skipChildName.empty() && child->Name() == skipChildName)) continue;
        child->SetActive(false);
        // Tested again, because deactivating the child may have destroyed it.
        if (child) options.destroyImmediate ? child->DestroyNow() : child->Destroy();
    }
}

void ZQGameObjectExtensions::SetAllChildrenActive(Node& node, bool active)
{
    for (const Ref<Node>& child : SnapshotChildren(node))
        if (child) child->SetActive(active);
}
