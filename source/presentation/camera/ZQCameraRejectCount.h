#pragma once

#include "engine/animation/Figure.h"
#include "engine/drawing/SpriteRenderer.h"

#include <unordered_map>

// View culling for the camera on its node: disables sprites and figures far outside the view, testing a tenth of them in
// each frame. To hide a sprite on purpose, deactivate its node: a disabled renderer is enabled again once it is in view.
class ZQCameraRejectCount final : public Component
{
public:
    static void Describe(Description<ZQCameraRejectCount>& is);

    bool m_Enable = true;
    float m_ShowAniTime = 2; // seconds out of view after which a returning sprite gets a ZQCameraRejectShow

    // Rebuild the lists now. New objects otherwise join within 300 frames.
    void UpdateAllSprites();
    void UpdateAllMeshRenderer();          // the animated figures
    void UpdateFrameCount(int frameCount); // tests the slot of that frame

    void LateUpdate() override;

    // asleep
    // For rectangles whose y grows downwards. Touching edges count.
    static bool IsRectIntersects(float left1, float top1, float right1, float bottom1, float left2, float top2,
                                 float right2, float bottom2);

private:
    bool HasJumped();
    void SetInView(SpriteRenderer& sprite, bool isInView);
    static void SetInView(Figure& figure, bool isInView);

    std::vector<Ref<SpriteRenderer>> m_CurrentRenderers;
    std::vector<Ref<Figure>> m_MeshRenderers;
    std::unordered_map<std::uint32_t, double> m_ItemCacheTime; // by culled node: when it earns the show marker
    int m_frameCount = 0;
    Vec2 m_lastPosition;
};

// Exempts the sprite or figure on its node from culling.
class ZQCameraRejectDisable final : public Component
{
};

// Keeps the animator on its node running while its figure is culled.
class ZQCameraRejectDisableAnimator final : public Component
{
};

// Marks a sprite that came back into view after a longer time. It needs no fade-in: culling enables it well off screen.
class ZQCameraRejectShow final : public Component
{
};
