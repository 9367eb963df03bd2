#pragma once

#include "engine/base/Color.h"
#include "engine/base/Ease.h"
#include "engine/scene/Node.h"
#include "engine/time/Task.h"

#include <functional>
#include <memory>
#include <vector>

// A property change. When its turn comes it reads the start value, and returns the function that applies any progress
// from 0 to 1.
using Change = std::function<std::function<void(float way)>()>;

Change MoveTo(Node& node, Vec2 worldPosition);
Change MoveBy(Node& node, Vec2 worldDistance);
Change SlideTo(Node& node, Vec2 at); // within its parent
Change ScaleTo(Node& node, Vec2 scale);
Change ScaleTo(Node& node, float scale);
Change TurnBy(Node& node, float degrees);
Change ResizeTo(Node& node, Vec2 size);
Change FadeTo(Node& node, float opacity); // including all children
Change ColorTo(Node& node, Color color);  // of its image or text
Change ValueTo(std::function<float()> get, std::function<void(float)> set, float target);

// A sequence of changes over time, in series or in parallel:
//
//     Tween(*icon).Then(MoveBy(*icon, {0, 0.8f}), 0.4f, Ease::InQuad).Then(FadeTo(*icon, 0), 0.4f).OnEnd([…] { … });
//
// It runs from the next frame on, and stops silently when its owner is destroyed. Keep the Tween only to stop it.
class Tween
{
public:
    Tween() = default; // empty, to be assigned later
    explicit Tween(Object& owner);

    Tween& Then(Change change, float seconds, Ease ease = Ease::OutQuad);
    Tween& With(Change change, float seconds, Ease ease = Ease::OutQuad); // in parallel with the previous change
    Tween& At(float start, Change change, float seconds, Ease ease = Ease::OutQuad);
    Tween& Wait(float seconds);
    Tween& EasedAsOne(Ease ease);
    Tween& OnStep(std::function<void()> call);
    Tween& OnEnd(std::function<void()> call);

    bool IsRunning() const;
    void Stop(); // leaves the values as they are; OnEnd isn't called

    static void AdvanceAll();

private:
    struct State;
    static std::vector<std::shared_ptr<State>> running;

    std::shared_ptr<State> m_state;
};

// Completes in the next frame after the tween has ended, or stopped, also with its owner.
Task<> EndOf(Tween tween);
