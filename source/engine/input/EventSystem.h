#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/scene/Component.h"

// Who turns fingers, mouse and keys into events; a component of the scene. One of them is at work at a time.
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

// Knows what lies under a finger, and what is selected.
namespace EventSystem
{
// The topmost thing at a point of the screen: on canvases first, then what stands in the world.
struct Hit
{
    Node* node = nullptr;
    bool isOnCanvas = false;
};
Hit HitAt(Vec2 screenPoint);

constexpr float DragThreshold = 10; // pixels that a finger may tremble before it drags

Node* Selected();
void Select(Node* node); // tells the old and the new one
inline bool sendsNavigation = true;
inline Ref<Node> firstSelected;

void Process();
InputModule* CurrentModule();
} // namespace EventSystem
