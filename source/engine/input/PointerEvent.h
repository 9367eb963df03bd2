#pragma once

#include "engine/scene/Node.h"

#include <vector>

// The base of what handlers receive. A handler may mark the event as used.
struct EventData
{
    bool isUsed = false;
};

enum class MoveDirection { Left, Up, Right, Down, None };

// Keyboard navigation between buttons.
struct AxisEvent : EventData
{
    Vec2 move;
    MoveDirection direction = MoveDirection::None;
};

// The state of one finger or mouse button.
struct PointerEvent : EventData
{
    int id = 0;
    Vec2 position, delta, pressPosition; // screen pixels
    Vec2 scrollDelta;
    bool isPressedNow = false, isReleasedNow = false;

    Ref<Node> hit;                  // the topmost thing under it
    Ref<Node> pressHit;             // the same, when it was pressed
    Ref<Node> entered;              // what it hovers over
    std::vector<Ref<Node>> hovered; // with all parents
    Ref<Node> rawPress, clickTarget, dragTarget;

    bool isEligibleForClick = false;
    bool usesDragThreshold = true;
    bool isDragging = false;
    int clickCount = 0;
    double clickTime = 0;

    Node* PressTarget() const { return m_press; }
    Node* LastPressTarget() const { return m_lastPress; }
    void SetPressTarget(Node* node)
    {
        if (m_press == node) return;
        m_lastPress = m_press;
        m_press = node;
    }
    bool IsMoving() const { return delta.LengthSquared() > 0; }

private:
    Ref<Node> m_press, m_lastPress;
};
