#pragma once

#include <string_view>

// What the fonts can show. All families have the same letters, each in an order of its own. Without any fonts, both answers are yes.
namespace FontLetters
{
bool Have(char32_t code);
bool CanShow(std::string_view text); // no, if it has only blanks, and letters that no font has
} // namespace FontLetters
