/*
 * Decodes and encodes one code point at a time; Readable joins the two, so that whatever TakeFirst
 * rejects is written back as Unreadable.
 */
#include "engine/base/Utf8.h"

#include <algorithm>
#include <bit>

char32_t Utf8::TakeFirst(std::string_view& text)
{
    const auto byte = [&](std::size_t i) { return static_cast<unsigned char>(text[i]); };
    const char32_t lead = byte(0);
    const std::size_t length = std::countl_one(byte(0)); // 0 for ASCII, else the number of bytes
    // The mask keeps the lead byte's payload. For the bytes c3 a9, length is 2 and the mask 0x1f,
    // which leaves 3; the loop then makes 3 << 6 | 0x29 = 0xe9.
    char32_t sign = length == 0 ? lead : lead & 0x7f >> length;
    bool isRead = length == 0 || (length >= 2 && length <= 4 && length <= text.size());
    for (std::size_t i = 1; isRead && i < length; i++)
    {
        isRead = (byte(i) & 0xc0) == 0x80;
        sign = sign << 6 | (byte(i) & 0x3f);
    }

    constexpr char32_t Least[] = {0, 0, 0x80, 0x800, 0x10000}; // overlong encodings are invalid
    const bool isSign = isRead && sign >= Least[length] && sign <= 0x10ffff && (sign < 0xd800 || sign > 0xdfff);
    // A failure removes just one byte, so decoding resumes at the very next one.
    text.remove_prefix(isSign && length > 0 ? length : 1);
    return isSign ? sign : Unreadable;
}

void Utf8::Append(std::string& text, char32_t sign)
{
    if (sign < 0x80)
    {
        text += static_cast<char>(sign);
        return;
    }
    const int more = sign < 0x800 ? 1 : sign < 0x10000 ? 2 : 3;
    // The cast keeps the low byte: for 0xe9, 0xff00 >> 2 ends in 0xc0, and with 3 gives c3.
    text += static_cast<char>(0xff00 >> (more + 1) | sign >> 6 * more);
    for (int i = more - 1; i >= 0; i--) text += static_cast<char>(0x80 | (sign >> 6 * i & 0x3f));
}

std::string Utf8::Readable(std::string_view text)
{
    if (std::ranges::all_of(text, [](char letter) { return (letter & 0x80) == 0; })) return std::string(text);
    std::string readable;
    while (!text.empty()) Append(readable, TakeFirst(text));
    return readable;
}
