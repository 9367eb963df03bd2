#pragma once

#include "engine/drawing/Fonts.h"
#include "engine/ui/Graphic.h"

#include <string>

constexpr std::string_view NamesOf(TextAlign) { return "left center right"; }
enum class TextRest : unsigned char { Top, Middle, Bottom };
constexpr std::string_view NamesOf(TextRest) { return "top middle bottom"; }

// Words on a canvas. Their look comes from a named style (Assets/Duviriz/UI_Pub/Fonts/styles.xml); what doesn't fit into
// the node's box is drawn smaller, because some languages need twice as many letters.
class Text final : public Graphic
{
public:
    static void Describe(Description<Text>& is);

    Text() { m_catchesTouches = false; }

    const std::string& GetText() const { return m_text; }
    void SetText(std::string text);
    const std::string& StyleName() const { return m_styleName; }
    void SetStyle(const std::string& name); // its colour too
    const TextStyle& Style() const { return m_style; }
    void SetFont(const std::string& family);
    const std::string& Font() const { return m_style.font; }
    // Another language's family, in the weight that the font has: "Baloo2-Heavy" turns into "NotoJP-Heavy". It outlives
    // a change of style; none: the font as it is.
    void SetFamily(const std::string& family);
    std::string FontOfFamily() const; // what the letters are drawn with
    float FontSize() const { return m_style.size; }
    void SetFontSize(float size);
    TextAlign Align() const { return m_style.align; }
    void SetAlign(TextAlign align);
    bool HasMarkup() const { return m_style.markup; }
    void SetMarkup(bool markup);

    // How large its box would have to be.
    Vec2 NeededSize();
    // How it is drawn in the box that it has.
    struct Fit
    {
        Rect box;    // in the node's own space
        float scale; // of the style's font size
        int lines;
    };
    Fit Measure();

    void Draw(Drawing& drawing) override;

private:
    void LayOut(float scale);

    std::string m_text, m_styleName, m_family;
    TextStyle m_style;
    TextRest m_rest = TextRest::Middle;
    bool m_wraps = false;

    TextLayout m_layout;
    Color m_layoutColor;
    float m_layoutScale = 0; // 0: must be laid out
    Vec2 m_layoutBox, m_neededSize;
    float m_fontScale = 1; // below 1 where a wrapped text needs a smaller font
};
