#include "engine/drawing/Fonts.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/base/Utf8.h"
#include "engine/drawing/LetterPages.h"
#include "engine/drawing/Letters.h"

#include <SDL_ttf.h>
#include <nlohmann/json.hpp>

#include <filesystem>
#include <fstream>
#include <set>

namespace
{
constexpr std::size_t ManyPages = 4;

struct FontFile
{
    std::string path;
    int index = 0; // in files that hold several fonts
};
using Family = std::vector<FontFile>;
using Families = std::map<std::string, Family, std::less<>>;

// A run of letters, or the line around them, drawn in white.
struct Picture
{
    LetterPages::Place place;
    Rect box;        // in pixels from the upper left corner of the run
    int advance = 0; // to the next run
};

// All that was opened or drawn, to be used again.
struct Cache
{
    Families families;
    std::map<std::tuple<std::string, int, int>, std::unique_ptr<TTF_Font, decltype(&TTF_CloseFont)>> fonts; // and size
    std::map<std::tuple<TTF_Font*, float, float, std::string>, Picture> pictures; // by outline, its drop and text
    LetterPages pages;
    std::set<char32_t> missing; // letters that no font has
};

std::string folder = Folders::Art("/fonts");
std::unique_ptr<Cache> cache;
unsigned generation = 1;

Families ReadFamilies()
{
    Families families;
    const auto file = std::filesystem::path(folder) / "fonts.json";
    try
    {
        const auto json = nlohmann::json::parse(std::ifstream(file));
        for (const auto& [name, fonts] : json.items())
            for (const auto& font : fonts)
            {
                const std::string path = font.is_string() ? font : font.at("file");
                families[name].push_back({file.parent_path() / path, font.is_string() ? 0 : font.value("index", 0)});
            }
    }
    catch (const std::exception& error)
    {
        Log::Error("No fonts: " + file.string() + ": " + error.what());
    }
    return families;
}

TTF_Font* OpenFont(const FontFile& file, int size)
{
    const auto [found, isNew] = cache->fonts.try_emplace({file.path, file.index, size}, nullptr, TTF_CloseFont);
    auto& font = found->second;
    if (!isNew) return font.get();

    font.reset(TTF_OpenFontIndex(file.path.c_str(), size, file.index));
    if (!font)
    {
        Log::Error("No font: " + file.path + ": " + TTF_GetError());
        return nullptr;
    }
    TTF_SetFontHinting(font.get(), TTF_HINTING_NONE);
    // Thai marks find their places only when the font is told what it writes.
    if (TTF_GlyphIsProvided32(font.get(), U'ก')) TTF_SetFontScriptName(font.get(), "Thai");
    return font.get();
}

// How much of each pixel is covered, 0 to 255.
struct Shape
{
    int width, height;
    std::vector<std::uint8_t> cover = std::vector<std::uint8_t>(width * height);

    std::uint8_t* Row(int y) { return cover.data() + y * width; }
    const std::uint8_t* Row(int y) const { return cover.data() + y * width; }
};

Shape ShapeOf(TTF_Font* font, const std::string& text)
{
    const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
        TTF_RenderUTF8_Blended(font, text.c_str(), {255, 255, 255, 255}), SDL_FreeSurface);
    if (!surface) return {0, 0};

    Shape shape{surface->w, surface->h};
    for (int y = 0; y < shape.height; y++)
    {
        const void* row = static_cast<const std::byte*>(surface->pixels) + y * surface->pitch;
        std::transform(static_cast<const std::uint32_t*>(row), static_cast<const std::uint32_t*>(row) + shape.width,
                       shape.Row(y), [](std::uint32_t pixel) { return pixel >> 24; });
    }
    return shape;
}

// The shape with a line around it that also reaches down: each pixel is as covered as the most covered one near it.
Shape Thickened(const Shape& shape, float line, float drop)
{
    const int reach = static_cast<int>(std::ceil(line)), down = static_cast<int>(std::ceil(drop));
    Shape thick{shape.width + 2 * reach, shape.height + 2 * reach + down};
    for (int shiftY = -reach; shiftY <= reach + down; shiftY++)
        for (int shiftX = -reach; shiftX <= reach; shiftX++)
        {
            const float distance = std::hypot(shiftX, shiftY - std::clamp<float>(shiftY, 0, drop));
            const int strength = static_cast<int>(Clamp01(line + 0.5f - distance) * 256);
            if (strength == 0) continue;
            for (int y = 0; y < shape.height; y++)
            {
                const std::uint8_t* from = shape.Row(y);
                std::uint8_t* to = thick.Row(y + reach + shiftY) + reach + shiftX;
                for (int x = 0; x < shape.width; x++)
                    to[x] = std::max(to[x], static_cast<std::uint8_t>(from[x] * strength >> 8));
            }
        }
    return thick;
}

// Puts the rows that aren't empty on a page, with a clear edge, so that neighbours never shine through.
Picture PutOnPage(const Shape& shape)
{
    const auto isEmpty = [&](int y) {
        return std::all_of(shape.Row(y), shape.Row(y + 1), [](int c) { return c == 0; });
    };
    int top = 0, bottom = shape.height;
    while (top < bottom && isEmpty(top)) top++;
    while (top < bottom && isEmpty(bottom - 1)) bottom--;
    if (top == bottom) return {};

    const int width = shape.width + 2, height = bottom - top + 2;
    std::vector<std::uint32_t> pixels(width * height);
    for (int y = top; y < bottom; y++)
        for (int x = 0; x < shape.width; x++) pixels[(y - top + 1) * width + x + 1] = shape.Row(y)[x] * 0x01010101u;
    return {cache->pages.Put(width, height, pixels), {Vec2(-1, top - 1), Vec2(width - 1, bottom + 1)}};
}

const Picture& Draw(TTF_Font* font, const std::string& text, float outline, float drop)
{
    const auto [found, isNew] = cache->pictures.try_emplace({font, outline, drop, text});
    Picture& picture = found->second;
    if (!isNew) return picture;

    const Shape letters = ShapeOf(font, text);
    if (outline > 0)
    {
        picture = PutOnPage(Thickened(letters, outline, drop));
        const float reach = std::ceil(outline);
        picture.box = {picture.box.min - Vec2(reach, reach), picture.box.max - Vec2(reach, reach)};
    }
    else
        picture = PutOnPage(letters);
    picture.advance = letters.width;
    return picture;
}

// A family of fonts in one size. They are opened when the first letter needs them.
class Face
{
public:
    Face(const Family& family, int size) : m_family(family), m_size(size), m_fonts(family.size()) {}

    // The first font that has the sign; else the first of all, which draws a box for it.
    TTF_Font* FontFor(char32_t sign) const
    {
        for (std::size_t i = 0; i < m_fonts.size(); i++)
            if (TTF_Font* font = FontAt(i); font && TTF_GlyphIsProvided32(font, sign)) return font;
        if (cache->missing.insert(sign).second)
        {
            std::string letter;
            Utf8::Append(letter, sign);
            Log::Warning("No font has the letter " + letter);
        }
        return First();
    }
    TTF_Font* First() const { return m_fonts.empty() ? nullptr : FontAt(0); }

private:
    TTF_Font* FontAt(std::size_t i) const
    {
        if (!m_fonts[i]) m_fonts[i] = OpenFont(m_family[i], m_size);
        return m_fonts[i];
    }

    const Family& m_family;
    int m_size;
    mutable std::vector<TTF_Font*> m_fonts;
};

const Family& FindFamily(const std::string& name)
{
    if (const auto found = cache->families.find(name); found != cache->families.end()) return found->second;
    Log::Error("No such font: " + name);
    return cache->families[name] = Family(cache->families.begin()->second); // said once, and another font is used
}

const Family& FindBoldFamily(const std::string& name)
{
    const auto bold = cache->families.find(name + "-Heavy");
    return bold != cache->families.end() ? bold->second : FindFamily(name);
}

using Text = std::span<const Letter>;

Text WithoutLastSpaces(Text text)
{
    while (!text.empty() && Letters::IsSpace(text.back().sign)) text = text.first(text.size() - 1);
    return text;
}

// Up to the last pause in the second half of a line, or all of it.
std::size_t LengthToPause(Text line)
{
    for (std::size_t length = line.size(); length > line.size() / 2; length--)
    {
        const Text said = WithoutLastSpaces(line.first(length));
        const bool mayEnd =
            length == line.size() || Letters::LineMayEndBetween(line[length - 1].sign, line[length].sign);
        if (mayEnd && !said.empty() && Letters::IsPause(said.back().sign)) return length;
    }
    return line.size();
}

// Sets one text. It reckons in pixels of the picture, from the upper left corner of the text.
class Typesetter
{
public:
    Typesetter(const TextStyle& style, float scale)
        : m_style(style), m_scale(scale),
          m_size(std::clamp(static_cast<int>(std::lround(style.size * scale)), 1, 1000)),
          m_plain(FindFamily(style.font), m_size), m_bold(FindBoldFamily(style.font), m_size)
    {
    }
    TextLayout Set(std::string_view text, float width);

private:
    struct Run
    {
        TTF_Font* font;
        Color color;
        std::string text;
    };

    enum class LineEnd { WhenFull, AtPause };
    std::vector<Text> LinesOf(Text text, float width, LineEnd end);
    std::size_t LineLength(Text paragraph, float width);
    int WidthOf(Text text);
    std::vector<Run> RunsOf(Text text);
    int DrawLine(Text line, int number);
    void MeasureFromMiddle(TextLayout& layout, const std::vector<int>& widths) const;

    const TextStyle& m_style;
    const float m_scale;
    const int m_size;
    Face m_plain, m_bold;
    std::vector<TextLayout::Piece> m_outlines, m_letters;
};

TextLayout Typesetter::Set(std::string_view text, float width)
{
    TextLayout layout{.generation = generation};
    if (!m_plain.First()) return layout;

    const std::vector<Letter> letters = Letters::Read(text, m_style.color, m_style.markup);
    std::vector<Text> lines = LinesOf(letters, width, LineEnd::WhenFull);
    if (m_style.align == TextAlign::Center && lines.size() > 1)
    {
        // Where it takes no further line, lines end where a reader pauses, and no lone word is left below.
        std::vector<Text> calmer = LinesOf(letters, width, LineEnd::AtPause);
        if (calmer.size() == lines.size()) lines = std::move(calmer);
    }
    std::vector<int> widths;
    for (const Text line : lines) widths.push_back(DrawLine(line, layout.lines++));

    layout.pieces = std::move(m_outlines);
    layout.pieces.insert(layout.pieces.end(), m_letters.begin(), m_letters.end());
    MeasureFromMiddle(layout, widths);
    return layout;
}

// Returns how wide the line is.
int Typesetter::DrawLine(Text line, int number)
{
    TTF_Font* mainFont = m_plain.First();
    const int top = static_cast<int>(number * TTF_FontHeight(mainFont) * m_style.lineSpacing);
    const int baseline = top + TTF_FontAscent(mainFont);
    int width = 0;
    for (const Run& run : RunsOf(line))
    {
        // Chinese, Japanese and Korean signs are taller than letters; they share their middle, not their foot.
        const bool isTall = TTF_GlyphIsProvided32(run.font, U'一');
        const int lower = isTall ? static_cast<int>(std::lround(m_size * 0.07f)) : 0;
        const Vec2 corner(width, baseline + lower - TTF_FontAscent(run.font));
        const auto add = [&](std::vector<TextLayout::Piece>& pieces, const Picture& picture, Color color) {
            const Rect place{corner + picture.box.min, corner + picture.box.max};
            if (picture.place.texture)
                pieces.push_back({picture.place.texture, picture.place.uv, place, color, number});
            return picture.advance;
        };
        if (m_style.outline > 0)
            add(m_outlines, Draw(run.font, run.text, m_style.outline * m_scale, m_style.outlineDrop * m_scale),
                m_style.outlineColor);
        width += add(m_letters, Draw(run.font, run.text, 0, 0), run.color);
    }
    return width;
}

// From pixels, counted from the upper left corner, to the design's.
void Typesetter::MeasureFromMiddle(TextLayout& layout, const std::vector<int>& widths) const
{
    // With an even number of pixels the middle lies between two of them, and letters stay sharp.
    const auto even = [](float size) { return std::ceil(size / 2) * 2; };
    const float lineHeight = TTF_FontHeight(m_plain.First());
    const Vec2 size(even(*std::ranges::max_element(widths)),
                    even(lineHeight + lineHeight * m_style.lineSpacing * (layout.lines - 1)));
    layout.size = size / m_scale;

    for (TextLayout::Piece& piece : layout.pieces)
    {
        const float room = size.x - widths[piece.line];
        const float indents[] = {0, std::floor(room / 2), room}; // by TextAlign
        const Vec2 shift = Vec2(indents[static_cast<int>(m_style.align)], 0) - size / 2;
        const Vec2 upperLeft = (piece.place.min + shift) / m_scale, lowerRight = (piece.place.max + shift) / m_scale;
        piece.place = {{upperLeft.x, -lowerRight.y}, {lowerRight.x, -upperLeft.y}};
    }
}

std::vector<Text> Typesetter::LinesOf(Text text, float width, LineEnd end)
{
    std::vector<Text> lines;
    while (true)
    {
        const auto isEnd = [](const Letter& letter) { return letter.sign == '\n'; };
        Text paragraph = text.first(std::ranges::find_if(text, isEnd) - text.begin());
        const bool isLast = paragraph.size() == text.size();
        if (!isLast) text = text.subspan(paragraph.size() + 1);
        do {
            std::size_t length = width > 0 ? LineLength(paragraph, width) : paragraph.size();
            if (end == LineEnd::AtPause && length < paragraph.size()) length = LengthToPause(paragraph.first(length));
            lines.push_back(WithoutLastSpaces(paragraph.first(length)));
            paragraph = paragraph.subspan(length);
        } while (!paragraph.empty());
        if (isLast) return lines;
    }
}

// How much of a paragraph goes into one line: as many words as fit, and at least something.
std::size_t Typesetter::LineLength(Text paragraph, float width)
{
    const int room = static_cast<int>(width * m_scale) + 1; // a text must fit into its own width, rounded or not
    const auto fits = [&](std::size_t from, std::size_t to) {
        return WidthOf(WithoutLastSpaces(paragraph.subspan(from, to - from))) <= room;
    };
    const auto endOf = [&](std::size_t from, bool (*isEnd)(char32_t, char32_t)) {
        std::size_t end = from + 1;
        while (end < paragraph.size() && !isEnd(paragraph[end - 1].sign, paragraph[end].sign)) end++;
        return end;
    };

    std::size_t length = 0;
    while (length < paragraph.size())
    {
        const std::size_t wordEnd = endOf(length, Letters::LineMayEndBetween);
        if (!fits(0, wordEnd))
        {
            if (length > 0 && fits(length, wordEnd)) return length;
            break;
        }
        length = wordEnd;
    }
    // What is left is a word that no line is long enough for.
    while (length < paragraph.size())
    {
        const std::size_t end = endOf(length, [](char32_t a, char32_t b) { return !Letters::BelongTogether(a, b); });
        if (length > 0 && !fits(0, end)) break;
        length = end;
    }
    return length;
}

int Typesetter::WidthOf(Text text)
{
    int width = 0;
    for (const Run& run : RunsOf(text))
    {
        int runWidth = 0;
        TTF_SizeUTF8(run.font, run.text.c_str(), &runWidth, nullptr);
        width += runWidth;
    }
    return width;
}

// Letters that one font can shape together.
std::vector<Typesetter::Run> Typesetter::RunsOf(Text text)
{
    std::vector<Run> runs;
    for (const Letter& letter : text)
    {
        const bool follows = !runs.empty() && (Letters::IsSpace(letter.sign) || Letters::IsMark(letter.sign));
        TTF_Font* font = follows ? runs.back().font : (letter.bold ? m_bold : m_plain).FontFor(letter.sign);
        if (runs.empty() || runs.back().font != font || runs.back().color != letter.color)
            runs.push_back({font, letter.color, {}});
        Utf8::Append(runs.back().text, letter.sign);
    }
    return runs;
}
} // namespace

TextLayout Fonts::Layout(std::string_view text, const TextStyle& style, float width, float scale)
{
    if (!cache)
    {
        TTF_Init();
        cache = std::make_unique<Cache>(ReadFamilies());
    }
    if (cache->families.empty() || !(scale > 0)) return {.generation = generation};
    return Typesetter(style, scale).Set(text, width);
}

void Fonts::MakeRoom()
{
    if (!cache || cache->pages.Count() <= ManyPages) return;
    cache->pictures.clear();
    cache->pages.Clear();
    generation++;
}

unsigned Fonts::Generation() { return generation; }

void Fonts::SetFolder(std::string newFolder)
{
    Forget();
    folder = std::move(newFolder);
}

void Fonts::Forget()
{
    if (!cache) return;
    cache.reset();
    TTF_Quit();
    generation++;
}
