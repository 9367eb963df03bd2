#include "ui/widgets/GradientText.h"

void GradientText::Describe(Description<GradientText>& is)
{
    is.Field("top", &GradientText::topColor);
    is.Field("bottom", &GradientText::bottomColor);
}
REGISTER_COMPONENT(GradientText);

// In every frame, because a new style or an animation would bring the text's own colours back.
void GradientText::LateUpdate()
{
    Text* text = GetNode().Get<Text>();
    if (!text) return;
    if (!m_replaced) m_replaced = Look{text->GetColor(), text->Gradient()};
    text->SetColor({});
    if (!std::ranges::equal(text->Gradient(), std::array{topColor, bottomColor}))
        text->SetGradient({topColor, bottomColor});
}

void GradientText::Disabled()
{
    const std::optional<Look> own = std::exchange(m_replaced, std::nullopt);
    Text* text = GetNode().Get<Text>();
    if (!text || !own) return;
    text->SetColor(own->color);
    text->SetGradient(own->gradient);
}
