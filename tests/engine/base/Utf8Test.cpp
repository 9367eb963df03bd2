/*
 * Checks the reading and writing of UTF-8, one sign at a time, with malformed bytes turned into a
 * mark instead of ending the text.
 */
#include "engine/base/Utf8.h"

#include <gtest/gtest.h>

namespace
{
TEST(Utf8, ReadsSignsAndMarksWhatIsNone)
{
    constexpr char32_t None = Utf8::Unreadable;
    // Each unusable byte gives a mark of its own, and reading goes on with the next: in the
    // interrupted case the "(" survives.
    const std::pair<std::string_view, std::u32string> cases[] = {
        {"aé煎🍳", U"aé煎🍳"},
        {"\xff\x80!", {None, None, U'!'}},                        // bytes that begin nothing
        {"\xe7\x85", {None, None}},                               // cut off
        {"\xc3(", {None, U'('}},                                  // interrupted
        {"\xc0\xaf", {None, None}},                               // an overlong encoding of "/"
        {"\xed\xa0\x80", {None, None, None}},                     // a surrogate
        {"\xf4\x90\x80\x80", {None, None, None, None}},           // beyond the last code point
        {"\xf8\x88\x80\x80\x80", {None, None, None, None, None}}, // five bytes
        {std::string_view("\0x", 2), std::u32string(U"\0x", 2)},
    };
    for (const auto& [bytes, expected] : cases)
    {
        std::u32string signs;
        // TakeFirst shortens the text, so it must take at least one byte even from malformed
        // input, or this loop wouldn't end.
        for (std::string_view text = bytes; !text.empty();) signs += Utf8::TakeFirst(text);
        EXPECT_EQ(signs, expected) << bytes;
    }
}

TEST(Utf8, WritesWhatItReads)
{
    // The borders at which a sign needs another byte: 0x7f still fits in one, 0x80 takes two,
    // 0x800 three and 0x10000 four.
    for (const char32_t sign : {1u, 0x7fu, 0x80u, 0x7ffu, 0x800u, 0xffffu, 0x10000u, 0x10ffffu})
    {
        std::string text;
        Utf8::Append(text, sign);
        std::string_view rest = text;
        EXPECT_EQ(Utf8::TakeFirst(rest), sign);
        EXPECT_TRUE(rest.empty());
    }
}
} // namespace
