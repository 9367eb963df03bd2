#pragma once

#include "engine/scene/ComponentClass.h"

// Makes its node and all below it fade together, or lets fingers through them.
class CanvasGroup final : public Component
{
public:
    static void Describe(Description<CanvasGroup>& is);

    float opacity = 1;
    bool catchesTouches = true;

    void Draw(Drawing& drawing) override;
    bool LetsTouchThrough(Vec2) const override { return catchesTouches; }
};

// Cuts off what its node's children draw outside of the node's box, and keeps fingers from them there.
class RectMask final : public Component
{
public:
    static void Describe(Description<RectMask>& is);

    Vec2 leftAndRight; // how much of the box is cut off at these sides too

    void Draw(Drawing& drawing) override;
    bool LetsTouchThrough(Vec2 point) const override;

private:
    Rect Opening() const;
};
