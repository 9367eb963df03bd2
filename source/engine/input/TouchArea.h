#pragma once

#include "engine/scene/ComponentClass.h"

// Lets fingers touch something that stands in the world: a pan, a house of the map. What lies in front wins.
class TouchArea final : public Component
{
public:
    static void Describe(Description<TouchArea>& is);

    Vec2 size; // of the area, in units; none: the node's own picture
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
