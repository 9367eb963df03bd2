#pragma once

#include "engine/base/Geometry.h"

// Simplex noise in two dimensions: from -1 to 1, and smooth.
struct Noise
{
    float frequency = 0.01f;

    float At(Vec2 point) const;
};
