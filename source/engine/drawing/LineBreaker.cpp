#include "engine/drawing/LineBreaker.h"

#include <algorithm>
#include <limits>

namespace
{
using Text = LineBreaker::Text;

Text WithoutLastSpaces(Text text)
{
    while (!text.empty() && Letters::IsSpace(text.back().code)) text = text.first(text.size() - 1);
    return text;
}

// How much a reader minds that a line ends after this character, compared with uneven lines.
float CostOfEndAfter(char32_t code)
{
    constexpr float Clause = 0.6f, MidClause = 0.7f;
    if (Letters::EndsSentence(code)) return 0;
    return Letters::IsPause(code) ? Clause : MidClause;
}
} // namespace

LineBreaker::LineBreaker(Text text, float width, std::function<int(Text)> widthOf)
    : m_text(text), m_width(width), m_widthOf(std::move(widthOf)),
      m_mayEndBetween(std::ranges::any_of(text, Letters::IsKana, &Letter::code) ? Letters::PhraseMayEndBetween
                                                                                : Letters::LineMayEndBetween)
{
}

std::vector<Text> LineBreaker::Lines() const
{
    constexpr std::size_t LongParagraph = 7; // lines: it is read like a book, and evening it out would take long
    std::vector<Text> lines;
    const auto addParagraph = [&](Text paragraph) {
        const std::vector<Text> full = FullLines(paragraph);
        const bool isShort = full.size() > 1 && full.size() < LongParagraph;
        for (const Text line : isShort ? EvenLines(full) : full) lines.push_back(WithoutLastSpaces(line));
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

float LineBreaker::PartOfWordThatFits() const
{
    if (m_width <= 0) return 1;
    int widest = 0;
    for (auto word = m_text.begin(), end = word; word != m_text.end(); word = end)
    {
        do ++end;
        while (end != m_text.end() && end->code != '\n' && end[-1].code != '\n' &&
               !m_mayEndBetween(end[-1].code, end->code));
        if (word->code != '\n') widest = std::max(widest, m_widthOf(WithoutLastSpaces({word, end})));
    }
    const float room = m_width + 1;
    return std::min(1.0f, room / static_cast<float>(std::max(widest, 1)));
}

std::vector<Text> LineBreaker::FullLines(Text paragraph) const
{
    std::vector<Text> lines;
    do {
        const std::size_t length = m_width > 0 ? LineLength(paragraph) : paragraph.size();
        lines.push_back(paragraph.first(length));
        paragraph = paragraph.subspan(length);
    } while (!paragraph.empty()); // an empty paragraph is a line too
    return lines;
}

bool LineBreaker::Fits(Text line) const
{
    const int room = static_cast<int>(m_width) + 1; // allows for rounding: a text fits its own width
    return m_widthOf(WithoutLastSpaces(line)) <= room;
}

// How many characters of a paragraph go into one line: as many words as fit, and at least one character.
std::size_t LineBreaker::LineLength(Text paragraph) const
{
    const auto fits = [&](std::size_t from, std::size_t to) { return Fits(paragraph.subspan(from, to - from)); };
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
        const std::size_t end = endOf(
            length, [](char32_t a, char32_t b) { return !Letters::BelongTogether(a, b) && !Letters::IsSpace(b); });
        if (length > 0 && !fits(0, end)) break;
        length = end;
    }
    return length;
}

// The lines that read best, of all ways to break a paragraph into as many lines as these.
std::vector<Text> LineBreaker::EvenLines(std::span<const Text> full) const
{
    const std::vector<Stop> stops = StopsIn(full);
    if (stops.back().end != full.back().end()) return {full.begin(), full.end()};

    struct Way // to end a line at a stop
    {
        float cost = std::numeric_limits<float>::infinity();
        std::size_t from = 0; // the stop before
    };
    std::vector<std::vector<Way>> ways(full.size() + 1, std::vector<Way>(stops.size()));
    ways[0][0].cost = 0;
    const float average = static_cast<float>(stops.back().width) / static_cast<float>(full.size());
    for (std::size_t line = 1; line <= full.size(); line++)
        for (std::size_t to = line; to < stops.size(); to++)
            for (std::size_t from = to; from-- > 0;)
            {
                const float width = static_cast<float>(stops[to].width - stops[from].nextAt);
                if (width > m_width + 1) break;
                const float unevenness = width / average - 1;
                const float cost = ways[line - 1][from].cost + unevenness * unevenness + stops[to].cost;
                if (cost < ways[line][to].cost) ways[line][to] = {cost, from};
            }

    std::vector<Text> lines(full.size());
    std::size_t to = stops.size() - 1;
    for (std::size_t line = full.size(); line > 0; line--)
    {
        const std::size_t from = ways[line][to].from;
        lines[line - 1] = {stops[from].end, stops[to].end};
        to = from;
    }
    // None fits if a piece is wider than a line. Measured as a whole, a line can also turn out a little too wide.
    return std::ranges::all_of(lines, [this](Text line) { return Fits(line); }) ? lines
                                                                                : std::vector(full.begin(), full.end());
}

// Where a line may end. They don't reach the paragraph's end if a word is longer than a line.
std::vector<LineBreaker::Stop> LineBreaker::StopsIn(std::span<const Text> full) const
{
    std::vector<Stop> stops{{.end = full.front().begin()}};
    for (const Text line : full)
    {
        const int lineAt = stops.back().nextAt;
        for (auto end = line.begin() + 1; end <= line.end(); ++end)
        {
            const bool isLast = end == full.back().end();
            if (!isLast && !m_mayEndBetween(end[-1].code, end->code)) continue;
            const Text words = WithoutLastSpaces({line.begin(), end});
            const int width = lineAt + m_widthOf(words);
            const float cost = isLast || words.empty() ? 0 : CostOfEndAfter(words.back().code);
            stops.push_back({end, width, width + m_widthOf({words.end(), end}), cost});
        }
        if (stops.back().end != line.end()) break;
    }
    return stops;
}
