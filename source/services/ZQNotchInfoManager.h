#pragma once

#include "framework/core/Singletons.h"

namespace device
{
// The phone's notch service, com.pelmar.device.ZQNotchInfoManager. The simulated phone has a notch when
// phone/display.json says so: {"notchHeight": 90}.
class ZQNotchInfoManager final
{
public:
    static ZQNotchInfoManager& getInstance() { return Singletons::The<ZQNotchInfoManager>(); }
    ZQNotchInfoManager();

    float getNotchHeight() const { return m_notchHeight; } // in pixels; 0 without a notch

private:
    float m_notchHeight;
};
} // namespace device
