#pragma once

#include "level/view/kitchen/ZQ_FightTouchGameObject.h"
#include "level/view/kitchen/ZQ_MonoDeviceParts.h"

class ZQ_DeviceTool;
struct CF3;

// A slot of a device as the player sees it: one ring of the stove, a cup under the tap. It shows the right picture for what
// the slot is doing, and brings the player's taps there.
class ZQ_MonoDeviceTool final : public DeviceToolView
{
public:
    static void Describe(Description<ZQ_MonoDeviceTool>& is);

    int Order() const override { return m_Order; }
    bool IsShownAt(int deviceLv) const { return m_ShowLvEq > 0 ? deviceLv == m_ShowLvEq : deviceLv >= m_ShowLv; }

    void Init();
    void Bind(ZQ_DeviceTool& slot) override { m_DeviceTool = &slot; }

    ZQ_MonoDevice_Storage* Storage() const { return m_Storage; }
    ZQ_MonoDevice_CookingProgressbar* Progressbar() const { return m_Progressbar; }
    Node* StorageNode() const override { return m_Storage ? &m_Storage->GetNode() : nullptr; }
    ProgressbarAnchor GetProgressbarAnchor() const override;
    ZQ_MonoDeviceTouch* Touch() const { return m_Touch; }

    void OnUpdate() override; // each frame, from the slot
    void OnSimTouchDown() override;

    // The device that moves when this one is tapped.
    void BindAnimation(const CF3& cfg);

private:
    void OnTouchDown();
    void OnTouchDouble();
    void OnTouchTreble();
    void OnTriggerFoodDiscard();

    int m_Order = 0;
    int m_ShowLv = 0;   // from this level of the device on
    int m_ShowLvEq = 0; // or only at this one

    Ref<ZQ_DeviceTool> m_DeviceTool;
    Ref<ZQ_MonoDeviceTouch> m_Touch;
    Ref<ZQ_MonoDevice_Storage> m_Storage;
    Ref<ZQ_MonoDevice_CookingProgressbar> m_Progressbar;
    Ref<ZQ_MonoDevice_Status_Idle> m_StatusIdle;
    Ref<ZQ_MonoDevice_Status_Cooking> m_StatusCooking;
    Ref<ZQ_MonoDevice_Status_Cooking2> m_StatusCooking2;
    Ref<ZQ_MonoDevice_Status_Cooking2Done> m_StatusCooking2_Done;
    Ref<ZQ_MonoDevice_ShowFood> m_ShowFood;
    Ref<ZQ_MonoDevice_ShowNoFood> m_ShowNoFood;
    Ref<class ZQ_MonoDevice_EntityAnimation> entityAnimation;
};
