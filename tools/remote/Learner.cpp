/*
 * Works through the tutorial like a player, a little with each call of Follow(), which is to be
 * called until it returns false because no guide is active. A new step is noted first, with some
 * fumbling if the manner is clumsy. Later calls tap its target every 0.8 seconds until the next
 * step shows.
 */
#include "Learner.h"

#include "Driver.h"
#include "Finger.h"
#include "View.h"
#include "engine/time/Clock.h"
#include "tutorial/overlay/ZQ_Guide.h"

static constexpr Vec2 Beside{20, 20}; // a corner of the screen, where no target is

void Learner::Fumble() const
{
    Finger::Tap(Beside);
    Finger::PressBackKey();
    Driver::Current().Run("pause 2");
    Finger::Tap(Beside);
}

bool Learner::Follow()
{
    constexpr double SecondsToRead = 0.8, LongestStep = 25;
    if (!ZQ_Guide::Active()) return false;
    Driver::Current().Frame();
    const ZQ_GuideCore* shown = ZQ_Guide::CurrentStep();
    if (!shown) return true; // between two steps
    const int step = static_cast<int>(shown->GuideType());
    // Steps are told apart by instance, not by type, so two of the same type in a row count as
    // two.
    if (std::exchange(m_lastStep, shown->InstanceId()) != shown->InstanceId())
    {
        m_steps.push_back(step);
        m_stepBegan = Clock::Now();
        m_nextTap = Clock::Now() + SecondsToRead;
        if (m_manner == Manner::Clumsy) Fumble();
        return true;
    }
    if (Clock::Now() - m_stepBegan > LongestStep) DriverLine::Fail("lesson " + std::to_string(step) + " doesn't end");
    if (Clock::Now() < m_nextTap) return true;
    m_nextTap = Clock::Now() + SecondsToRead;

    const Node* target = View::Find("Guide/guide/btnTarget");
    const Node* anywhere = View::Find("Guide/Background");
    if (!target && !anywhere) return true;
    const Vec2 point = target ? View::CenterOnScreen(*target) : Beside;
    for (int taps = ZQ_Guide::Instance()->AsksForDoubleTap() ? 2 : 1; taps > 0; taps--) Finger::Tap(point);
    return true;
}
