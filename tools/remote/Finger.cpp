/*
 * Turns a player's gestures into touch, wheel and key input, and runs the driver's frames that
 * they take. The first finger's actions return when they are done. A drag of the second finger is
 * only noted down, and each Driver::Frame carries it one step further through MoveSecond, so both
 * fingers can move at once. The other functions tell what a touch at some place would hit, or wait
 * until a button there would answer.
 */
#include "Finger.h"

#include "Driver.h"
#include "View.h"
#include "engine/drawing/Screen.h"
#include "engine/input/Dispatch.h"
#include "engine/input/EventSystem.h"
#include "engine/input/Input.h"
#include "presentation/input/QuickTaps.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
enum { First, Second }; // as the game numbers them
Vec2 fingerPosition;
// What the fingers have done, whether or not the game has seen it yet; IsNoticed compares the two.
bool isDown[2];

// What the second finger still has to do.
struct
{
    Vec2 from, to;
    long step = 0, steps = 0; // it is lifted after the last one
} second;

void Touch(int finger, Vec2 point)
{
    isDown[finger] = true;
    Input::TouchBegins(finger, point);
}
void Release(int finger)
{
    isDown[finger] = false;
    Input::TouchEnds(finger);
}
long StepsIn(double seconds) { return std::max(1L, std::lround(seconds / Driver::FrameTime)); }

constexpr double LongestHold = 2 * ZQUIButton::SecondsToRead;
bool IsHeldBack(const ZQUIButton* button) { return button && button->Costs() && button->IsLocked(); }

bool HandlesTouches(const Node* node)
{
    return Dispatch::CanHandleEvent<PointerDownHandler>(node) || Dispatch::CanHandleEvent<PointerClickHandler>(node);
}
} // namespace

void Finger::Press(Vec2 point)
{
    Touch(First, fingerPosition = point);
    Driver::Current().Frame();
}

void Finger::MoveTo(Vec2 point, double seconds)
{
    const Vec2 from = fingerPosition;
    const long steps = StepsIn(seconds);
    for (long step = 1; step <= steps; step++)
    {
        // Reckoned from the start each time, so that the last step, at 1, ends on the point
        // itself.
        fingerPosition = Lerp(from, point, static_cast<float>(step) / static_cast<float>(steps));
        Input::TouchMoves(First, fingerPosition);
        Driver::Current().Frame();
    }
}

void Finger::Lift()
{
    Release(First);
    Driver::Current().Frame();
}

void Finger::Tap(Vec2 point, double seconds)
{
    Press(point);
    // Press has already run one step. Of the usual 0.05 s, or three steps, two are left. Advance
    // makes at least one, so the shortest tap lasts two.
    Driver::Current().Advance(seconds - Driver::FrameTime);
    Lift();
}

void Finger::Drag(Vec2 from, Vec2 to, double seconds)
{
    Press(from);
    MoveTo(to, seconds);
    Lift();
}

void Finger::LosePress()
{
    // Drops the rest of the second finger's drag, or the next step would go on moving a finger
    // that has been taken away.
    second.steps = 0;
    for (const int finger : {First, Second})
        if (std::exchange(isDown[finger], false)) Input::TouchIsCancelled(finger);
    Driver::Current().Frame();
}

void Finger::DragSecond(Vec2 from, Vec2 to, double seconds)
{
    // A new drag cuts off one that is still under way, and its touch has to end before the same
    // finger begins another.
    if (isDown[Second]) Release(Second);
    second = {from, to, 0, StepsIn(seconds)};
}

void Finger::MoveSecond()
{
    // With three steps, the first call touches at the start, the next two move to 1/3 and 2/3, and
    // the fourth moves to the end and lifts. If both ends are the same, the finger just rests
    // there.
    if (second.steps == 0) return;
    if (second.step == 0)
        Touch(Second, second.from);
    else if (second.from != second.to)
        Input::TouchMoves(
            Second, Lerp(second.from, second.to, static_cast<float>(second.step) / static_cast<float>(second.steps)));
    if (second.step++ < second.steps) return;
    Release(Second);
    second.steps = 0;
}

bool Finger::IsSecondBusy() { return second.steps > 0; }

bool Finger::IsNoticed()
{
    // For each finger, a touch that goes on must exist exactly if the finger is down. One that has
    // ended or been cancelled counts as lifted, even while it is still listed.
    return std::ranges::all_of(std::array{First, Second}, [](int finger) {
        return isDown[finger] == std::ranges::any_of(Input::Touches(), [finger](const Input::Touch& touch) {
                   return touch.id == finger && touch.phase != Input::Phase::Ended &&
                          touch.phase != Input::Phase::Cancelled;
               });
    });
}

void Finger::TurnWheel(Vec2 point, float notchesDown)
{
    Input::MouseMoves(point);
    Input::WheelTurns({0, -notchesDown});
    Driver::Current().NextFrame();
    Input::MouseMoves({-1, -1}); // or it would hover there for the rest of the story
    Driver::Current().NextFrame();
}

void Finger::PressBackKey()
{
    Input::KeyMoves(Input::Key::Back, true);
    Input::KeyMoves(Input::Key::Back, false);
    for (int change = 0; change < 2; change++) Driver::Current().NextFrame();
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
        // No button at the point means nothing to wait for. The point is looked up anew after
        // every step, as another button may have come to lie there. When the time is up, the
        // caller goes on all the same.
        return !button ||
               (button->IsEnabled() && !IsHeldBack(button) && !QuickTaps::IsForAnother(&button->GetNode(), point));
    };
    Driver::Current().AdvanceUntil(isAlive, LongestWait);
}

void Finger::AwaitAllAnswers()
{
    // Nodes without a button yield null, which IsHeldBack takes as not held back.
    const auto areAlive = [] { return std::ranges::none_of(View::ShownNodes(), IsHeldBack, &Node::Get<ZQUIButton>); };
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
    // Both are followed up to the nearest node that handles touches: a label hit in front of its
    // button's icon leads to the same button. The first test keeps two nodes without any handler
    // from passing as equal.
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
