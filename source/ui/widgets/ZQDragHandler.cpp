/*
 * Compares the release point with the press point when a drag ends, and hands the direction of the
 * longer axis to the action.
 */
#include "ui/widgets/ZQDragHandler.h"

#include "engine/base/Format.h"
#include "engine/input/EventSystem.h"
#include "framework/core/ZQDebug.h"

void ZQDragHandler::Describe(Description<ZQDragHandler>& is) { is.Field("threshold", &ZQDragHandler::dragThreshold); }
REGISTER_COMPONENT(ZQDragHandler);

void ZQDragHandler::OnDrag(PointerEvent&) { ZQDebug::Log("ZQDragHandler--->on draging"); }

void ZQDragHandler::OnEndDrag(PointerEvent& event)
{
    using enum DragDirection;
    const Vec2 way = event.position - event.pressPosition;
    // The two thresholds add up: with 10 from the event system and 20 here, a way of 29 is
    // dropped.
    if (way.Length() < EventSystem::DragThreshold() + dragThreshold) return;
    // A tie counts as vertical.
    if (std::abs(way.x) > std::abs(way.y))
        m_currentDirection = way.x > 0 ? Right : Left;
    else
        m_currentDirection = way.y > 0 ? Up : Down;
    ZQDebug::Log(Format("拖拽方向：{0}", FieldValue<DragDirection>::Write(m_currentDirection)));
    OnDragDirectionDetected(m_currentDirection);
}
