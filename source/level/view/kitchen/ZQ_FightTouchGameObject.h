#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "presentation/input/TapCounter.h"

// Makes a device or a food tappable while the level is being played. It reacts on the press, since waiting for the release
// feels slow; it grows while it is held, and counts double and treble taps. Its node needs a TouchArea.
class ZQ_FightTouchGameObject : public Component,
                                public PointerDownHandler,
                                public PointerUpHandler,
                                public PointerExitHandler
{
public:
    static constexpr float DefaultScaleX = 1, DefaultScaleY = 1;
    static constexpr float TouchScaleMul = 0.135f; // how much a press enlarges

    static void Describe(Description<ZQ_FightTouchGameObject>& is);

    void SetToucheDownCallbackAction(Action<> call) { m_TouchDownCallback = std::move(call); }
    void SetTouchedDoubleCallbackAction(Action<> call) { m_TouchedDoubleCallback = std::move(call); }
    void SetTouchedTrebleCallbackAction(Action<> call) { m_TouchedTrebleCallback = std::move(call); }

    // ---- counting taps

    // For a callback whose press has had an effect: the next press won't make a double tap with it.
    void ResetTouchCount() { m_NeedResetTouchCount = true; }

    // ---- a press

    virtual void OnTouchDown();
    virtual void OnTouchUp();
    virtual void OnTouchCancel(); // the pointer has left
    virtual void OnTouched() {}   // a single tap, on release
    virtual void OnTouchedDouble() { m_TouchedDoubleCallback(); }
    virtual void OnTouchedTreble() { m_TouchedTrebleCallback(); }

    // ---- the scale animation

    float CurrentScaleX = DefaultScaleX, CurrentScaleY = DefaultScaleY; // its target
    Ref<Node> m_LinkedAniTransform;                                     // when set, is scaled in place of this node
    void OnUpdateAnimation();

    void OnPointerDown(PointerEvent&) override { OnTouchDown(); }
    void OnPointerUp(PointerEvent&) override { OnTouchUp(); }
    void OnPointerExit(PointerEvent&) override { OnTouchCancel(); }
    void Update() override { OnUpdateAnimation(); }

    // asleep
    int TouchedCount() const { return m_taps.count; }
    float DoubleTouchTime() const { return m_taps.window; }
    void SetDoubleTouchTime(float seconds) { m_taps.window = seconds; }
    // Simulated presses, for tutorials.
    virtual Task<> SimTouchDown();          // then calls the touch-down callback
    virtual Task<> SimTouch();              // then calls OnTouched
    virtual Task<> SimTouchDownAnimation(); // calls nothing

protected:
    std::vector<Ref<Node>> m_LinkedAniTransforms; // are scaled along

private:
    void AnimateTo(float enlargement);

    Action<> m_TouchDownCallback, m_TouchedDoubleCallback, m_TouchedTrebleCallback;
    TapCounter m_taps;
    bool m_Touched = false, m_NeedResetTouchCount = false;
    bool m_EnableTouchScaleAni = true, m_TouchAni = false;
};

// On the "Device" node of a slot.
class ZQ_MonoDeviceTouch final : public ZQ_FightTouchGameObject
{
public:
    static void Describe(Description<ZQ_MonoDeviceTouch>& is) { is.Also<ZQ_FightTouchGameObject>(); }

    // A press also scales all slots of that device: a tap on the jar moves the pans that it fills.
    void BindScale(int deviceId);
    void ClearBindAnimation() { m_LinkedAniTransforms.clear(); }
};

// On the look of a food that is tapped itself, in place of the slot that it lies on.
class ZQ_MonoFoodItemTouch final : public ZQ_FightTouchGameObject
{
public:
    static void Describe(Description<ZQ_MonoFoodItemTouch>& is) { is.Also<ZQ_FightTouchGameObject>(); }

    void Init(Node* linkedDevice) { m_LinkedAniTransform = linkedDevice; }
};
