#pragma once

#include "framework/core/SingleTon.h"

#include <functional>

// Knows how far the phone's notch reaches into the screen, in pixels.
class ZQNotchInfoManager final : public SingleTon<ZQNotchInfoManager>
{
public:
    // The phone's own answer, from the level above; 0 or less where it has no notch or doesn't know.
    void SetService(std::function<float()> getNotchHeight) { m_getNotchHeight = std::move(getNotchHeight); }

    float GetNotchHeight() const;
    float GetRightNotchHeight() const { return 0; }

private:
    std::function<float()> m_getNotchHeight;
};
