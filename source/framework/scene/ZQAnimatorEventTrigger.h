#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

enum class ZQAnimatorEventTriggerEnum { Trigger_1 = 1, Trigger_2, Trigger_3 };

// Turns a clip's events "OnTrigger_1", "OnTrigger_2" and "OnTrigger_3" into callbacks.
class ZQAnimatorEventTrigger final : public Component
{
public:
    static void Describe(Description<ZQAnimatorEventTrigger>& is);

    void OnTrigger_1() { Event1(); }
    void OnTrigger_2() { Event2(); }
    void OnTrigger_3() { Event3(); }
    Action<>* EventOf(ZQAnimatorEventTriggerEnum trigger); // null for a value other than the three

    Action<> Event1, Event2, Event3;
};
