#pragma once

#include "engine/ui/Text.h"

#include <optional>

// While it is enabled, a vertical gradient over each line replaces the colour of the text on its node.
class GradientText final : public Component
{
public:
    static void Describe(Description<GradientText>& is);

    Color topColor, bottomColor{0, 0, 0, 1};

    void LateUpdate() override;
    void Disabled() override;

private:
    struct Look
    {
        Color color;
        std::vector<Color> gradient;
    };
    std::optional<Look> m_replaced;
};
