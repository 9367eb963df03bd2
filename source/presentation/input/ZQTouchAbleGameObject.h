#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "presentation/input/TapCounter.h"

// Makes a world object pressable: a level on the map, a house, a gift box. It reports taps and long presses, and scales up
// while pressed. Its node needs a TouchArea. Set the callbacks, or derive from it and override the touch operations.
class ZQTouchAbleGameObject : public Component,
                              public PointerDownHandler,
                              public PointerUpHandler,
                              public PointerExitHandler
{
public:
    static void Describe(Description<ZQTouchAbleGameObject>& is);

    void SetTouchedCallbackAction(Action<> call) { m_TouchedCallback = std::move(call); }

    void SetResponseTouchEvent(bool responds) { m_responseTouchEvent = responds; }

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent&) override { OnTouchUp(); }
    void OnPointerExit(PointerEvent&) override { OnTouchCancel(); }

    void Started() override;
    void FixedUpdate() override;
    void Update() override;

    // asleep
    void SetTouchedLongTimeCallbackAction(Action<> call, float seconds);
    // Called at every fixed step from that hold time on, until the long press fires or the press ends.
    void SetTouchedLongTimeTriggerCallback(Action<> call, float seconds);
    bool ResponseTouchEvent() const { return m_responseTouchEvent; }
    float DoubleTouchTime() const { return m_taps.window; }
    // The multi-tap window, in seconds.
    void SetDoubleTouchTime(float seconds) { m_taps.window = seconds; }
    void SetToucheDownCallbackAction(Action<> call) { m_TouchDownCallback = std::move(call); }
    void SetTouchedDoubleCallbackAction(Action<> call) { m_TouchedDoubleCallback = std::move(call); }
    void SetTouchedTrebleCallbackAction(Action<> call) { m_TouchedTrebleCallback = std::move(call); }
    // Simulated touches, for the tutorial. They ignore ResponseTouchEvent.
    virtual Task<> SimTouch();
    virtual Task<> SimTouchDown();
    virtual Task<> SimTouchDownAnimation();

protected:
    virtual void OnTouchDown();
    virtual void OnTouchCancel();
    virtual void OnTouchUp();
    virtual void OnTouched() { m_TouchedCallback(); }
    virtual void OnTouchedDouble() { m_TouchedDoubleCallback(); }
    virtual void OnTouchedTreble() { m_TouchedTrebleCallback(); }
    virtual void OnTouchLong();
    virtual void OnLongTouchBeginTrigger() { m_TouchedLongTimeTriggerCallback(); }

    bool m_Touched = false; // a press is in progress
    Action<> m_TouchDownCallback, m_TouchedCallback, m_TouchedDoubleCallback, m_TouchedTrebleCallback;
    Action<> m_TouchedLongTimeCallback, m_TouchedLongTimeTriggerCallback;

    bool m_EnableButtonClickScaleAni = true;
    float TouchScaleMul = 0.12f; // the pressed scale is the rest scale times 1 + this
    Vec2 DefaultScale{1, 1};     // at rest
    Vec2 CurrentScale{1, 1};     // the scale it eases towards

private:
    void ShowPressed();

    bool m_responseTouchEvent = true;
    TapCounter m_taps;
    double m_TouchBeginTime = 0;
    Vec2 m_LongTouched_StartPos;
    float m_LongTouchTriggerThreshold = 0.2f, m_LongTouchedTime = 1;

    float m_UpdateDefaultTick = 0.5f;             // seconds until a held object returns to its rest scale
    std::vector<Ref<Node>> m_LinkedAniTransforms; // copy its scale

    // asleep
    Task<> SimPress(int milliseconds);
};
