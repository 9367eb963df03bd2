#include "presentation/input/QuickTaps.h"

#include "engine/drawing/Screen.h"
#include "engine/input/Dispatch.h"
#include "engine/input/EventSystem.h"
#include "engine/time/Clock.h"
#include "engine/ui/Canvas.h"
#include "framework/core/Singletons.h"

#include <vector>

namespace
{
// Who knows the next page by heart goes on some 0.45 s after the tap that opens it, and must never be held up.
constexpr double LongestPause = 0.38, LongestBurst = 0.63; // seconds, until the last picture before the next press

struct Burst
{
    Ref<Node> target;
    Ref<Canvas> page; // outlives a target that breaks
    Vec2 position;    // of the first tap
    double start, last;
    bool isMissed = false; // it has slid away under the finger

    bool IsAt(Vec2 press) const
    {
        const float spot = Screen::Size().y / 12; // as wide as a finger wanders: 5 mm on a phone
        return (press - position).Length() < spot;
    }
    // A press that comes in a long frame is aimed at what was drawn before it.
    bool IsOver() const
    {
        const double seen = Clock::GameNow() - Clock::Delta();
        return seen - last >= LongestPause || seen - start >= LongestBurst;
    }
    bool IsForAnother(const Node* pressed) const
    {
        if (target == pressed) return false;
        if (isMissed && target && target->IsActive() && IsForPageOf(*pressed)) return false;
        return !IsTargetInPlace(); // else a press beside it is meant for what lies there
    }
    // Whether the first tap would still hit it.
    bool IsTargetInPlace() const
    {
        const Node* hit = EventSystem::HitAt(position).node;
        while (hit && hit != target && !Dispatch::CanHandleEvent<PointerDownHandler>(hit)) hit = hit->Parent();
        return target && hit == target;
    }
    bool IsForPageOf(const Node& pressed) const { return page && page == Canvas::Around(pressed); }
};

// Several, as one may tap with two thumbs.
std::vector<Burst>& Bursts() { return Singletons::The<std::vector<Burst>>(); }

Burst* BurstAt(Vec2 position)
{
    for (Burst& burst : Bursts())
        if (burst.IsAt(position) && !burst.IsOver()) return &burst;
    return nullptr;
}
} // namespace

bool QuickTaps::IsForAnother(const Node* target, Vec2 position)
{
    const Burst* burst = BurstAt(position);
    return burst && burst->IsForAnother(target);
}

bool QuickTaps::IsForAnotherPage(const Node& target, Vec2 position)
{
    const Burst* burst = BurstAt(position);
    return burst && burst->IsForAnother(&target) && !burst->IsForPageOf(target);
}

void QuickTaps::Add(Node* target, Vec2 position)
{
    const double now = Clock::GameNow();
    if (Burst* burst = BurstAt(position); burst && (!target || burst->IsForAnother(target)))
        burst->last = now; // it goes on, also where taps hit nothing because the next page still comes in
    else if (target)
    {
        Forget(position);
        Bursts().push_back({target, Canvas::Around(*target), position, now, now});
    }
}

void QuickTaps::Miss(const Node* target)
{
    for (Burst& burst : Bursts())
        if (burst.target == target) burst.isMissed = true;
}

void QuickTaps::Forget(Vec2 position)
{
    std::erase_if(Bursts(), [=](const Burst& burst) { return burst.IsAt(position) || burst.IsOver(); });
}
