#include "presentation/input/GlobalEventInterrupter.h"

#include "engine/input/PointerInputModule.h"
#include "presentation/SceneInstance.h"

REGISTER_COMPONENT(GlobalEventInterrupter);
REGISTER_COMPONENT(UIEventMask);
REGISTER_COMPONENT(ZQCanvasEvent);

GlobalEventInterrupter* GlobalEventInterrupter::Instance() { return SceneInstance<GlobalEventInterrupter>(); }

void GlobalEventInterrupter::Created()
{
    SceneInstance<GlobalEventInterrupter>() = this;
    GetNode().SetActive(false);
}

void GlobalEventInterrupter::StarInterruptEvent()
{
    if (Instance()) Instance()->GetNode().SetActive(true);
}

void GlobalEventInterrupter::StopInterruptEvent()
{
    if (Instance()) Instance()->GetNode().SetActive(false);
}

bool GlobalEventInterrupter::IsEventInterrupted() { return Instance() && Instance()->GetNode().IsActive(); }

void ZQCanvasEvent::Update() { m_isUIOverride = PointerInputModule::IsAnyOverCanvas(); }
