#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <type_traits>

// An enumeration that also knows its members' names. Tables hold the numbers; logs and saved keys spell the names:
//
//     NAMED_ENUM(Enum_AvatarConfig_Type, Avatar = 1001, AvatarFrame = 1002)
#define NAMED_ENUM(Name, ...)                                                                                          \
    enum class Name : int { __VA_ARGS__ };                                                                             \
    constexpr std::string_view MembersOf(Name) { return #__VA_ARGS__; }

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires { MembersOf(E{}); };

// In such a list: the name of a number, empty when it has none; and the number of a name.
std::string_view MemberName(std::string_view members, int number);
std::optional<int> MemberNumber(std::string_view members, std::string_view name);

// A number that has no member is a valid value too: it is written as the number.
template <NamedEnum E>
std::string NameOf(E value)
{
    const int number = static_cast<int>(value);
    const std::string_view name = MemberName(MembersOf(E{}), number);
    return name.empty() ? std::to_string(number) : std::string(name);
}
