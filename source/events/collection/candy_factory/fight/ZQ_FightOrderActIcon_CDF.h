#pragma once

#include "level/view/events/ZQ_FightOrderActIcon.h"
#include "ui/binding/ZQUIObject.h"

class Image;

// The candy on the order bubbles of a flag level. It drains in the first quarter of the customer's patience, and the bubble
// gives it if the order is complete before that.
class ZQ_FightOrderActIcon_CDF final : public ZQ_FightOrderActIcon, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init() override;
    void OnUpdatePatience(float patience, float percent) override;
    const Node& Picture() const override;

private:
    Ref<Image> m_Icon;
};
