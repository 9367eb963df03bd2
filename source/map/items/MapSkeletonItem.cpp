#include "map/items/MapSkeletonItem.h"

#include "engine/base/Random.h"
#include "engine/scene/Node.h"

REGISTER_COMPONENT(MapSkeletonItem);

void MapSkeletonItem::Started()
{
    m_skeleton = GetNode().GetBelow<Figure>();
    if (m_skeleton) m_animations = m_skeleton->AnimationNames();
    if (m_animations.empty()) return;
    const bool loops = m_animations.size() == 1;
    if (!loops) m_skeleton->onCompleted = {this, &MapSkeletonItem::PlayAnother};
    m_skeleton->SetAnimation(m_animations.front(), loops);
}

void MapSkeletonItem::PlayAnother(const std::string& ended)
{
    constexpr bool Loops = false;
    std::vector<std::string> others = m_animations;
    std::erase(others, ended);
    m_skeleton->SetAnimation(*Random::visuals.Item(others), Loops);
}
