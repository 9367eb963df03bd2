#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <span>

class ZQ_FightOrderContainer;

// The state of an ordered dish.
enum class ZQ_MonoUIFood_ServeFlag {
    WaitServe,
    MarkServe,  // a food is flying in
    MarkFinish, // it has arrived, and is being ticked off
    ServeFinish // its slot is hidden
};

// A dish icon in an order bubble: a copy of the kitchen's icon template, put together from parts like the dish itself.
class ZQ_MonoUIFood final : public Component
{
public:
    int Id = 0;
    ZQ_MonoUIFood_ServeFlag ServeFlag = ZQ_MonoUIFood_ServeFlag::WaitServe;
    Ref<ZQ_FightOrderContainer> m_Container; // its slot

    // Given food ids, only those parts are shown, so that one template serves all combinations.
    void Init(std::span<const int> foodExtends = {});
    Task<> OnTriggerGetFood(); // the dish has arrived

    // The sum of the positions and depths of `rt` and its ancestors below `rp`.
    static Vec3 GetOffSet(const Node& rp, const Node& rt);

private:
    void Flatten() const;
};

// A part of a dish icon. It shows the icon of its food at that food's level in this run.
class ZQ_MonoUIFoodItem final : public Component
{
public:
    static void Describe(Description<ZQ_MonoUIFoodItem>& is);

    int Id = 0;
    void Init();

private:
    std::string ex; // suffix pattern of its look's name
};
