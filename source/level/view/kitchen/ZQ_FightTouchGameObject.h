#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "presentation/input/TapCounter.h"

// A device or a food under the cook's finger. It grows while it is pressed, acts at once (who waits for the finger to go
// up again feels slow), and tells quick taps in a row apart. Its node needs a TouchArea.
class ZQ_FightTouchGameObject : public Component,
                                public PointerDownHandler,
                                public PointerUpHandler,
                                public PointerExitHandler
{
public:
    void SetToucheDownCallbackAction(Action<> call) { m_TouchDownCallback = std::move(call); }
    void SetTouchedDoubleCallbackAction(Action<> call) { m_TouchedDoubleCallback = std::move(call); }
    void SetTouchedTrebleCallbackAction(Action<> call) { m_TouchedTrebleCallback = std::move(call); }

    // For who is called: the press has done something, so it doesn't count as the first of two.
    void ResetTouchCount() { m_NeedResetTouchCount = true; }

    // Looks as if somebody had tapped it.
    Task<> SimTouchDownAnimation();

    void OnPointerDown(PointerEvent&) override;
    void OnPointerUp(PointerEvent&) override { ScaleTo(RestScale); }
    void OnPointerExit(PointerEvent&) override { ScaleTo(RestScale); }
    void Update() override;

protected:
    Ref<Node> m_LinkedAniTransform;               // grows in its place
    std::vector<Ref<Node>> m_LinkedAniTransforms; // grow with it

private:
    static constexpr float RestScale = 1, PressedScale = 1.135f;

    void ScaleTo(float scale);

    Action<> m_TouchDownCallback, m_TouchedDoubleCallback, m_TouchedTrebleCallback;
    TapCounter m_taps;
    bool m_NeedResetTouchCount = false;
    bool m_TouchAni = false;
    float m_CurrentScale = RestScale; // that it grows or shrinks towards
};

// On the "Device" node of a slot.
class ZQ_MonoDeviceTouch final : public ZQ_FightTouchGameObject
{
public:
    // All slots of that device of the kitchen grow with this one: a tap on the jar moves the pans that it fills.
    void BindScale(int deviceId);
};

// On the look of a food, where the food shall be tapped and not the slot that it lies on.
class ZQ_MonoFoodItemTouch final : public ZQ_FightTouchGameObject
{
public:
    void GrowWith(Node* device) { m_LinkedAniTransform = device; }
};
