#pragma once

#include "engine/base/Geometry.h"

// The positions of entrances, seats and order bubbles, in world units from the centre of the scene.
struct ZQ_CustomerPosCfg
{
    float CInLeft, CInRight; // the entrances
    float CPos1_X, CPos2_X, CPos3_X, CPos4_X;
    float CPos_Y; // of all seats
    Vec2 OrderScale;
    float OrderOffX, OrderY;          // of a bubble, from its customer
    float ItemRightY, ItemRightScale; // of the props bar, in canvas units
};

inline constexpr ZQ_CustomerPosCfg ZQ_CustomerPosCfgIPhone{
    .CInLeft = -11.7f,
    .CInRight = 10.2f,
    .CPos1_X = -3.85f,
    .CPos2_X = -1.45f,
    .CPos3_X = 0.95f,
    .CPos4_X = 3.35f,
    .CPos_Y = 0.8f,
    .OrderScale = {0.95f, 0.95f},
    .OrderOffX = 0.3f,
    .OrderY = 0.045f,
    .ItemRightY = -288,
    .ItemRightScale = 1,
};

inline constexpr ZQ_CustomerPosCfg ZQ_CustomerPosCfgPad{
    .CInLeft = -8.6f,
    .CInRight = 8,
    .CPos1_X = -3.579f,
    .CPos2_X = -1.577f,
    .CPos3_X = 0.428f,
    .CPos4_X = 2.44f,
    .CPos_Y = 0.8f,
    .OrderScale = {1.1f, 1.1f},
    .OrderOffX = 0.175f,
    .OrderY = 0.15f,
    .ItemRightY = -245,
    .ItemRightScale = 0.85f,
};
