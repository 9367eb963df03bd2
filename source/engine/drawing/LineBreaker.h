#pragma once

#include "engine/drawing/Letters.h"

#include <functional>
#include <span>

// Breaks a text into as few lines as its width allows. They end after a sentence or a clause where that works out, and are
// about equally long, so that no word is left alone in the last one. In Japanese they end between phrases.
class LineBreaker
{
public:
    using Text = std::span<const Letter>;

    // Widths are in the unit of `widthOf`, which measures a part of a line. With width 0, lines end only at line feeds.
    LineBreaker(Text text, float width, std::function<int(Text)> widthOf);

    // The lines are parts of the text, without the spaces at their ends.
    std::vector<Text> Lines() const;
    // What part of the longest word, or Japanese phrase, fits into a line: 1, unless one must be broken.
    float PartOfWordThatFits() const;

private:
    struct Stop
    {
        Text::iterator end;
        int width = 0, nextAt = 0; // of all before it, and where the next line would begin, if all stood in one line
        float cost = 0;
    };

    std::vector<Text> FullLines(Text paragraph) const;
    bool Fits(Text line) const;
    std::size_t LineLength(Text paragraph) const;
    std::vector<Text> EvenLines(std::span<const Text> full) const;
    std::vector<Stop> StopsIn(std::span<const Text> full) const;

    const Text m_text;
    const float m_width;
    const std::function<int(Text)> m_widthOf;
    bool (*const m_mayEndBetween)(char32_t, char32_t);
};
