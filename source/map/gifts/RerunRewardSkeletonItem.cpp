#include "engine/animation/Figure.h"
#include "engine/base/Random.h"

// Keeps a character busy: it plays its animations in random order, and never one twice in a row. They don't blend, so each
// begins and ends in the same pose.
class RerunRewardSkeletonItem final : public Component
{
public:
    static void Describe(Description<RerunRewardSkeletonItem>& is)
    {
        is.Field("animations", &RerunRewardSkeletonItem::m_animations);
    }

    void Started() override
    {
        if (m_animations.empty()) return;
        const bool isOnlyOne = m_animations.size() == 1;
        Skeleton().SetAnimation(m_animations.front(), /*loop=*/isOnlyOne);
        if (!isOnlyOne) Skeleton().onCompleted = {this, &RerunRewardSkeletonItem::PlayAnother};
    }

private:
    Figure& Skeleton() const { return GetNode().GetOrAdd<Figure>(); }

    void PlayAnother(const std::string& ended)
    {
        std::vector<std::string> others = m_animations;
        std::erase(others, ended);
        if (const std::string* next = Random::visuals.Item(others)) Skeleton().SetAnimation(*next, /*loop=*/false);
    }

    std::vector<std::string> m_animations;
};
REGISTER_COMPONENT(RerunRewardSkeletonItem);
