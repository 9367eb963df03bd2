#pragma once

#include "level/engine/cooking/ZQ_DeviceTool.h"
#include "level/engine/tables/CF3.h"

struct CF9;

// How a food appears on a device.
struct FoodArrival
{
    bool stars = false;
    const ZQ_DeviceTool* from = nullptr; // the slot that it comes from; without one, it is just there
};

// A device of the running level's kitchen: the stove, the coffee machine, the plates. It has one slot for each slot view
// that its level shows.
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
    bool IsScripted = false;         // its taps start scripts, its foods can wither, and it produces nothing by itself

    const Slots& Tools() const { return m_ToolList; }
    const std::vector<ZQ_DeviceTool*>& ToolsByOrder() const { return m_toolsByOrder; }
    void AddTool(DeviceToolView& view);

    // ---- storage

    std::vector<ZQ_DeviceTool*> GetCanStorageFoodToolList(int foodId) const; // empty, or a stack of it with room
    std::vector<ZQ_DeviceTool*> FindToolsHaveFood(int foodId) const;
    ZQ_Food* GetFoodById(int foodId) const;

    static constexpr int AnyFood = 0; // CanStorageFood(AnyFood): the device isn't full
    bool CanStorageFood(int foodId) const;

    // Units that don't fit are dropped. Returns the slot that took the last unit, or null.
    ZQ_DeviceTool* AddFood(int foodId, int count, FoodArrival how = {});

    // ---- taps; each returns whether the tap was used

    // Tries the slot, then the device's other slots, then the linked device, as the CF3 and CF9 rows allow.
    bool OnTouchDown(ZQ_DeviceTool& tool) { return Offer(Tap(), tool); }
    bool OnTouchDownLink(ZQ_DeviceTool* source = nullptr); // a tap that another device has forwarded
    bool OfferToOthers(const ZQ_DeviceTool& tool) const;   // the other slots, by their order

    // ---- updates

    void OnUpdate(float seconds);
    void OnUpdatePause(float seconds);
    void RestAllFoodStatus();
    void PlayerUpgradeEffect() const;

    // ---- for scripts (../scripted/ScriptedDevices.cpp)

    bool StartsOnTouch(const CF9& entry) const;
    bool OnTouchDownVisual(ZQ_DeviceTool& tool, ZQ_DeviceTool* source); // starts its scripts; without any, it serves
    bool IsTouchAll() const; // it serves and discards from whichever slot can

    static int GetFoodMaxStack(int foodId);      // the stack size that CF9 sets; 0 without one
    bool VisualCanStorageFood(int foodId) const; // also on such a stack
    // Even an empty slot takes only a flying food that has such a stack size.
    FoodFlyTargetView* VisualGetCanStorageFoodFlyTarget(int foodId) const;
    bool VisualCanStorageFoodFly(int foodId) const { return VisualGetCanStorageFoodFlyTarget(foodId); }
    ZQ_DeviceTool* VisualGetIdleTool() const;

    void Visual_ChangeFood(int foodId, int foodCount); // the food on the first slot; without one, it is added
    void Visual_ChangeSpecificFood(int oldFoodId, int newFoodId, int newCount);
    void PlayCookingAnimation(int milliseconds) const;
    // Only the flight: the landing adds no food. False when there is no room for `foodId`, or a look lacks a part.
    bool VisualCreateFoodFly(const FoodThrow& flight, int foodId, const ZQ_Device& targetDevice) const;

    // asleep
    std::vector<ZQ_DeviceTool*> FindIdleStorageTools() const;
    std::vector<ZQ_DeviceTool*> FindToolsCanProductFood(int foodId) const; // all slots, if the device creates it
    int VisualGetFoodCount(int foodId) const; // the slots that hold it; on a device of one slot, the units

private:
    struct Tap
    {
        bool isForwarded = false; // a forwarded tap isn't forwarded again
        ZQ_DeviceTool* source = nullptr;
    };
    bool Offer(Tap tap, ZQ_DeviceTool& tool);
    void ForwardTouch(int deviceId, ZQ_DeviceTool& source) const;
    bool OnCheckFoodServe(const ZQ_DeviceTool& tool) const;
    template <class Predicate>
    std::vector<ZQ_DeviceTool*> ToolsWhere(Predicate matches) const;

    Slots m_ToolList;
    std::vector<ZQ_DeviceTool*> m_toolsByOrder;
};
