#pragma once

#include "engine/scene/ComponentClass.h"

// Draws its node's children only if there are several: one dot under a list says nothing.
class HidesLoneChild final : public Component
{
public:
    void Draw(Drawing& drawing) override;
};
