/*
 * Converts bytes to padded Base64 and back; decoding accepts only text in the exact form that
 * encoding gives.
 */
#include "engine/system/Base64.h"

namespace
{
constexpr std::string_view Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

// The inverse of Letters, with -1 for other characters, '=' among them, so padding in the middle
// of a text is refused.
constexpr std::array<std::int8_t, 256> Values = [] {
    std::array<std::int8_t, 256> values;
    values.fill(-1);
    for (std::size_t i = 0; i < Letters.size(); i++) values[Letters[i]] = static_cast<std::int8_t>(i);
    return values;
}();
} // namespace

std::string Base64::Encode(std::string_view bytes)
{
    std::string text;
    text.reserve((bytes.size() + 2) / 3 * 4);
    for (std::size_t i = 0; i < bytes.size(); i += 3)
    {
        const auto byte = [&](std::size_t at) { return at < bytes.size() ? static_cast<unsigned char>(bytes[at]) : 0; };
        const unsigned three = byte(i) << 16 | byte(i + 1) << 8 | byte(i + 2);
        for (int shift = 18; shift >= 0; shift -= 6) text += Letters[three >> shift & 63];
    }
    // The last group was filled up with zero bytes: "A" became "QQAA", and its two surplus letters
    // turn into "QQ==".
    const std::size_t missing = (3 - bytes.size() % 3) % 3;
    return text.replace(text.size() - missing, missing, missing, '=');
}

std::optional<std::string> Base64::Decode(std::string_view text)
{
    if (text.size() % 4 != 0) return std::nullopt;
    std::string bytes;
    bytes.reserve(text.size() / 4 * 3);
    const std::size_t padding = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
    const std::string_view letters = text.substr(0, text.size() - padding);
    unsigned bits = 0;
    for (std::size_t i = 0; i < letters.size(); i++)
    {
        const int value = Values[static_cast<unsigned char>(letters[i])];
        if (value < 0) return std::nullopt;
        bits = bits << 6 | value;
        // Each letter but the first of a group completes a byte, with 4, 2 and 0 bits left over.
        // The cast drops the older bits above it.
        if (i % 4 > 0) bytes += static_cast<char>(bits >> (6 - i % 4 * 2));
    }
    // Bits left over at the end must be zero: "QQ==" is read as "A", but "QR==" is refused.
    const unsigned unused = padding == 2 ? 15 : padding == 1 ? 3 : 0;
    if (bits & unused) return std::nullopt;
    return bytes;
}
