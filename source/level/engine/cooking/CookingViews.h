#pragma once
// The views of slots, foods and progress bars, as far as the cooking rules depend on them. level/view implements them.

#include "engine/scene/Component.h"

#include <string_view>

class ZQ_DeviceTool;
class ZQ_Food;

enum class ZQ_MonoDevice_CookingProgressbar_Type { Cooking, Normal, Ice, Water, UsingItem, DurationWater };
constexpr std::string_view NamesOf(ZQ_MonoDevice_CookingProgressbar_Type)
{
    return "cooking normal ice water item duration";
}

// Where a slot's progress bar hangs, and which kind of bar warns of burning there.
struct ProgressbarAnchor
{
    Ref<Node> node; // null: the slot shows no bar
    ZQ_MonoDevice_CookingProgressbar_Type type = ZQ_MonoDevice_CookingProgressbar_Type::Normal;
};

// A progress bar over a slot.
class ProgressbarView : public Component
{
public:
    virtual void OnUpdate(float percent) = 0;
};

// A slot of a device. It reads the slot's status, and forwards taps to it.
class DeviceToolView : public Component
{
public:
    virtual void Bind(ZQ_DeviceTool& slot) = 0;
    virtual int Order() const = 0;         // among the slots of its device
    virtual Node* StorageNode() const = 0; // the parent of the slot's food; null when it can't hold any
    virtual ProgressbarAnchor GetProgressbarAnchor() const = 0;

    virtual void OnUpdate() = 0;       // each frame, from the slot
    virtual void OnUpdatePause() = 0;  // in its place while the level is paused
    virtual void OnSimTouchDown() = 0; // plays the animation of a tap
};

// A food on a slot, or a stack of the same food.
class FoodView : public Component
{
public:
    int Id = 0;
    int StackCount = 1;

    virtual void Bind(ZQ_Food& food) = 0;
    virtual void Init() = 0; // rebuilds its parts, for the current StackCount
    virtual bool IsStackable() const = 0;

    virtual void PopIn() = 0;
    virtual void SetCookingDuration(float milliseconds) = 0; // stretches its cooking animation, if it has one
};
