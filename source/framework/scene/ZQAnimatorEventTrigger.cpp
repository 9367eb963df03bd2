#include "framework/scene/ZQAnimatorEventTrigger.h"

void ZQAnimatorEventTrigger::Describe(Description<ZQAnimatorEventTrigger>& is)
{
    is.Called("OnTrigger_1", &ZQAnimatorEventTrigger::OnTrigger_1);
    is.Called("OnTrigger_2", &ZQAnimatorEventTrigger::OnTrigger_2);
    is.Called("OnTrigger_3", &ZQAnimatorEventTrigger::OnTrigger_3);
}
REGISTER_COMPONENT(ZQAnimatorEventTrigger);
