#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

// The type tag of a record, as stored in the file.
enum class ZQKVDataType : std::uint8_t {
    None = 0, // a free slot
    t_Bool = 1,
    t_Byte = 2,
    t_SByte = 3,
    t_Short = 4,
    t_UShort = 5,
    t_Int = 6,
    t_UInt = 7,
    t_Long = 8,
    t_ULong = 9,
    t_Float = 10,
    t_Double = 11,
    t_Decimal = 12,
    t_Bytes = 20,
    t_BytesData = 21, // a continuation of a value that doesn't fit into one slot
    t_String = 30,
    t_StringData = 31,
};

constexpr bool IsChainHead(ZQKVDataType type)
{
    return type == ZQKVDataType::t_Bytes || type == ZQKVDataType::t_String;
}
constexpr bool IsContinuation(ZQKVDataType type)
{
    return type == ZQKVDataType::t_BytesData || type == ZQKVDataType::t_StringData;
}
constexpr ZQKVDataType ContinuationOf(ZQKVDataType head)
{
    return head == ZQKVDataType::t_Bytes ? ZQKVDataType::t_BytesData : ZQKVDataType::t_StringData;
}

// An exact decimal number of up to 28 digits: a 96-bit integer and its number of decimal places.
struct ZQKVDecimal
{
    std::uint32_t low = 0, middle = 0, high = 0;
    std::uint32_t flags = 0; // the decimal places in bits 16 to 23, the sign in bit 31

    static std::optional<ZQKVDecimal> Parse(std::string_view text);
    std::string ToText() const;
    bool operator==(const ZQKVDecimal&) const = default;
};

// A stored value of any type, for code that inspects or copies a store without knowing its keys.
using ZQKVValue =
    std::variant<bool, std::uint8_t, std::int8_t, std::int16_t, std::uint16_t, std::int32_t, std::uint32_t,
                 std::int64_t, std::uint64_t, float, double, ZQKVDecimal, std::vector<std::uint8_t>, std::string>;

std::string NameOf(ZQKVDataType type);            // "t_Int"; an unknown tag as its number
std::string_view WordFor(const ZQKVValue& value); // the type's short name: "int"
std::string ToText(const ZQKVValue& value);       // "50"; bytes as "0fa0"
// The inverse of WordFor and ToText; none when the text doesn't parse.
std::optional<ZQKVValue> ParseZQKVValue(std::string_view word, std::string_view text);

// The tag of each scalar type. Only exact types match, or a pointer would convert to bool.
constexpr ZQKVDataType TagOf(std::type_identity<bool>) { return ZQKVDataType::t_Bool; }
constexpr ZQKVDataType TagOf(std::type_identity<std::uint8_t>) { return ZQKVDataType::t_Byte; }
constexpr ZQKVDataType TagOf(std::type_identity<std::int8_t>) { return ZQKVDataType::t_SByte; }
constexpr ZQKVDataType TagOf(std::type_identity<std::int16_t>) { return ZQKVDataType::t_Short; }
constexpr ZQKVDataType TagOf(std::type_identity<std::uint16_t>) { return ZQKVDataType::t_UShort; }
constexpr ZQKVDataType TagOf(std::type_identity<std::int32_t>) { return ZQKVDataType::t_Int; }
constexpr ZQKVDataType TagOf(std::type_identity<std::uint32_t>) { return ZQKVDataType::t_UInt; }
constexpr ZQKVDataType TagOf(std::type_identity<std::int64_t>) { return ZQKVDataType::t_Long; }
constexpr ZQKVDataType TagOf(std::type_identity<std::uint64_t>) { return ZQKVDataType::t_ULong; }
constexpr ZQKVDataType TagOf(std::type_identity<float>) { return ZQKVDataType::t_Float; }
constexpr ZQKVDataType TagOf(std::type_identity<double>) { return ZQKVDataType::t_Double; }
constexpr ZQKVDataType TagOf(std::type_identity<ZQKVDecimal>) { return ZQKVDataType::t_Decimal; }
template <class T>
constexpr ZQKVDataType ScalarType = TagOf(std::type_identity<T>());
template <class T>
concept ZQKVScalar = requires { TagOf(std::type_identity<T>()); };
