#pragma once

#include "level/engine/cooking/ZQ_DeviceToolProgressbar.h"
#include "level/engine/cooking/ZQ_DeviceTool_Status.h"
#include "level/engine/cooking/ZQ_Food.h"

class ZQ_Device;

// A slot of a device: a pan on the stove, a place for a plate. It holds one food or one stack, and each frame advances it
// through cooking, done, burning and burnt.
class ZQ_DeviceTool final : public Object
{
public:
    ZQ_DeviceTool(ZQ_Device& device, DeviceToolView& view);
    ~ZQ_DeviceTool() override;

    ZQ_DeviceTool_Status Status() const { return m_Status; }
    void SetStatus(ZQ_DeviceTool_Status status) { m_Status = status; }
    ZQ_Device& Device() const { return m_Device; }
    int DeviceId() const;
    template <class View = DeviceToolView>
    View* ToolObject() const
    {
        return static_cast<View*>(m_ToolObject.Get());
    }
    int Order() const; // among its device's slots
    ZQ_Food* GetFood() const { return m_Food.get(); }
    ZQ_Food* UsableFood() const { return m_Food && !m_Food->IsGone() ? m_Food.get() : nullptr; }

    bool StorageFoodFlag = false;        // reserved by a recipe or a merge: it counts as taken until food is put on it
    bool SpecialAnimationStatus = false; // a travelling cook sets its status, so being empty doesn't make it idle

    bool HaveStorage() const; // it can hold food
    bool HaveFood() const { return m_Food || StorageFoodFlag; }
    bool HaveFood(int foodId) const { return m_Food && m_Food->Id() == foodId && !m_Food->IsGone(); }
    bool CanTakeOneMore(int foodId) const; // it is empty, or holds a stack of that food with room

    // ---- placing food

    void ExpectFoodFrom(const ZQ_DeviceTool* source) const; // only shows where the next one comes from
    void OnStorageFood(std::unique_ptr<ZQ_Food> food);
    bool OnStackFood(int foodId, int count); // as many as fit; false when none did
    void OnStartCookingNewFood(std::unique_ptr<ZQ_Food> food);
    void OnChangeFood(int targetId); // the result of a merge: one unit, also where a stack was
    bool OnGenerateFood(int foodId); // on whichever slot of the kitchen has room for it

    // ---- taps

    bool OnTouchDown(ZQ_DeviceTool* source = nullptr); // whether the tap was used; `source` has forwarded it
    void SetTouchOnceAction(Action<> action) { m_TouchOnceAction = std::move(action); }

    // ---- updates

    void OnUpdate(float seconds);
    void OnUpdatePause(float seconds);
    bool OnUpdateItemAutoServe();       // true when the auto-serve booster has served the food
    void EnableGuideSpeed(float scale); // for tutorials: the current food cooks that much faster until it is done
    void RestFoodStatus();              // restores burnt food, and restarts the burn timer or the shelf time

    // ---- for scripts (../scripted/ScriptedSlots.cpp)

    bool Visual_IsIdle() const { return m_Status == ZQ_DeviceTool_Status::Idle; }
    bool Visual_IsCooking1Done() const { return m_Status == ZQ_DeviceTool_Status::Cooking1_Done; }
    bool Visual_OnCookFood(int foodId, int mileseconds); // a new food, which replaces any other; false without an id
    void Visual_OnCookFood(int mileseconds);             // the food that it holds, from the beginning
    void Visual_OnTouchOnce(ZQ_DeviceTool* source);      // runs its one-shot action, or else that of `source`
    void ChangeStatus(ZQ_DeviceTool_Status status);      // only to Ready
    void PlayCookingAnimation(int milliseconds) const;

    // asleep
    void OnSimTouchDown();

private:
    void Take(std::unique_ptr<ZQ_Food> food);
    void ShowCooking();
    void FinishCooking(ZQ_Food::DoneEffects effects);
    void OnUpdateCooking1(float seconds);
    void OnUpdateCooking1_Done(float seconds);
    void OnUpdateCooking2(float seconds);
    void ProduceAutomatically();
    void DropRemovedFood();
    void SetIdle();
    void OnFoundEmpty();
    void DoTouchOnceAction();

    void OnVisualUpdate(float seconds);
    void FinishScriptedCooking(ZQ_Food::DoneEffects effects);
    void StartShelfTime();
    void OnUpdateShelfTime(float seconds);
    void OnUpdateWithered(float seconds);

    ZQ_Device& m_Device;
    Ref<DeviceToolView> m_ToolObject;
    ZQ_DeviceTool_Status m_Status = ZQ_DeviceTool_Status::Idle;
    std::unique_ptr<ZQ_Food> m_Food;
    ZQ_DeviceToolProgressbar m_Progressbar;
    Action<> m_TouchOnceAction;
    float m_CookingDurationDoneTime = 0; // seconds since its food withered
};
