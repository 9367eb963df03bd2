#pragma once

#include "engine/base/Action.h"
#include "engine/input/Handlers.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"

#include <optional>
#include <vector>

class ZQUIObject;

// The component behind every tappable node. Only one button on the screen can be pressed at a time, and presses are
// debounced across all buttons. A held button grows a little.
//
// A button that `costs` something stays pale, and takes no taps, until what it costs could be read: a tap that was meant for
// the page before must not pay, or give anything up.
class ZQUIButton : public Component,
                   public PointerDownHandler,
                   public PointerUpHandler,
                   public PointerClickHandler,
                   public PointerEnterHandler,
                   public PointerExitHandler
{
public:
    static constexpr float SecondsToRead = 0.8f; // from when it appears with what it costs

    static void Describe(Description<ZQUIButton>& is);

    // Connects the button lines of a binding table. Returns the buttons, one for each handler.
    static std::vector<Ref<ZQUIButton>> BindEvents(ZQUIObject& instance, Node& node);
    static std::vector<Ref<ZQUIButton>> Bind(ZQUIObject& instance, Node& node) { return BindEvents(instance, node); }
    // Sets the tap handler of the node's button, which is added if there is none.
    static ZQUIButton& BindEventTouched(Node& node, Action<> touched, bool quick = false);
    // Called on every accepted press of any button: the click sound, and the haptic feedback.
    static void SetSoundCallBack(Action<> call);
    static void SetGlobalCallBack(Action<> call);

    void SetTouchedCallBack(Action<> call) { m_OnTouchedCallBack = std::move(call); }
    Completion<bool> Tapped(); // the next tap, to be awaited; replaces the tap handler
    void SetDoubleTouchCallBack(Action<> call) { m_OnDoubleTouchCallBack = std::move(call); }
    void SetLongTouchCallBack(Action<> call, float delta);
    void SetTouchDownCallBack(Action<> call) { m_TouchDownCallBack = std::move(call); }
    void SetTouchUpCallBack(Action<bool> call) { m_TouchUpCallBack = std::move(call); } // whether it was still held

    bool IsAnswered() const; // a tap does something
    bool Costs() const { return m_costs; }
    void SetCosts(bool costs);               // for one that costs something only at times
    void ShowChoice(const Action<>& change); // the player has chosen on this page what it costs: nothing is held back
    bool IsLocked() const;                   // for a moment

    // Not the same as enabling the component: a button that is off still swallows pointer events.
    bool Enable() const { return m_Enable; }
    void SetEnable(bool enable);
    void SetCanQuickTouch(bool quick) { m_CanQuickTouch = quick; }
    void SetMustBeAimedAt(bool aimed) { m_mustBeAimedAt = aimed; }
    void SetEnableTouchScaleAni(bool enable) { m_EnableTouchScaleAni = enable; }

    void SimTouched();                // a tap from code, for tutorials: no global debounce, no sound
    virtual void OnTouchedCallBack(); // runs the tap handler, and starts this button's lock
    virtual void ResetAnimation();

    static bool CanUIButtonTouch(bool quick); // the global debounce has run out
    static void UIButtonTouchdown();          // restarts it
    // A pointer is down on some button, accepted or not. Cameras don't pan meanwhile.
    static bool PointerDownInUIButton();

    void OnPointerDown(PointerEvent& event) override;
    void OnPointerUp(PointerEvent& event) override;
    void OnPointerClick(PointerEvent& event) override;
    void OnPointerEnter(PointerEvent& event) override;
    void OnPointerExit(PointerEvent& event) override;

    void Created() override;
    void Enabled() override;
    void Update() override;
    void Disabled() override;

    // asleep
    void SetTouchEnterCallBack(Action<> call) { m_TouchEnterCallBack = std::move(call); }
    void SetTouchExitCallBack(Action<> call) { m_TouchExitCallBack = std::move(call); }
    static bool UIButtonTouched(); // some button holds an accepted press

protected:
    virtual void OnTouched() {} // the tap hook of subclasses; runs only when no tap handler is set

private:
    bool IsMeantForAnother(Vec2 press) const;
    void CancelPress();
    void HoldBack(); // until what has changed around it could be read
    void FollowCosts();
    void SetOpacity(float opacity);
    void SetTargetScale(float factor);
    Vec2 RestingScale();

    bool m_Enable = true;
    bool m_CanQuickTouch = false;
    bool m_mustBeAimedAt = false; // also if it is quick
    bool m_EnableTouchScaleAni = true;
    bool m_costs = false; // a tap pays, or gives something up
    bool m_TouchDown = false;
    float m_ButtonTouchScale = 1;
    double m_lockedUntil = 0;     // a deadline, because a hidden button gets no updates
    std::size_t m_shownCosts = 0; // a hash of the texts on it

    std::optional<Vec2> m_ButtonDefaultScale;
    Vec2 m_ButtonCurrentScale{1, 1}; // the target that the node eases towards

    Action<> m_OnTouchedCallBack, m_OnDoubleTouchCallBack, m_OnLongTouchCallBack;
    Action<> m_TouchDownCallBack, m_TouchEnterCallBack, m_TouchExitCallBack;
    Action<bool> m_TouchUpCallBack;

    double m_LastDoubleTouchTick = 0;
    int m_DoubleTouchCount = 0;
    float m_LongTouchTick = 0.5f;
    double m_LongTouchCurrentTick = 0; // when the next long touch is due; 0: not armed
};
