#pragma once

#include "level/engine/cooking/ZQ_DeviceToolProgressbar.h"
#include "level/engine/cooking/ZQ_DeviceTool_Status.h"
#include "level/engine/cooking/ZQ_Food.h"

class ZQ_Device;

// A slot of a device: a pan on the stove, a place for a plate. One food lies on it, or several of the same. Each frame it
// brings that food further: cooking, done, burning, burnt.
class ZQ_DeviceTool final : public Object
{
public:
    ZQ_DeviceTool(ZQ_Device& device, DeviceToolView& view);
    ~ZQ_DeviceTool() override;

    ZQ_DeviceTool_Status Status() const { return m_Status; }
    ZQ_Device& Device() const { return m_Device; }
    template <class View = DeviceToolView>
    View* ToolObject() const
    {
        return static_cast<View*>(m_ToolObject.Get());
    }
    int Order() const; // among its device's slots
    ZQ_Food* GetFood() const { return m_Food.get(); }

    bool HaveStorage() const; // a place where food can lie
    bool HaveFood(int foodId) const { return m_Food && m_Food->Id() == foodId && !m_Food->IsGone(); }
    bool CanTakeOneMore(int foodId) const; // onto a stack, or because nothing is there
    bool CanCook(const CF5& recipe) const;

    // ---- food comes

    void OnStorageFood(std::unique_ptr<ZQ_Food> food);
    bool OnStackFood(int foodId, int count); // as many as fit; false when none did
    void OnStartCookingNewFood(std::unique_ptr<ZQ_Food> food);
    void OnChangeFood(int targetId);
    bool OnGenerateFood(int foodId); // wherever there is room for it

    // ---- taps

    bool OnTouchDown(); // false when it was of no use here
    void OnSimTouchDown();
    void SetTouchOnceAction(Action<> action) { m_TouchOnceAction = std::move(action); }

    // ---- time

    void OnUpdate(float seconds);
    void OnUpdatePause(float seconds);
    void RestFoodStatus(); // burnt food gets another chance

private:
    void Finish(ZQ_Food::Celebration how);
    void OnUpdateCooking1(float seconds);
    void OnUpdateCooking1_Done(float seconds);
    void OnUpdateCooking2(float seconds);
    void ProduceByItself();
    void OnUpdateItemAutoServe();
    void DropWhatIsGone();
    void BeIdle();
    void DoTouchOnceAction();

    ZQ_Device& m_Device;
    Ref<DeviceToolView> m_ToolObject;
    ZQ_DeviceTool_Status m_Status = ZQ_DeviceTool_Status::Idle;
    std::unique_ptr<ZQ_Food> m_Food;
    ZQ_DeviceToolProgressbar m_Progressbar;
    Action<> m_TouchOnceAction;
};
