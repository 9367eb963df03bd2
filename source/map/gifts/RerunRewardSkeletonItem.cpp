#include "engine/animation/Figure.h"

// A character that is kept busy. Its animations don't blend, so each begins and ends in the same pose.
class RerunRewardSkeletonItem final : public Component
{
public:
    static void Describe(Description<RerunRewardSkeletonItem>& is)
    {
        is.Field("animations", &RerunRewardSkeletonItem::m_animations);
    }

    void Started() override { GetNode().GetOrAdd<Figure>().Shuffle(m_animations); }

private:
    std::vector<std::string> m_animations;
};
REGISTER_COMPONENT(RerunRewardSkeletonItem);
