#pragma once

#include "engine/base/Color.h"

#include <string_view>
#include <vector>

// One character of a text, with the markup that applies to it.
struct Letter
{
    char32_t code;
    Color color;
    bool bold = false;
};

// Markup parsing and line-breaking rules: the part of text layout that needs no font.
namespace Letters
{
// With `markup`, <b> and <color=red> or <color=#ffc107> apply until their closing tags. Other tags are text.
std::vector<Letter> Read(std::string_view text, Color color, bool markup);

bool IsSpace(char32_t code); // includes the zero-width space (U+200B) that separates Thai words
// A Chinese, Japanese or Korean character: many thin strokes in a square.
bool IsDense(char32_t code);
// A combining mark, which attaches to the character before it.
bool IsMark(char32_t code);
// Punctuation that ends a clause: a full stop, a comma and the like.
bool IsPause(char32_t code);
bool EndsSentence(char32_t code);
// No line break may come between the two, however narrow the text is.
bool BelongTogether(char32_t before, char32_t after);
// Lines break between words; in Chinese and Japanese also between characters.
bool LineMayEndBetween(char32_t before, char32_t after);
// Where Japanese lines end: between phrases, which mostly end in hiragana.
bool PhraseMayEndBetween(char32_t before, char32_t after);
bool IsKana(char32_t code);
} // namespace Letters
