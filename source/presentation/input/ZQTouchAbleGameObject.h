#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "presentation/input/TapCounter.h"

// Something of the world that can be pressed: a level of the map, a house, a gift box. It grows under the finger and goes
// back. Its node needs a TouchArea. Set the callbacks, or derive from it and override what shall happen.
class ZQTouchAbleGameObject : public Component,
                              public PointerDownHandler,
                              public PointerUpHandler,
                              public PointerExitHandler
{
public:
    static void Describe(Description<ZQTouchAbleGameObject>& is);

    void SetToucheDownCallbackAction(Action<> call) { m_TouchDownCallback = std::move(call); }
    void SetTouchedCallbackAction(Action<> call) { m_TouchedCallback = std::move(call); }
    void SetTouchedDoubleCallbackAction(Action<> call) { m_TouchedDoubleCallback = std::move(call); }
    void SetTouchedTrebleCallbackAction(Action<> call) { m_TouchedTrebleCallback = std::move(call); }
    void SetTouchedLongTimeCallbackAction(Action<> call, float seconds);
    // Called over and over from that time on, until the long touch has come or the finger has gone.
    void SetTouchedLongTimeTriggerCallback(Action<> call, float seconds);

    bool ResponseTouchEvent() const { return m_responseTouchEvent; }
    void SetResponseTouchEvent(bool responds) { m_responseTouchEvent = responds; }
    // How soon one press must follow another to be a double one.
    float DoubleTouchTime() const { return m_taps.window; }
    void SetDoubleTouchTime(float seconds) { m_taps.window = seconds; }

    // Touches by the program, as lessons do.
    virtual Task<> SimTouch();
    virtual Task<> SimTouchDown();
    virtual Task<> SimTouchDownAnimation();

    void OnPointerDown(PointerEvent&) override { OnTouchDown(); }
    void OnPointerUp(PointerEvent&) override { OnTouchUp(); }
    void OnPointerExit(PointerEvent&) override { OnTouchCancel(); }

    void Started() override;
    void FixedUpdate() override;
    void Update() override;

protected:
    virtual void OnTouchDown();
    virtual void OnTouchCancel();
    virtual void OnTouchUp();
    virtual void OnTouched() { m_TouchedCallback(); }
    virtual void OnTouchedDouble() { m_TouchedDoubleCallback(); }
    virtual void OnTouchedTreble() { m_TouchedTrebleCallback(); }
    virtual void OnTouchLong();
    virtual void OnLongTouchBeginTrigger() { m_TouchedLongTimeTriggerCallback(); }

    bool m_Touched = false;
    bool m_EnableButtonClickScaleAni = true;

private:
    void Grow();
    Task<> SimPress(int milliseconds);

    bool m_responseTouchEvent = true;
    Action<> m_TouchDownCallback, m_TouchedCallback, m_TouchedDoubleCallback, m_TouchedTrebleCallback;
    Action<> m_TouchedLongTimeCallback, m_TouchedLongTimeTriggerCallback;

    TapCounter m_taps;
    double m_TouchBeginTime = 0;
    Vec2 m_LongTouched_StartPos;
    float m_LongTouchTriggerThreshold = 0.2f, m_LongTouchedTime = 1;

    Vec2 m_DefaultScale{1, 1};
    Vec2 m_CurrentScale{1, 1}; // that it grows or shrinks towards
    float m_UpdateDefaultTick = 0.5f;
    std::vector<Ref<Node>> m_LinkedAniTransforms; // grow with it
};
