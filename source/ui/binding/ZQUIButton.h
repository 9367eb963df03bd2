#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"

// Everything that can be tapped. One press at a time on the whole screen, and never two in quick succession: players'
// thumbs are faster than their thoughts. A held button grows a little.
class ZQUIButton : public Component,
                   public PointerDownHandler,
                   public PointerUpHandler,
                   public PointerClickHandler,
                   public PointerEnterHandler,
                   public PointerExitHandler
{
public:
    static void Describe(Description<ZQUIButton>& is);

    // The node's button, which is added if there is none.
    static ZQUIButton& BindEventTouched(Node& node, Action<> touched, bool quick = false);
    // Called on every accepted press of any button: a sound, and the phone's little knock.
    static void SetSoundCallBack(Action<> call);
    static void SetGlobalCallBack(Action<> call);

    void SetTouchedCallBack(Action<> call) { m_OnTouchedCallBack = std::move(call); }
    void SetDoubleTouchCallBack(Action<> call) { m_OnDoubleTouchCallBack = std::move(call); }
    void SetLongTouchCallBack(Action<> call, float delta);
    void SetTouchDownCallBack(Action<> call) { m_TouchDownCallBack = std::move(call); }
    void SetTouchUpCallBack(Action<bool> call) { m_TouchUpCallBack = std::move(call); } // whether it was still held
    void SetTouchEnterCallBack(Action<> call) { m_TouchEnterCallBack = std::move(call); }
    void SetTouchExitCallBack(Action<> call) { m_TouchExitCallBack = std::move(call); }

    // Not the same as enabling the component: a button that is off still catches the finger.
    bool Enable() const { return m_Enable; }
    void SetEnable(bool enable);
    bool CanQuickTouch() const { return m_CanQuickTouch; }
    void SetCanQuickTouch(bool quick) { m_CanQuickTouch = quick; }
    void SetEnableTouchScaleAni(bool enable) { m_EnableTouchScaleAni = enable; }

    void SimTouched(); // a tap by the program, as lessons do
    virtual void ResetAnimation();

    static bool CanUIButtonTouch(bool quick);
    static void UIButtonTouchdown();
    static bool IsAnyTouched() { return s_holder != nullptr; }
    // A finger is on some button, accepted or not: cameras don't move then.
    static bool PointerDownInUIButton;

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnPointerClick(PointerEvent& event) override;
    void OnPointerEnter(PointerEvent& event) override;
    void OnPointerExit(PointerEvent& event) override;

    void Created() override;
    void Enabled() override;
    void Update() override;
    void Disabled() override;

protected:
    virtual void OnTouchedCallBack();
    virtual void OnTouched() {} // for buttons of a special kind, when nobody has set a handler

private:
    void LetGoOfPress();
    void AimAtScale(float factor);
    Vec2 RestingScale();

    // Who holds the one press that the screen allows.
    static Ref<ZQUIButton> s_holder;

    bool m_Enable = true;
    bool m_CanQuickTouch = false;
    bool m_EnableTouchScaleAni = true;
    bool m_TouchDown = false;
    float m_ButtonTouchScale = 1;
    float m_QuickTouchTick = 0; // seconds until it can be tapped again

    std::optional<Vec2> m_ButtonDefaultScale;
    Vec2 m_ButtonCurrentScale{1, 1}; // that it grows or shrinks towards

    Action<> m_OnTouchedCallBack, m_OnDoubleTouchCallBack, m_OnLongTouchCallBack;
    Action<> m_TouchDownCallBack, m_TouchEnterCallBack, m_TouchExitCallBack;
    Action<bool> m_TouchUpCallBack;

    double m_LastDoubleTouchTick = 0;
    int m_DoubleTouchCount = 0;
    float m_LongTouchTick = 0.5f;
    double m_LongTouchCurrentTick = 0; // when the next long touch is due; 0: none
};
