/*
 * Fills a bar from a percentage and shows its warning node from 63 on. The timeout bars bind that
 * node under their own names, after the base has bound the image; an unbound image or warning is
 * skipped.
 */
#include "level/view/kitchen/ZQ_MonoProgressbar.h"

REGISTER_COMPONENT(ZQ_MonoProgressbarCooking);
REGISTER_COMPONENT(ZQ_MonoProgressbarNormalTimeout);
REGISTER_COMPONENT(ZQ_MonoProgressbarIceTimeout);
REGISTER_COMPONENT(ZQ_MonoProgressbarUseItem);
REGISTER_COMPONENT(ZQ_MonoProgressbarCookingDuration);

void ZQ_MonoProgressbar::OnUpdate(float percent)
{
    constexpr float WarnsFrom = 63;
    if (m_BarImage) m_BarImage->SetFill(percent / 100);
    if (m_warning) m_warning->SetActive(percent >= WarnsFrom);
}

void ZQ_MonoProgressbarNormalTimeout::Bind(Binder& b)
{
    ZQ_MonoProgressbar::Bind(b);
    b.Node("Fire", m_warning);
}

void ZQ_MonoProgressbarIceTimeout::Bind(Binder& b)
{
    ZQ_MonoProgressbar::Bind(b);
    b.Node("ice", m_warning);
}
