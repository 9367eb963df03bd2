/*
 * Calls the delegate and then clears it, so each assignment serves one event.
 */
#include "player/HeartBroken.h"

void HeartBroken::Describe(Description<HeartBroken>& is)
{
    is.Called("OnHeartBrokened", &HeartBroken::OnHeartBrokened);
}
REGISTER_COMPONENT(HeartBroken);

void HeartBroken::OnHeartBrokened()
{
    HeartBrokenDelegate();
    HeartBrokenDelegate = nullptr;
}
