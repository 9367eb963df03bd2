#pragma once

#include "level/engine/cooking/ZQ_DeviceTool.h"
#include "level/engine/tables/CF3.h"

struct FoodArrival
{
    bool stars = false;
};

// A device of the running level's kitchen: the stove, the coffee machine, the plates. It has as many slots as its look.
class ZQ_Device final : public Object
{
public:
    using Slots = std::vector<std::unique_ptr<ZQ_DeviceTool>>;

    explicit ZQ_Device(int id) : Id(id) {}

    const int Id;
    int Lv = 0; // 1 to 3
    const CF3* Cfg = nullptr;
    bool TouchActionOnceAll = false; // what waits for a tap on one slot, happens with a tap on any

    const Slots& Tools() const { return m_ToolList; }
    void AddTool(DeviceToolView& view);

    // ---- what lies there

    std::vector<ZQ_DeviceTool*> FindToolsHaveFood(int foodId) const;
    bool CanStorageFood(int foodId) const;
    bool IsFull() const;

    // As many as fit; the others are lost. Answers with the slot that got the last one, or none.
    ZQ_DeviceTool* AddFood(int foodId, int count, FoodArrival how = {});

    // ---- taps

    // False when it was of no use, and no other device gets what this one has no use for.
    bool OnTouchDown(ZQ_DeviceTool& tool) { return OnTouchDown(tool, Tap{}); }
    bool OnTouchDownLink();
    bool OfferToOthers(const ZQ_DeviceTool& tool) const; // from the first in order

    // ---- time

    void OnUpdate(float seconds);
    void OnUpdatePause(float seconds);
    void RestAllFoodStatus();
    void PlayerUpgradeEffect() const;

private:
    struct Tap
    {
        bool isForwarded = false; // from another device; it goes no further then
    };
    bool OnTouchDown(ZQ_DeviceTool& tool, Tap tap);
    template <class Accepts>
    std::vector<ZQ_DeviceTool*> ToolsThat(Accepts accepts) const;

    Slots m_ToolList;
};
