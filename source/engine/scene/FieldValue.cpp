/*
 * Reads and writes the numbers and number pairs that field values are made of. SplitList cuts a
 * text into trimmed views, ReadNumber takes one of them, and reading a Vec2 chains the two. The
 * views point into the caller's text, which must outlive them.
 */
#include "engine/scene/FieldValue.h"

#include "engine/base/ReadWhole.h"
#include "engine/base/Trim.h"

#include <algorithm>
#include <charconv>

std::vector<std::string_view> SplitList(std::string_view text, char separator)
{
    std::vector<std::string_view> parts;
    parts.reserve(static_cast<std::size_t>(std::ranges::count(text, separator)) + 1);
    while (!text.empty())
    {
        const std::size_t end = std::min(text.find(separator), text.size());
        parts.push_back(Trim(text.substr(0, end)));
        // After the last separator, end is the size, and the min keeps this from going past it.
        // "a,,b" gives three parts, the middle one empty, but "a," gives just one.
        text.remove_prefix(std::min(end + 1, text.size()));
    }
    return parts;
}

bool ReadNumber(std::string_view text, double& number) { return ReadWhole(text, number) && std::isfinite(number); }

std::string WriteNumber(double number)
{
    char text[32];
    const auto [end, error] = std::to_chars(text, text + sizeof text,
                                            static_cast<float>(number) == number ? static_cast<float>(number) : number);
    return {text, end};
}

bool FieldValue<Vec2>::Read(std::string_view text, Vec2& value, const Node&)
{
    const std::vector<std::string_view> parts = SplitList(text, ',');
    double x = 0, y = 0;
    // value is assigned only once both numbers are read, so a failure leaves it as it was.
    if (parts.size() != 2 || !ReadNumber(parts[0], x) || !ReadNumber(parts[1], y)) return false;
    value = {static_cast<float>(x), static_cast<float>(y)};
    return true;
}
