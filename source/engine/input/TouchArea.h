#pragma once

#include "engine/scene/ComponentClass.h"

// A hit area in the world: a pan, a house on the map. The front-most one wins.
class TouchArea final : public Component
{
public:
    static void Describe(Description<TouchArea>& is);

    Vec2 size; // in world units; zero: the size of the node's sprite
    Vec2 offset;
    bool isRound = false;

    bool IsTouched(Vec2 point) const override;

    void Enabled() override;
    void Disabled() override;
    // The front-most area at a point of the world, on a layer that the camera sees.
    static TouchArea* At(const class Camera& camera, Vec2 point);

private:
    Rect Box() const;
};
