/*
 * Reduces a text to a sign and digits without leading zeros, so that equal numbers have equal
 * members and a longer one is the greater in magnitude.
 */
#include "config/BigInteger.h"

#include "engine/base/Trim.h"

BigInteger::BigInteger(std::string_view text)
{
    text = Trim(text);
    const bool isNegative = text.starts_with('-');
    if (isNegative || text.starts_with('+')) text.remove_prefix(1);
    const std::size_t first = text.find_first_not_of('0');
    // "-007" becomes -7, but "-0", "12a" and an empty text keep the default 0, so zero is never
    // negative.
    if (first == text.npos || text.find_first_not_of("0123456789") != text.npos) return;
    m_isNegative = isNegative;
    m_digits = text.substr(first);
}

std::strong_ordering BigInteger::operator<=>(const BigInteger& other) const
{
    if (m_isNegative != other.m_isNegative) return other.m_isNegative <=> m_isNegative;
    const std::strong_ordering magnitude = m_digits.size() == other.m_digits.size()
                                               ? m_digits <=> other.m_digits
                                               : m_digits.size() <=> other.m_digits.size();
    // For two negatives the order turns round: 12 is above 7, so -12 is below -7.
    return m_isNegative ? 0 <=> magnitude : magnitude;
}
