#include "level/view/kitchen/ZQ_MonoProgressbar.h"

#include "framework/scene/ZQGameObjectExtensions.h"

REGISTER_COMPONENT(ZQ_MonoProgressbar);

void ZQ_MonoProgressbar::Created()
{
    m_BarImage = ZQGameObjectExtensions::FindComponentByPathInChild<ZQProgressBarImage>(GetNode(), "BarImage");
    m_warning = GetNode().Child("warning");
}

void ZQ_MonoProgressbar::OnUpdate(float percent)
{
    constexpr float WarnsFrom = 63;
    if (m_BarImage) m_BarImage->SetPercent(percent);
    if (m_warning) m_warning->SetActive(percent >= WarnsFrom);
}
