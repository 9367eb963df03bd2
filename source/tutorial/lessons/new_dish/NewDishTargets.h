#pragma once

#include "level/engine/run/ZQ_FightManager.h"

// Marks the place in a slot's or a food's template that guides point at, if it isn't the middle.
class ZQ_GuideFightTarget final : public Component
{
};

// What a step of a new dish points at: the first slot of a device, or else a food.
struct NewDishTarget
{
    static NewDishTarget Find(const CF1& row);
    explicit operator bool() const { return slot || food; }
    Node* Place() const; // null while it has no view

    Ref<ZQ_DeviceTool> slot;
    Ref<ZQ_Food> food;
};

// The next step that hasn't been shown since the game was started; null when there is none. Each step is taken only once.
const CF1* TakeNewDishStep(const CF1::Helper::Rows& rows);
