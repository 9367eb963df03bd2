#pragma once

#include "engine/animation/Figure.h"

// A character on a map. It plays the animations of the Figure below it in random order, never one twice in a row.
class MapSkeletonItem final : public Component
{
public:
    void Started() override;

private:
    void PlayAnother(const std::string& ended);

    Ref<Figure> m_skeleton;
    std::vector<std::string> m_animations;
};
