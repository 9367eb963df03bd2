#include "ui/binding/ZQUIButton.h"

#include "engine/time/Clock.h"
#include "presentation/input/ZQInputController.h"

namespace
{
constexpr double BetweenTouches = 0.2, BetweenQuickTouches = 0.05;
constexpr double DoubleTouchWindow = 0.3;

double lastTouchdown = -1; // when the last press was accepted
Action<> soundCallBack, globalCallBack;
} // namespace

Ref<ZQUIButton> ZQUIButton::s_holder;
bool ZQUIButton::PointerDownInUIButton = false;

void ZQUIButton::Describe(Description<ZQUIButton>& is)
{
    is.Field("enable", &ZQUIButton::m_Enable);
    is.Field("quick", &ZQUIButton::m_CanQuickTouch);
    is.Field("scale", &ZQUIButton::m_EnableTouchScaleAni);
    is.Field("touch-scale", &ZQUIButton::m_ButtonTouchScale);
}
REGISTER_COMPONENT(ZQUIButton);
PLUG_IN(Buttons)
{
    ZQInputController::isPointerOnButton.Add("Buttons", [] { return ZQUIButton::PointerDownInUIButton; });
}

ZQUIButton& ZQUIButton::BindEventTouched(Node& node, Action<> touched, bool quick)
{
    ZQUIButton& button = node.GetOrAdd<ZQUIButton>();
    if (quick) button.m_CanQuickTouch = true;
    button.SetTouchedCallBack(std::move(touched));
    return button;
}

void ZQUIButton::SetSoundCallBack(Action<> call) { soundCallBack = std::move(call); }
void ZQUIButton::SetGlobalCallBack(Action<> call) { globalCallBack = std::move(call); }

void ZQUIButton::SetLongTouchCallBack(Action<> call, float delta)
{
    m_OnLongTouchCallBack = std::move(call);
    m_LongTouchTick = delta;
}

void ZQUIButton::SetEnable(bool enable)
{
    m_Enable = enable;
    if (enable || s_holder != this) return;
    // Its release won't be heard any more, so nothing must wait for it.
    AimAtScale(1);
    m_LongTouchCurrentTick = 0;
    s_holder = nullptr;
}

bool ZQUIButton::CanUIButtonTouch(bool quick)
{
    const double since = Clock::Now() - lastTouchdown;
    return since > (quick ? BetweenQuickTouches : BetweenTouches) || since < 0; // the game was started anew
}

void ZQUIButton::UIButtonTouchdown() { lastTouchdown = Clock::Now(); }

// ---- a finger on it

void ZQUIButton::OnPointerDown(PointerEvent&)
{
    PointerDownInUIButton = true;
    if (!m_Enable || (!m_CanQuickTouch && m_QuickTouchTick > 0)) return;
    if (!CanUIButtonTouch(m_CanQuickTouch) || s_holder) return;

    s_holder = this;
    UIButtonTouchdown();
    globalCallBack();
    soundCallBack();
    AimAtScale(1 + 0.1f * m_ButtonTouchScale);

    const double now = Clock::Now();
    if (m_OnLongTouchCallBack) m_LongTouchCurrentTick = now + m_LongTouchTick;
    if (m_OnDoubleTouchCallBack)
    {
        const bool isSecond = m_DoubleTouchCount == 1 && m_LastDoubleTouchTick >= now;
        m_DoubleTouchCount = isSecond ? 0 : 1;
        m_LastDoubleTouchTick = isSecond ? 0 : now + DoubleTouchWindow;
        if (isSecond) m_OnDoubleTouchCallBack();
    }
    m_TouchDown = true;
    m_TouchDownCallBack();
}

void ZQUIButton::OnPointerUp(PointerEvent&)
{
    PointerDownInUIButton = false;
    if (!m_Enable) return;
    AimAtScale(1);
    m_LongTouchCurrentTick = 0;
    m_TouchUpCallBack(m_TouchDown);
    if (s_holder == this) s_holder = nullptr; // the click that follows still needs m_TouchDown
}

void ZQUIButton::OnPointerClick(PointerEvent&)
{
    AimAtScale(1);
    if (std::exchange(m_TouchDown, false)) OnTouchedCallBack();
}

void ZQUIButton::OnPointerEnter(PointerEvent&)
{
    if (m_Enable) m_TouchEnterCallBack();
}

void ZQUIButton::OnPointerExit(PointerEvent&)
{
    PointerDownInUIButton = false;
    if (!m_Enable) return;
    AimAtScale(1);
    LetGoOfPress();
    m_TouchExitCallBack();
    m_TouchUpCallBack(false);
}

void ZQUIButton::LetGoOfPress()
{
    m_TouchDown = false;
    m_LongTouchCurrentTick = 0;
    if (s_holder == this) s_holder = nullptr;
}

void ZQUIButton::OnTouchedCallBack()
{
    if (!m_CanQuickTouch) m_QuickTouchTick = BetweenTouches;
    if (m_OnTouchedCallBack)
        m_OnTouchedCallBack();
    else
        OnTouched();
}

void ZQUIButton::SimTouched()
{
    if (m_CanQuickTouch || m_QuickTouchTick <= 0) OnTouchedCallBack();
}

// ---- how it moves

// Dialogs reset their buttons before these have come to life, so the scale that the author gave is read when it is
// first asked for.
Vec2 ZQUIButton::RestingScale()
{
    if (!m_ButtonDefaultScale) m_ButtonCurrentScale = *(m_ButtonDefaultScale = GetNode().Scale());
    return *m_ButtonDefaultScale;
}

void ZQUIButton::AimAtScale(float factor)
{
    if (m_EnableTouchScaleAni) m_ButtonCurrentScale = RestingScale() * factor;
}

void ZQUIButton::ResetAnimation()
{
    if (!m_EnableTouchScaleAni) return;
    AimAtScale(1);
    GetNode().SetScale(m_ButtonCurrentScale);
}

void ZQUIButton::Created() { RestingScale(); }

void ZQUIButton::Enabled()
{
    m_TouchDown = false;
    PointerDownInUIButton = false;
    ResetAnimation();
}

void ZQUIButton::Disabled()
{
    PointerDownInUIButton = false;
    LetGoOfPress();
    s_holder = nullptr;
}

void ZQUIButton::Update()
{
    if (m_QuickTouchTick > 0) m_QuickTouchTick -= Clock::UnscaledDelta();

    if (m_OnLongTouchCallBack && m_TouchDown && m_LongTouchCurrentTick > 0 && Clock::Now() >= m_LongTouchCurrentTick)
    {
        m_LongTouchCurrentTick = Clock::Now() + m_LongTouchTick;
        m_OnLongTouchCallBack();
    }

    constexpr float Quickness = 50;
    const Vec2 scale = GetNode().Scale();
    if (m_EnableTouchScaleAni && scale != m_ButtonCurrentScale)
        GetNode().SetScale(Lerp(scale, m_ButtonCurrentScale, Clamp01(Clock::Delta() * Quickness)));
}
