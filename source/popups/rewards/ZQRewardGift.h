#pragma once

#include "engine/scene/ComponentClass.h"

class Sprite;

// Where a gift box starts its flight, and how it looks.
struct GiftBoxParam
{
    Vec2 worldPosition;
    Vec2 Scale{1, 1};
    const ::Sprite* Sprite = nullptr;
    float duration = 0.67f;
};

// What a box looks like once it is open: beside "chest_red" lies "chest_red_open". One without such a picture looks open already.
const Sprite* OpenedGiftBox(const Sprite* box);

// Marks the gift box on an event's screen: an image, or a sprite in the world.
class ZQRewardGift final : public Component
{
public:
    const Sprite* GetGiftBoxSprite() const;
    Vec2 GetGiftBoxScale() const; // at which the sprite is as large as it looks here
    GiftBoxParam Param() const { return {GetNode().Position().xy(), GetGiftBoxScale(), GetGiftBoxSprite()}; }
};
