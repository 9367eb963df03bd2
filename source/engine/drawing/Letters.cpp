#include "engine/drawing/Letters.h"

#include "engine/base/Utf8.h"

namespace
{
// Thai vowels are among them: some are written before the sign that they are spoken after.
constexpr std::u32string_view NeverFirst = U"。，、．・：；！？）」』】》〉〕］｝”’…—ー～々％,.:;!?)]}%"
                                           U"ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶะาำๅๆฯ";
constexpr std::u32string_view NeverLast = U"（「『【《〈〔［｛“‘([{￥＄¥$#เแโใไ";

bool IsOneOf(std::u32string_view signs, char32_t sign) { return signs.find(sign) != signs.npos; }

bool IsBetween(char32_t sign, char32_t first, char32_t last) { return sign >= first && sign <= last; }

// Chinese and Japanese signs and the punctuation that is as wide.
bool IsWide(char32_t sign)
{
    return IsBetween(sign, 0x2e80, 0x9fff) || IsBetween(sign, 0xf900, 0xfaff) || IsBetween(sign, 0xff00, 0xffef) ||
           IsBetween(sign, 0x20000, 0x3ffff);
}

// The markup that holds at a place in a text.
class Markup
{
public:
    explicit Markup(Color color) : m_colors{color} {}

    Color CurrentColor() const { return m_colors.back(); }
    bool IsBold() const { return m_bold > 0; }

    // Takes a tag off the text's beginning, if there is one.
    bool Take(std::string_view& text)
    {
        const std::size_t end = text.find('>');
        if (text[0] != '<' || end == text.npos || !Understand(text.substr(1, end - 1))) return false;
        text.remove_prefix(end + 1);
        return true;
    }

private:
    bool Understand(std::string_view tag)
    {
        constexpr std::string_view ColorTag = "color=";
        Color color;
        if (tag == "b")
            m_bold++;
        else if (tag == "/b" && m_bold > 0)
            m_bold--;
        else if (tag.starts_with(ColorTag) && Color::Parse(tag.substr(ColorTag.size()), color))
            m_colors.push_back(color);
        else if (tag == "/color" && m_colors.size() > 1)
            m_colors.pop_back();
        else
            return false;
        return true;
    }

    std::vector<Color> m_colors;
    int m_bold = 0;
};
} // namespace

std::vector<Letter> Letters::Read(std::string_view text, Color color, bool markup)
{
    std::vector<Letter> letters;
    Markup current(color);
    while (!text.empty())
    {
        if (markup && current.Take(text)) continue;
        const char32_t sign = Utf8::TakeFirst(text);
        const bool isControl = sign < ' ' && sign != '\n' && sign != '\t';
        if (!isControl) letters.push_back({sign == '\t' ? ' ' : sign, current.CurrentColor(), current.IsBold()});
    }
    return letters;
}

bool Letters::IsSpace(char32_t sign) { return sign == ' ' || sign == U'\u3000' || sign == U'\u200b'; }

bool Letters::IsPause(char32_t sign) { return IsOneOf(U".,:;!?…。，、：；！？", sign); }

bool Letters::IsMark(char32_t sign)
{
    const bool isThai = sign == 0xe31 || IsBetween(sign, 0xe34, 0xe3a) || IsBetween(sign, 0xe47, 0xe4e);
    return isThai || IsBetween(sign, 0x300, 0x36f) || IsBetween(sign, 0x3099, 0x309a) ||
           IsBetween(sign, 0xfe00, 0xfe0f);
}

bool Letters::BelongTogether(char32_t before, char32_t after)
{
    return IsMark(after) || IsOneOf(NeverFirst, after) || IsOneOf(NeverLast, before);
}

bool Letters::LineMayEndBetween(char32_t before, char32_t after)
{
    if (IsSpace(after)) return false; // spaces hang over the end
    if (IsSpace(before)) return true;
    return (IsWide(before) || IsWide(after)) && !BelongTogether(before, after);
}
