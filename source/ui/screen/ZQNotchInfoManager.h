#pragma once

#include "framework/core/SingleTon.h"

// How far the display notch reaches into the screen, in pixels.
class ZQNotchInfoManager final : public SingleTon<ZQNotchInfoManager>
{
public:
    float GetNotchHeight() const; // the device service's value, else the safe area's left inset
    float GetRightNotchHeight() const { return 0; }
};
