/*
 * Hands out spare nodes, last in first out, and copies the original only when no living spare is
 * left.
 */
#include "framework/core/ZQObjectPool.h"

Node* ZQObjectPool::Get()
{
    while (!m_spares.empty())
    {
        const Ref<Node> spare = m_spares.back();
        m_spares.pop_back();
        if (spare) return spare; // else it was destroyed with its parent
    }
    return m_original ? &m_original->Copy() : nullptr;
}

void ZQObjectPool::Put(Node& node)
{
    node.SetActive(false);
    m_spares.emplace_back(&node);
}
