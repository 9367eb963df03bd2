#include "ui/input/ZorquinInputModule.h"

#include "engine/time/Clock.h"
#include "ui/input/ZQExecuteEvents.h"

using namespace ZQExecuteEvents;

void ZorquinInputModule::Describe(Description<ZorquinInputModule>& is)
{
    is.Field("inputActionsPerSecond", &ZorquinInputModule::inputActionsPerSecond);
    is.Field("repeatDelay", &ZorquinInputModule::repeatDelay);
    is.Field("forceModuleActive", &ZorquinInputModule::forceModuleActive);
}
REGISTER_COMPONENT(ZorquinInputModule);

namespace
{
// Which way the player steps with the keys.
Vec2 RawAxes()
{
    using Input::Key;
    const auto axis = [](Key less, Key more) {
        return static_cast<float>(Input::IsHeld(more)) - static_cast<float>(Input::IsHeld(less));
    };
    return {axis(Key::Left, Key::Right), axis(Key::Down, Key::Up)};
}

MoveDirection DirectionOf(Vec2 move)
{
    constexpr float DeadZone = 0.6f;
    if (move.LengthSquared() < DeadZone * DeadZone) return MoveDirection::None;
    if (std::abs(move.x) > std::abs(move.y)) return move.x > 0 ? MoveDirection::Right : MoveDirection::Left;
    return move.y > 0 ? MoveDirection::Up : MoveDirection::Down;
}
} // namespace

// ---- at work or not

bool ZorquinInputModule::ShouldActivateModule() const
{
    using namespace Input;
    if (!InputModule::ShouldActivateModule()) return false;
    return forceModuleActive || IsPressed(Key::Submit) || IsPressed(Key::Cancel) || RawAxes() != Vec2{} ||
           m_mousePosition != m_lastMousePosition || IsPressed(Button::Left) || !Touches().empty();
}

void ZorquinInputModule::ActivateModule()
{
    if (!Input::HasFocus()) return;
    m_mousePosition = m_lastMousePosition = Input::MousePosition();
    if (!EventSystem::Selected()) EventSystem::Select(EventSystem::firstSelected);
}

void ZorquinInputModule::UpdateModule()
{
    if (Input::HasFocus())
    {
        m_lastMousePosition = std::exchange(m_mousePosition, Input::MousePosition());
        return;
    }
    // The player has gone to another window with something in hand. Nobody will tell when it is let go of, so drop it now.
    for (PointerEvent& pointer : TakePointers())
    {
        pointer.isEligibleForClick = false;
        Release(pointer, pointer.hit);
        Hover(pointer, nullptr);
    }
}

void ZorquinInputModule::Process()
{
    if (!Input::HasFocus()) return;
    const bool isUsed = SendUpdateToSelected();
    if (!ProcessTouches() && Input::HasMouse()) ProcessMouse();
    if (EventSystem::sendsNavigation && !isUsed && !SendMoveToSelected()) SendSubmitToSelected();
}

// ---- fingers

bool ZorquinInputModule::ProcessTouches()
{
    const std::vector<Input::Touch> touches = Input::Touches();
    for (const Input::Touch& touch : touches)
    {
        PointerEvent& pointer = RecordOf(touch);
        if (pointer.isPressedNow) Press(pointer, true);
        if (pointer.isReleasedNow) ReleaseTouch(pointer);
        if (pointer.isReleasedNow)
        {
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
    if (isTouch && pointer.entered != hit) Hover(pointer, hit);

    const Ref<Node> held = hit; // the first who hear of it may destroy it
    ExecuteHierarchy(held, pointer, zqPointerDownHandler);
    Ref<Node> pressed = ExecuteHierarchy(held, pointer, pointerDownHandler);
    const Ref<Node> clicked = GetEventHandler<PointerClickHandler>(held);
    if (!pressed) pressed = clicked;

    constexpr double QuickAgain = 0.3;
    const double now = Clock::Now();
    const bool isAgain = pressed == pointer.LastPressTarget() && now - pointer.clickTime < QuickAgain;
    pointer.clickCount = isAgain ? pointer.clickCount + 1 : 1;
    pointer.clickTime = now;
    pointer.SetPressTarget(pressed);
    pointer.rawPress = held;
    pointer.clickTarget = clicked;

    pointer.dragTarget = GetEventHandler<DragHandler>(held);
    Execute(pointer.dragTarget, pointer, initializePotentialDrag);
}

// Up, then the click, then the drop.
void ZorquinInputModule::Release(PointerEvent& pointer, Node* over)
{
    const Ref<Node> held = over;
    Execute(pointer.PressTarget(), pointer, pointerUpHandler);
    if (pointer.isEligibleForClick && pointer.clickTarget &&
        pointer.clickTarget == GetEventHandler<PointerClickHandler>(held))
        Execute(pointer.clickTarget, pointer, pointerClickHandler);
    const bool wasDragging = pointer.dragTarget && pointer.isDragging;
    if (wasDragging) ExecuteHierarchy(held, pointer, dropHandler);

    pointer.isEligibleForClick = false;
    pointer.SetPressTarget(nullptr);
    pointer.rawPress = nullptr;
    pointer.clickTarget = nullptr;
    if (wasDragging) Execute(pointer.dragTarget, pointer, endDragHandler);
    pointer.isDragging = false;
    pointer.dragTarget = nullptr;
}

void ZorquinInputModule::ReleaseTouch(PointerEvent& pointer)
{
    Release(pointer, pointer.hit);
    ExecuteHierarchy(pointer.entered, pointer, pointerExitHandler);
    pointer.entered = nullptr;
}

// ---- mouse and keys

void ZorquinInputModule::ReleaseMouse(PointerEvent& pointer, Node* over)
{
    const Ref<Node> held = over;
    Release(pointer, held);
    if (held == pointer.entered) return;
    Hover(pointer, nullptr);
    Hover(pointer, held);
}

void ZorquinInputModule::ProcessMouse()
{
    for (const Input::Button button : {Input::Button::Left, Input::Button::Right, Input::Button::Middle})
    {
        PointerEvent& pointer = RecordOf(button);
        const bool isLeft = button == Input::Button::Left;
        if (isLeft) m_focused = pointer.hit;
        if (pointer.isPressedNow) Press(pointer, false);
        if (pointer.isReleasedNow) ReleaseMouse(pointer, pointer.hit);
        if (isLeft) ProcessMove(pointer);
        ProcessDrag(pointer);
        if (isLeft && pointer.scrollDelta != Vec2{}) ExecuteHierarchy(pointer.hit, pointer, scrollHandler);
    }
}

bool ZorquinInputModule::SendUpdateToSelected()
{
    EventData data;
    Execute(EventSystem::Selected(), data, updateSelectedHandler);
    return data.isUsed;
}

bool ZorquinInputModule::SendMoveToSelected()
{
    const double now = Clock::Now();
    const Vec2 move = RawAxes();
    if (move == Vec2{})
    {
        m_consecutiveMoveCount = 0;
        return false;
    }
    const bool isSimilar = move.x * m_lastMoveVector.x + move.y * m_lastMoveVector.y > 0;
    const double pause = isSimilar && m_consecutiveMoveCount == 1 ? repeatDelay : 1 / inputActionsPerSecond;
    if (now <= m_prevActionTime + pause) return false;

    AxisEvent event{{}, move, DirectionOf(move)};
    if (event.direction == MoveDirection::None)
    {
        m_consecutiveMoveCount = 0;
        return false;
    }
    Execute(EventSystem::Selected(), event, moveHandler);
    m_consecutiveMoveCount = isSimilar ? m_consecutiveMoveCount + 1 : 1;
    m_prevActionTime = now;
    m_lastMoveVector = move;
    return event.isUsed;
}

void ZorquinInputModule::SendSubmitToSelected()
{
    EventData data;
    if (Input::IsPressed(Input::Key::Submit)) Execute(EventSystem::Selected(), data, submitHandler);
    if (Input::IsPressed(Input::Key::Cancel)) Execute(EventSystem::Selected(), data, cancelHandler);
}
