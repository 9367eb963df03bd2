/*
 * Shows or hides the button by OnTimerUpdate's answer, asked at Init and again after each
 * interval.
 */
#include "level/popups/upgrades/UpgradeFloat.h"

#include "engine/time/Clock.h"

void UpgradeFloat::Init()
{
    ZQ_UpdateEntity::Init();
    GetNode().SetActive(OnTimerUpdate());
}

void UpgradeFloat::OnUpdate()
{
    m_TimeUpdateTick += Clock::Delta();
    if (m_TimeUpdateTick < SecondsBetweenUpdates()) return;
    m_TimeUpdateTick = 0;
    GetNode().SetActive(OnTimerUpdate());
}
