#pragma once

#include "engine/scene/ComponentClass.h"
#include "ui/binding/ZQUIObject.h"

// The wheel's button on a season's map. Its red dot says that there is score enough for a spin.
class WheelUIButton final : public Component, public ZQUIObject
{
public:
    void RefreshTipNode();

    void Bind(Binder& b) override;
    void Created() override;
    void Started() override { RefreshTipNode(); }

private:
    Ref<Node> m_redDot;
};
