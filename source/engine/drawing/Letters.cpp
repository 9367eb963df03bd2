/*
 * Turns UTF-8 text into letters that carry their colour and weight, and decides between which
 * characters a line may end. Read consumes the text from the front, while Markup keeps track of
 * the open tags. The rules build on one another: a phrase may end only where a line may, and next
 * to a wide character, unless a space comes before, a line may end only if the two don't belong
 * together.
 */
#include "engine/drawing/Letters.h"

#include "engine/base/Utf8.h"

#include <algorithm>

namespace
{
// Characters that may not begin or end a line. They include Thai vowels, which stay with their consonant.
constexpr std::u32string_view NeverFirst = U"。，、．・：；！？）」』】》〉〕］｝”’…—ー～々％,.:;!?)]}%"
                                           U"ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶะาำๅๆฯ";
constexpr std::u32string_view NeverLast = U"（「『【《〈〔［｛“‘([{￥＄¥$#เแโใไ";

bool IsOneOf(std::u32string_view codes, char32_t code) { return codes.find(code) != codes.npos; }

bool IsBetween(char32_t code, char32_t first, char32_t last) { return code >= first && code <= last; }

// Chinese and Japanese characters, and full-width punctuation.
bool IsWide(char32_t code)
{
    return IsBetween(code, 0x2e80, 0x9fff) || IsBetween(code, 0xf900, 0xfaff) || IsBetween(code, 0xff00, 0xffef) ||
           IsBetween(code, 0x20000, 0x3ffff);
}

bool IsHiragana(char32_t code) { return IsBetween(code, 0x3041, 0x309f); }
bool IsKanji(char32_t code) { return IsBetween(code, 0x4e00, 0x9fff); }

// The tags that are open at the current position of a text.
class Markup
{
public:
    explicit Markup(Color color) : m_colors{color} {}

    Color CurrentColor() const { return m_colors.back(); }
    bool IsBold() const { return m_bold > 0; }

    // Consumes a known tag at the start of the text, if there is one.
    bool Take(std::string_view& text)
    {
        const std::size_t end = text.find('>');
        // The text must not be empty here, which the loop in Read ensures. A refused tag leaves
        // the text as it is, so its characters are read as ordinary letters.
        if (text[0] != '<' || end == text.npos || !Apply(text.substr(1, end - 1))) return false;
        text.remove_prefix(end + 1);
        return true;
    }

private:
    bool Apply(std::string_view tag)
    {
        constexpr std::string_view ColorTag = "color=";
        Color color;
        // A closing tag without an open one is refused, and so shows up as text.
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

    // The text's own colour lies at the bottom and is never popped, so there is always a current
    // one; a closing tag returns to the colour around it.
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
        const char32_t code = Utf8::TakeFirst(text);
        // Line feeds stay, since they end paragraphs, and tabs become spaces; other control
        // characters, such as carriage returns, are dropped.
        const bool isControl = code < ' ' && code != '\n' && code != '\t';
        if (!isControl) letters.push_back({code == '\t' ? ' ' : code, current.CurrentColor(), current.IsBold()});
    }
    return letters;
}

bool Letters::IsSpace(char32_t code) { return code == ' ' || code == U'\u3000' || code == U'\u200b'; }

bool Letters::IsDense(char32_t code)
{
    // Hangul is dense but not wide, so Korean text breaks at its spaces and not between syllables.
    const bool isHangul = IsBetween(code, 0xac00, 0xd7af);
    return isHangul || IsWide(code);
}

bool Letters::IsPause(char32_t code) { return EndsSentence(code) || IsOneOf(U",:;，、：；", code); }

bool Letters::EndsSentence(char32_t code) { return IsOneOf(U".!?…。！？", code); }

bool Letters::IsMark(char32_t code)
{
    const bool isThai = code == 0xe31 || IsBetween(code, 0xe34, 0xe3a) || IsBetween(code, 0xe47, 0xe4e);
    return isThai || IsBetween(code, 0x300, 0x36f) || IsBetween(code, 0x3099, 0x309a) ||
           IsBetween(code, 0xfe00, 0xfe0f);
}

bool Letters::IsKana(char32_t code) { return IsHiragana(code) || IsBetween(code, 0x30a1, 0x30ff); }

bool Letters::BelongTogether(char32_t before, char32_t after)
{
    return IsMark(after) || IsOneOf(NeverFirst, after) || IsOneOf(NeverLast, before);
}

bool Letters::LineMayEndBetween(char32_t before, char32_t after)
{
    // Tested first, so that a row of spaces allows a break only after its last one.
    if (IsSpace(after)) return false; // trailing spaces stay on their line
    if (IsSpace(before)) return true;
    return (IsWide(before) || IsWide(after)) && !BelongTogether(before, after);
}

bool Letters::PhraseMayEndBetween(char32_t before, char32_t after)
{
    constexpr std::u32string_view PolitePrefixes = U"おご";
    constexpr std::u32string_view VerbStems = U"きぎしちびみりけげせべれ";      // as in 受け取る
    constexpr std::u32string_view InSetPhrases[] = {U"う一", U"う間", U"に入"}; // もう一度, あっという間, 手に入れる
    if (!LineMayEndBetween(before, after)) return false;
    const bool isInJapanese = IsWide(before) || IsWide(after);
    // After a pause or を a phrase ends even if hiragana follows, which the rule further down
    // wouldn't allow.
    if (!isInJapanese || IsSpace(before) || IsPause(before) || before == U'を') return true;
    if (IsOneOf(VerbStems, before) && IsKanji(after)) return false;
    if (std::ranges::count(InSetPhrases, std::u32string{before, after})) return false;
    // In 私は学生 the break comes after は, where hiragana gives way to kanji; お茶 stays whole because お
    // is a prefix.
    const bool endsInHiragana = IsHiragana(before) && !IsHiragana(after) && !IsOneOf(PolitePrefixes, before);
    // A particle belongs to the name before it.
    const bool endsInBracket = IsOneOf(U"）」』", before) && !IsHiragana(after);
    // An opening bracket starts a new phrase, whatever kind of character comes before it, unless a
    // rule above has kept the two together.
    return endsInHiragana || endsInBracket || IsOneOf(U"（「『", after);
}
