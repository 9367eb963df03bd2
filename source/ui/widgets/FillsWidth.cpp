#include "ui/widgets/FillsWidth.h"

#include "engine/scene/Node.h"

void FillsWidth::Describe(Description<FillsWidth>& is)
{
    is.Field("stretch", &FillsWidth::m_stretch); // a copy of a stretched node must not be stretched again
}
REGISTER_COMPONENT(FillsWidth);

void FillsWidth::Update()
{
    Node& node = GetNode();
    const float width = node.Size().x, page = node.Parent() ? node.Parent()->Size().x : 0;
    const float before = std::exchange(m_stretch, width > 0 ? std::max(1.0f, page / width) : 1);
    if (m_stretch != before) node.SetScale({node.Scale().x * m_stretch / before, node.Scale().y});
}
