#pragma once

#include "engine/base/ReadWhole.h"

#include <nlohmann/json.hpp>

#include <concepts>
#include <stdexcept>
#include <string>
#include <string_view>

// Reads JSON that comes from outside: the answers of servers, and native messages. The game's own files need no such care.
namespace OutsideJson
{
// Whether the value would be nested so deeply that copying or writing it, which are recursive, could overflow the stack.
bool IsTooDeep(std::string_view text);

// Discarded if the text is no JSON or too deep. Members of a discarded value are never found, and at() throws.
nlohmann::json Parse(std::string_view text);

// Throws unless the member is a whole number that fits. `get<T>()` would cut it down to one that does.
template <std::integral T>
T WholeNumber(const nlohmann::json& object, const char* member)
{
    T number{};
    if (ReadWhole(object.at(member).dump(), number)) return number;
    throw std::out_of_range(std::string(member) + " is no whole number, or too large");
}
} // namespace OutsideJson
