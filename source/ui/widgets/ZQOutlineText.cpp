/*
 * Compares both layers with the text field in each frame, and rewrites the text and colour of a
 * layer that differs.
 */
#include "ui/widgets/ZQOutlineText.h"

void ZQOutlineText::Describe(Description<ZQOutlineText>& is)
{
    is.Field("text", &ZQOutlineText::text);
    is.Field("outline-color", &ZQOutlineText::OutLineColor);
    is.Field("color", &ZQOutlineText::ValueColor);
}
REGISTER_COMPONENT(ZQOutlineText);

void ZQOutlineText::FindLayers()
{
    const auto textOf = [this](std::string_view name) {
        const Node* child = GetNode().Child(name);
        return child ? child->Get<Text>() : nullptr;
    };
    // Only an empty reference is looked up, so a child that is added later is still found.
    if (!m_outline) m_outline = textOf("outline");
    if (!m_value) m_value = textOf("value");
}

void ZQOutlineText::Show(Text* layer, Color color) const
{
    if (!layer) return;
    layer->SetText(text);
    layer->SetColor(color.WithAlpha(1));
}

void ZQOutlineText::Update()
{
    FindLayers();
    // Only the text is compared here: a new colour alone triggers nothing.
    if (m_outline && m_outline->GetText() != text) Show(m_outline, OutLineColor);
    if (m_value && m_value->GetText() != text) Show(m_value, ValueColor);
}
