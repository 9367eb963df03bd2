#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"

// Three things that a movement can set off on its way: its clip calls "OnTrigger_1", "OnTrigger_2" or "OnTrigger_3", and
// whoever plays it has said what that means.
class ZQAnimatorEventTrigger final : public Component
{
public:
    static void Describe(Description<ZQAnimatorEventTrigger>& is);

    Action<> Event1, Event2, Event3;

private:
    void OnTrigger_1() { Event1(); }
    void OnTrigger_2() { Event2(); }
    void OnTrigger_3() { Event3(); }
};

enum class ZQAnimatorEventTriggerEnum { Trigger_1 = 1, Trigger_2, Trigger_3 };
