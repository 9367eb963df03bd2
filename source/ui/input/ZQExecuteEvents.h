#pragma once

#include "engine/input/Dispatch.h"

// Masks that must hear of every touch below them implement this one: it is delivered before the ordinary press.
struct ZQIPointerDownHandler
{
    virtual void OnPointerDown(PointerEvent& event) = 0;
};

// The events of the touch system by name, and how to raise them.
namespace ZQExecuteEvents
{
using Dispatch::Event;

inline constexpr Event pointerMoveHandler{&PointerMoveHandler::OnPointerMove};
inline constexpr Event pointerEnterHandler{&PointerEnterHandler::OnPointerEnter};
inline constexpr Event pointerExitHandler{&PointerExitHandler::OnPointerExit};
inline constexpr Event pointerDownHandler{&PointerDownHandler::OnPointerDown};
inline constexpr Event pointerUpHandler{&PointerUpHandler::OnPointerUp};
inline constexpr Event pointerClickHandler{&PointerClickHandler::OnPointerClick};
inline constexpr Event initializePotentialDrag{&PotentialDragHandler::OnInitializePotentialDrag};
inline constexpr Event beginDragHandler{&BeginDragHandler::OnBeginDrag};
inline constexpr Event dragHandler{&DragHandler::OnDrag};
inline constexpr Event endDragHandler{&EndDragHandler::OnEndDrag};
inline constexpr Event dropHandler{&DropHandler::OnDrop};
inline constexpr Event scrollHandler{&ScrollHandler::OnScroll};
inline constexpr Event updateSelectedHandler{&UpdateSelectedHandler::OnUpdateSelected};
inline constexpr Event selectHandler{&SelectHandler::OnSelect};
inline constexpr Event deselectHandler{&DeselectHandler::OnDeselect};
inline constexpr Event moveHandler{&MoveHandler::OnMove};
inline constexpr Event submitHandler{&SubmitHandler::OnSubmit};
inline constexpr Event cancelHandler{&CancelHandler::OnCancel};
inline constexpr Event zqPointerDownHandler{&ZQIPointerDownHandler::OnPointerDown};

using Dispatch::Execute;
template <class Handler, class Data>
Node* ExecuteHierarchy(Node* root, Data& data, Event<Handler, Data> event)
{
    return Dispatch::ExecuteUpwards(root, data, event);
}
template <class Handler>
Node* GetEventHandler(Node* root)
{
    return Dispatch::HandlerOf<Handler>(root);
}
template <class Handler>
bool CanHandleEvent(const Node* node)
{
    return Dispatch::IsHandledBy<Handler>(node);
}
} // namespace ZQExecuteEvents
