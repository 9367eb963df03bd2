#pragma once

#include <string>
#include <string_view>

// Texts are UTF-8 everywhere; this is for who must look at them sign by sign.
namespace Utf8
{
constexpr char32_t Unreadable = U'\uFFFD';

// Takes the first sign off a text that isn't empty. A byte that belongs to no sign is an Unreadable.
char32_t TakeFirst(std::string_view& text);
void Append(std::string& text, char32_t sign);
// The same text, with an Unreadable for each byte that belongs to no sign: for what comes from outside.
std::string Readable(std::string_view text);
} // namespace Utf8
