#include "ui/widgets/OnTablet.h"

#include "engine/drawing/Screen.h"

namespace
{
// 0 on a phone of 2:1 or longer, 1 on a tablet of 4:3 or higher, and even steps of height between.
float TabletShare()
{
    constexpr float phone = 1 / 2.0f, tablet = 3 / 4.0f;
    return std::clamp((1 / Screen::Aspect() - phone) / (tablet - phone), 0.0f, 1.0f);
}
} // namespace

void OnTablet::Describe(Description<OnTablet>& is)
{
    is.Field("move", &OnTablet::m_move);
    is.Field("grow", &OnTablet::m_grow);
    is.Field("scale", &OnTablet::m_scale);
    is.Field("share", &OnTablet::m_share); // a copy of a changed node must not change again
}
REGISTER_COMPONENT(OnTablet);

void OnTablet::Update()
{
    const float before = std::exchange(m_share, TabletShare());
    if (m_share == before) return;
    Node& node = GetNode();
    node.SetAt(node.At() + m_move * (m_share - before));
    node.SetSizeDelta(node.SizeDelta() + m_grow * (m_share - before));
    node.SetScale(node.Scale() * (Lerp(1.0f, m_scale, m_share) / Lerp(1.0f, m_scale, before)));
}
