#pragma once

#include "engine/animation/Figure.h"
#include "engine/drawing/SpriteRenderer.h"

// Switches off what lies far outside the view of the camera beside it, so that a map may be as large as it likes. It looks
// at a tenth of all pictures in each frame. Who hides a picture on purpose switches off its node: a picture that is only
// disabled is enabled again when it comes into view.
class ZQCameraRejectCount final : public Component
{
public:
    static void Describe(Description<ZQCameraRejectCount>& is);

    bool m_Enable = true;

    void UpdateAllSprites();
    void UpdateAllFigures();

    void LateUpdate() override;

private:
    void UpdateFrameCount(std::size_t slot);
    bool HasJumped();

    std::vector<Ref<SpriteRenderer>> m_CurrentRenderers;
    std::vector<Ref<Figure>> m_figures; // characters in the world
    int m_frameCount = 0;
    Vec2 m_lastPosition;
};

// Keeps the picture or character of its node out of that.
class ZQCameraRejectDisable final : public Component
{
};
