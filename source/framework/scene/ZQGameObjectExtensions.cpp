#include "framework/scene/ZQGameObjectExtensions.h"

namespace
{
// Whoever is switched off or on may take others away.
std::vector<Ref<Node>> HoldChildren(const Node& node) { return {node.Children().begin(), node.Children().end()}; }
} // namespace

void ZQGameObjectExtensions::RemoveChildren(Node& node, std::string_view skipChildName)
{
    const std::vector<Ref<Node>> children = HoldChildren(node);
    for (auto child = children.rbegin(); child != children.rend(); ++child)
    {
        if (!*child || (!skipChildName.empty() && (*child)->Name() == skipChildName)) continue;
        (*child)->SetActive(false);
        if (*child) (*child)->Destroy();
    }
}

void ZQGameObjectExtensions::SetAllChildrenActive(Node& node, bool active)
{
    for (const Ref<Node>& child : HoldChildren(node))
        if (child) child->SetActive(active);
}
