#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/scene/Component.h"

// A component that turns touches, mouse and keys into events. One module is current at a time.
class InputModule : public Component
{
public:
    virtual void UpdateModule() {}
    virtual bool ShouldActivateModule() const { return IsActive(); }
    virtual void ActivateModule() {}
    virtual void DeactivateModule() {}
    virtual void Process() = 0;

    void Enabled() override;
    void Disabled() override;
};

// Hit testing and selection.
namespace EventSystem
{
// The topmost hit at a screen position: canvases first, then the world.
struct Hit
{
    Node* node = nullptr;
    bool isOnCanvas = false;
};
Hit HitAt(Vec2 screenPoint);

// Pixels that a pointer may move before it drags: more on a large screen, or a fingertip that rolls as it taps would drag.
float DragThreshold();

Node* Selected();
void Select(Node* node); // notifies the old and the new selection
inline bool sendsNavigation = true;
inline Ref<Node> firstSelected;

void Process();
InputModule* CurrentModule();
} // namespace EventSystem
