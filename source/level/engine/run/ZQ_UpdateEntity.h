#pragma once

#include "engine/scene/Component.h"
#include "ui/binding/ZQUIObject.h"

// A widget that the ZQ_UpdateEntityManager above it updates, also while its own node is inactive: an offer's icon that
// hides and shows itself. Overrides call the base.
class ZQ_UpdateEntity : public Component, public ZQUIObject
{
public:
    virtual void Init() { BindNodeAndEvent(*this, GetNode()); }
    virtual void OnUpdate() {}
};

// Initialises all entities below its node, and updates them each frame in tree order.
class ZQ_UpdateEntityManager final : public Component
{
public:
    void Started() override;
    void Update() override;

private:
    std::vector<Ref<ZQ_UpdateEntity>> m_UpdateEntityList;
};
