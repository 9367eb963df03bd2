#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Ref.h"

class Drawing;
class Node;

// A behaviour of a node: an image, a button, a stove. A subclass overrides the callbacks that it needs; the scene stops
// calling the others.
class Component : public Object
{
public:
    ~Component() override;

    // Its node, valid until Destroyed has run.
    Node& GetNode() const { return *m_node; }

    bool IsEnabled() const { return m_isEnabled; }
    void SetEnabled(bool enabled);
    // Enabled, on an active node.
    bool IsActive() const;

    // References to it read as none at once; Disabled and Destroyed run at the end of the frame.
    void Destroy();

    // Created and Enabled run before Instantiate or Add returns if the node is active, else when it first becomes so.
    // Started runs once, before the first update, when callers have set their fields. Created and Started come to
    // disabled components too: Created with the node, Started once they are enabled.
    virtual void Created() {}
    virtual void Enabled() {}
    virtual void Started() {}
    virtual void FixedUpdate();
    virtual void Update();
    virtual void LateUpdate();
    virtual void Disabled() {}
    virtual void Destroyed() {}

    virtual void RectResized();
    virtual void ParentChanged() {}
    virtual void ChildrenChanged() {}

    virtual void AppPaused(bool paused) { (void)paused; }
    virtual void AppFocused(bool focused) { (void)focused; }
    virtual void AppQuits() {}

    // Drawn after its node's parents and before the node's children. What it changes of the drawing (opacity, clipping)
    // holds for those too.
    virtual void Draw(Drawing& drawing) { (void)drawing; }
    // Whether a touch at this world position hits it, and whether touches may reach its children.
    virtual bool IsTouched(Vec2 point) const;
    virtual bool LetsTouchIn(Vec2 point) const;

private:
    friend class Node;
    friend class Scene;

    enum Callback : unsigned char { Fixed = 1, Frame = 2, Late = 4, Resize = 8 };

    void EnsureCreated();
    void EnsureEnabled();
    void EnsureDisabled();

    Node* m_node = nullptr;
    bool m_isEnabled = true;
    bool m_wasCreated = false;
    bool m_wasEnabled = false; // Enabled has run, Disabled not yet
    bool m_wasStarted = false;
    unsigned char m_wants = Fixed | Frame | Late | Resize;
    unsigned char m_listed = 0; // in the scene's lists
    Vec2 m_notifiedSize;        // the size at the last RectResized
};
