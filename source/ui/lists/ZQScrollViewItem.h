#pragma once

#include "engine/scene/Node.h"
#include "framework/core/ZQObjectPool.h"

#include <memory>

// The layout of a ZQScrollView's items, and where their nodes come from. Neighbours that share one form a grid.
class ZQScrollViewItemConfig
{
public:
    int CellCount = 1;       // in a row
    int Top = 5, Bottom = 5; // the space around the grid
    int Width = 0, Height = 0;

    void SetObjectPool(std::shared_ptr<ZQObjectPool> pool) { m_ObjectPool = std::move(pool); }
    Node* GetObject() { return m_ObjectPool ? m_ObjectPool->Get() : nullptr; }
    void PutObject(Node& object);

private:
    std::shared_ptr<ZQObjectPool> m_ObjectPool;
};

// An entry of a ZQScrollView: plain data, linked to a pooled node only while it is in view. A screen's subclass binds
// the node in SetLinkedObject and fills it in UpdateLinkedObject, each after its base.
class ZQScrollViewItem
{
public:
    virtual ~ZQScrollViewItem() = default;

    std::shared_ptr<ZQScrollViewItemConfig> Cfg;
    float x = 0, y = 0; // the cell's centre, from the middle of the content's upper edge
    int width = 0, height = 0;

    Node* LinkedObject() const { return m_LinkedObject; }
    virtual void SetLinkedObject(Node* object) { m_LinkedObject = object; }
    virtual void UpdateLinkedObject();
    // With half a cell to spare on each side.
    virtual bool IsVisiableY(float top, float bottom) const;
    virtual Node* GetLinkedObject() { return Cfg ? Cfg->GetObject() : nullptr; }
    virtual void PutLinkedObject();

    // asleep
    virtual bool IsVisiableX(float left, float right) const;

private:
    Ref<Node> m_LinkedObject;
};
