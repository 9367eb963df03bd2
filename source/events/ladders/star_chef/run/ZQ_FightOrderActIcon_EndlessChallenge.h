#pragma once

#include "level/view/events/ZQ_FightOrderActIcon.h"
#include "ui/binding/ZQUIObject.h"

class Image;

// The badge on the order of some guests in the star-chef show. The complete order brings it.
class ZQ_FightOrderActIcon_EndlessChallenge final : public ZQ_FightOrderActIcon, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init() override;
    void OnComplete(ZQ_FightOrder& order) override;

private:
    Ref<Image> m_Icon;
};
