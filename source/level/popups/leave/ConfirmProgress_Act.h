#pragma once

#include "engine/scene/Component.h"
#include "ui/binding/Binder.h"

// The base of the panels that picture an event's progress at stake. It sits on the root of the panel's template, which
// brings its own sprites and fits into 620 × 165. KitSamples/Prefab/lost_progress.prefab is one to copy.
class ConfirmProgress_Act : public Component, public ZQUIObject
{
public:
    void Bind(Binder&) override {}
    // Binds the nodes. A panel overrides it to fill itself, and calls this first.
    virtual void Init() { BindNodeAndEvent(*this, GetNode()); }

    void Update() override;

protected:
    virtual void OnUpdateDialog(float /*seconds*/) {} // at most twenty times a second

private:
    static constexpr float TickSeconds = 0.05f;
    float m_UpdateTick = TickSeconds;
};
