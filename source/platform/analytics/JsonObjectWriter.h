#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <variant>

// Writes a flat JSON object as the analytics back ends expect it. Unlike the JSON library it lets a key stand twice, and
// rounds numbers to the digits that their type holds.
class JsonObjectWriter
{
public:
    // Each returns whether the member was written: JSON has no form for an infinite number or a NaN.
    bool Add(std::string_view key, std::string_view text);
    bool Add(std::string_view key, std::int64_t number);
    bool Add(std::string_view key, std::int32_t number) { return Add(key, std::int64_t{number}); }
    bool Add(std::string_view key, float number) { return AddRounded(key, number, FloatDigits); }
    bool Add(std::string_view key, double number) { return AddRounded(key, number, DoubleDigits); }
    bool Add(std::string_view, std::monostate) { return false; }

    std::string Text() const { return "{" + m_members + "}"; }

private:
    static constexpr int FloatDigits = 7, DoubleDigits = 15;

    bool AddRounded(std::string_view key, double number, int digits);
    void WriteKey(std::string_view key);
    void WriteString(std::string_view text);

    std::string m_members;
};
