#pragma once

#include "engine/drawing/Letters.h"

#include <algorithm>
#include <functional>
#include <span>

// Breaks a text into lines that fit into a width. The lines are parts of the text, without the spaces at their ends.
class LineBreaker
{
public:
    using Text = std::span<const Letter>;

    // Widths are in the unit of `widthOf`, which measures a part of a line.
    LineBreaker(Text text, float width, std::function<int(Text)> widthOf)
        : m_text(text), m_width(width), m_widthOf(std::move(widthOf)),
          m_mayEndBetween(std::ranges::any_of(text, Letters::IsKana, &Letter::code) ? Letters::PhraseMayEndBetween
                                                                                    : Letters::LineMayEndBetween)
    {
    }

    // With `balanced`, the lines end after punctuation or become equally long, if that takes no further line.
    std::vector<Text> Lines(bool balanced) const;

private:
    enum class LineEnd { WhenFull, AtPause };

    std::vector<Text> LinesOf(float width, LineEnd end) const;
    std::size_t LineLength(Text paragraph, float width) const;
    std::vector<Text> WithoutLoneEnd(std::vector<Text> lines) const;
    bool BeginsWithWord(Text line) const;

    const Text m_text;
    const float m_width; // 0: lines end only at line feeds
    const std::function<int(Text)> m_widthOf;
    bool (*const m_mayEndBetween)(char32_t, char32_t);
};
