#pragma once

#include "engine/scene/Node.h"
#include "presentation/input/ZQTouchAbleGameObject.h"

// The small components of a map's template.

// What makes an item of a map pressable.
class MapTouchAbleGameObject final : public ZQTouchAbleGameObject
{
public:
    static void Describe(Description<MapTouchAbleGameObject>& is) { is.Also<ZQTouchAbleGameObject>(); }
};

// Where the camera goes when a kitchen unlocks. Its node is named by the kitchen's number.
class MapKitchenUnlockPosition final : public Component
{
};

// Marks the HUD's button that opens the world chooser, for the lesson about it.
class ButtonToChoosePage final : public Component
{
};

// Marks the coins of the second world in the reward of its first kitchen, for the lesson about them.
class ZQ_Guide_World2Coin final : public Component
{
};

// Puts a level's number into the layer that only a map's camera sees.
class MapLevelLabel : public Component
{
public:
    void Created() override { GetNode().SetLayer(Layer::Map); }
};
