#pragma once

#include "engine/scene/Node.h"

#include <vector>

// What handlers are told. Whoever has made use of an event may say so.
struct EventData
{
    bool isUsed = false;
};

enum class MoveDirection { Left, Up, Right, Down, None };

// The player steps from button to button with keys.
struct AxisEvent : EventData
{
    Vec2 move;
    MoveDirection direction = MoveDirection::None;
};

// One finger or mouse button, for as long as it is there.
struct PointerEvent : EventData
{
    int id = 0;
    Vec2 position, delta, pressPosition; // pixels of the screen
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
