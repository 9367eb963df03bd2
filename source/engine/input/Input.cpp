#include "engine/input/Input.h"

#include <array>
#include <deque>

namespace Input
{
namespace
{
// A button or key: its state in this frame, and its queued changes.
struct Contact
{
    bool isHeld = false, isPressed = false, isReleased = false;
    std::deque<bool> next;

    // One change a frame, so that the quickest click is seen.
    void Advance()
    {
        isPressed = isReleased = false;
        if (next.empty()) return;
        const bool down = next.front();
        next.pop_front();
        isPressed = down && !isHeld;
        isReleased = !down && isHeld;
        isHeld = down;
    }
};

struct State
{
    std::vector<Touch> touches;
    std::vector<Touch> coming;
    bool hasMouse = false;
    Vec2 mouse, wheel, comingWheel;
    std::array<Contact, 3> buttons;
    std::array<Contact, 7> keys;
    bool hasFocus = true;
};
State state;

Contact& Of(Button button) { return state.buttons[static_cast<std::size_t>(button)]; }
Contact& Of(Key key) { return state.keys[static_cast<std::size_t>(key)]; }

// False when the touch has already changed in this frame: then the change waits for the next, so that even the quickest
// flick moves before it ends.
bool Apply(const Touch& change)
{
    const auto known = std::find_if(state.touches.begin(), state.touches.end(),
                                    [&](const Touch& touch) { return touch.id == change.id; });
    if (known == state.touches.end())
    {
        if (change.phase == Phase::Began) state.touches.push_back(change);
        return true;
    }
    const bool goesOn = known->phase == Phase::Moved && change.phase == Phase::Moved;
    if (known->phase != Phase::Rests && !goesOn) return false;
    const Vec2 position = change.phase == Phase::Moved ? change.position : known->position;
    *known = {change.id, position, change.phase};
    return true;
}

// A change that must wait holds back its own finger, and no other: with two thumbs a slow phone would lag further and further.
void ReadTouches()
{
    std::vector<Touch> waiting;
    for (const Touch& change : state.coming)
    {
        const bool isHeldBack = std::ranges::count(waiting, change.id, &Touch::id) > 0;
        if (isHeldBack || !Apply(change)) waiting.push_back(change);
    }
    state.coming = std::move(waiting);
}
} // namespace

const std::vector<Touch>& Touches() { return state.touches; }
bool HasMouse() { return state.hasMouse; }
Vec2 MousePosition() { return state.mouse; }
Vec2 Wheel() { return state.wheel; }
bool HasFocus() { return state.hasFocus; }
bool IsPressed(Button button) { return Of(button).isPressed; }
bool IsReleased(Button button) { return Of(button).isReleased; }
bool IsHeld(Button button) { return Of(button).isHeld; }
bool IsPressed(Key key) { return Of(key).isPressed; }
bool IsReleased(Key key) { return Of(key).isReleased; }
bool IsHeld(Key key) { return Of(key).isHeld; }

void TouchBegins(int id, Vec2 position) { state.coming.push_back({id, position, Phase::Began}); }
void TouchMoves(int id, Vec2 position) { state.coming.push_back({id, position, Phase::Moved}); }
void TouchEnds(int id) { state.coming.push_back({id, {}, Phase::Ended}); }
void TouchIsCancelled(int id) { state.coming.push_back({id, {}, Phase::Cancelled}); }

void AllTouchesAreCancelled()
{
    state.coming.clear();
    for (const Touch& touch : state.touches) TouchIsCancelled(touch.id);
}

void MouseMoves(Vec2 position)
{
    state.hasMouse = true;
    state.mouse = position;
}

void MouseButton(Button button, bool down) { Of(button).next.push_back(down); }
void WheelTurns(Vec2 by) { state.comingWheel += by; }
void KeyMoves(Key key, bool down) { Of(key).next.push_back(down); }

void SetFocus(bool focus)
{
    state.hasFocus = focus;
    if (focus) return;
    for (Contact& button : state.buttons) button.next.push_back(false); // it may be let go over another window
}

void NextFrame()
{
    std::erase_if(state.touches,
                  [](const Touch& touch) { return touch.phase == Phase::Ended || touch.phase == Phase::Cancelled; });
    for (Touch& touch : state.touches) touch.phase = Phase::Rests;
    ReadTouches();
    for (Contact& button : state.buttons) button.Advance();
    for (Contact& key : state.keys) key.Advance();
    state.wheel = std::exchange(state.comingWheel, {});
}

void Forget() { state = {}; }
} // namespace Input
