#pragma once

#include "engine/input/Dispatch.h"

#include <vector>

// Delivered before the ordinary pointer-down, so that a touch mask also gets presses that a button below it handles.
struct ZQIPointerDownHandler
{
    virtual void OnPointerDown(PointerEvent& event) = 0;
};

// The input events by name, and the functions that dispatch them.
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

using Dispatch::CanHandleEvent;
using Dispatch::Execute;
using Dispatch::ExecuteHierarchy;
using Dispatch::GetEventHandler;

// asleep
// Appends the node's active handlers of one kind, in component order.
template <class Handler>
void GetEventList(const Node* node, std::vector<Handler*>& results)
{
    if (!node) return;
    for (const auto& component : node->Components())
        if (auto* handler = dynamic_cast<Handler*>(component.get()); handler && component->IsActive())
            results.push_back(handler);
}
// Fills `chain` with the node and its ancestors, the nearest first.
inline void GetEventChain(Node* root, std::vector<Node*>& chain)
{
    chain.clear();
    for (Node* node = root; node; node = node->Parent()) chain.push_back(node);
}
} // namespace ZQExecuteEvents
