/*
 * Forwards three named clip events to three replaceable callbacks, and hands out a pointer to one
 * of them by enum value. A clip's events must use exactly the names registered in Describe.
 */
#include "framework/scene/ZQAnimatorEventTrigger.h"

void ZQAnimatorEventTrigger::Describe(Description<ZQAnimatorEventTrigger>& is)
{
    is.Called("OnTrigger_1", &ZQAnimatorEventTrigger::OnTrigger_1);
    is.Called("OnTrigger_2", &ZQAnimatorEventTrigger::OnTrigger_2);
    is.Called("OnTrigger_3", &ZQAnimatorEventTrigger::OnTrigger_3);
}
REGISTER_COMPONENT(ZQAnimatorEventTrigger);

Action<>* ZQAnimatorEventTrigger::EventOf(ZQAnimatorEventTriggerEnum trigger)
{
    switch (trigger)
    {
    case ZQAnimatorEventTriggerEnum::Trigger_1: return &Event1;
    case ZQAnimatorEventTriggerEnum::Trigger_2: return &Event2;
    case ZQAnimatorEventTriggerEnum::Trigger_3: return &Event3;
    }
    return nullptr;
}
