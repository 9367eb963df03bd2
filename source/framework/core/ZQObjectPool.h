#pragma once

#include "engine/scene/Node.h"

#include <vector>

// A pool of copies of one node, for list rows and markers that are created and removed often.
class ZQObjectPool
{
public:
    void Init(const Node* original) { m_original = original; }
    int Size() const { return static_cast<int>(m_spares.size()); }

    // The node that was put back last, still inactive, or a new copy. Null when there is no original.
    Node* Get();
    void Put(Node& node);

    // asleep
    void OnDestory(); // destroys the pooled nodes, not those in use

private:
    Ref<const Node> m_original;
    std::vector<Ref<Node>> m_spares;
};
