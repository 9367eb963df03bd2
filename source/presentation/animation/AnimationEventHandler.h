#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

// Does what a screen told it when the clip beside it calls "OnAnimationEventTriggered". A node can have three of them,
// each with a number of its own: "OnAnimationEventTriggered1" calls AnimationEventHandler1.
template <int Number>
class NumberedAnimationEventHandler final : public Component
{
public:
    static void Describe(Description<NumberedAnimationEventHandler>& is)
    {
        constexpr std::string_view Names[] = {"OnAnimationEventTriggered", "OnAnimationEventTriggered1",
                                              "OnAnimationEventTriggered2"};
        is.Called(Names[Number], &NumberedAnimationEventHandler::OnAnimationEventTriggered);
    }

    Action<> EventDelegate;

private:
    void OnAnimationEventTriggered() { EventDelegate(); }
};

using AnimationEventHandler = NumberedAnimationEventHandler<0>;
using AnimationEventHandler1 = NumberedAnimationEventHandler<1>;
using AnimationEventHandler2 = NumberedAnimationEventHandler<2>;
