#include "engine/drawing/LineBreaker.h"

#include "engine/base/Utf8.h"

#include <gtest/gtest.h>

namespace
{
// The lines, joined by "|", where every letter is one unit wide.
std::string Broken(std::string_view text, int width, bool balanced)
{
    constexpr int Unit = 10; // lines may be a little wider than asked for
    const std::vector<Letter> letters = Letters::Read(text, {}, false);
    LineBreaker breaker(letters, static_cast<float>(width * Unit),
                        [](LineBreaker::Text part) { return static_cast<int>(part.size()) * Unit; });
    std::string lines;
    for (const LineBreaker::Text line : breaker.Lines(balanced))
    {
        for (const Letter& letter : line) Utf8::Append(lines, letter.code);
        lines += '|';
    }
    return lines;
}

TEST(LineBreaker, FillsLinesWithWords)
{
    EXPECT_EQ(Broken("one two three four", 9, false), "one two|three|four|");
    EXPECT_EQ(Broken("one two three four", 0, false), "one two three four|");
    EXPECT_EQ(Broken("an unbreakable word", 5, false), "an un|break|able|word|");
    EXPECT_EQ(Broken("one\n\ntwo\n", 9, false), "one||two||");
    EXPECT_EQ(Broken("", 9, false), "|");
}

TEST(LineBreaker, BalancesLinesWithoutAddingOne)
{
    EXPECT_EQ(Broken("Wait! I am nearly done", 18, false), "Wait! I am nearly|done|");
    EXPECT_EQ(Broken("Wait! I am nearly done", 18, true), "Wait!|I am nearly done|");
    EXPECT_EQ(Broken("Please wait until it is ready", 26, true), "Please wait until|it is ready|");
    EXPECT_EQ(Broken("Wait! I am nearly done", 12, true), Broken("Wait! I am nearly done", 12, false));
}

TEST(LineBreaker, KeepsJapanesePhrasesTogetherEvenInAFurtherLine)
{
    EXPECT_EQ(Broken("チケットを集めよう。今月も", 7, true), "チケットを|集めよう。|今月も|");
    EXPECT_EQ(Broken("次を受け取る", 4, true), "次を|受け取る|");
    EXPECT_EQ(Broken("ゴールデンチケットを", 6, true), "ゴールデンチ|ケットを|");
}
} // namespace
