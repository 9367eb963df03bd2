#pragma once

#include "engine/base/Color.h"
#include "engine/base/Ease.h"
#include "engine/scene/Node.h"

#include <functional>
#include <memory>
#include <vector>

// Something that goes from how it is to how it shall be. It looks at how it is when its turn comes, and then answers
// with the function that sets it anywhere on the way.
using Change = std::function<std::function<void(float way)>()>;

Change MoveTo(Node& node, Vec2 worldPosition);
Change MoveBy(Node& node, Vec2 worldDistance);
Change SlideTo(Node& node, Vec2 at); // within its parent
Change ScaleTo(Node& node, Vec2 scale);
Change ScaleTo(Node& node, float scale);
Change TurnBy(Node& node, float degrees);
Change ResizeTo(Node& node, Vec2 size);
Change FadeTo(Node& node, float opacity); // with all below it
Change ColorTo(Node& node, Color color);  // of its picture or text
Change ValueTo(std::function<float()> get, std::function<void(float)> set, float target);

// Changes over time, one after the other or side by side:
//
//     Tween(*icon).Then(MoveBy(*icon, {0, 0.8f}), 0.4f, Ease::InQuad).Then(FadeTo(*icon, 0), 0.4f).OnEnd([…] { … });
//
// It runs by itself from the next frame on, and ends silently when its owner is destroyed. Keep the Tween only to stop it.
class Tween
{
public:
    Tween() = default; // nothing, to be filled later
    explicit Tween(Object& owner);

    Tween& Then(Change change, float seconds, Ease ease = Ease::OutQuad);
    Tween& With(Change change, float seconds, Ease ease = Ease::OutQuad); // begins with the one before
    Tween& At(float start, Change change, float seconds, Ease ease = Ease::OutQuad);
    Tween& Wait(float seconds);
    Tween& InRealTime(); // goes on while the game stands still
    Tween& EasedAsOne(Ease ease);
    Tween& OnStep(std::function<void()> call);
    Tween& OnEnd(std::function<void()> call);
    Tween& OnStopped(std::function<void()> call);

    bool IsRunning() const;
    void Stop(); // where it is; OnEnd isn't called

    static void AdvanceAll();

private:
    struct State;
    static std::vector<std::shared_ptr<State>> running;

    std::shared_ptr<State> m_state;
};
