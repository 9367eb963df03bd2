/*
 * Keeps polling until an answer comes, even after HasTimedOut has become true.
 */
#include "boot/ConsentPoll.h"

#include "platform/ZQBaseSDKManager.h"

void ConsentPoll::Update(float seconds)
{
    if (IsAnswered() || (m_UMPCheckTick += seconds) <= 1) return;
    m_UMPCheckTick = 0;
    UMPStatusCode = ZQBaseSDKManager::Instance().getUMPStatus();
    if (!IsAnswered()) m_UMPWaitTime++;
}
