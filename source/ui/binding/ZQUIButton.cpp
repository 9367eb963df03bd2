/*
 * Turns pointer events into touch-down, touch-up, tap, double-touch and long-touch callbacks. The
 * press state shared by all buttons lets one of them hold a press at a time and spaces presses
 * out. An accepted press sets m_TouchDown, the release frees the shared press, and the click that
 * follows uses up m_TouchDown to run the tap; leaving the button cancels all this. Update repeats
 * long touches, eases the scale and brightens buttons that cost something.
 */
#include "ui/binding/ZQUIButton.h"

#include "engine/time/Clock.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "framework/core/Singletons.h"
#include "presentation/input/QuickTaps.h"
#include "presentation/input/ZQInputController.h"
#include "ui/binding/Binder.h"
#include "ui/input/ZorquinInputModule.h"

#include <limits>

namespace
{
constexpr double BetweenTouches = 0.2, BetweenQuickTouches = 0.05;
constexpr double DoubleTouchWindow = 0.3;
constexpr float Pale = 0.5f; // while it is held back

// Shared by all buttons.
struct PressState
{
    Ref<ZQUIButton> pressed; // holds the one accepted press
    bool isPointerDown = false;
    // Minus infinity lets the first press through, whatever the clock reads.
    double lastTouchdown = -std::numeric_limits<double>::infinity(); // of the last accepted press
    Action<> soundCallBack, globalCallBack;
};
PressState& Presses() { return Singletons::The<PressState>(); }

std::size_t HashOfTexts(const Node& node)
{
    const Text* text = node.Get<Text>();
    std::size_t hash = text ? std::hash<std::string>()(text->GetText()) : 0;
    // The factor makes the order count, so two texts that change places alter the hash. Hidden
    // children are left out, as the player can't read them.
    for (const Node* child : node.Children())
        if (child->IsActiveSelf()) hash = hash * 31 + HashOfTexts(*child);
    return hash;
}
} // namespace

void ZQUIButton::Describe(Description<ZQUIButton>& is)
{
    is.Field("enable", &ZQUIButton::m_Enable);
    is.Field("quick", &ZQUIButton::m_CanQuickTouch);
    is.Field("scale", &ZQUIButton::m_EnableTouchScaleAni);
    is.Field("touch-scale", &ZQUIButton::m_ButtonTouchScale);
    is.Field("costs", &ZQUIButton::m_costs);
}
REGISTER_COMPONENT(ZQUIButton);
PLUG_IN(Buttons) { ZQInputController::isPointerOnButton.Add("Buttons", ZQUIButton::PointerDownInUIButton); }

std::vector<Ref<ZQUIButton>> ZQUIButton::BindEvents(ZQUIObject& instance, Node& node)
{
    return Binder(instance, node, Binder::Pass::Buttons).Run().ConnectButtons();
}

ZQUIButton& ZQUIButton::BindEventTouched(Node& node, Action<> touched, bool quick)
{
    ZQUIButton& button = node.GetOrAdd<ZQUIButton>();
    if (quick) button.m_CanQuickTouch = true;
    button.SetTouchedCallBack(std::move(touched));
    return button;
}

void ZQUIButton::SetSoundCallBack(Action<> call) { Presses().soundCallBack = std::move(call); }
void ZQUIButton::SetGlobalCallBack(Action<> call) { Presses().globalCallBack = std::move(call); }

void ZQUIButton::SetLongTouchCallBack(Action<> call, float delta)
{
    m_OnLongTouchCallBack = std::move(call);
    m_LongTouchTick = delta;
}

void ZQUIButton::SetEnable(bool enable)
{
    m_Enable = enable;
    if (enable || Presses().pressed != this) return;
    // The button will ignore the release, so it must give up the press now or block all others.
    SetTargetScale(1);
    m_LongTouchCurrentTick = 0;
    Presses().pressed = nullptr;
}

bool ZQUIButton::CanUIButtonTouch(bool quick)
{
    // At 0.1 s after the last accepted press on any button, a quick one may be pressed (0.1 >
    // 0.05), but a plain one not yet (0.1 is below 0.2).
    return Clock::Now() - Presses().lastTouchdown > (quick ? BetweenQuickTouches : BetweenTouches);
}

// By the game's time, as a long frame is no time to read what the tap costs.
bool ZQUIButton::IsLocked() const { return !m_CanQuickTouch && Clock::GameNow() < m_lockedUntil; }
void ZQUIButton::UIButtonTouchdown() { Presses().lastTouchdown = Clock::Now(); }
bool ZQUIButton::UIButtonTouched() { return Presses().pressed != nullptr; }
bool ZQUIButton::PointerDownInUIButton() { return Presses().isPointerDown; }

// ---- pointer events

bool ZQUIButton::IsMeantForAnother(Vec2 press) const
{
    // A plain button is always tested. A quick one takes every press as its own unless it must be
    // aimed at.
    if (!m_CanQuickTouch) return QuickTaps::IsForAnother(&GetNode(), press);
    return m_mustBeAimedAt && QuickTaps::IsForAnotherPage(GetNode(), press);
}

void ZQUIButton::OnPointerDown(PointerEvent& event)
{
    Presses().isPointerDown = true;
    if (!m_Enable || IsLocked()) return;
    if (IsMeantForAnother(event.position)) return;
    if (!CanUIButtonTouch(m_CanQuickTouch) || Presses().pressed) return;

    // Claimed before any callback runs, so that code called from there already finds the press
    // taken.
    Presses().pressed = this;
    UIButtonTouchdown();
    Presses().globalCallBack();
    Presses().soundCallBack();
    // A button that rests at scale 2, with a touch scale of 1, heads for 2 * 1.1 = 2.2.
    SetTargetScale(1 + 0.1f * m_ButtonTouchScale);

    const double now = Clock::Now();
    if (m_OnLongTouchCallBack) m_LongTouchCurrentTick = now + m_LongTouchTick;
    if (m_OnDoubleTouchCallBack)
    {
        // A press at 10.0 opens a window until 10.3. One at 10.2 is the second: it fires and
        // clears both values, so a third at 10.4 starts a new pair. Had 10.2 been missed, 10.4
        // would count as a first press again.
        const bool isSecond = m_DoubleTouchCount == 1 && m_LastDoubleTouchTick >= now;
        m_DoubleTouchCount = isSecond ? 0 : 1;
        m_LastDoubleTouchTick = isSecond ? 0 : now + DoubleTouchWindow;
        if (isSecond) m_OnDoubleTouchCallBack();
    }
    // The click runs a tap only on this mark, which a refused press doesn't set.
    m_TouchDown = true;
    m_TouchDownCallBack();
}

void ZQUIButton::OnPointerUp(PointerEvent&)
{
    Presses().isPointerDown = false;
    if (!m_Enable) return;
    SetTargetScale(1);
    m_LongTouchCurrentTick = 0;
    m_TouchUpCallBack(m_TouchDown);
    if (Presses().pressed == this) Presses().pressed = nullptr; // the click that follows still needs m_TouchDown
}

void ZQUIButton::OnPointerClick(PointerEvent&)
{
    SetTargetScale(1);
    if (!std::exchange(m_TouchDown, false)) return;
    OnTouchedCallBack();
}

void ZQUIButton::OnPointerEnter(PointerEvent&)
{
    if (m_Enable) m_TouchEnterCallBack();
}

void ZQUIButton::OnPointerExit(PointerEvent&)
{
    Presses().isPointerDown = false;
    if (!m_Enable) return;
    SetTargetScale(1);
    // Comes before the callbacks, so they see the press as given up. Sliding back onto the button
    // doesn't revive it.
    CancelPress();
    m_TouchExitCallBack();
    m_TouchUpCallBack(false);
}

void ZQUIButton::CancelPress()
{
    m_TouchDown = false;
    m_LongTouchCurrentTick = 0;
    // Only the holder may free the shared press: a pointer that leaves an idle button must not
    // release another one's.
    if (Presses().pressed == this) Presses().pressed = nullptr;
}

void ZQUIButton::OnTouchedCallBack()
{
    // The lock starts before the handler runs, so a SimTouched from inside it is turned away, and
    // a handler that calls SetCosts(false) can still lift it.
    if (m_costs)
        HoldBack();
    else if (!m_CanQuickTouch)
        m_lockedUntil = Clock::GameNow() + BetweenTouches;
    if (m_OnTouchedCallBack)
        m_OnTouchedCallBack();
    else
        OnTouched();
}

bool ZQUIButton::IsAnswered() const
{
    // Any subclass counts, whether or not it overrides OnTouched.
    const bool hasOwnTap = typeid(*this) != typeid(ZQUIButton); // a subclass's OnTouched
    return hasOwnTap || m_OnTouchedCallBack || m_OnDoubleTouchCallBack || m_OnLongTouchCallBack ||
           m_TouchDownCallBack || m_TouchUpCallBack;
}

Completion<bool> ZQUIButton::Tapped()
{
    const Completion<bool> tapped;
    SetTouchedCallBack([tapped] { tapped.Set(true); });
    return tapped;
}

void ZQUIButton::SimTouched()
{
    if (!IsLocked()) OnTouchedCallBack();
}

// ---- buttons that cost something

void ZQUIButton::SetCosts(bool costs)
{
    // Setting the same value again does nothing, so a screen may repeat the call without
    // prolonging the wait.
    if (std::exchange(m_costs, costs) == costs) return;
    if (costs) return HoldBack();
    m_lockedUntil = 0;
    SetOpacity(1);
}

void ZQUIButton::HoldBack()
{
    // A finger that is already down when the price changes must not pay the new one on release.
    CancelPress();
    m_lockedUntil = Clock::GameNow() + SecondsToRead;
    SetOpacity(Pale);
}

void ZQUIButton::ShowChoice(const Action<>& change)
{
    const double lockedUntil = m_lockedUntil; // an earlier reason to wait stays
    change();
    m_lockedUntil = lockedUntil;
    // Marks the new texts as seen. Otherwise FollowCosts would find a different hash and hold the
    // button back after all.
    m_shownCosts = HashOfTexts(GetNode());
    FollowCosts();
}

void ZQUIButton::SetOpacity(float opacity) { GetNode().GetOrAdd<CanvasGroup>().opacity = opacity; }

// A new price holds it back, too, without the screen's doing.
void ZQUIButton::FollowCosts()
{
    constexpr float SecondsToBrighten = 0.2f;
    const std::size_t costs = HashOfTexts(GetNode());
    if (std::exchange(m_shownCosts, costs) != costs) HoldBack();
    const float left = static_cast<float>(m_lockedUntil - Clock::GameNow());
    // Pale until the last 0.2 s, then brightening: with 0.8 s left the factor is clamped to 1 and
    // gives 0.5, with 0.1 s left it is 0.5 and gives 0.75, and past the deadline it is 0 and gives
    // full opacity.
    SetOpacity(Lerp(1.0f, Pale, Clamp01(left / SecondsToBrighten)));
}

// ---- press scaling

// Read on first use, because dialogs reset their buttons before Created has run on them.
Vec2 ZQUIButton::RestingScale()
{
    // Sets the target as well, or Update would ease a node of another size towards the initial
    // scale of 1.
    if (!m_ButtonDefaultScale) m_ButtonCurrentScale = *(m_ButtonDefaultScale = GetNode().Scale());
    return *m_ButtonDefaultScale;
}

void ZQUIButton::SetTargetScale(float factor)
{
    if (m_EnableTouchScaleAni) m_ButtonCurrentScale = RestingScale() * factor;
}

void ZQUIButton::ResetAnimation()
{
    if (!m_EnableTouchScaleAni) return;
    SetTargetScale(1);
    // Jumps instead of easing, so a button that was hidden while held doesn't reappear grown.
    GetNode().SetScale(m_ButtonCurrentScale);
}

void ZQUIButton::Created() { RestingScale(); }

void ZQUIButton::Enabled()
{
    m_TouchDown = false;
    Presses().isPointerDown = false;
    ResetAnimation();
    if (m_costs) HoldBack();
}

void ZQUIButton::Disabled()
{
    Presses().isPointerDown = false;
    CancelPress();
    Presses().pressed = nullptr;
    if (CanvasGroup* group = GetNode().Get<CanvasGroup>(); group && m_costs) group->opacity = Pale; // for its next page
}

void ZQUIButton::Update()
{
    if (m_costs) FollowCosts();
    if (m_OnLongTouchCallBack && m_TouchDown && m_LongTouchCurrentTick > 0 && Clock::Now() >= m_LongTouchCurrentTick)
    {
        // Armed again before the call, so a handler that disables the button has the last word.
        // Held from 10.0 with a delta of 0.5, it fires at about 10.5, 11.0 and so on; m_TouchDown
        // stays set, so the release still counts as a tap.
        m_LongTouchCurrentTick = Clock::Now() + m_LongTouchTick;
        m_OnLongTouchCallBack();
    }

    // A frame of 0.01 s covers half of the remaining way, one of 0.02 s all of it. The clamp keeps
    // longer frames from overshooting.
    constexpr float EasingPerSecond = 50;
    const Vec2 scale = GetNode().Scale();
    if (m_EnableTouchScaleAni && scale != m_ButtonCurrentScale)
        GetNode().SetScale(Lerp(scale, m_ButtonCurrentScale, Clamp01(Clock::Delta() * EasingPerSecond)));
}
