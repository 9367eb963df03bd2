/*
 * Turns each frame's touches, mouse buttons and keys into events for UI nodes. Touches come first,
 * and the mouse is read only in a frame without them. Each finger or button has a pointer record
 * that carries its press, click and drag targets from Press to Release, which clears them. Axes,
 * submit and cancel go to the selected node instead. While events are ignored, Process does
 * nothing and UpdateModule ends the presses still open.
 */
#include "ui/input/ZorquinInputModule.h"

#include "engine/time/Clock.h"
#include "presentation/input/QuickTaps.h"
#include "ui/input/ZQExecuteEvents.h"

using namespace ZQExecuteEvents;

void ZorquinInputModule::Describe(Description<ZorquinInputModule>& is)
{
    is.Field("inputActionsPerSecond", &ZorquinInputModule::inputActionsPerSecond);
    is.Field("repeatDelay", &ZorquinInputModule::repeatDelay);
    is.Field("horizontalAxis", &ZorquinInputModule::horizontalAxis);
    is.Field("verticalAxis", &ZorquinInputModule::verticalAxis);
    is.Field("submitButton", &ZorquinInputModule::submitButton);
    is.Field("cancelButton", &ZorquinInputModule::cancelButton);
    is.Field("forceModuleActive", &ZorquinInputModule::forceModuleActive);
}
REGISTER_COMPONENT(ZorquinInputModule);

namespace
{
// -1, 0 or 1.
float AxisRaw(std::string_view name)
{
    using Input::Key;
    const auto axis = [](Key less, Key more) {
        // Opposite keys held together cancel out: 1 - 1 = 0.
        return static_cast<float>(Input::IsHeld(more)) - static_cast<float>(Input::IsHeld(less));
    };
    if (name == "Horizontal") return axis(Key::Left, Key::Right);
    if (name == "Vertical") return axis(Key::Down, Key::Up);
    return 0;
}

bool IsButtonDown(std::string_view name)
{
    if (name == "Submit") return Input::IsPressed(Input::Key::Submit);
    if (name == "Cancel") return Input::IsPressed(Input::Key::Cancel);
    return false;
}

MoveDirection DirectionOf(Vec2 move)
{
    constexpr float DeadZone = 0.6f;
    if (move.LengthSquared() < DeadZone * DeadZone) return MoveDirection::None;
    // A tie goes to the vertical axis: Right and Up held together give (1, 1), which counts as Up.
    if (std::abs(move.x) > std::abs(move.y)) return move.x > 0 ? MoveDirection::Right : MoveDirection::Left;
    return move.y > 0 ? MoveDirection::Up : MoveDirection::Down;
}

// What lies there after a press. A hint has gone, and lets the list below it be dragged at once.
Node* LeftAt(const PointerEvent& pointer, const Ref<Node>& hit)
{
    return hit && hit->IsActive() ? hit.Get() : EventSystem::HitAt(pointer.position).node;
}
} // namespace

// ---- activation

bool ZorquinInputModule::ShouldActivateModule() const
{
    using namespace Input;
    if (!InputModule::ShouldActivateModule()) return false;
    return forceModuleActive || IsButtonDown(submitButton) || IsButtonDown(cancelButton) || RawAxes() != Vec2{} ||
           m_mousePosition != m_lastMousePosition || IsPressed(Button::Left) || !Touches().empty();
}

void ZorquinInputModule::ActivateModule()
{
    if (IgnoresEvents()) return;
    // Both positions start equal, so that activation itself doesn't look like a mouse movement to
    // ShouldActivateModule.
    m_mousePosition = m_lastMousePosition = Input::MousePosition();
    if (!EventSystem::Selected()) EventSystem::Select(EventSystem::firstSelected);
}

void ZorquinInputModule::UpdateModule()
{
    if (!IgnoresEvents())
    {
        // The old current position becomes the last one: after readings of 10 and then 12, last is
        // 10 and current is 12.
        m_lastMousePosition = std::exchange(m_mousePosition, Input::MousePosition());
        return;
    }
    // Without focus no release will arrive, so end all presses and drags now.
    for (PointerEvent& pointer : TakePointers()) Withdraw(pointer);
}

void ZorquinInputModule::Process()
{
    if (IgnoresEvents()) return;
    const bool isUsed = SendUpdateEventToSelectedObject();
    if (!ProcessTouches() && Input::HasMouse()) ProcessMouseEvent();
    // The order of the conditions matters: a selected node that uses the update event keeps the
    // keys from also moving the selection, and a used move suppresses submit and cancel for this
    // frame.
    if (EventSystem::sendsNavigation && !isUsed && !SendMoveEventToSelectedObject()) SendSubmitEventToSelectedObject();
}

// ---- touches

bool ZorquinInputModule::ProcessTouches()
{
    const std::vector<Input::Touch> touches = Input::Touches();
    for (const Input::Touch& touch : touches)
    {
        PointerEvent& pointer = RecordOf(touch);
        // A tap can begin and end within one frame, so the press is handled before the release is
        // looked at.
        if (pointer.isPressedNow) Press(pointer, true);
        if (pointer.isReleasedNow)
        {
            touch.phase == Input::Phase::Cancelled ? Withdraw(pointer) : ReleaseTouch(pointer);
            // The release handlers still need the record, so it is dropped after them, and the
            // loop moves on before the move and drag steps could use it.
            Drop(pointer);
            continue;
        }
        ProcessMove(pointer);
        ProcessDrag(pointer);
    }
    return !touches.empty();
}

void ZorquinInputModule::Press(PointerEvent& pointer, bool isTouch)
{
    Node* hit = pointer.hit;
    pointer.isEligibleForClick = true;
    pointer.delta = {};
    pointer.isDragging = false;
    pointer.usesDragThreshold = true;
    pointer.pressPosition = pointer.position;
    pointer.pressHit = hit;
    DeselectIfOther(pointer);
    // A finger hovers over nothing before it lands, so its enter event is sent here. The mouse
    // gets its own from ProcessMove.
    if (isTouch && pointer.entered != hit) Hover(pointer, hit);

    const Ref<Node> held = hit; // a handler may destroy it
    // A touch mask hears of each press, but none is meant for it.
    QuickTaps::Add(GetEventHandler<PointerDownHandler>(held), pointer.position);
    ExecuteHierarchy(held, pointer, zqPointerDownHandler);
    Ref<Node> pressed = ExecuteHierarchy(held, pointer, pointerDownHandler);
    const Ref<Node> clicked = GetEventHandler<PointerClickHandler>(held);
    // A node that handles only clicks still becomes the press target, so that repeated clicks on
    // it are counted.
    if (!pressed) pressed = clicked;

    constexpr double MultiClickWindow = 0.3;
    const double now = Clock::Now();
    // Compared before SetPressTarget below replaces the target. Each press is measured from the
    // previous one, not from the first: on one record, presses of the same target at 10.0, 10.2
    // and 10.4 count 1, 2 and 3, and one at 10.8 starts again at 1.
    const bool isRepeat = pressed == pointer.LastPressTarget() && now - pointer.clickTime < MultiClickWindow;
    pointer.clickCount = isRepeat ? pointer.clickCount + 1 : 1;
    pointer.clickTime = now;
    pointer.SetPressTarget(pressed);
    pointer.rawPress = held;
    pointer.clickTarget = clicked;

    pointer.dragTarget = GetEventHandler<DragHandler>(LeftAt(pointer, held));
    // Sent at the press, before it is known whether a drag will follow.
    Execute(pointer.dragTarget, pointer, initializePotentialDrag);
}

// Up, then the click, then the drop.
void ZorquinInputModule::Release(PointerEvent& pointer)
{
    // Uses the press position, because that is where Press added the tap; the pointer may have
    // moved since.
    if (!pointer.isEligibleForClick) QuickTaps::Forget(pointer.pressPosition);
    Execute(pointer.PressTarget(), pointer, pointerUpHandler);
    if (pointer.isEligibleForClick && pointer.clickTarget)
    {
        // The click handlers are compared, not the nodes hit: pressing a button's label and
        // letting go over its icon still clicks, as both lead to the button.
        if (pointer.clickTarget == GetEventHandler<PointerClickHandler>(pointer.hit))
            Execute(pointer.clickTarget, pointer, pointerClickHandler);
        else
            QuickTaps::Miss(pointer.clickTarget);
    }
    const bool wasDragging = pointer.dragTarget && pointer.isDragging;
    // The drop goes to what lies under the pointer, the end of the drag further down to what was
    // being dragged.
    if (wasDragging) ExecuteHierarchy(pointer.hit, pointer, dropHandler);

    pointer.isEligibleForClick = false;
    pointer.SetPressTarget(nullptr);
    pointer.rawPress = nullptr;
    pointer.clickTarget = nullptr;
    // The press is already cleared when this handler runs, but the drag fields stay set until it
    // returns.
    if (wasDragging) Execute(pointer.dragTarget, pointer, endDragHandler);
    pointer.isDragging = false;
    pointer.dragTarget = nullptr;
}

void ZorquinInputModule::ReleaseTouch(PointerEvent& pointer)
{
    Release(pointer);
    // The finger is gone, so nothing stays hovered. This follows Release so that the click arrives
    // before the exit.
    ExecuteHierarchy(pointer.entered, pointer, pointerExitHandler);
    pointer.entered = nullptr;
}

// The player hasn't let go. What is pressed hears first that the pointer has left, or it would take the release for a tap.
void ZorquinInputModule::Withdraw(PointerEvent& pointer)
{
    // Makes Release skip the click and forget the tap. The up event is still sent, as are the drop
    // and drag end if a drag was under way.
    pointer.isEligibleForClick = false;
    Hover(pointer, nullptr);
    Release(pointer);
}

// ---- mouse and keys

Vec2 ZorquinInputModule::RawAxes() const { return {AxisRaw(horizontalAxis), AxisRaw(verticalAxis)}; }

void ZorquinInputModule::ReleaseMouse(PointerEvent& pointer)
{
    Release(pointer);
    // The mouse remains on screen after a release, so its hover moves to the node now hit instead
    // of just ending.
    if (pointer.hit == pointer.entered) return;
    Hover(pointer, nullptr);
    Hover(pointer, pointer.hit);
}

void ZorquinInputModule::ProcessMouseEvent()
{
    for (const Input::Button button : {Input::Button::Left, Input::Button::Right, Input::Button::Middle})
    {
        PointerEvent& pointer = RecordOf(button);
        if (pointer.isPressedNow) Press(pointer, false);
        if (pointer.isReleasedNow) ReleaseMouse(pointer);
        // The three buttons share one cursor, so only the left one's record drives hovering;
        // otherwise nodes would be entered once per button. Dragging is tracked for each button.
        if (button == Input::Button::Left) ProcessMove(pointer);
        ProcessDrag(pointer);
    }
    PointerEvent& left = RecordOf(Input::Button::Left);
    if (left.scrollDelta == Vec2{}) return;
    const Ref<Node> held = left.hit;
    ExecuteHierarchy(held, left, zqPointerDownHandler); // or a hint would stay while what it points at scrolls away
    ExecuteHierarchy(LeftAt(left, held), left, scrollHandler);
}

bool ZorquinInputModule::SendUpdateEventToSelectedObject()
{
    EventData data;
    Execute(EventSystem::Selected(), data, updateSelectedHandler);
    return data.isUsed;
}

bool ZorquinInputModule::SendMoveEventToSelectedObject()
{
    const double now = Clock::Now();
    const Vec2 move = RawAxes();
    if (move == Vec2{})
    {
        m_consecutiveMoveCount = 0;
        return false;
    }
    // A positive dot product means less than 90 degrees from the last move. After Right (1, 0),
    // Right with Up (1, 1) gives 1 and is similar; Up alone (0, 1) gives 0 and is not.
    const bool isSimilar = move.x * m_lastMoveVector.x + move.y * m_lastMoveVector.y > 0;
    // Only the second move of a held direction waits for repeatDelay. With a delay of 0.5 and 10
    // actions per second, moves come just after 0, 0.5, 0.6 and 0.7 seconds.
    const double pause = isSimilar && m_consecutiveMoveCount == 1 ? repeatDelay : 1 / inputActionsPerSecond;
    if (now <= m_prevActionTime + pause) return false;

    AxisEvent event{{}, move, DirectionOf(move)};
    if (event.direction == MoveDirection::None)
    {
        m_consecutiveMoveCount = 0;
        return false;
    }
    Execute(EventSystem::Selected(), event, moveHandler);
    // Counted only when a move is really sent, so frames spent waiting don't end the longer first
    // pause.
    m_consecutiveMoveCount = isSimilar ? m_consecutiveMoveCount + 1 : 1;
    m_prevActionTime = now;
    m_lastMoveVector = move;
    return event.isUsed;
}

void ZorquinInputModule::SendSubmitEventToSelectedObject()
{
    EventData data;
    if (IsButtonDown(submitButton)) Execute(EventSystem::Selected(), data, submitHandler);
    // The selection is read again, so cancel goes to whatever the submit handler left selected.
    if (IsButtonDown(cancelButton)) Execute(EventSystem::Selected(), data, cancelHandler);
}
