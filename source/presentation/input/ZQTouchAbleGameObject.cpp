#include "presentation/input/ZQTouchAbleGameObject.h"

#include "engine/time/Clock.h"
#include "framework/scene/ZQGameUtil.h"

namespace
{
constexpr float TouchScaleMul = 0.12f;   // how much it grows under a finger
constexpr float HeldLarge = 0.5f;        // seconds after which it goes back though the finger is still there
constexpr float LongTouchThreshold = 10; // pixels that the finger may move meanwhile
} // namespace

void ZQTouchAbleGameObject::Describe(Description<ZQTouchAbleGameObject>& is)
{
    is.Field("responds", &ZQTouchAbleGameObject::m_responseTouchEvent);
    is.Field("scale", &ZQTouchAbleGameObject::m_EnableButtonClickScaleAni);
    is.Field("linked", &ZQTouchAbleGameObject::m_LinkedAniTransforms);
}
REGISTER_COMPONENT(ZQTouchAbleGameObject);

void ZQTouchAbleGameObject::SetTouchedLongTimeCallbackAction(Action<> call, float seconds)
{
    m_TouchedLongTimeCallback = std::move(call);
    m_LongTouchedTime = seconds;
}

void ZQTouchAbleGameObject::SetTouchedLongTimeTriggerCallback(Action<> call, float seconds)
{
    m_TouchedLongTimeTriggerCallback = std::move(call);
    m_LongTouchTriggerThreshold = seconds;
}

// ---- a finger on it

void ZQTouchAbleGameObject::OnTouchDown()
{
    if (!m_responseTouchEvent) return;
    m_Touched = true;
    m_TouchBeginTime = Clock::Now();
    m_LongTouched_StartPos = ZQGameUtil::FingerPosition();
    Grow();
    m_TouchDownCallback();
    const int tap = m_taps.Count(m_TouchBeginTime);
    if (tap == 2) OnTouchedDouble();
    if (tap == 3) OnTouchedTreble();
}

void ZQTouchAbleGameObject::OnTouchUp()
{
    if (!m_responseTouchEvent) return;
    m_CurrentScale = m_DefaultScale;
    if (std::exchange(m_Touched, false)) OnTouched();
}

void ZQTouchAbleGameObject::OnTouchCancel()
{
    m_Touched = false;
    m_CurrentScale = m_DefaultScale;
}

void ZQTouchAbleGameObject::FixedUpdate()
{
    if (!m_Touched || !m_TouchedLongTimeCallback) return;
    const double held = Clock::Now() - m_TouchBeginTime;
    if ((ZQGameUtil::FingerPosition() - m_LongTouched_StartPos).Length() > LongTouchThreshold)
        OnTouchUp(); // too restless for a long touch, so it is a short one
    else if (held > m_LongTouchedTime)
        OnTouchLong();
    else if (held > m_LongTouchTriggerThreshold)
        OnLongTouchBeginTrigger();
}

void ZQTouchAbleGameObject::OnTouchLong()
{
    if (!m_responseTouchEvent) return;
    m_Touched = false; // its release is no tap
    m_TouchedLongTimeCallback();
}

// ---- touches by the program

Task<> ZQTouchAbleGameObject::SimPress(int milliseconds)
{
    Grow();
    co_await Delay(milliseconds);
    m_CurrentScale = m_DefaultScale;
}

Task<> ZQTouchAbleGameObject::SimTouch()
{
    co_await SimPress(100);
    m_Touched = false;
    OnTouched();
}

Task<> ZQTouchAbleGameObject::SimTouchDown()
{
    co_await SimPress(100);
    m_TouchDownCallback();
}

Task<> ZQTouchAbleGameObject::SimTouchDownAnimation() { co_await SimPress(200); }

// ---- how it moves

void ZQTouchAbleGameObject::Started() { m_DefaultScale = m_CurrentScale = GetNode().Scale(); }

void ZQTouchAbleGameObject::Grow()
{
    if (!m_EnableButtonClickScaleAni) return;
    m_CurrentScale = m_DefaultScale * (1 + TouchScaleMul);
    GetNode().SetScale(m_CurrentScale);
}

void ZQTouchAbleGameObject::Update()
{
    const Vec2 scale = GetNode().Scale();
    if (!m_EnableButtonClickScaleAni || (scale == m_CurrentScale && scale == m_DefaultScale)) return;
    if (scale == m_CurrentScale)
    {
        m_UpdateDefaultTick -= Clock::Delta();
        if (m_UpdateDefaultTick >= 0) return;
        m_UpdateDefaultTick = HeldLarge;
        m_CurrentScale = m_DefaultScale;
        return;
    }
    constexpr float Quickness = 30;
    GetNode().SetScale(Lerp(scale, m_CurrentScale, Clamp01(Clock::Delta() * Quickness)));
    for (const Ref<Node>& linked : m_LinkedAniTransforms)
        if (linked) linked->SetScale(GetNode().Scale());
    m_UpdateDefaultTick = HeldLarge;
}
