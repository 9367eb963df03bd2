#pragma once

#include <charconv>
#include <string_view>

// A number that is all of the text. False when it isn't; then nobody should rely on what `number` is.
template <class T>
bool ReadWhole(std::string_view text, T& number, auto... format)
{
    const char* end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number, format...);
    return error == std::errc{} && stop == end;
}
