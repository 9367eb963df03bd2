#pragma once

#include "engine/animation/Figure.h"

// The cook beside a win. She leaps in, and hopes until the stars come. Then she cheers in one of the ways that her template
// names by their number, such as "2_skip", and idles. The third star also sets off fireworks.
class WinCook final : public Component
{
public:
    static void Describe(Description<WinCook>& is);

    void Cheer(int stars);

    void Created() override;

private:
    void GoOn(const std::string& done);

    Ref<Node> m_fireworks;
    Ref<Figure> m_figure;
    int m_stars = 0; // that have come
};
