#pragma once

#include "engine/input/PointerEvent.h"

// The interfaces that a component implements to receive input. An event goes to the node that was hit, or else to the
// nearest parent that handles its kind.

struct PointerMoveHandler
{
    virtual void OnPointerMove(PointerEvent&) = 0;
};
struct PointerEnterHandler
{
    virtual void OnPointerEnter(PointerEvent&) = 0;
};
struct PointerExitHandler
{
    virtual void OnPointerExit(PointerEvent&) = 0;
};
struct PointerDownHandler
{
    virtual void OnPointerDown(PointerEvent&) = 0;
};
struct PointerUpHandler
{
    virtual void OnPointerUp(PointerEvent&) = 0;
};
struct PointerClickHandler
{
    virtual void OnPointerClick(PointerEvent&) = 0;
};
struct PotentialDragHandler
{
    virtual void OnInitializePotentialDrag(PointerEvent&) = 0;
};
struct BeginDragHandler
{
    virtual void OnBeginDrag(PointerEvent&) = 0;
};
struct DragHandler
{
    virtual void OnDrag(PointerEvent&) = 0;
};
struct EndDragHandler
{
    virtual void OnEndDrag(PointerEvent&) = 0;
};
struct DropHandler
{
    virtual void OnDrop(PointerEvent&) = 0;
};
struct ScrollHandler
{
    virtual void OnScroll(PointerEvent&) = 0;
};
struct UpdateSelectedHandler
{
    virtual void OnUpdateSelected(EventData&) = 0;
};
struct SelectHandler
{
    virtual void OnSelect(EventData&) = 0;
};
struct DeselectHandler
{
    virtual void OnDeselect(EventData&) = 0;
};
struct MoveHandler
{
    virtual void OnMove(AxisEvent&) = 0;
};
struct SubmitHandler
{
    virtual void OnSubmit(EventData&) = 0;
};
struct CancelHandler
{
    virtual void OnCancel(EventData&) = 0;
};
