#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

// Runs a callback when a clip on its node fires the event "OnAnimationEventTriggered". The numbered variants let a node
// have three independent ones: "OnAnimationEventTriggered1" reaches AnimationEventHandler1.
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
