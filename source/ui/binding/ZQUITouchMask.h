#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "ui/input/ZQExecuteEvents.h"

#include <vector>

class ZQUIObject;

// A tap-anywhere area: it gets every press on its node and below, also one that a button there handles, and every turn of the
// mouse wheel. No debounce.
class ZQUITouchMask : public Component, public ZQIPointerDownHandler
{
public:
    // Connects the TouchMask lines of a binding table, and returns the masks.
    static std::vector<Ref<ZQUITouchMask>> BindEvents(ZQUIObject& instance, Node& node);

    void SetTouchDownCallBack(Action<> call) { m_TouchDownCallBack = std::move(call); }
    void OnPointerDown(PointerEvent&) override { m_TouchDownCallBack(); }

private:
    Action<> m_TouchDownCallBack;
};
