#pragma once
// The views of slots, foods and progress bars, as far as the cooking rules depend on them. level/view implements them.

#include "engine/base/Action.h"
#include "engine/scene/Component.h"

#include <span>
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

// The flight of a food that a script throws.
struct FoodThrow
{
    int flyFoodId = 0; // whose template flies
    int milliseconds = 0;
    Action<> complete;
};

// Where thrown foods land on a slot.
class FoodFlyTargetView : public Component
{
public:
    virtual int GetFlyFoodCount() const = 0;
    // False when the view of the throwing device has no throw point, or the food has no template.
    virtual bool StartFlight(const Node& thrower, const FoodThrow& flight) = 0;
};

// A slot of a device. It reads the slot's status, and forwards taps to it.
class DeviceToolView : public Component
{
public:
    virtual void Bind(ZQ_DeviceTool& slot) = 0;
    virtual int Order() const = 0;         // among the slots of its device
    virtual Node* StorageNode() const = 0; // the parent of the slot's food; null when it can't hold any
    virtual ProgressbarAnchor GetProgressbarAnchor() const = 0;

    virtual void OnUpdate() = 0;      // each frame, from the slot
    virtual void OnUpdatePause() = 0; // in its place while the level is paused

    // What is put on it next is seen coming from there.
    virtual void ExpectFoodFrom(const DeviceToolView& source) = 0;

    virtual FoodFlyTargetView* FlyTarget() const = 0;          // null when nothing can be thrown at it
    virtual void OnPlayCookingAnimation(int milliseconds) = 0; // whatever the status is; then the slot becomes idle
    virtual void OnOnCheckAnimation1() = 0; // cooking begins: calls its travelling cook, if it has one
    virtual void ShowTip() const = 0;       // points the hint's hand at it

    // asleep
    virtual void OnSimTouchDown() = 0; // plays the animation of a tap
};

// A food on a slot, or a stack of the same food.
class FoodView : public Component
{
public:
    int Id = 0;
    int StackCount = 1;

    virtual void Bind(ZQ_Food& food) = 0;
    virtual void Init() = 0;                             // rebuilds its parts, for the current StackCount
    virtual void Init(std::span<const int> partIds) = 0; // the same, showing only these parts
    virtual void InitAsNew() = 0;                        // the same, as the food's row has it
    virtual std::span<const int> PartIds() const = 0;    // of the parts that it shows
    virtual bool IsStackable() const = 0;

    virtual void PopIn() = 0;
    virtual void SetCookingDuration(float milliseconds) = 0; // stretches its cooking animation, if it has one
};
