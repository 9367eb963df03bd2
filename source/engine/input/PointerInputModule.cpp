/*
 * Keeps one record for each finger or mouse button across frames and turns its changes into hover
 * and drag events. RecordOf refreshes a record from the input state and hit-tests it; the derived
 * module then passes the event on to Hover, through ProcessMove, and to ProcessDrag. Both compare
 * the fresh position and hit with what earlier frames left in the same record, so it must be
 * refreshed first.
 */
#include "engine/input/PointerInputModule.h"

#include "engine/input/Dispatch.h"

using namespace Dispatch;

bool PointerInputModule::IsAnyOverCanvas()
{
    const auto* module = dynamic_cast<const PointerInputModule*>(EventSystem::CurrentModule());
    if (!module) return false;
    const auto isOver = [](const auto& entry) { return entry.second.isOnCanvas; };
    return std::any_of(module->m_pointers.begin(), module->m_pointers.end(), isOver);
}

void PointerInputModule::CancelPress(int id)
{
    auto* module = dynamic_cast<PointerInputModule*>(EventSystem::CurrentModule());
    if (!module) return;
    const auto found = module->m_pointers.find(id);
    if (found == module->m_pointers.end()) return;
    // The press target stays recorded and gets no OnPointerUp here; only the click is ruled out
    // and the exit events are sent.
    found->second.event.isEligibleForClick = false;
    module->Hover(found->second.event, nullptr);
}

PointerEvent& PointerInputModule::UpdatePointer(int id, Vec2 position, bool pressed, bool released, bool touchesNothing)
{
    // Must be asked before the next line, which creates the record if it is missing.
    const bool isNew = !m_pointers.contains(id);
    Record& record = m_pointers[id];
    PointerEvent& pointer = record.event;
    pointer.id = id;
    pointer.isUsed = false;
    pointer.isPressedNow = pressed;
    pointer.isReleasedNow = released;
    // A finger that lands far from its last position hasn't moved there: last seen at x = 100 and
    // pressed at x = 300, it gets a delta of 0, not 200.
    pointer.delta = isNew || pressed ? Vec2{} : position - pointer.position;
    pointer.position = position;
    const EventSystem::Hit hit = touchesNothing ? EventSystem::Hit{} : EventSystem::HitAt(position);
    pointer.hit = hit.node;
    record.isOnCanvas = hit.isOnCanvas;
    return pointer;
}

PointerEvent& PointerInputModule::RecordOf(const Input::Touch& touch)
{
    // A cancelled touch counts as released, but over nothing, so no node is reported as hit.
    const bool isCancelled = touch.phase == Input::Phase::Cancelled;
    return UpdatePointer(touch.id, touch.position, touch.phase == Input::Phase::Began,
                         isCancelled || touch.phase == Input::Phase::Ended, isCancelled);
}

PointerEvent& PointerInputModule::RecordOf(Input::Button button)
{
    // In the order of Input::Button, whose value is the index.
    constexpr int Ids[] = {MouseLeft, MouseRight, MouseMiddle};
    PointerEvent& pointer = UpdatePointer(Ids[static_cast<int>(button)], Input::MousePosition(),
                                          Input::IsPressed(button), Input::IsReleased(button), false);
    pointer.scrollDelta = Input::Wheel();
    return pointer;
}

std::vector<PointerEvent> PointerInputModule::TakePointers()
{
    std::vector<PointerEvent> taken;
    // No exit events are sent, unlike in ClearSelection; the caller gets the events with their
    // hovered lists intact.
    for (auto& [id, record] : std::exchange(m_pointers, {})) taken.push_back(std::move(record.event));
    return taken;
}

void PointerInputModule::Hover(PointerEvent& pointer, Node* entered)
{
    // A null `entered` must go on even if it matches: the hovered node may have been destroyed and
    // read as none, while its parents still wait for their exit.
    if (pointer.entered == entered && entered)
    {
        // A copy, because a handler may call CancelPress, which replaces the list during the loop.
        const std::vector<Ref<Node>> hovered = pointer.hovered;
        if (pointer.IsMoving())
            for (const Ref<Node>& node : hovered) Execute(node, pointer, Event{&PointerMoveHandler::OnPointerMove});
        return;
    }

    // A common parent of the old and the new node is neither left nor entered.
    const auto holdsNew = [entered](Node* node) { return entered && entered->IsBelow(*node); };
    // From button A to button B in the same panel, A exits, B enters and the panel hears nothing.
    // The list is emptied before the exits, so that a handler that gets back here through
    // CancelPress doesn't send them twice.
    const std::vector<Ref<Node>> before = std::exchange(pointer.hovered, {});
    for (const Ref<Node>& node : before)
        if (node && !holdsNew(node)) Execute(node, pointer, Event{&PointerExitHandler::OnPointerExit});

    pointer.entered = entered;
    std::vector<Ref<Node>> reached;
    for (Node* node = entered; node; node = node->Parent()) reached.emplace_back(node);
    pointer.hovered = reached;
    for (const Ref<Node>& node : reached)
        if (node && std::find(before.begin(), before.end(), node) == before.end())
            Execute(node, pointer, Event{&PointerEnterHandler::OnPointerEnter});
}

void PointerInputModule::ProcessDrag(PointerEvent& pointer)
{
    if (!pointer.dragTarget || !pointer.IsMoving()) return;
    // Measured straight from the press, not added up over frames. Once the drag has begun it goes
    // on, even back at the starting point.
    const float distance = (pointer.position - pointer.pressPosition).Length();
    if (!pointer.isDragging && (!pointer.usesDragThreshold || distance >= EventSystem::DragThreshold()))
    {
        Execute(pointer.dragTarget, pointer, Event{&BeginDragHandler::OnBeginDrag});
        pointer.isDragging = true;
    }
    if (!pointer.isDragging) return;

    // A drag cancels the press on the button where it began.
    if (pointer.PressTarget() != pointer.dragTarget.Get())
    {
        Execute(pointer.PressTarget(), pointer, Event{&PointerUpHandler::OnPointerUp});
        pointer.isEligibleForClick = false;
        pointer.SetPressTarget(nullptr);
        pointer.rawPress = nullptr;
    }
    Execute(pointer.dragTarget, pointer, Event{&DragHandler::OnDrag});
}

void PointerInputModule::DeselectIfOther(const PointerEvent& pointer)
{
    // Compares the node that would handle the selection, not the hit itself, so a press on a part
    // of the selected node can keep it selected.
    if (GetEventHandler<SelectHandler>(pointer.hit) != EventSystem::Selected()) EventSystem::Select(nullptr);
}

void PointerInputModule::ClearSelection()
{
    // The exits come first, since clearing the records drops the lists they are sent from.
    for (auto& [id, record] : m_pointers) Hover(record.event, nullptr);
    m_pointers.clear();
    EventSystem::Select(nullptr);
}
