/*
 * Sums up frame time and hands the sum to OnUpdateDialog once it exceeds TickSeconds.
 */
#include "level/popups/leave/ConfirmProgress_Act.h"

#include "engine/scene/ComponentClass.h"
#include "engine/time/Clock.h"

REGISTER_COMPONENT(ConfirmProgress_Act);

void ConfirmProgress_Act::Update()
{
    m_UpdateTick += Clock::Delta();
    if (m_UpdateTick > TickSeconds) OnUpdateDialog(std::exchange(m_UpdateTick, 0.0f));
}
