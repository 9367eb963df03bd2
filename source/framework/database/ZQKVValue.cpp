/*
 * Converts stored values to text and back, and type tags to names. One table drives both
 * directions: a value's variant index finds its word, and a word finds a zero value whose
 * alternative then selects the Read overload through std::visit. Write and Read each have a
 * template that takes the plain numbers and an ordinary overload for each type with a format of
 * its own. ZQKVDecimal works in a 128-bit integer and keeps 96 bits of it.
 */
#include "framework/database/ZQKVValue.h"

#include "engine/base/ReadWhole.h"

#include <charconv>

namespace
{
// In the order of the alternatives of ZQKVValue.
struct Kind
{
    ZQKVDataType type;
    std::string_view name, word;
    ZQKVValue zero;
};
// The row number is not the tag: t_Bytes is 20 but stands in row 12. So a lookup by tag searches,
// and only a variant index may be used as a subscript.
const Kind Kinds[] = {
    {ZQKVDataType::t_Bool, "t_Bool", "bool", false},
    {ZQKVDataType::t_Byte, "t_Byte", "byte", std::uint8_t{}},
    {ZQKVDataType::t_SByte, "t_SByte", "sbyte", std::int8_t{}},
    {ZQKVDataType::t_Short, "t_Short", "short", std::int16_t{}},
    {ZQKVDataType::t_UShort, "t_UShort", "ushort", std::uint16_t{}},
    {ZQKVDataType::t_Int, "t_Int", "int", std::int32_t{}},
    {ZQKVDataType::t_UInt, "t_UInt", "uint", std::uint32_t{}},
    {ZQKVDataType::t_Long, "t_Long", "long", std::int64_t{}},
    {ZQKVDataType::t_ULong, "t_ULong", "ulong", std::uint64_t{}},
    {ZQKVDataType::t_Float, "t_Float", "float", float{}},
    {ZQKVDataType::t_Double, "t_Double", "double", double{}},
    {ZQKVDataType::t_Decimal, "t_Decimal", "decimal", ZQKVDecimal{}},
    {ZQKVDataType::t_Bytes, "t_Bytes", "bytes", std::vector<std::uint8_t>{}},
    {ZQKVDataType::t_String, "t_String", "string", std::string{}},
};

constexpr int PlacesShift = 16;
constexpr std::uint32_t Negative = 1u << 31;

std::string Write(bool value) { return value ? "true" : "false"; }
std::string Write(const ZQKVDecimal& value) { return value.ToText(); }
std::string Write(const std::string& value) { return value; }
std::string Write(const std::vector<std::uint8_t>& value)
{
    std::string text;
    // Two digits for each byte, the high half first, so that Read can split the text into pairs.
    for (const std::uint8_t byte : value) text.append({"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]});
    return text;
}
template <class T>
std::string Write(T number)
{
    // Large enough for the shortest form of a double and for 64-bit integers. A byte is written as
    // a number too: 65 gives "65", not "A".
    char text[32];
    return {text, std::to_chars(text, std::end(text), number).ptr};
}

template <class T>
bool Read(std::string_view text, T& number)
{
    return ReadWhole(text, number);
}
bool Read(std::string_view text, bool& value)
{
    value = text == "true";
    return value || text == "false";
}
bool Read(std::string_view text, std::string& value)
{
    value = text;
    return true;
}
bool Read(std::string_view text, ZQKVDecimal& value)
{
    const std::optional<ZQKVDecimal> number = ZQKVDecimal::Parse(text);
    value = number.value_or(value);
    return number.has_value();
}
bool Read(std::string_view text, std::vector<std::uint8_t>& value)
{
    // An odd length rounds down here and is refused at the end: "0fa" fills one byte, then fails.
    // Empty text gives an empty array.
    value.resize(text.size() / 2);
    for (std::size_t i = 0; i < value.size(); i++)
        if (!ReadWhole(text.substr(i * 2, 2), value[i], 16)) return false;
    return text.size() % 2 == 0;
}
} // namespace

std::string NameOf(ZQKVDataType type)
{
    // Continuations and free slots have no row, so t_BytesData comes out as "21" and None as "0".
    const auto kind = std::ranges::find(Kinds, type, &Kind::type);
    return kind == std::end(Kinds) ? std::to_string(static_cast<int>(type)) : std::string(kind->name);
}

std::string_view WordFor(const ZQKVValue& value) { return Kinds[value.index()].word; }

std::string ToText(const ZQKVValue& value)
{
    return std::visit([](const auto& inside) { return Write(inside); }, value);
}

std::optional<ZQKVValue> ParseZQKVValue(std::string_view word, std::string_view text)
{
    const auto kind = std::ranges::find(Kinds, word, &Kind::word);
    if (kind == std::end(Kinds)) return std::nullopt;
    ZQKVValue value = kind->zero;
    if (!std::visit([text](auto& inside) { return Read(text, inside); }, value)) return std::nullopt;
    return value;
}

// "-12.50" becomes the integer 1250 with 2 places and the sign bit, so trailing zeros survive a
// round trip. A plus sign, an exponent or a second point fails the digit check.
std::optional<ZQKVDecimal> ZQKVDecimal::Parse(std::string_view text)
{
    constexpr std::uint32_t MaxPlaces = 28;
    const bool isNegative = text.starts_with('-');
    if (isNegative) text.remove_prefix(1);
    const std::size_t point = text.find('.');
    const std::uint32_t places = point == text.npos ? 0 : static_cast<std::uint32_t>(text.size() - point - 1);
    // A point needs digits on both sides, so ".5" and "5." are refused, as is a lone minus.
    if (text.empty() || point == 0 || point + 1 == text.size() || places > MaxPlaces) return std::nullopt;

    unsigned __int128 number = 0;
    for (std::size_t i = 0; i < text.size(); i++)
    {
        if (i == point) continue;
        if (text[i] < '0' || text[i] > '9') return std::nullopt;
        number = number * 10 + static_cast<unsigned>(text[i] - '0');
        // Checked after each digit: a number below 2^96 can take one more digit without
        // overflowing 128 bits.
        if (number >> 96 != 0) return std::nullopt;
    }
    return ZQKVDecimal{static_cast<std::uint32_t>(number), static_cast<std::uint32_t>(number >> 32),
                       static_cast<std::uint32_t>(number >> 64), places << PlacesShift | (isNegative ? Negative : 0)};
}

std::string ZQKVDecimal::ToText() const
{
    std::string digits;
    const std::size_t places = flags >> PlacesShift & 0xff;
    auto number = static_cast<unsigned __int128>(high) << 64 | static_cast<std::uint64_t>(middle) << 32 | low;
    // Digits come out lowest first, and at least places + 1 of them, to leave one before the
    // point. The integer 5 with 2 places gives "500", then "50.0", and reversed "0.05".
    for (; number != 0 || digits.size() <= places; number /= 10)
        digits += static_cast<char>('0' + static_cast<int>(number % 10));
    if (places > 0) digits.insert(places, 1, '.');
    if (flags & Negative) digits += '-';
    return {digits.rbegin(), digits.rend()};
}
