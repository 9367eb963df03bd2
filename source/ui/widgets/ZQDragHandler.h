#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"

enum class DragDirection { None, Up, Down, Left, Right };
constexpr std::string_view NamesOf(DragDirection) { return "None Up Down Left Right"; }

// Reports the direction of a swipe over its node, when the finger lifts.
class ZQDragHandler final : public Component, public BeginDragHandler, public DragHandler, public EndDragHandler
{
public:
    static void Describe(Description<ZQDragHandler>& is);

    float dragThreshold = 20; // screen pixels, beyond those that begin a drag; a shorter swipe isn't reported
    Action<DragDirection> OnDragDirectionDetected;

    void OnBeginDrag(PointerEvent&) override { m_currentDirection = DragDirection::None; }
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;

    // asleep
    DragDirection CurrentDirection() const { return m_currentDirection; }

private:
    DragDirection m_currentDirection = DragDirection::None;
};
