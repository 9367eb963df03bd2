#pragma once

#include "engine/base/Color.h"

#include <string_view>
#include <vector>

// One sign of a text, with what the markup around it says.
struct Letter
{
    char32_t sign;
    Color color;
    bool bold = false;
};

// What can be known of a text before a font is at hand.
namespace Letters
{
// With `markup`, <b> and <color=red> or <color=#ffc107> hold until their closing tags. Any other tag is text.
std::vector<Letter> Read(std::string_view text, Color color, bool markup);

bool IsSpace(char32_t sign); // also the invisible one (U+200B) that parts Thai words
// A mark that stands on, under or beside the sign before it.
bool IsMark(char32_t sign);
// A full stop, a comma and the like.
bool IsPause(char32_t sign);
// Never parted, however narrow the text is.
bool BelongTogether(char32_t before, char32_t after);
// A line ends between words; in Chinese and Japanese between signs.
bool LineMayEndBetween(char32_t before, char32_t after);
} // namespace Letters
