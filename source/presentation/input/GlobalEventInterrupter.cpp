#include "presentation/input/GlobalEventInterrupter.h"

#include "engine/input/Input.h"
#include "engine/input/PointerInputModule.h"

namespace
{
Ref<GlobalEventInterrupter> instance;
}

REGISTER_COMPONENT(GlobalEventInterrupter);
REGISTER_COMPONENT(UIEventMask);
REGISTER_COMPONENT(ZQCanvasEvent);

GlobalEventInterrupter* GlobalEventInterrupter::Instance() { return instance; }

void GlobalEventInterrupter::Created()
{
    instance = this;
    GetNode().SetActive(false);
}

void GlobalEventInterrupter::StarInterruptEvent()
{
    if (instance) instance->GetNode().SetActive(true);
}

void GlobalEventInterrupter::StopInterruptEvent()
{
    if (instance) instance->GetNode().SetActive(false);
}

bool GlobalEventInterrupter::IsEventInterrupted() { return instance && instance->GetNode().IsActive(); }

void ZQCanvasEvent::Update() { m_isUIOverride = PointerInputModule::IsAnyOverCanvas(); }
