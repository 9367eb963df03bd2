#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"

// A scrolling view with inertia and elastic ends. The viewport is a node with a RectMask, the content a node below it.
class ScrollView : public Component,
                   public PotentialDragHandler,
                   public BeginDragHandler,
                   public DragHandler,
                   public EndDragHandler,
                   public ScrollHandler
{
public:
    static void Describe(Description<ScrollView>& is);

    bool isHorizontal = true, isVertical = true;
    bool hasInertia = true;
    float deceleration = 0.135f; // what is left of the speed after a second
    float wheelStep = 60;        // pixels for each notch of the mouse wheel
    float restStep = 0;          // it comes to rest at a multiple of so many pixels; 0: anywhere
    Action<Vec2> onValueChanged; // with the new normalised position

    Node* Content() const { return m_content; }
    Node* Viewport() const { return m_viewport ? m_viewport.Get() : &GetNode(); }
    // From 0 (left, bottom) to 1 (right, top).
    Vec2 NormalizedPosition() const;
    void SetNormalizedPosition(Vec2 position);
    void CenterOn(const Node& node); // a node in the content, as far as the content reaches
    Vec2 Velocity() const { return m_velocity; }
    void StopMovement() { m_velocity = {}; }
    bool IsDragging() const { return m_isDragging; }
    bool AcceptsInput() const { return IsActive() && m_content && (isHorizontal || isVertical); }

    void OnInitializePotentialDrag(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;
    void OnScroll(PointerEvent& event) override;
    void LateUpdate() override;
    void Disabled() override;

private:
    Rect ContentBox() const;               // in the viewport's space
    Vec2 Overshoot(Vec2 moved = {}) const; // how far it must move back to fill the viewport
    Vec2 ToViewport(Vec2 screenPoint) const;
    void MoveTo(Vec2 at);
    void FollowFinger(float seconds);
    void Glide(float seconds);

    Ref<Node> m_content, m_viewport;
    bool m_isDragging = false;
    int m_pointerId = 0; // of several fingers, the last one that began to drag
    Vec2 m_dragStart, m_contentStart;
    Vec2 m_velocity, m_lastAt, m_lastNotified{-1, -1};
};
