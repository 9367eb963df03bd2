#pragma once

#include "engine/base/Geometry.h"

// Where guests come in and sit, and where their orders hang: in units of the world, from its middle.
struct ZQ_CustomerPosCfg
{
    float CInLeft, CInRight; // the doors
    float CPos1_X, CPos2_X, CPos3_X, CPos4_X;
    float CPos_Y; // of all seats
    Vec2 OrderScale;
    float OrderOffX, OrderY;          // from the guest
    float ItemRightY, ItemRightScale; // of the tools at the right edge, in pixels of the design
};
