#pragma once

#include <string>
#include <string_view>

// Texts are UTF-8 everywhere; this decodes them into code points.
namespace Utf8
{
constexpr char32_t Unreadable = U'\uFFFD';

// Removes the first code point from a non-empty text. An invalid byte yields Unreadable.
char32_t TakeFirst(std::string_view& text);
void Append(std::string& text, char32_t sign);
// The same text with each invalid byte replaced by Unreadable: for outside input.
std::string Readable(std::string_view text);
} // namespace Utf8
