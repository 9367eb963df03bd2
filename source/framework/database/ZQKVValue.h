#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>
#include <vector>

// What a record of a store holds, as it is marked in the file.
enum class ZQKVDataType : std::uint8_t {
    None = 0, // nothing: the slot is free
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
    t_BytesData = 21, // a further piece of bytes that don't fit into one slot
    t_String = 30,
    t_StringData = 31,
};

// An exact number of up to 28 digits: a whole number of 96 bits, and how many of its digits are decimal places.
struct ZQKVDecimal
{
    std::uint32_t low = 0, middle = 0, high = 0;
    std::uint32_t flags = 0; // the decimal places in bits 16 to 23, the sign in bit 31

    static std::optional<ZQKVDecimal> Parse(std::string_view text);
    std::string ToText() const;
    bool operator==(const ZQKVDecimal&) const = default;
};

// A stored value of any type, for those who look at a store without knowing what is in it.
using ZQKVValue =
    std::variant<bool, std::uint8_t, std::int8_t, std::int16_t, std::uint16_t, std::int32_t, std::uint32_t,
                 std::int64_t, std::uint64_t, float, double, ZQKVDecimal, std::vector<std::uint8_t>, std::string>;

std::string NameOf(ZQKVDataType type);            // "t_Int"; the number of a type that we don't know
std::string_view WordFor(const ZQKVValue& value); // its type as people say it: "int"
std::string ToText(const ZQKVValue& value);       // "50"; bytes as "0fa0"
// What ToText has written; none when the text is no such value.
std::optional<ZQKVValue> ParseZQKVValue(std::string_view word, std::string_view text);

// How a value of a fixed size is marked. Only its exact type counts, or a pointer would pass for a bool.
constexpr ZQKVDataType MarkOf(std::type_identity<bool>) { return ZQKVDataType::t_Bool; }
constexpr ZQKVDataType MarkOf(std::type_identity<std::uint8_t>) { return ZQKVDataType::t_Byte; }
constexpr ZQKVDataType MarkOf(std::type_identity<std::int8_t>) { return ZQKVDataType::t_SByte; }
constexpr ZQKVDataType MarkOf(std::type_identity<std::int16_t>) { return ZQKVDataType::t_Short; }
constexpr ZQKVDataType MarkOf(std::type_identity<std::uint16_t>) { return ZQKVDataType::t_UShort; }
constexpr ZQKVDataType MarkOf(std::type_identity<std::int32_t>) { return ZQKVDataType::t_Int; }
constexpr ZQKVDataType MarkOf(std::type_identity<std::uint32_t>) { return ZQKVDataType::t_UInt; }
constexpr ZQKVDataType MarkOf(std::type_identity<std::int64_t>) { return ZQKVDataType::t_Long; }
constexpr ZQKVDataType MarkOf(std::type_identity<std::uint64_t>) { return ZQKVDataType::t_ULong; }
constexpr ZQKVDataType MarkOf(std::type_identity<float>) { return ZQKVDataType::t_Float; }
constexpr ZQKVDataType MarkOf(std::type_identity<double>) { return ZQKVDataType::t_Double; }
constexpr ZQKVDataType MarkOf(std::type_identity<ZQKVDecimal>) { return ZQKVDataType::t_Decimal; }
template <class T>
constexpr ZQKVDataType ScalarType = MarkOf(std::type_identity<T>());
template <class T>
concept ZQKVScalar = requires
{
    MarkOf(std::type_identity<T>());
};
