#pragma once

#include "engine/scene/Node.h"

// A lazy lookup of the first component of a type below a node, inactive ones included. A miss is cached too.
template <class T>
class ZQ_MonoComponentCore
{
public:
    explicit ZQ_MonoComponentCore(const Component& owner) : m_owner(owner) {}

    T* Get() const
    {
        if (!std::exchange(m_Init, true)) _Component = m_owner.GetNode().template GetBelow<T>(Node::Which::All);
        return _Component;
    }

private:
    const Component& m_owner;
    mutable bool m_Init = false;
    mutable Ref<T> _Component;
};
