#include "engine/drawing/LineBreaker.h"

#include <algorithm>
#include <numeric>

namespace
{
using Text = LineBreaker::Text;

Text WithoutLastSpaces(Text text)
{
    while (!text.empty() && Letters::IsSpace(text.back().code)) text = text.first(text.size() - 1);
    return text;
}

// The length up to the last punctuation mark in the second half of a line, or else the whole length.
std::size_t LengthToPause(Text line)
{
    for (std::size_t length = line.size(); length > line.size() / 2; length--)
    {
        const Text head = WithoutLastSpaces(line.first(length));
        const bool mayEnd =
            length == line.size() || Letters::LineMayEndBetween(line[length - 1].code, line[length].code);
        if (mayEnd && !head.empty() && Letters::IsPause(head.back().code)) return length;
    }
    return line.size();
}
} // namespace

std::vector<Text> LineBreaker::Lines(bool balanced) const
{
    std::vector<Text> lines = LinesOf(m_width, LineEnd::WhenFull);
    if (!balanced || lines.size() < 2) return lines;
    std::vector<Text> endingAtPauses = LinesOf(m_width, LineEnd::AtPause);
    if (endingAtPauses.size() == lines.size()) lines = std::move(endingAtPauses);
    return WithoutLoneEnd(std::move(lines));
}

std::vector<Text> LineBreaker::LinesOf(float width, LineEnd end) const
{
    std::vector<Text> lines;
    const auto addParagraph = [&](Text rest) {
        do {
            std::size_t length = width > 0 ? LineLength(rest, width) : rest.size();
            if (end == LineEnd::AtPause && length < rest.size()) length = LengthToPause(rest.first(length));
            lines.push_back(WithoutLastSpaces(rest.first(length)));
            rest = rest.subspan(length);
        } while (!rest.empty()); // an empty paragraph is a line too
    };
    auto begin = m_text.begin();
    for (auto lineFeed = begin; lineFeed != m_text.end(); ++lineFeed)
        if (lineFeed->code == '\n')
        {
            addParagraph({begin, lineFeed});
            begin = lineFeed + 1;
        }
    addParagraph({begin, m_text.end()});
    return lines;
}

// How many characters of a paragraph go into one line: as many words as fit, and at least one character.
std::size_t LineBreaker::LineLength(Text paragraph, float width) const
{
    const int room = static_cast<int>(width) + 1; // allows for rounding: a text fits its own width
    const auto fits = [&](std::size_t from, std::size_t to) {
        return m_widthOf(WithoutLastSpaces(paragraph.subspan(from, to - from))) <= room;
    };
    const auto endOf = [&](std::size_t from, bool (*isEnd)(char32_t, char32_t)) {
        std::size_t end = from + 1;
        while (end < paragraph.size() && !isEnd(paragraph[end - 1].code, paragraph[end].code)) end++;
        return end;
    };

    std::size_t length = 0;
    while (length < paragraph.size())
    {
        const std::size_t wordEnd = endOf(length, m_mayEndBetween);
        if (!fits(0, wordEnd))
        {
            if (length > 0 && fits(length, wordEnd)) return length;
            break;
        }
        length = wordEnd;
    }
    // A word that is longer than a line is broken between characters.
    while (length < paragraph.size())
    {
        const std::size_t end = endOf(length, [](char32_t a, char32_t b) { return !Letters::BelongTogether(a, b); });
        if (length > 0 && !fits(0, end)) break;
        length = end;
    }
    return length;
}

// A single paragraph that leaves a word or two for its last line is set in shorter lines, if that takes no further one.
std::vector<Text> LineBreaker::WithoutLoneEnd(std::vector<Text> lines) const
{
    constexpr float FirstTry = 1.08f, Step = 1.12f; // times the average width; equal lines seldom work out
    if (std::ranges::find(m_text, U'\n', &Letter::code) != m_text.end()) return lines;
    std::vector<float> widths;
    for (const Text line : lines) widths.push_back(static_cast<float>(m_widthOf(line)));
    const float widest = std::ranges::max(widths);
    if (widths.back() > widest / 2) return lines;

    const float average = std::accumulate(widths.begin(), widths.end(), 0.0f) / static_cast<float>(lines.size());
    for (const LineEnd end : {LineEnd::AtPause, LineEnd::WhenFull})
        for (float width = average * FirstTry; width < widest; width *= Step)
        {
            std::vector<Text> shorter = LinesOf(width, end);
            const auto beginsWithWord = [this](Text line) { return BeginsWithWord(line); };
            if (shorter.size() == lines.size() && std::ranges::all_of(std::span(shorter).subspan(1), beginsWithWord))
                return shorter;
        }
    return lines;
}

// Not with the rest of a word that was too long for the line before.
bool LineBreaker::BeginsWithWord(Text line) const
{
    if (line.empty()) return false;
    const std::size_t start = line.data() - m_text.data();
    return m_mayEndBetween(m_text[start - 1].code, m_text[start].code);
}
