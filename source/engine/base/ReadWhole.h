#pragma once

#include <charconv>
#include <string_view>

// Parses a number that is the whole text. On false, `number` is unspecified.
template <class T>
bool ReadWhole(std::string_view text, T& number, auto... format)
{
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number, format...);
    return error == std::errc{} && stop == end;
}
