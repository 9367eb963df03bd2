/*
 * Breaks texts into lines with a made-up measure in place of a font, so that the expected lines
 * can be counted by hand. Letters are read, handed to the breaker with that measure, and the lines
 * it returns are written out with a bar after each. The cases go from plain limits to the choice
 * between several possible breaks, and on to Japanese, which has no spaces to go by.
 */
#include "engine/drawing/LineBreaker.h"

#include "engine/base/Utf8.h"

#include <gtest/gtest.h>

namespace
{
// The lines, joined by "|", where every letter is one unit wide.
std::string Broken(std::string_view text, int width)
{
    constexpr int Unit = 10; // lines may be a little wider than asked for
    const std::vector<Letter> letters = Letters::Read(text, {}, false);
    LineBreaker breaker(letters, static_cast<float>(width * Unit),
                        [](LineBreaker::Text part) { return static_cast<int>(part.size()) * Unit; });
    std::string lines;
    for (const LineBreaker::Text line : breaker.Lines())
    {
        for (const Letter& letter : line) Utf8::Append(lines, letter.code);
        lines += '|';
    }
    return lines;
}

TEST(LineBreaker, TakesNoMoreLinesThanNeeded)
{
    EXPECT_EQ(Broken("one two three four", 9), "one two|three|four|");
    // A width of 0 means no limit.
    EXPECT_EQ(Broken("one two three four", 0), "one two three four|");
    // A word longer than a line is cut at any letter, and it starts in the room left on the line
    // before: "an un" fills all five.
    EXPECT_EQ(Broken("an unbreakable word", 5), "an un|break|able|word|");
    EXPECT_EQ(Broken("one\n\ntwo\n", 9), "one||two||");
    // Even an empty text has one line, which is empty.
    EXPECT_EQ(Broken("", 9), "|");
    EXPECT_EQ(Broken("a bc d", 1), "a|b|c|d|");
    // The full stop may not begin a line, so it stays with its letter and the line is two wide.
    EXPECT_EQ(Broken("你好。吗", 1), "你|好。|吗|") << "a piece that is wider than a line";
}

TEST(LineBreaker, EndsLinesWhereTheyReadBest)
{
    EXPECT_EQ(Broken("Wait! I am nearly done", 18), "Wait!|I am nearly done|");
    // Ending after "Wait!" would leave 16 letters for a line of 12 and so take a third line. The
    // break moves on instead.
    EXPECT_EQ(Broken("Wait! I am nearly done", 12), "Wait! I am|nearly done|");
    EXPECT_EQ(Broken("Please wait until it is ready", 26), "Please wait until|it is ready|");
    EXPECT_EQ(Broken("Guests are happy. Serve them while they still smile", 26),
              "Guests are happy.|Serve them while|they still smile|");
}

TEST(LineBreaker, KeepsJapanesePhrasesTogether)
{
    EXPECT_EQ(Broken("終了しました。今使わない道具はなくなります。", 16),
              "終了しました。|今使わない道具はなくなります。|");
    EXPECT_EQ(Broken("この世界を制覇しました！次の旅へ。", 10), "この世界を|制覇しました！|次の旅へ。|");
    EXPECT_EQ(Broken("お金を読み込み中です", 7), "お金を|読み込み中です|");
    EXPECT_EQ(Broken("設定の「情報」で選びます", 8), "設定の「情報」で|選びます|");
    // Even if that takes a further line.
    EXPECT_EQ(Broken("チケットを集めよう。今月も", 7), "チケットを|集めよう。|今月も|");
    EXPECT_EQ(Broken("次を受け取る", 4), "次を|受け取る|");
    EXPECT_EQ(Broken("すぐ、あっという間に焼けます", 8), "すぐ、|あっという間に|焼けます|");
    EXPECT_EQ(Broken("お気に入りをもう一度", 7), "お気に入りを|もう一度|");
    // With no better place to break, the long word is cut where the line is full, after six
    // letters.
    EXPECT_EQ(Broken("ゴールデンチケットを", 6), "ゴールデンチ|ケットを|");
}
} // namespace
