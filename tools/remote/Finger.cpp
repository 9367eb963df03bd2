#include "Finger.h"

#include "Driver.h"
#include "View.h"
#include "engine/drawing/Screen.h"
#include "engine/input/Dispatch.h"
#include "engine/input/EventSystem.h"
#include "engine/input/Input.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
Vec2 fingerPosition;

constexpr double LongestHold = 2 * ZQUIButton::SecondsToRead;
bool IsHeldBack(const ZQUIButton* button) { return button && button->Costs() && button->IsLocked(); }

bool HandlesTouches(const Node* node)
{
    return Dispatch::CanHandleEvent<PointerDownHandler>(node) || Dispatch::CanHandleEvent<PointerClickHandler>(node);
}
} // namespace

void Finger::Press(Vec2 point)
{
    Input::TouchBegins(0, fingerPosition = point);
    Driver::Current().Frame();
}

void Finger::MoveTo(Vec2 point, double seconds)
{
    const Vec2 from = fingerPosition;
    const long steps = std::max(1L, std::lround(seconds / Driver::FrameTime));
    for (long step = 1; step <= steps; step++)
    {
        fingerPosition = Lerp(from, point, static_cast<float>(step) / static_cast<float>(steps));
        Input::TouchMoves(0, fingerPosition);
        Driver::Current().Frame();
    }
}

void Finger::Lift()
{
    Input::TouchEnds(0);
    Driver::Current().Frame();
}

void Finger::Tap(Vec2 point, double seconds)
{
    Press(point);
    Driver::Current().Advance(seconds - Driver::FrameTime);
    Lift();
}

void Finger::Drag(Vec2 from, Vec2 to, double seconds)
{
    Press(from);
    MoveTo(to, seconds);
    Lift();
}

void Finger::TurnWheel(Vec2 point, float notchesDown)
{
    Input::MouseMoves(point);
    Input::WheelTurns({0, -notchesDown});
    Driver::Current().Frame();
    Input::MouseMoves({-1, -1}); // or it would hover there for the rest of the story
    Driver::Current().Frame();
}

void Finger::PressBackKey()
{
    Input::KeyMoves(Input::Key::Back, true);
    Input::KeyMoves(Input::Key::Back, false);
    Driver::Current().Advance(2 * Driver::FrameTime);
}

const ZQUIButton* Finger::ButtonAt(Vec2 point)
{
    const Node* touched = EventSystem::HitAt(point).node;
    return touched ? touched->GetInParents<ZQUIButton>() : nullptr;
}

void Finger::AwaitAnswer(Vec2 point)
{
    constexpr double LongestWait = 3; // as for the Get of a gift box that still opens
    const auto isAlive = [point] {
        const ZQUIButton* button = ButtonAt(point);
        return !button || (button->IsEnabled() && !IsHeldBack(button));
    };
    Driver::Current().AdvanceUntil(isAlive, LongestWait);
}

void Finger::AwaitAllAnswers()
{
    const auto areAlive = [] {
        return std::ranges::none_of(View::ShownNodes(), IsHeldBack,
                                    [](const Node* node) { return node->Get<ZQUIButton>(); });
    };
    Driver::Current().AdvanceUntil(areAlive, LongestHold);
}

std::optional<std::string> Finger::Obstacle(Node& node)
{
    const Vec2 center = View::CenterOnScreen(node);
    if (!Rect{{}, Screen::Size()}.Contains(center)) return "is off the screen";
    Node* const hit = EventSystem::HitAt(center).node;
    if (!hit) return "catches no touches";
    if (hit->IsBelow(node)) return std::nullopt;

    // A button's label or icon stands for the button.
    const auto handlerOf = [](Node* part) {
        while (part && !HandlesTouches(part)) part = part->Parent();
        return part;
    };
    if (handlerOf(hit) && handlerOf(hit) == handlerOf(&node)) return std::nullopt;
    return "is covered by " + View::PathOf(*hit);
}

bool Finger::IsTarget(Node& node) { return HandlesTouches(&node) && !Obstacle(node); }

std::vector<Node*> Finger::Targets()
{
    std::vector<Node*> targets = View::ShownNodes();
    std::erase_if(targets, [](Node* node) { return !IsTarget(*node); });
    return targets;
}
