#pragma once

#include "engine/scene/Node.h"

#include <vector>

// Spare copies of one node, for rows and marks that come and go all the time.
class ZQObjectPool
{
public:
    void Init(const Node* original) { m_original = original; }
    int Size() const { return static_cast<int>(m_spares.size()); }

    // The spare that was put back last, still switched off, or a new copy; none when there is nothing to copy.
    Node* Get();
    void Put(Node& node);
    void OnDestory(); // the spares; what is in use stays

private:
    Ref<const Node> m_original;
    std::vector<Ref<Node>> m_spares;
};
