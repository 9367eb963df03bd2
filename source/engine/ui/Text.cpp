#include "engine/ui/Text.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/drawing/Drawing.h"

#include <pugixml.hpp>

namespace
{
using Styles = std::unordered_map<std::string, TextStyle>;

// A text that is larger than its box by no more than this stays as it is: shrunk letters are less sharp.
constexpr float Spare = 2;

Styles ReadStyles()
{
    constexpr const char* File = "Assets/Duviriz/UI_Pub/Fonts/styles.xml";
    Styles styles;
    pugi::xml_document document;
    const std::optional<std::string> text = Assets::LoadText(File);
    if (!text || !document.load_string(text->c_str())) return styles;
    for (const pugi::xml_node& line : document.first_child().children("style"))
    {
        // A style may start from an earlier one.
        TextStyle style = styles[line.attribute("like").value()];
        for (const pugi::xml_attribute& word : line.attributes())
        {
            const std::string_view name = word.name();
            bool isRight = true;
            if (name == "font")
                style.font = word.value();
            else if (name == "size")
                style.size = word.as_float(style.size);
            else if (name == "color")
                isRight = Color::Parse(word.value(), style.color);
            else if (name == "outline")
                style.outline = word.as_float();
            else if (name == "outline-color")
                isRight = Color::Parse(word.value(), style.outlineColor);
            else if (name == "outline-drop")
                style.outlineDrop = word.as_float();
            else if (name == "line-spacing")
                style.lineSpacing = word.as_float(1);
            else
                isRight = name == "name" || name == "like";
            if (!isRight)
                Log::Error(std::string(File) + ": " + word.name() + "=\"" + word.value() + "\" is no look of letters");
        }
        styles[line.attribute("name").value()] = style;
    }
    return styles;
}
} // namespace

void Text::Describe(Description<Text>& is)
{
    is.Field("style", &Text::StyleName, &Text::SetStyle);
    is.Also<Graphic>();
    is.Field("text", &Text::GetText, &Text::SetText);
    is.Field("font", &Text::Font, &Text::SetFont);
    is.Field("font-size", &Text::FontSize, &Text::SetFontSize);
    is.Field("align", &Text::Align, &Text::SetAlign);
    is.Field("rest", &Text::m_rest);
    is.Field("wrap", &Text::m_wraps);
    is.Field("markup", &Text::HasMarkup, &Text::SetMarkup);
}
REGISTER_COMPONENT(Text, "text");

void Text::SetText(std::string text)
{
    if (m_text == text) return;
    m_text = std::move(text);
    m_layoutScale = 0;
}

void Text::SetStyle(const std::string& name)
{
    static const Styles styles = ReadStyles();
    m_styleName = name;
    const auto found = styles.find(name);
    if (found == styles.end())
    {
        if (!name.empty()) Log::Error("There is no text style \"" + name + "\"");
        return;
    }
    const TextStyle before = std::exchange(m_style, found->second);
    m_style.align = before.align;
    m_style.markup = before.markup;
    m_color = m_style.color;
    m_layoutScale = 0;
}

void Text::SetFont(const std::string& family)
{
    if (m_style.font == family) return;
    m_style.font = family;
    m_layoutScale = 0;
}

void Text::SetFamily(const std::string& family)
{
    if (m_family == family) return;
    m_family = family;
    m_layoutScale = 0;
}

std::string Text::FontOfFamily() const
{
    if (m_family.empty()) return m_style.font;
    const std::size_t weight = m_style.font.find('-');
    return weight == std::string::npos ? m_family : m_family + m_style.font.substr(weight);
}

void Text::SetFontSize(float size)
{
    if (m_style.size == size) return;
    m_style.size = size;
    m_layoutScale = 0;
}

void Text::SetAlign(TextAlign align)
{
    m_style.align = align;
    m_layoutScale = 0;
}

void Text::SetMarkup(bool markup)
{
    m_style.markup = markup;
    m_layoutScale = 0;
}

void Text::LayOut(float scale)
{
    const Vec2 box = m_wraps ? GetNode().Size() : Vec2{};
    if (m_layoutScale == scale && m_layoutBox == box && m_layoutColor == m_color &&
        m_layout.generation == Fonts::Generation())
        return;
    m_style.color = m_color;
    TextStyle style = m_style;
    style.font = FontOfFamily();
    m_layout = Fonts::Layout(m_text, style, box.x, scale);
    m_neededSize = m_layout.size;
    m_layoutScale = scale;
    m_layoutBox = box;
    m_layoutColor = m_color;

    // Too many lines for the box are set in smaller letters, of which each line takes more.
    while (box.y > 0 && m_layout.lines > 1 && m_layout.size.y > box.y + Spare && style.size > m_style.size / 2)
    {
        for (float* size : {&style.size, &style.outline, &style.outlineDrop}) *size *= 0.95f;
        m_layout = Fonts::Layout(m_text, style, box.x, scale);
    }
    m_fontScale = style.size / m_style.size;
}

Text::Fit Text::Measure()
{
    LayOut(m_layoutScale > 0 ? m_layoutScale : 1);
    const Rect box = GetNode().Box();
    const bool isTooWide = box.Width() > 0 && m_layout.size.x > box.Width() + Spare;
    const float shrink = isTooWide ? box.Width() / m_layout.size.x : 1;
    const Vec2 size = m_layout.size * shrink;
    Vec2 middle = box.Center();
    if (m_style.align == TextAlign::Left) middle.x = box.min.x + size.x / 2;
    if (m_style.align == TextAlign::Right) middle.x = box.max.x - size.x / 2;
    if (box.Height() > 0 && m_rest == TextRest::Top) middle.y = box.max.y - size.y / 2;
    if (box.Height() > 0 && m_rest == TextRest::Bottom) middle.y = box.min.y + size.y / 2;
    return {Rect::FromCenter(middle, size), shrink * m_fontScale, m_layout.lines};
}

Vec2 Text::NeededSize()
{
    LayOut(m_layoutScale > 0 ? m_layoutScale : 1);
    return m_neededSize;
}

void Text::Draw(Drawing& drawing)
{
    if (m_text.empty()) return;
    // In steps, so that a camera that glides closer doesn't draw all letters anew in each frame.
    LayOut(std::max(0.25f, std::ceil(drawing.TextScale() * 4 - 0.01f) / 4));

    const Rect box = GetNode().Box();
    const Vec2 size = m_layout.size;
    const float room = box.Width() > 0 ? box.Width() : size.x;
    const float shrink = size.x > room + Spare ? room / size.x : 1;
    Vec2 middle = box.Center();
    if (m_style.align == TextAlign::Left) middle.x = box.min.x + size.x * shrink / 2;
    if (m_style.align == TextAlign::Right) middle.x = box.max.x - size.x * shrink / 2;
    if (box.Height() > 0 && m_rest == TextRest::Top) middle.y = box.max.y - size.y * shrink / 2;
    if (box.Height() > 0 && m_rest == TextRest::Bottom) middle.y = box.min.y + size.y * shrink / 2;

    const Affine place = GetNode().ToWorld() * Affine{shrink, 0, 0, shrink, middle.x, middle.y};
    for (const TextLayout::Piece& piece : m_layout.pieces)
        drawing.Letter(piece.texture, place, piece.place, piece.uv, piece.color);
}
