/*
 * Checks how text becomes placed and coloured pieces: where lines may end and where they do,
 * alignment, markup, outlines, the choice of font and the cache of drawn letters. Most tests lay
 * out a text twice under different conditions and compare the sizes, so they need no exact
 * measures of a font. The fonts' folder, the cache and its generation are shared by all tests
 * here, so a test that depends on them sets them up first or puts them back.
 */
#include "engine/drawing/Fonts.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/base/Utf8.h"
#include "engine/drawing/Letters.h"
#include "engine/drawing/Texture.h"

#include <gtest/gtest.h>

#include <random>
#include <set>

namespace
{
constexpr const char* English = "Tap the pan to start cooking. When the pancakes are ready, serve them!";
constexpr const char* Japanese = "フライパンをタップして、料理を始めましょう。お皿にのせてお客様に出してください！";
constexpr const char* Thai = "แตะกระทะเพื่อเริ่มทำอาหารให้วางบนจานแล้วเสิร์ฟก่อนที่ลูกค้าจะหมดความอดทน";

// Starts with the first piece and not with an empty rectangle, which would draw the origin into
// the bounds. A layout without pieces makes at() throw.
Rect BoundsOf(const TextLayout& layout)
{
    Rect bounds = layout.pieces.at(0).place;
    for (const TextLayout::Piece& piece : layout.pieces) bounds = bounds.Around(piece.place);
    return bounds;
}

// Scales the piece's part of the texture to pixels and looks for a fully white one there. The
// faint edge of a neighbouring letter is therefore not taken for ink.
bool HasInk(const TextLayout::Piece& piece)
{
    const Texture& texture = *piece.texture;
    const int left = piece.uv.min.x * texture.Width(), right = piece.uv.max.x * texture.Width();
    const int top = piece.uv.min.y * texture.Height(), bottom = piece.uv.max.y * texture.Height();
    for (int y = top; y < bottom; y++)
        for (int x = left; x < right; x++)
            if (texture.Pixels()[y * texture.Width() + x] == 0xffffffff) return true;
    return false;
}

TEST(Letters, LinesBreakByTheRulesOfEachScript)
{
    const char* cases[] = {
        "Serve |the |guest  |now!",     "你|好，|世|界|（150）。|“好|的”",
        "お|店|に|入っ|て、|「パ|ン」", "프라이팬을 |눌러",
        "น้ำที่นี่ |กำลัง\u200b|ร้อน",
    };
    for (const std::string_view marked : cases)
    {
        std::vector<Letter> letters = Letters::Read(marked, {}, false);
        // The bars only mark the expected breaks. They are removed before neighbours are compared,
        // and the loop below has to put them back in the same places.
        std::erase_if(letters, [](const Letter& letter) { return letter.code == '|'; });
        std::string found;
        for (std::size_t i = 0; i < letters.size(); i++)
        {
            if (i > 0 && Letters::LineMayEndBetween(letters[i - 1].code, letters[i].code)) found += '|';
            Utf8::Append(found, letters[i].code);
        }
        EXPECT_EQ(found, marked);
    }
}

TEST(Fonts, BreaksLinesToTheirWidth)
{
    for (const char* text : {English, Japanese, Thai, "Unbreakableunbreakableunbreakableunbreakable"})
        for (const float scale : {1.0f, 1.37f, 2.0f})
        {
            const TextStyle style{.size = 25};
            // A width of 0 sets no limit, which gives the length of the whole text on one line.
            const TextLayout line = Fonts::Layout(text, style, 0, scale);
            EXPECT_EQ(line.lines, 1);
            // A text must fit into exactly the width that was measured for it, without rounding
            // pushing its last word down.
            EXPECT_EQ(Fonts::Layout(text, style, line.size.x, scale).lines, 1) << text;

            const TextLayout narrow = Fonts::Layout(text, style, line.size.x / 3, scale);
            // A third of the width needs three lines at least; up to two more are allowed for the
            // room that is lost at the ends of lines.
            EXPECT_GE(narrow.lines, 3) << text;
            EXPECT_LE(narrow.lines, 5) << text;
            EXPECT_LE(narrow.size.x, line.size.x / 3 + 3) << text;
            // Each line may be rounded by itself, so the tolerance grows with their number.
            EXPECT_NEAR(narrow.size.y, line.size.y * narrow.lines, narrow.lines + 1) << text;
        }
    // The empty line in the middle counts, and so does the one after the last line break: "one",
    // "", "three", "".
    EXPECT_EQ(Fonts::Layout("one\n\nthree\n", {}, 0, 1).lines, 4);
}

TEST(Fonts, EndsLinesWhereTheyReadBest)
{
    // The first text only sets the width. The other two, joined, are what is laid out, and the
    // break must fall between them although more words would fit on the first line.
    const std::tuple<const char*, const char*, const char*> cases[] = {
        {"Time for a break? Your guests will", "Time for a break?", " Your guests will miss you!"},
        {"ひと休みしますか？お客様がお", "ひと休みしますか？", "お客様がお待ちしています！"},
        {"Sign in, and it is safe to", "Sign in, and it is safe", " to change your phone."},
        {"Time for a break? Your guests will really miss", "Time for a break?", " Your guests will really miss you!"},
        {"このワールドのカギを全部集め", "このワールドのカギを", "全部集めると旅立てます"},
        {"With all the keys of this world you travel", "With all the keys of this", " world you travel on."},
    };
    for (const auto& [room, first, rest] : cases)
    {
        const float width = Fonts::Layout(room, {}, 0, 1).size.x;
        const TextLayout layout = Fonts::Layout(std::string(first) + rest, {}, width, 1);
        EXPECT_EQ(layout.lines, 2) << first;
        // The first piece must be as wide as the expected first line laid out alone, which shows
        // where the break fell.
        EXPECT_EQ(layout.pieces.at(0).place.Width(), Fonts::Layout(first, {}, 0, 1).pieces.at(0).place.Width())
            << first;
    }
}

TEST(Fonts, AlignsLines)
{
    // The number is the share of a line's spare width that lies to its left: with lines of 200 and
    // 60, the shorter one starts 0, 70 or 140 further right.
    const std::pair<TextAlign, float> cases[] = {
        {TextAlign::Left, 0}, {TextAlign::Center, 0.5f}, {TextAlign::Right, 1}};
    for (const auto& [align, part] : cases)
    {
        const TextLayout layout = Fonts::Layout("a much longer line\nshort", {.align = align}, 0, 1);
        const Rect upper = layout.pieces.at(0).place, lower = layout.pieces.at(1).place;
        EXPECT_NEAR(lower.min.x - upper.min.x, (upper.Width() - lower.Width()) * part, 1);
        EXPECT_GT(upper.min.y, lower.min.y) << "y grows upwards";
    }
}

TEST(Fonts, ParsesMarkupOnlyWhenAsked)
{
    // The same blue as #0000ffff below, so the inner tag of the last case gives a colour equal to
    // this one.
    const Color own{0, 0, 1, 1};
    Color red;
    ASSERT_TRUE(Color::Parse("red", red));
    const auto colors = [&](const char* text, bool markup) {
        std::vector<Color> found;
        for (const auto& piece : Fonts::Layout(text, {.color = own, .markup = markup}, 0, 1).pieces)
            found.push_back(piece.color);
        return found;
    };
    EXPECT_EQ(colors("<color=red>12</color>/40", true), (std::vector{red, own}));
    EXPECT_EQ(colors("<color=red>12</color>/40", false), (std::vector{own}));
    // A closing tag goes back to the colour around it, here red, and not to the style's own.
    EXPECT_EQ(colors("<color=red>1<color=#0000ffff>2</color>3", true), (std::vector{red, own, red}));

    const auto width = [](const char* text, bool markup) {
        return Fonts::Layout(text, {.markup = markup}, 0, 1).size.x;
    };
    // What is no complete, known tag stays in the text as it was written, so it takes as much room
    // as without markup.
    for (const char* shown : {"<i>x</i>", "a < b > c", "</color>x", "<color=nocolor>x", "<b"})
        EXPECT_EQ(width(shown, true), width(shown, false)) << shown;
    EXPECT_GT(width("<b>wwwwwwww</b>", true), width("wwwwwwww", true));
}

TEST(Fonts, OutlineLiesAroundTheLettersAndReachesDown)
{
    const TextStyle plain{.size = 40};
    TextStyle thick = plain;
    thick.outline = 4;
    thick.outlineDrop = 6;
    const Rect letters = BoundsOf(Fonts::Layout("Play", plain, 0, 1));
    const TextLayout layout = Fonts::Layout("Play", thick, 0, 1);
    ASSERT_EQ(layout.pieces.size(), 2u);
    // The outline's piece comes first, so that the letters are drawn over it.
    EXPECT_EQ(layout.pieces[0].color, thick.outlineColor);
    EXPECT_EQ(layout.pieces[1].place, letters);
    const Rect around = layout.pieces[0].place;
    EXPECT_NEAR(letters.min.x - around.min.x, 4, 1);
    EXPECT_NEAR(around.max.y - letters.max.y, 4, 1);
    // As y grows upwards, min.y is the lower edge: 4 of outline and 6 of drop make 10.
    EXPECT_NEAR(letters.min.y - around.min.y, 10, 1);
}

TEST(Fonts, FallsBackToTheNextFont)
{
    // The last of these is a consonant with two marks above it. It still has to come as a single
    // piece.
    for (const char* letter : {"i", "ł", "煎", "ที่"})
    {
        const TextLayout layout = Fonts::Layout(letter, {.size = 100}, 0, 1);
        ASSERT_EQ(layout.pieces.size(), 1u) << letter;
        EXPECT_TRUE(HasInk(layout.pieces[0])) << letter;
    }
    const auto widthOf = [](const char* text) { return Fonts::Layout(text, {.size = 100}, 0, 1).size.x; };
    EXPECT_EQ(widthOf("Tom\U0010ffff"), widthOf("Tom")) << "a letter that no font has is left out";
}

TEST(Fonts, MalformedInputIsLaidOutSafely)
{
    // The fixed seed gives the same texts in each run, so a failure can be repeated. The parts mix
    // tags, halves of tags and bytes that are not valid UTF-8 by themselves.
    std::mt19937 random(3);
    constexpr std::string_view Parts[] = {"<b>", "</b>", "<color=", "\xe0\xb8\xb3", "\xe0", "\xff", "\n", " ",
                                          "a",   "<",    ">",       "\xf0\x9f",     "\x01"};
    for (int i = 0; i < 300; i++)
    {
        std::string text;
        for (int part = 0; part < 12; part++) text += Parts[random() % std::size(Parts)];
        // The width may also come out as 0, which tries the layout without a limit.
        const TextLayout layout = Fonts::Layout(text, {.outline = 2, .markup = true}, random() % 60, 1);
        EXPECT_GE(layout.lines, 1);
    }
}

TEST(Fonts, ATextIsAsWideAtEveryScaleOrItsLinesWouldBreakElsewhere)
{
    const auto widthAt = [](float scale) {
        const char* words =
            "Tap the pan to start cooking. When the pancakes are ready, serve them before the guests leave!";
        return Fonts::Layout(words, {.size = 26}, 0, scale).size.x;
    };
    for (float scale = 0.8f; scale < 3; scale += 0.07f) EXPECT_NEAR(widthAt(scale), widthAt(1), 5) << scale;
}

TEST(Fonts, TheCacheIsClearedWhenItGrowsLargeButNotInEachFrame)
{
    Fonts::Forget(); // what other tests have left
    const auto drawFrame = [](int texts) {
        // Making room comes before the first layout of a frame. Within the frame the generation
        // must stay, since pieces laid out earlier still point into the same pages.
        Fonts::MakeRoom();
        std::set<const Texture*> pages;
        for (int i = 0; i < texts; i++)
        {
            const TextLayout layout = Fonts::Layout(std::to_string(i) + " cakes", {.size = 150}, 0, 1);
            EXPECT_EQ(layout.generation, Fonts::Generation()) << "nothing that may be on the screen is overwritten";
            pages.insert(layout.pieces.at(0).texture);
        }
        // A hundred large texts need more than four pages, a single one does not. Without this the
        // frames below might never fill the cache.
        EXPECT_EQ(pages.size() > 4, texts == 100);
        return Fonts::Generation();
    };
    const unsigned start = drawFrame(1);
    // The cache outgrows its bounds during this frame, but it is cleared only when the next one
    // makes room.
    EXPECT_EQ(drawFrame(100), start);
    const unsigned cleared = drawFrame(100);
    EXPECT_GT(cleared, start);
    EXPECT_EQ(drawFrame(100), cleared) << "a large screen needs as much in each frame";
}

TEST(Fonts, WithoutFontsATextIsEmptyAndAnErrorIsLoggedOnce)
{
    int lines = 0;
    const Log::Listener listener([&](LogLevel, std::string_view) { lines++; });
    Fonts::SetFolder(testing::TempDir() + "no-fonts");
    EXPECT_TRUE(Fonts::Layout("text", {}, 100, 1).pieces.empty());
    EXPECT_TRUE(Fonts::Layout("text", {}, 100, 1).pieces.empty());
    // The second layout fails like the first one but must not log it again.
    EXPECT_EQ(lines, 1);

    // Brings the real fonts back, for the checks below and for tests that run later in the same
    // process.
    Fonts::SetFolder(Folders::Art("/fonts"));
    EXPECT_FALSE(Fonts::Layout("text", {.font = "An unknown one"}, 0, 1).pieces.empty())
        << "another font is better than none";
    EXPECT_FALSE(Fonts::Layout("text", {.font = "An unknown one"}, 0, 1).pieces.empty());
    EXPECT_EQ(lines, 2);
}
} // namespace
