#pragma once

#include <compare>
#include <string>
#include <string_view>

// An integer of any size from a table cell. It can be compared and printed; the game does no arithmetic on such values.
class BigInteger
{
public:
    BigInteger() = default;
    explicit BigInteger(std::string_view text); // decimal, with an optional sign and blanks around it; else 0

    std::string ToText() const { return (m_isNegative ? "-" : "") + m_digits; }

    bool operator==(const BigInteger&) const = default;
    std::strong_ordering operator<=>(const BigInteger& other) const;

private:
    bool m_isNegative = false;
    std::string m_digits = "0"; // without leading zeros
};
