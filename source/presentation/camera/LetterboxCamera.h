#pragma once

#include "engine/drawing/Camera.h"

// Goes on with a map above or below the band that ZQCamera2DFit leaves on almost square screens. On all others it is off.
class LetterboxCamera final : public Component
{
public:
    static void Describe(Description<LetterboxCamera>& is);
    void Created() override { LateUpdate(); }
    void LateUpdate() override;

private:
    Ref<Camera> m_band;
    bool m_isAbove = false;
};
