/*
 * Fills numbered placeholders by eating the text from its front: runs of plain letters are copied
 * whole, and the first malformed brace discards all that was built.
 */
#include "engine/base/Format.h"

#include "engine/scene/FieldValue.h"

#include <charconv>

std::string AsText(double number) { return WriteNumber(number); }

std::optional<std::string> FillIn(std::string_view text, const std::vector<std::string>& values)
{
    std::string formatted;
    while (!text.empty())
    {
        const char letter = text[0];
        if (letter != '{' && letter != '}')
        {
            const std::size_t end = std::min(text.find_first_of("{}"), text.size());
            formatted += text.substr(0, end);
            text.remove_prefix(end);
        }
        else if (text.size() > 1 && text[1] == letter) // doubled: the brace itself
        {
            formatted += letter;
            text.remove_prefix(2);
        }
        else
        {
            // For "{1}!" with two values, from_chars reads 1 and stops at the closing brace,
            // values[1] is added and three letters are removed. `after` must be compared with the
            // end before it is read. "{}" and a lone closing brace give none.
            std::size_t index = 0;
            const char* end = text.data() + text.size();
            const auto [after, error] = std::from_chars(text.data() + 1, end, index);
            if (letter == '}' || error != std::errc() || after == end || *after != '}' || index >= values.size())
                return std::nullopt;
            formatted += values[index];
            text.remove_prefix(after + 1 - text.data());
        }
    }
    return formatted;
}
