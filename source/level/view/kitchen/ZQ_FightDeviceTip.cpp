/*
 * Shows a hand at a device for a few seconds. The static calls reach the instance that was enabled
 * last, and do nothing without one. ShowTip only stores a place and a deadline; Update then takes
 * the state from DelayedShow to Showing and back to None as each deadline passes.
 */
#include "level/view/kitchen/ZQ_FightDeviceTip.h"

#include "engine/time/Clock.h"
#include "level/engine/run/ZQ_FightManager.h"

Ref<ZQ_FightDeviceTip> ZQ_FightDeviceTip::_GameFightAITip;

void ZQ_FightDeviceTip::Describe(Description<ZQ_FightDeviceTip>& is)
{
    is.Field("hand", &ZQ_FightDeviceTip::m_FightTipHand);
}
REGISTER_COMPONENT(ZQ_FightDeviceTip);

void ZQ_FightDeviceTip::OnShowTip(const Node& target)
{
    if (_GameFightAITip) _GameFightAITip->ShowTip(target);
}

void ZQ_FightDeviceTip::OnHideTipIM()
{
    if (_GameFightAITip) _GameFightAITip->HideTip();
}

void ZQ_FightDeviceTip::ShowTip(const Node& target)
{
    constexpr double ShowDelay = 0.5;
    // The position is copied now, so the hand doesn't follow a target that moves during the delay.
    m_ShowTipPos = target.Position().xy();
    state = DeviceTipState::DelayedShow;
    stateTick = Clock::Now() + ShowDelay;
}

void ZQ_FightDeviceTip::ShowTipOnUI()
{
    constexpr double ShowSeconds = 3;
    // Without a hand the state stays DelayedShow, and no deadline for hiding is set.
    if (!m_FightTipHand) return;
    m_FightTipHand->SetPosition(m_ShowTipPos);
    m_FightTipHand->SetActive(true);
    state = DeviceTipState::Showing;
    stateTick = Clock::Now() + ShowSeconds;
}

void ZQ_FightDeviceTip::HideTip()
{
    if (m_FightTipHand) m_FightTipHand->SetActive(false);
    state = DeviceTipState::None;
}

void ZQ_FightDeviceTip::Update()
{
    constexpr double CheckInterval = 0.1;
    if (Clock::Now() <= nextTick) return;
    nextTick = Clock::Now() + CheckInterval;
    // Pauses and lessons don't clear the state: a deadline that passes meanwhile takes effect at
    // the first check after them.
    if (state == DeviceTipState::None || Clock::Now() < stateTick) return;
    // The hint changes only during play. In a lesson there would be a second hand.
    if (TheLevel().FightState() != ZQ_FightState::Start || LevelHooks::isLessonShown()) return;
    if (state == DeviceTipState::DelayedShow)
        ShowTipOnUI();
    else
        HideTip();
}
