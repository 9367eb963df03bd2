#include "engine/ui/Text.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Texture.h"

#include <pugixml.hpp>

namespace
{
using Styles = std::unordered_map<std::string, TextStyle>;

// A text that exceeds its box by no more than this keeps its size: shrunk glyphs are less sharp.
constexpr float Spare = 2;

// How high a line can need its box to be, in font sizes: as high as a German one. What stands above that are Thai marks, which may
// pass the box's edge: the letters would be a third smaller inside it.
constexpr float TallestLine = 1.15f;

constexpr std::pair<std::string_view, float TextStyle::*> StyleLengths[] = {
    {"lit-edge", &TextStyle::litEdge},
    {"thickness", &TextStyle::thickness},
    {"outline", &TextStyle::outline},
    {"outline-drop", &TextStyle::outlineDrop},
    {"rim", &TextStyle::rim},
    {"shadow", &TextStyle::shadow},
    {"line-spacing", &TextStyle::lineSpacing},
    {"size", &TextStyle::size},
};
constexpr std::pair<std::string_view, Color TextStyle::*> StyleColors[] = {
    {"color", &TextStyle::color},
    {"lit-edge-color", &TextStyle::litEdgeColor},
    {"thickness-color", &TextStyle::thicknessColor},
    {"outline-color", &TextStyle::outlineColor},
    {"rim-color", &TextStyle::rimColor},
    {"shadow-color", &TextStyle::shadowColor},
};

// False when the attribute is unknown or its value malformed.
bool ReadStyleAttribute(TextStyle& style, std::string_view name, std::string_view value)
{
    for (const auto& [known, length] : StyleLengths)
        if (double number = 0; known == name && ReadNumber(value, number))
        {
            style.*length = static_cast<float>(number);
            return true;
        }
    for (const auto& [known, color] : StyleColors)
        if (known == name) return Color::Parse(value, style.*color);
    if (name == "gradient")
    {
        style.gradient.clear();
        const auto addStop = [&](std::string_view stop) { return Color::Parse(stop, style.gradient.emplace_back()); };
        return std::ranges::all_of(SplitList(value, ';'), addStop);
    }
    if (name == "font") style.font = value;
    return name == "font" || name == "name" || name == "like";
}

Styles ReadStyles()
{
    constexpr const char* File = "Assets/Duviriz/UI_Pub/Fonts/styles.xml";
    Styles styles;
    pugi::xml_document document;
    const std::optional<std::string> text = Assets::LoadText(File);
    if (!text || !document.load_string(text->c_str())) return styles;
    for (const pugi::xml_node& line : document.first_child().children("style"))
    {
        TextStyle style = styles[line.attribute("like").value()];
        for (const pugi::xml_attribute& attribute : line.attributes())
            if (!ReadStyleAttribute(style, attribute.name(), attribute.value()))
                Log::Error(std::string(File) + ": can't read " + attribute.name() + "=\"" + attribute.value() + "\"");
        styles[line.attribute("name").value()] = style;
    }
    return styles;
}

// Draws a piece as narrow vertical strips, each rotated to its place on a circle through the centre of the text.
void DrawOnArc(Drawing& drawing, const Affine& toWorld, const TextLayout::Piece& piece, Color color, float radius)
{
    constexpr float StripWidth = 24;
    constexpr int Indices[] = {0, 1, 2, 0, 2, 3};
    const auto corner = [&](float part, float y, float v) {
        const float angle = Lerp(piece.place.min.x, piece.place.max.x, part) / radius;
        return Vertex{{(radius + y) * std::sin(angle), (radius + y) * std::cos(angle) - radius},
                      PaintColor(color),
                      {Lerp(piece.uv.min.x, piece.uv.max.x, part), v}};
    };
    const auto upper = [&](float part) { return corner(part, piece.place.max.y, piece.uv.min.y); };
    const auto lower = [&](float part) { return corner(part, piece.place.min.y, piece.uv.max.y); };

    const int strips = static_cast<int>(std::ceil(piece.place.Width() / StripWidth));
    for (int i = 0; i < strips; i++)
    {
        const float left = static_cast<float>(i) / strips, right = static_cast<float>(i + 1) / strips;
        const Vertex corners[] = {upper(left), upper(right), lower(right), lower(left)};
        drawing.Triangles(piece.texture, toWorld, corners, Indices);
    }
}
} // namespace

void Text::Describe(Description<Text>& is)
{
    is.Field("style", &Text::StyleName, &Text::SetStyle);
    is.Also<Graphic>();
    is.Field("text", &Text::GetText, &Text::SetText);
    is.Field("font", &Text::Font, &Text::SetFont);
    is.Field("font-size", &Text::FontSize, &Text::SetFontSize);
    is.Field("line-spacing", &Text::LineSpacing, &Text::SetLineSpacing);
    is.Field("gradient", &Text::Gradient, &Text::SetGradient);
    is.Field("thickness-color", &Text::ThicknessColor, &Text::SetThicknessColor);
    is.Field("outline-color", &Text::OutlineColor, &Text::SetOutlineColor);
    is.Field("rim-color", &Text::RimColor, &Text::SetRimColor);
    is.Field("arc", &Text::m_arc);
    is.Field("align", &Text::Align, &Text::SetAlign);
    is.Field("rest", &Text::m_rest);
    is.Field("wrap", &Text::m_wraps);
    is.Field("markup", &Text::HasMarkup, &Text::SetMarkup);
}
REGISTER_COMPONENT(Text, "text");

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

std::string Text::FontOfFamily() const
{
    if (m_family.empty()) return m_style.font;
    const std::size_t weight = m_style.font.find('-');
    return weight == std::string::npos ? m_family : m_family + m_style.font.substr(weight);
}

void Text::SetFontSize(float size)
{
    if (m_style.size == size) return;
    m_style.Resize(size);
    m_layoutScale = 0;
}

void Text::LayOut()
{
    const Vec2 box = m_wraps ? GetNode().Size() : Vec2{};
    // Only a gradient is coloured in the glyphs' texture; everything else is white there, and tinted when it is drawn.
    const bool hasGreyGradient = m_isGrey && !m_style.gradient.empty();
    if (m_layoutScale == m_drawnScale && m_layoutBox == box && m_layoutColor == m_color &&
        m_layoutIsGrey == hasGreyGradient && m_layout.generation == Fonts::Generation())
        return;
    m_style.color = m_color;
    TextStyle style = m_style;
    style.font = FontOfFamily();
    if (hasGreyGradient) std::ranges::transform(style.gradient, style.gradient.begin(), Desaturated);
    m_layout = Fonts::Layout(m_text, style, box.x, m_drawnScale);
    m_neededSize = m_layout.size;
    m_layoutScale = m_drawnScale;
    m_layoutBox = box;
    m_layoutColor = m_color;
    m_layoutIsGrey = hasGreyGradient;

    // A word that is a little too long for its line is rather made smaller than broken.
    constexpr float SmallestWord = 0.85f;
    const float wordFit = m_layout.partOfWordThatFits;
    if (wordFit < 1 && wordFit >= SmallestWord)
    {
        style.Resize(std::floor(style.size * wordFit)); // only whole sizes are drawn
        m_layout = Fonts::Layout(m_text, style, box.x, m_drawnScale);
    }
    // A wrapped text that is too high is laid out again in a smaller font, where each line holds more.
    while (box.y > 0 && m_layout.lines > 1 && m_layout.size.y > box.y + Spare && style.size > m_style.size / 2)
    {
        style.Resize(style.size * 0.95f);
        m_layout = Fonts::Layout(m_text, style, box.x, m_drawnScale);
    }
    m_fontScale = style.size / m_style.size;
}

Text::Fit Text::Measure()
{
    LayOut();
    const Rect box = GetNode().Box();
    const float shrink = ShrinkToFit(box);
    const Vec2 size = m_layout.size * shrink;
    const bool overflows = m_wraps && m_layout.lines > 1 && box.Height() > 0 && size.y > box.Height() + Spare;
    return {Rect::FromCenter(CenterIn(box, size), size), shrink * m_fontScale, overflows};
}

Vec2 Text::NeededSize()
{
    LayOut();
    return m_neededSize;
}

float Text::WidthOf(std::string_view line) const
{
    TextStyle style = m_style;
    style.font = FontOfFamily();
    return Fonts::WidthOf(line, style, m_drawnScale);
}

float Text::ShrinkToFit(const Rect& box) const
{
    const auto fit = [](float needed, float room) { return room > 0 && needed > room + Spare ? room / needed : 1; };
    const float across = fit(m_layout.size.x, box.Width());
    if (m_wraps) return across;
    const float height = 2 * m_layout.faceReach;
    const float needed = m_layout.lines > 1 ? height : std::min(height, TallestLine * m_style.size);
    return std::min(across, fit(needed, box.Height()));
}

Vec2 Text::CenterIn(const Rect& box, Vec2 size) const
{
    Vec2 center = box.Center();
    if (m_style.align == TextAlign::Left) center.x = box.min.x + size.x / 2;
    if (m_style.align == TextAlign::Right) center.x = box.max.x - size.x / 2;
    if (box.Height() > 0 && m_rest == TextRest::Top) center.y = box.max.y - size.y / 2;
    if (box.Height() > 0 && m_rest == TextRest::Bottom) center.y = box.min.y + size.y / 2;
    return center;
}

// Glyphs are sharpest at the very size at which they are drawn. While that changes, as when the window's edge is dragged, they
// are stretched, or all texts would be rasterized again in every frame.
void Text::ChooseScale(float wanted)
{
    constexpr float MostStretched = 1.25f;
    const bool isOld = std::exchange(m_scaleGeneration, Fonts::Generation()) != Fonts::Generation();
    if (isOld || wanted > m_drawnScale * MostStretched || wanted < m_drawnScale / MostStretched) m_drawnScale = wanted;
}

void Text::Draw(Drawing& drawing)
{
    if (m_text.empty()) return;
    ChooseScale(drawing.TextScale());
    LayOut();

    const Rect box = GetNode().Box();
    const float shrink = ShrinkToFit(box);
    const Vec2 middle = CenterIn(box, m_layout.size * shrink);
    const Affine place = GetNode().ToWorld() * Affine{shrink, 0, 0, shrink, middle.x, middle.y};
    for (const TextLayout::Piece& piece : m_layout.pieces)
    {
        const Color color = m_isGrey ? Desaturated(piece.color) : piece.color;
        if (m_arc == 0)
            drawing.Letter(piece.texture, place, piece.place, piece.uv, color);
        else
            DrawOnArc(drawing, place, piece, color, m_arc / shrink);
    }
}
