/*
 * Drives a drop's updates: nothing before OnShow, then bars each frame and texts at a slower beat.
 */
#include "level/popups/drops/ZQ_ActFightDrop.h"

#include "engine/time/Clock.h"

void ZQ_ActFightDrop::SetActConfig(PopupDataConfig& act, ZQ_ActFightDropEntryType et)
{
    m_ActConfig = &act;
    m_EntryType = et;
}

void ZQ_ActFightDrop::Update()
{
    constexpr float SlowUpdateSeconds = 0.1f;
    if (!m_Show) return;
    m_UpdateTick += Clock::Delta();
    // Passes on the whole time gathered since the last slow update, not a fixed 0.1, and starts
    // again from 0.
    if (m_UpdateTick > SlowUpdateSeconds) OnUpdate(std::exchange(m_UpdateTick, 0));
    OnUpdateAni(Clock::Delta());
}
