#pragma once

#include <concepts>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Format strings: "{0}" is the first value, "{1}" the second, and a doubled brace is a literal brace.

// None when an index is out of range or the braces are malformed.
std::optional<std::string> FillIn(std::string_view text, const std::vector<std::string>& values);

// Converts a value to text.
inline std::string AsText(std::string_view text) { return std::string(text); }
inline std::string AsText(std::integral auto number) { return std::to_string(number); }
std::string AsText(double number);

// For format strings in the code: `Format("找不到食物:{0}", id)`.
template <class... Values>
std::string Format(std::string_view text, const Values&... values)
{
    return FillIn(text, {AsText(values)...}).value_or(std::string(text));
}
