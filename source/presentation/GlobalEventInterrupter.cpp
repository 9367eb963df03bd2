/*
 * Keeps one global switch for blocking events: the active state of the interrupter's node is the
 * switch, and the static methods set and read it. ZQCanvasEvent stands apart and only notes at
 * each update whether a pointer is over a canvas.
 */
#include "presentation/GlobalEventInterrupter.h"

#include "engine/input/Input.h"
#include "engine/input/PointerInputModule.h"

namespace
{
Ref<GlobalEventInterrupter> instance;
}

static const RegisteredComponent<GlobalEventInterrupter> registeredInterrupter("GlobalEventInterrupter");
static const RegisteredComponent<UIEventMask> registeredMask("UIEventMask");
static const RegisteredComponent<ZQCanvasEvent> registeredCanvasEvent("ZQCanvasEvent");

GlobalEventInterrupter* GlobalEventInterrupter::Instance() { return instance; }

void GlobalEventInterrupter::Created()
{
    instance = this;
    // An active node means blocked, so it has to start inactive.
    GetNode().SetActive(false);
}

void GlobalEventInterrupter::StarInterruptEvent()
{
    // Starts aren't counted: a single stop ends the block after several of them.
    if (instance) instance->GetNode().SetActive(true);
}

void GlobalEventInterrupter::StopInterruptEvent()
{
    if (instance) instance->GetNode().SetActive(false);
}

bool GlobalEventInterrupter::IsEventInterrupted() { return instance && instance->GetNode().IsActive(); }

void ZQCanvasEvent::Update() { m_isUIOverride = PointerInputModule::IsAnyOverCanvas(); }
