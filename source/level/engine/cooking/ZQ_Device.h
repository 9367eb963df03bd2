#pragma once

#include "level/engine/cooking/ZQ_DeviceTool.h"
#include "level/engine/tables/CF3.h"

// How a food appears on a device.
struct FoodArrival
{
    bool stars = false;
};

// A device of the running level's kitchen: the stove, the coffee machine, the plates. It has one slot for each slot view
// of its template.
class ZQ_Device final : public Object
{
public:
    using Slots = std::vector<std::unique_ptr<ZQ_DeviceTool>>;

    explicit ZQ_Device(int id) : Id(id) {}

    const int Id;
    int Lv = 0; // 1 to 3; 0 while it is locked
    const CF3* Cfg = nullptr;
    Ref<Component> DeviceObj;        // its view
    bool TouchActionOnceAll = false; // a tap on any slot runs the one-shot actions of all slots

    const Slots& Tools() const { return m_ToolList; }
    void AddTool(DeviceToolView& view);

    // ---- storage

    std::vector<ZQ_DeviceTool*> GetCanStorageFoodToolList(int foodId) const; // empty, or a stack of it with room
    std::vector<ZQ_DeviceTool*> FindIdleStorageTools() const;
    std::vector<ZQ_DeviceTool*> FindToolsHaveFood(int foodId) const;
    std::vector<ZQ_DeviceTool*> FindToolsCanProductFood(int foodId) const; // all slots, if the device creates it
    ZQ_Food* GetFoodById(int foodId) const;

    static constexpr int AnyFood = 0; // CanStorageFood(AnyFood): the device isn't full
    bool CanStorageFood(int foodId) const;

    // Units that don't fit are dropped. Returns the slot that took the last unit, or null.
    ZQ_DeviceTool* AddFood(int foodId, int count, FoodArrival how = {});

    // ---- taps; each returns whether the tap was used

    // Tries the slot, then the device's other slots, then the linked device, as the CF3 row allows.
    bool OnTouchDown(ZQ_DeviceTool& tool) { return OnTouchDown(tool, Tap{}); }
    bool OnTouchDownLink();                              // a tap that another device has forwarded
    bool OfferToOthers(const ZQ_DeviceTool& tool) const; // the other slots, by their order

    // ---- updates

    void OnUpdate(float seconds);
    void OnUpdatePause(float seconds);
    void RestAllFoodStatus();
    void PlayerUpgradeEffect() const;

private:
    struct Tap
    {
        bool isForwarded = false; // a forwarded tap isn't forwarded again
    };
    bool OnTouchDown(ZQ_DeviceTool& tool, Tap tap);
    template <class Predicate>
    std::vector<ZQ_DeviceTool*> ToolsWhere(Predicate matches) const;

    Slots m_ToolList;
};
