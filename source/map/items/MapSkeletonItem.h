#pragma once

#include "engine/scene/ComponentClass.h"

// A character on a map: it keeps the Figure below it busy with all of its animations.
class MapSkeletonItem final : public Component
{
public:
    void Started() override;
};
