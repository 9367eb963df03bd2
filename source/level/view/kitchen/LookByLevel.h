#pragma once

#include "engine/scene/ComponentClass.h"

// Something that looks different once the player has upgraded a device or a food: better plates, golden batter. It looks
// once, when the thing that it belongs to is built. Outside a running level all stays as its template says.
class LookByLevel : public Component
{
public:
    virtual void Init() = 0;
    static void InitBelow(const Node& node);
};
