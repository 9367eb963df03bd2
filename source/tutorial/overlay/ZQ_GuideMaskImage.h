#pragma once

#include "engine/ui/Graphic.h"
#include "tutorial/overlay/ZQGuideCfg.h"

#include <memory>
#include <vector>

class Texture;

// A hole in the mask: its place, its size, and this shape. A circle of unequal sides becomes a box with round corners, so that
// it leaves the ends of a bar, and the words of a card, in the light.
class ZQ_GuideTarget final : public Component
{
public:
    ZQ_GuideTargetType m_Type = ZQ_GuideTargetType::Circle;
};

// Dims the whole screen except for some holes, which are its child nodes. Its dimming fades towards a target. The holes are
// drawn into a small texture, and only when they have changed.
class ZQ_GuideMaskImage final : public Graphic
{
public:
    static void Describe(Description<ZQ_GuideMaskImage>& is) { is.Also<Graphic>(); }
    static constexpr std::size_t MostHoles = 5;

    struct Hole
    {
        Rect place; // in parts of the mask, from its lower left corner
        ZQ_GuideTargetType shape;
    };

    void SetAlpha(float alpha) { m_BackgroundAlphaTarget = alpha; } // from 0 to 1
    void StartClear();
    static bool IsRound(Vec2 size); // a circle of this size is one

    // Stays where it is when its target moves on. `place` is in the overlay's world.
    void AddHighlight(const Rect& place, ZQ_GuideTargetType shape);
    void RemoveHoles();
    void ClearHighlight(); // and let the light in again
    std::vector<Hole> Holes() const;
    void OnRefresh() { m_coverage = nullptr; } // after a hole was moved

    void Update() override;
    void Draw(Drawing& drawing) override;
    void RectResized() override { OnRefresh(); }

private:
    std::shared_ptr<Texture> DrawCoverage(const std::vector<Hole>& holes) const;

    float m_BackgroundAlphaTarget = 0;
    std::shared_ptr<Texture> m_coverage; // none: to be drawn
};
