#pragma once

#include "engine/scene/ComponentClass.h"

// The base of the components that adapt a part of the kitchen to the upgrade level of a device or a food: better plates,
// golden batter. Each reads the level once, when its owner is built.
class LookByLevel : public Component
{
public:
    virtual void Init() = 0;
    static void InitBelow(const Node& node); // inactive ones included
};
