/*
 * Runs timed property changes, one step per frame. The Tween methods only add parts to a State
 * that the handle shares with the `running` list, so a tween goes on when its handle is dropped.
 * AdvanceAll steps each State whose owner still exists and afterwards removes the finished ones. A
 * Change is called when its part begins, and the function it returns is then called with the eased
 * progress.
 */
#include "engine/animation/Tween.h"

#include "engine/time/Clock.h"
#include "engine/time/FramePace.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Graphic.h"

struct Tween::State
{
    struct Part
    {
        float start, seconds;
        Ease ease;
        Change change;
        std::function<void(float)> set = nullptr;
        bool isDone = false;
    };

    Ref<Object> owner;
    std::vector<Part> parts;
    float length = 0, lastStart = 0, time = 0;
    bool isRunning = true;
    std::optional<Ease> wholeEase;
    std::function<void()> onStep, onEnd;

    void Advance()
    {
        time += Clock::Delta();
        const bool isOver = time >= length;
        // A whole ease bends the clock that the parts see: over a length of 2, an ease that gives
        // 0.25 at half time puts the parts at 0.5 after one second. At the end the clock is held
        // at the length, so that parts ending there finish.
        const float now = isOver ? length : wholeEase ? length * Eased(*wholeEase, time / length) : time;
        // Checks isRunning each time, since a change or setter may stop the tween.
        for (std::size_t i = 0; i < parts.size() && isRunning; i++)
        {
            if (parts[i].isDone || now < parts[i].start) continue;
            // The start value is read only now. Parts run in the order they were added, so one
            // that follows another on the same property starts from its final value.
            if (!parts[i].set) parts[i].set = parts[i].change();
            // A part without duration is done in one step.
            const float way = parts[i].seconds > 0 ? (now - parts[i].start) / parts[i].seconds : 1;
            parts[i].isDone = way >= 1;
            parts[i].set(Eased(parts[i].ease, way));
        }
        if (isRunning && onStep) onStep();
        if (!isRunning || !isOver) return;
        // Set before onEnd, so the callback finds the tween no longer running.
        isRunning = false;
        if (onEnd) onEnd();
    }
};

namespace
{
template <class T, class Get, class Set>
Change Between(Node& node, T target, Get get, Set set)
{
    // Holds the node by Ref and checks it both at the start and at each step, so a node destroyed
    // meanwhile turns the change into nothing.
    return [node = Ref<Node>(&node), target, get, set]() -> std::function<void(float)> {
        if (!node) return [](float) {};
        return [node, from = get(*node), target, set](float way) {
            if (node) set(*node, Lerp(from, target, way));
        };
    };
}
} // namespace

Change MoveTo(Node& node, Vec2 target)
{
    return Between(
        node, target, [](Node& n) { return n.Position().xy(); }, [](Node& n, Vec2 at) { n.SetPosition(at); });
}

Change MoveBy(Node& node, Vec2 distance)
{
    // The target is worked out when the part begins, not when the tween is built. Two moves by 1
    // in series from 3 therefore end at 5.
    return [node = Ref<Node>(&node), distance]() -> std::function<void(float)> {
        if (!node) return [](float) {};
        return MoveTo(*node, node->Position().xy() + distance)();
    };
}

Change SlideTo(Node& node, Vec2 target)
{
    return Between(node, target, [](Node& n) { return n.At(); }, [](Node& n, Vec2 at) { n.SetAt(at); });
}

Change ScaleTo(Node& node, Vec2 target)
{
    return Between(node, target, [](Node& n) { return n.Scale(); }, [](Node& n, Vec2 scale) { n.SetScale(scale); });
}

Change ScaleTo(Node& node, float scale) { return ScaleTo(node, Vec2{scale, scale}); }

Change TurnBy(Node& node, float degrees)
{
    return [node = Ref<Node>(&node), degrees]() -> std::function<void(float)> {
        if (!node) return [](float) {};
        // Adds to the starting angle instead of blending towards a target, so 360 makes a full
        // turn: from 90, half way is 270.
        return [node, from = node->Rotation().z, degrees](float way) {
            if (node) node->SetRotation(from + degrees * way);
        };
    };
}

Change ResizeTo(Node& node, Vec2 target)
{
    return Between(node, target, [](Node& n) { return n.Size(); }, [](Node& n, Vec2 size) { n.SetSize(size); });
}

Change FadeTo(Node& node, float target)
{
    return Between(
        node, target, [](Node& n) { return n.GetOrAdd<CanvasGroup>().opacity; },
        [](Node& n, float opacity) { n.GetOrAdd<CanvasGroup>().opacity = opacity; });
}

Change ColorTo(Node& node, Color target)
{
    // A node without a Graphic yields a default color here, and the setter leaves it alone.
    const auto get = [](Node& n) {
        const Graphic* graphic = n.Get<Graphic>();
        return graphic ? graphic->GetColor() : Color{};
    };
    const auto set = [](Node& n, Color color) {
        if (Graphic* graphic = n.Get<Graphic>()) graphic->SetColor(color);
    };
    return Between(node, target, get, set);
}

Change ValueTo(std::function<float()> get, std::function<void(float)> set, float target)
{
    // No Ref guards these two functions; what they refer to must exist for as long as the tween
    // runs.
    return [get = std::move(get), set = std::move(set), target] {
        return [from = get(), set, target](float way) { set(Lerp(from, target, way)); };
    };
}

// The running tweens. One that is started during the update begins in the next frame.
std::vector<std::shared_ptr<Tween::State>> Tween::running;

Tween::Tween(Object& owner) : m_state(std::make_shared<State>())
{
    m_state->owner = &owner;
    // Listed before it has any parts. With a length of 0 it would end at the next AdvanceAll, so
    // add the parts before that.
    running.push_back(m_state);
}

Tween& Tween::At(float start, Change change, float seconds, Ease ease)
{
    seconds = std::max(0.0f, seconds);
    m_state->parts.push_back({start, seconds, ease, std::move(change)});
    m_state->lastStart = start;
    // The length is the latest end of any part. Then(a, 0.4).With(b, 1).Then(c, 0.2) starts a and
    // b at 0 and c at 1, and lasts 1.2 seconds.
    m_state->length = std::max(m_state->length, start + seconds);
    return *this;
}

Tween& Tween::Then(Change change, float seconds, Ease ease)
{
    return At(m_state->length, std::move(change), seconds, ease);
}
Tween& Tween::With(Change change, float seconds, Ease ease)
{
    return At(m_state->lastStart, std::move(change), seconds, ease);
}

Tween& Tween::Wait(float seconds)
{
    // Moves only the end: a following Then starts later, while With still joins the previous part.
    // A wait at the end delays OnEnd.
    m_state->length += std::max(0.0f, seconds);
    return *this;
}

Tween& Tween::EasedAsOne(Ease ease)
{
    m_state->wholeEase = ease;
    return *this;
}

Tween& Tween::OnStep(std::function<void()> call)
{
    m_state->onStep = std::move(call);
    return *this;
}

Tween& Tween::OnEnd(std::function<void()> call)
{
    m_state->onEnd = std::move(call);
    return *this;
}

// False as well for an empty Tween and for one whose owner is gone.
bool Tween::IsRunning() const { return m_state && m_state->isRunning && m_state->owner; }

void Tween::Stop()
{
    if (!IsRunning()) return;
    m_state->isRunning = false;
}

void Tween::AdvanceAll()
{
    // Callbacks may start tweens, which grows the list. The fixed count leaves those for the next
    // frame, and the copied pointer below stays valid if the list is reallocated.
    const std::size_t count = running.size();
    for (std::size_t i = 0; i < count; i++)
    {
        const std::shared_ptr<State> state = running[i];
        if (state->isRunning && state->owner) state->Advance();
    }
    std::erase_if(running, [](const auto& state) { return !state->isRunning || !state->owner; });
    if (!running.empty()) FramePace::StaySmooth();
}

// Takes the Tween by value, so the coroutine has its own hold on the state while it waits.
Task<> EndOf(Tween tween)
{
    while (tween.IsRunning()) co_await NextFrame();
}
