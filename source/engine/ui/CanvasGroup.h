#pragma once

#include "engine/scene/ComponentClass.h"

// Fades a subtree as a whole, or lets touches pass through it.
class CanvasGroup final : public Component
{
public:
    static void Describe(Description<CanvasGroup>& is);

    float opacity = 1;
    bool catchesTouches = true;

    void Draw(Drawing& drawing) override;
    bool LetsTouchIn(Vec2) const override { return catchesTouches; }
};

// Clips the children's drawing and touches to the node's rectangle.
class RectMask final : public Component
{
public:
    static void Describe(Description<RectMask>& is);

    Vec2 leftAndRight; // extra insets at these sides
    Rect Opening() const;

    void Draw(Drawing& drawing) override;
    bool LetsTouchIn(Vec2 point) const override;
};
