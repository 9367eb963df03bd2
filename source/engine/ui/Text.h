#pragma once

#include "engine/drawing/Fonts.h"
#include "engine/ui/Graphic.h"

#include <string>

constexpr std::string_view NamesOf(TextAlign) { return "left center right"; }
enum class TextRest : unsigned char { Top, Middle, Bottom };
constexpr std::string_view NamesOf(TextRest) { return "top middle bottom"; }

// A text on a canvas. Its look comes from a named style (Assets/Duviriz/UI_Pub/Fonts/styles.xml). A text that doesn't fit
// its node's box is drawn smaller, because some languages need twice the width, and some scripts more height.
class Text final : public Graphic
{
public:
    static void Describe(Description<Text>& is);

    Text() { m_catchesTouches = false; }

    const std::string& GetText() const { return m_text; }
    void SetText(const std::string& text) { Change(m_text, text); }
    const std::string& StyleName() const { return m_styleName; }
    void SetStyle(const std::string& name); // also resets the colours, the font and its size
    const TextStyle& Style() const { return m_style; }
    void SetFont(const std::string& family) { Change(m_style.font, family); }
    const std::string& Font() const { return m_style.font; }
    // Switches to another language's family and keeps the weight: "Baloo2-Heavy" becomes "NotoJP-Heavy". It survives a
    // change of style. Empty: the style's own font.
    void SetFamily(const std::string& family) { Change(m_family, family); }
    std::string FontOfFamily() const; // the font that is actually used
    float FontSize() const { return m_style.size; }
    void SetFontSize(float size); // the outline and the other layers scale with it
    float LineSpacing() const { return m_style.lineSpacing; }
    void SetLineSpacing(float spacing) { Change(m_style.lineSpacing, spacing); }
    TextAlign Align() const { return m_style.align; }
    void SetAlign(TextAlign align) { Change(m_style.align, align); }
    bool HasMarkup() const { return m_style.markup; }
    void SetMarkup(bool markup) { Change(m_style.markup, markup); }

    // Overrides of the style's colours, so that an event can restyle a title without a style of its own.
    const std::vector<Color>& Gradient() const { return m_style.gradient; }
    void SetGradient(const std::vector<Color>& stops) { Change(m_style.gradient, stops); }
    Color ThicknessColor() const { return m_style.thicknessColor; }
    void SetThicknessColor(Color color) { Change(m_style.thicknessColor, color); }
    Color OutlineColor() const { return m_style.outlineColor; }
    void SetOutlineColor(Color color) { Change(m_style.outlineColor, color); }
    void SetOutline(float width) { Change(m_style.outline, width); } // at the font size that it has now
    Color RimColor() const { return m_style.rimColor; }
    void SetRimColor(Color color) { Change(m_style.rimColor, color); }

    // The size of the box in which it would not have to shrink.
    Vec2 NeededSize();
    // How far a line of plain text would reach in this style, spaces at its end included.
    float WidthOf(std::string_view line) const;
    // How it is drawn in the box that it has.
    struct Fit
    {
        Rect box;       // in the node's own space
        float scale;    // of the style's font size
        bool overflows; // it has too many lines even in the smallest font
    };
    Fit Measure();

    void Draw(Drawing& drawing) override;

private:
    template <class T>
    void Change(T& part, const T& value)
    {
        if (part == value) return;
        part = value;
        m_layoutScale = 0;
    }
    void ChooseScale(float wanted);
    void LayOut();
    float ShrinkToFit(const Rect& box) const;
    Vec2 CenterIn(const Rect& box, Vec2 size) const;

    std::string m_text, m_styleName, m_family;
    TextStyle m_style;
    TextRest m_rest = TextRest::Middle;
    bool m_wraps = false;
    float m_arc = 0; // radius of the arch that the text is bent along; negative: a bowl; 0: straight

    TextLayout m_layout;
    Color m_layoutColor;
    bool m_layoutIsGrey = false;
    float m_layoutScale = 0;        // 0: the cached layout is out of date
    float m_drawnScale = 1;         // of the camera; widths are whole pixels, so they depend a little on it
    unsigned m_scaleGeneration = 0; // Fonts::Generation() when that was chosen
    Vec2 m_layoutBox, m_neededSize;
    float m_fontScale = 1; // below 1 where a wrapped text needs a smaller font
};
