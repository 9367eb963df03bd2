#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

// Sits on the currency bar's broken-heart animation, and passes the animation's end to a one-shot callback.
class HeartBroken final : public Component
{
public:
    static void Describe(Description<HeartBroken>& is);

    Action<> HeartBrokenDelegate;

    void OnHeartBrokened(); // the clip's event
};
