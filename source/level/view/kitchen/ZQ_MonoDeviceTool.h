#pragma once

#include "level/engine/cooking/ZQ_DeviceTool_Status.h"
#include "level/view/kitchen/ZQ_FightTouchGameObject.h"
#include "level/view/kitchen/ZQ_MonoComponentCore.h"
#include "level/view/kitchen/ZQ_MonoDeviceParts.h"
#include "level/view/kitchen/ZQ_MonoDevice_EntityAnimation.h"
#include "level/view/scripted/ZQ_MonoDevice_Status_CookingAnimation1.h"

class ZQ_DeviceTool;
struct CF3;

// The view of one slot of a device: a ring of the stove, a cup under the tap. It shows the parts of its look that belong to
// the slot's status, and forwards taps to the slot.
class ZQ_MonoDeviceTool final : public DeviceToolView
{
public:
    static void Describe(Description<ZQ_MonoDeviceTool>& is);

    int m_ShowLv = 0;   // shown from this level of the device on,
    int m_ShowLvEq = 0; // or, when set, only at this one
    int Order() const override { return m_Order; }

    void Init();
    void Bind(ZQ_DeviceTool& slot) override;
    ZQ_DeviceTool* Slot() const;
    void BindAnimation(const CF3& cfg); // a press also scales the device that the row names
    void ClearBindAnimation();

    // ---- parts; null when the look lacks them

    ZQ_MonoDevice_Storage* Storage() const { return m_Storage.Get(); }
    ZQ_MonoDevice_CookingProgressbar* Progressbar() const { return m_Progressbar.Get(); }
    ZQ_MonoDeviceTouch* Touch() const { return m_Touch.Get(); }
    Node* StorageNode() const override { return Storage() ? &Storage()->GetNode() : nullptr; }
    ProgressbarAnchor GetProgressbarAnchor() const override;
    void ExpectFoodFrom(const DeviceToolView& source) override;
    FoodFlyTargetView* FlyTarget() const override { return m_flyTarget.Get(); }

    // ---- showing the status

    void OnUpdate() override;
    void OnUpdatePause() override;
    void OnUpdateComponent();
    // Shows the cooking part for that long, whatever the status is; then the slot becomes idle.
    void OnPlayCookingAnimation(int milliseconds) override;
    void OnOnCheckAnimation1() override;
    void ShowTip() const override;

    // A disabled part is left as it is. ShowComponent returns whether the part was hidden until now.
    template <class T>
    static bool ShowComponent(const ZQ_MonoComponentCore<T>& lazy)
    {
        return SetShown(lazy.Get(), true);
    }
    template <class T>
    static void HideComponent(const ZQ_MonoComponentCore<T>& lazy)
    {
        SetShown(lazy.Get(), false);
    }

    // ---- taps

    void OnTouchDown();
    void OnTouchDouble();
    void OnTouchTreble();
    void OnTriggerFoodDiscard();

    // asleep
    void OnSimTouchDown() override;

private:
    template <class T>
    using Lazy = ZQ_MonoComponentCore<T>;

    static bool SetShown(Component* part, bool isShown); // true when that changed something
    const ZQ_Food* Food() const;
    void ShowFoodParts() const;
    void OnInitAnimation1();
    bool ShowsIdle(ZQ_DeviceTool_Status status) const;

    int m_Order = 0;
    int m_Animation1LinkedDeviceId = 0; // the device whose travelling cook comes to this slot
    bool m_isCookAway = false;          // the travelling cook who lives in this slot
    Ref<ZQ_DeviceTool> m_DeviceTool;
    bool m_PlaySpecialCookingAnimation = false;
    float m_SpecialCookingAnimationTime = 0; // seconds left

    Lazy<ZQ_MonoDeviceTouch> m_Touch{*this};
    Lazy<ZQ_MonoDevice_Storage> m_Storage{*this};
    Lazy<ZQ_MonoDevice_CookingProgressbar> m_Progressbar{*this};
    Lazy<ZQ_MonoDevice_EntityAnimation> entityAnimation{*this};
    Lazy<ZQ_MonoDevice_Status_Idle> m_StatusIdle{*this};
    Lazy<ZQ_MonoDevice_Status_Cooking> m_StatusCooking{*this};
    Lazy<ZQ_MonoDevice_Status_Cooking2> m_StatusCooking2{*this};
    Lazy<ZQ_MonoDevice_Status_Cooking2Done> m_StatusCooking2_Done{*this};
    Lazy<ZQ_MonoDevice_Status_FoodReady> m_StatusReady{*this};
    Lazy<ZQ_MonoDevice_Status_MoveFood> m_StatusMoveFood{*this};
    Lazy<ZQ_MonoDevice_ShowFood> m_ShowFood{*this};
    Lazy<ZQ_MonoDevice_HideNoFood> m_HideNoFood{*this};
    Lazy<ZQ_MonoDevice_ShowNoFood> m_ShowNoFood{*this};
    Lazy<ZQ_MonoDevice_HideFood> m_HideFood{*this};
    Lazy<FoodFlyTargetView> m_flyTarget{*this};
    Lazy<ZQ_MonoDevice_Status_CookingAnimation1> m_travellingCook{*this};
};
