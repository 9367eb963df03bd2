/*
 * Builds the text of a flat JSON object member by member in m_members, which leaves out the outer
 * braces. Each Add that succeeds writes the key and then one value. WriteKey puts the comma before
 * each member except the first, and doesn't compare the key with earlier ones.
 */
#include "platform/analytics/JsonObjectWriter.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <charconv>
#include <cmath>

bool JsonObjectWriter::Add(std::string_view key, std::string_view text)
{
    WriteKey(key);
    WriteString(text);
    return true;
}

bool JsonObjectWriter::Add(std::string_view key, std::int64_t number)
{
    WriteKey(key);
    m_members += std::to_string(number);
    return true;
}

bool JsonObjectWriter::AddRounded(std::string_view key, double number, int digits)
{
    // Tested before WriteKey, or a key without a value would be left behind.
    if (!std::isfinite(number)) return false;
    char text[32];
    // The general format drops trailing zeros: at 7 digits the float 0.99 gives 0.99, not
    // 0.990000009536743, and 12345678 gives 1.234568e+07.
    char* end = std::to_chars(text, std::end(text), number, std::chars_format::general, digits).ptr;
    std::replace(text, end, 'e', 'E');
    WriteKey(key);
    m_members.append(text, end);
    return true;
}

void JsonObjectWriter::WriteKey(std::string_view key)
{
    if (!m_members.empty()) m_members += ',';
    WriteString(key);
    m_members += ':';
}

// Nearly all texts are plain words, and skip the slower library.
void JsonObjectWriter::WriteString(std::string_view text)
{
    // Bytes from 0x80 up fail this test whether char is signed or not, so UTF-8 beyond ASCII goes
    // to the library.
    const auto isPlain = [](char c) { return c >= ' ' && c <= '~' && c != '"' && c != '\\'; };
    // The library's default handler would throw instead.
    constexpr auto Replace = nlohmann::json::error_handler_t::replace; // invalid UTF-8 becomes U+FFFD
    if (std::ranges::all_of(text, isPlain))
        m_members.append(1, '"').append(text).append(1, '"');
    else
        m_members += nlohmann::json(text).dump(-1, ' ', false, Replace);
}
