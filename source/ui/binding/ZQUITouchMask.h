#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "ui/input/ZQExecuteEvents.h"

// Hears of every press on its node and on what lies on it, whoever else is meant.
class ZQUITouchMask : public Component, public ZQIPointerDownHandler
{
public:
    void SetTouchDownCallBack(Action<> call) { m_TouchDownCallBack = std::move(call); }
    void OnPointerDown(PointerEvent&) override { m_TouchDownCallBack(); }

private:
    Action<> m_TouchDownCallBack;
};
