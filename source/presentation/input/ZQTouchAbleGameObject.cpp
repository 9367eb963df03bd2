/*
 * Turns pointer events into taps, multi-taps and long presses, and scales the node along with
 * them. OnTouchDown opens a press by setting m_Touched; the release, a cancel or the hold check in
 * FixedUpdate closes it, and whichever clears the flag first decides the outcome. The scale runs
 * separately: the touch code sets the target CurrentScale, ShowPressed jumps to it, and Update
 * eases the way back.
 */
#include "presentation/input/ZQTouchAbleGameObject.h"

#include "engine/time/Clock.h"
#include "framework/scene/ZQGameUtil.h"
#include "presentation/input/QuickTaps.h"

namespace
{
constexpr float PressedScaleTime = 0.5f; // seconds after which a held object returns to its rest scale
constexpr float LongTouchThreshold = 10; // pixels that the pointer may move during a long press
} // namespace

void ZQTouchAbleGameObject::Describe(Description<ZQTouchAbleGameObject>& is)
{
    is.Field("responds", &ZQTouchAbleGameObject::m_responseTouchEvent);
    is.Field("scale", &ZQTouchAbleGameObject::m_EnableButtonClickScaleAni);
    is.Field("scale-by", &ZQTouchAbleGameObject::TouchScaleMul);
    is.Field("linked", &ZQTouchAbleGameObject::m_LinkedAniTransforms);
}
REGISTER_COMPONENT(ZQTouchAbleGameObject);

// ---- real touches

void ZQTouchAbleGameObject::OnPointerDown(PointerEvent& event)
{
    // A refused press doesn't set m_Touched, so its release is no tap either.
    if (!QuickTaps::IsForAnother(&GetNode(), event.position)) OnTouchDown();
}

void ZQTouchAbleGameObject::OnTouchDown()
{
    if (!m_responseTouchEvent) return;
    m_Touched = true;
    m_TouchBeginTime = Clock::Now();
    m_LongTouched_StartPos = ZQGameUtil::FingerPosition();
    ShowPressed();
    m_TouchDownCallback();
    // Counted on the press, not the release: with the default window, presses at 0, 0.2 and 0.4 s
    // report a double at 0.2 and a treble at 0.4, and each release can still report its own tap.
    const int tap = m_taps.Count(m_TouchBeginTime);
    if (tap == 2) OnTouchedDouble();
    if (tap == 3) OnTouchedTreble();
}

void ZQTouchAbleGameObject::OnTouchUp()
{
    if (!m_responseTouchEvent) return;
    CurrentScale = DefaultScale;
    if (std::exchange(m_Touched, false)) OnTouched();
}

void ZQTouchAbleGameObject::OnTouchCancel()
{
    m_Touched = false;
    CurrentScale = DefaultScale;
}

void ZQTouchAbleGameObject::FixedUpdate()
{
    if (!m_Touched || !m_TouchedLongTimeCallback) return;
    const double held = Clock::Now() - m_TouchBeginTime;
    if ((ZQGameUtil::FingerPosition() - m_LongTouched_StartPos).Length() > LongTouchThreshold)
        OnTouchUp(); // moved too far for a long press, so it ends as a tap
    else if (held > m_LongTouchedTime)
        OnTouchLong();
    else if (held > m_LongTouchTriggerThreshold)
        OnLongTouchBeginTrigger();
}

void ZQTouchAbleGameObject::OnTouchLong()
{
    if (!m_responseTouchEvent) return;
    m_Touched = false; // so that the release is no tap
    m_TouchedLongTimeCallback();
}

// ---- simulated touches

Task<> ZQTouchAbleGameObject::SimPress(int milliseconds)
{
    ShowPressed();
    co_await Delay(milliseconds);
    CurrentScale = DefaultScale;
}

// ---- scale feedback

void ZQTouchAbleGameObject::Started() { DefaultScale = CurrentScale = GetNode().Scale(); }

void ZQTouchAbleGameObject::ShowPressed()
{
    if (!m_EnableButtonClickScaleAni) return;
    CurrentScale = DefaultScale * (1 + TouchScaleMul);
    GetNode().SetScale(CurrentScale);
}

void ZQTouchAbleGameObject::Update()
{
    const Vec2 scale = GetNode().Scale();
    if (!m_EnableButtonClickScaleAni || (scale == CurrentScale && scale == DefaultScale)) return;
    if (scale == CurrentScale)
    {
        // The node has reached the pressed scale. It stays there until the tick runs out, then the
        // target goes back to the rest scale and the next update starts easing.
        m_UpdateDefaultTick -= Clock::Delta();
        if (m_UpdateDefaultTick >= 0) return;
        m_UpdateDefaultTick = PressedScaleTime;
        CurrentScale = DefaultScale;
        return;
    }
    constexpr float EaseRate = 30;
    // At 60 frames a second this covers half the remaining way per frame; from 1/30 s upwards the
    // clamp makes it arrive in one step instead of overshooting.
    GetNode().SetScale(Lerp(scale, CurrentScale, Clamp01(Clock::Delta() * EaseRate)));
    for (const Ref<Node>& linked : m_LinkedAniTransforms)
        if (linked) linked->SetScale(GetNode().Scale());
    m_UpdateDefaultTick = PressedScaleTime;
}
