#include "engine/drawing/Fonts.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/base/Utf8.h"
#include "engine/drawing/LetterMask.h"
#include "engine/drawing/LetterPages.h"
#include "engine/drawing/Letters.h"
#include "engine/system/MappedFile.h"

#include <SDL_ttf.h>
#include <nlohmann/json.hpp>

#include <bit>
#include <filesystem>
#include <fstream>
#include <numeric>
#include <optional>
#include <set>

namespace
{
constexpr std::size_t MaxPages = 4;

struct FontFile
{
    std::string path;
    int index = 0; // in files that hold several fonts
};
using Family = std::vector<FontFile>;
using Families = std::map<std::string, Family, std::less<>>;

// One layer of a run of glyphs, rasterized.
struct Picture
{
    LetterPages::Place place;
    Rect box;        // in pixels from the upper left corner of the run
    int advance = 0; // to the next run
};

// How a layer's picture is made from the glyphs, in pixels. It is white unless it has a gradient.
struct Effect
{
    float dilation = 0;
    int extrusion = 0;
    std::vector<std::array<float, 4>> gradient; // RGBA stops

    friend auto operator<=>(const Effect&, const Effect&) = default;
};

// Open fonts and rasterized runs.
struct Cache
{
    Families families;
    std::map<std::string, MappedFile> files; // by path. The fonts read them until they are closed
    // By file, index and size.
    std::map<std::tuple<std::string, int, int>, std::unique_ptr<TTF_Font, decltype(&TTF_CloseFont)>> fonts;
    std::map<std::tuple<TTF_Font*, std::string, Effect>, Picture> pictures;
    LetterPages pages;
    std::set<char32_t> missing; // characters that no font has, so that each is logged once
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

    // Each size reads the same file, a few bytes at a time.
    const std::string_view bytes = cache->files.try_emplace(file.path, file.path).first->second.Bytes();
    SDL_RWops* const reader = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    font.reset(TTF_OpenFontIndexRW(reader, /*freesrc=*/1, size, file.index));
    if (!font)
    {
        Log::Error("No font: " + file.path + ": " + TTF_GetError());
        return nullptr;
    }
    TTF_SetFontHinting(font.get(), TTF_HINTING_NONE);
    // Thai marks are only positioned correctly when the shaper knows the script.
    if (TTF_GlyphIsProvided32(font.get(), U'ก')) TTF_SetFontScriptName(font.get(), "Thai");
    return font.get();
}

// Chinese, Japanese and Korean glyphs fill their em square; Latin capitals take about two thirds of it.
bool HasTallGlyphs(TTF_Font* font) { return TTF_GlyphIsProvided32(font, U'一'); }

LetterMask MaskOf(TTF_Font* font, const std::string& text)
{
    const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
        TTF_RenderUTF8_Blended(font, text.c_str(), {255, 255, 255, 255}), SDL_FreeSurface);
    if (!surface) return {};

    LetterMask mask{surface->w, surface->h};
    for (int y = 0; y < mask.height; y++)
    {
        const void* row = static_cast<const std::byte*>(surface->pixels) + y * surface->pitch;
        std::transform(static_cast<const std::uint32_t*>(row), static_cast<const std::uint32_t*>(row) + mask.width,
                       mask.Row(y), [](std::uint32_t pixel) { return pixel >> 24; });
    }
    return mask;
}

// `part` runs from 0 at the first stop to 1 at the last.
Color GradientAt(const Effect& effect, float part)
{
    if (effect.gradient.empty()) return {};
    const std::size_t last = effect.gradient.size() - 1;
    const float place = Clamp01(part) * static_cast<float>(last);
    const auto before = static_cast<std::size_t>(place);
    const auto stop = [&](std::size_t i) { return std::bit_cast<Color>(effect.gradient[std::min(i, last)]); };
    return Lerp(stop(before), stop(before + 1), place - static_cast<float>(before));
}

std::uint32_t Covered(PaintColor color, int coverage)
{
    for (std::uint8_t* part : {&color.r, &color.g, &color.b, &color.a}) *part = *part * coverage / 255;
    return std::bit_cast<std::uint32_t>(color);
}

// Copies the rows that aren't empty to a page, with a transparent border so that neighbours don't bleed in.
Picture PutOnPage(const LetterMask& mask, const auto& colorOfRow)
{
    const auto isEmpty = [&](int y) { return std::all_of(mask.Row(y), mask.Row(y + 1), [](int c) { return c == 0; }); };
    int top = 0, bottom = mask.height;
    while (top < bottom && isEmpty(top)) top++;
    while (top < bottom && isEmpty(bottom - 1)) bottom--;
    if (top == bottom) return {};

    const int width = mask.width + 2, height = bottom - top + 2;
    std::vector<std::uint32_t> pixels(width * height);
    for (int y = top; y < bottom; y++)
    {
        const PaintColor color(colorOfRow(y));
        std::transform(mask.Row(y), mask.Row(y + 1), &pixels[(y - top + 1) * width + 1],
                       [color](int coverage) { return coverage ? Covered(color, coverage) : 0; });
    }
    return {cache->pages.Put(width, height, pixels), {Vec2(-1, top - 1), Vec2(width - 1, bottom + 1)}};
}

// `glyphs` is filled on the first cache miss, so that the layers of a run render it only once.
const Picture& Rasterize(TTF_Font* font, int size, const std::string& text, const Effect& effect,
                         std::optional<LetterMask>& glyphs)
{
    const auto [found, isNew] = cache->pictures.try_emplace({font, text, effect});
    Picture& picture = found->second;
    if (!isNew) return picture;

    if (!glyphs) glyphs = MaskOf(font, text);
    LetterMask mask = effect.dilation > 0 ? glyphs->Dilated(effect.dilation) : *glyphs;
    if (effect.extrusion > 0) mask = mask.Extruded(effect.extrusion);

    // The gradient follows the font's metrics and not the ink, so it is the same in every run and line.
    const float margin = std::ceil(effect.dilation);
    const float capHeight = static_cast<float>(size) * (HasTallGlyphs(font) ? 0.8f : 0.62f);
    const float capTop = margin + static_cast<float>(TTF_FontAscent(font)) - capHeight;
    picture = PutOnPage(mask, [&](int y) { return GradientAt(effect, (static_cast<float>(y) - capTop) / capHeight); });
    picture.box = {picture.box.min - Vec2(margin, margin), picture.box.max - Vec2(margin, margin)};
    picture.advance = glyphs->width;
    return picture;
}

// One of the layers that lie behind the faces.
struct BackLayer
{
    Effect effect;
    int down; // offset in pixels
    Color color;
    std::vector<TextLayout::Piece> pieces;
};

// From the back. Each layer encloses those in front of it. `relief` scales the lit edge and the thickness.
std::vector<BackLayer> BackLayersOf(const TextStyle& style, float scale, float relief)
{
    const auto pixels = [scale](float length) { return static_cast<int>(std::ceil(length * scale - 0.25f)); };
    const int lit = pixels(style.litEdge * relief), thickness = pixels(style.thickness * relief);
    const int depth = lit + thickness + pixels(style.outlineDrop);
    const Effect outline{style.outline * scale, depth}, silhouette{(style.outline + style.rim) * scale, depth};

    std::vector<BackLayer> layers;
    if (style.shadow > 0) layers.push_back({silhouette, pixels(style.shadow) - lit, style.shadowColor});
    if (style.rim > 0) layers.push_back({silhouette, -lit, style.rimColor});
    if (style.outline > 0) layers.push_back({outline, -lit, style.outlineColor});
    if (thickness > 0) layers.push_back({{.extrusion = thickness}, 0, style.thicknessColor});
    if (lit > 0) layers.push_back({{}, -lit, style.litEdgeColor});
    return layers;
}

// A font family at one size. Each font is opened when a character first needs it.
class Face
{
public:
    Face(const Family& family, int size) : m_family(family), m_size(size), m_fonts(family.size()) {}

    // The first font that has the character; otherwise the main font, which draws a box for it.
    TTF_Font* FontFor(char32_t code) const
    {
        for (std::size_t i = 0; i < m_fonts.size(); i++)
            if (TTF_Font* font = FontAt(i); font && TTF_GlyphIsProvided32(font, code)) return font;
        if (cache->missing.insert(code).second)
        {
            std::string letter;
            Utf8::Append(letter, code);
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
    return cache->families[name] = Family(cache->families.begin()->second); // a fallback; logged only once
}

const Family& FindBoldFamily(const std::string& name)
{
    const auto bold = cache->families.find(name + "-Heavy");
    return bold != cache->families.end() ? bold->second : FindFamily(name);
}

using Text = std::span<const Letter>;

Text WithoutLastSpaces(Text text)
{
    while (!text.empty() && Letters::IsSpace(text.back().code)) text = text.first(text.size() - 1);
    return text;
}

// The length up to the last punctuation mark in the second half of a line, or else the whole length.
std::size_t LengthToPause(Text line)
{
    for (std::size_t length = line.size(); length > line.size() / 2; length--)
    {
        const Text head = WithoutLastSpaces(line.first(length));
        const bool mayEnd =
            length == line.size() || Letters::LineMayEndBetween(line[length - 1].code, line[length].code);
        if (mayEnd && !head.empty() && Letters::IsPause(head.back().code)) return length;
    }
    return line.size();
}

// Lays out one text. It works in screen pixels, from the upper left corner of the text.
class Typesetter
{
public:
    Typesetter(const TextStyle& style, float scale)
        : m_style(style), m_scale(scale),
          m_size(std::clamp(static_cast<int>(std::lround(style.size * scale)), 1, 1000)),
          m_plain(FindFamily(style.font), m_size), m_bold(FindBoldFamily(style.font), m_size)
    {
        for (const Color& stop : style.gradient) m_faceEffect.gradient.push_back({stop.r, stop.g, stop.b, stop.a});
    }
    TextLayout Set(std::string_view text, float width);
    int WidthOf(Text text);

private:
    struct Run
    {
        TTF_Font* font;
        Color color;
        std::string text;
    };

    enum class LineEnd { WhenFull, AtPause };
    std::vector<Text> LinesOf(Text text, float width, LineEnd end);
    std::vector<Text> WithoutLoneEnd(std::vector<Text> lines, Text text);
    std::size_t LineLength(Text paragraph, float width);
    std::vector<Run> RunsOf(Text text);
    int DrawLine(Text line, int number);
    void MeasureFromMiddle(TextLayout& layout, const std::vector<int>& widths) const;

    const TextStyle& m_style;
    const float m_scale;
    const int m_size;
    Face m_plain, m_bold;
    bool (*m_lineMayEndBetween)(char32_t, char32_t) = Letters::LineMayEndBetween;
    std::vector<BackLayer> m_backLayers;
    Effect m_faceEffect;
    std::vector<TextLayout::Piece> m_faces;
};

TextLayout Typesetter::Set(std::string_view text, float width)
{
    TextLayout layout{.generation = generation};
    if (!m_plain.First()) return layout;

    const std::vector<Letter> letters = Letters::Read(text, m_style.color, m_style.markup);
    // The full relief would fill the narrow gaps between the strokes of Chinese, Japanese and Korean glyphs.
    const bool isDense = std::ranges::any_of(letters, Letters::IsDense, &Letter::code);
    m_backLayers = BackLayersOf(m_style, m_scale, isDense ? 0.5f : 1);

    std::vector<Text> lines = LinesOf(letters, width, LineEnd::WhenFull);
    if (lines.size() > 1 && std::ranges::any_of(letters, Letters::IsKana, &Letter::code))
    {
        m_lineMayEndBetween = Letters::PhraseMayEndBetween;
        std::vector<Text> phrases = LinesOf(letters, width, LineEnd::WhenFull);
        if (phrases.size() == lines.size())
            lines = std::move(phrases);
        else
            m_lineMayEndBetween = Letters::LineMayEndBetween;
    }
    if (m_style.align == TextAlign::Center && lines.size() > 1)
    {
        // Prefer breaks after punctuation when they cost no extra line.
        std::vector<Text> balanced = LinesOf(letters, width, LineEnd::AtPause);
        if (balanced.size() == lines.size()) lines = std::move(balanced);
        lines = WithoutLoneEnd(std::move(lines), letters);
    }
    std::vector<int> widths;
    for (const Text line : lines) widths.push_back(DrawLine(line, layout.lines++));

    for (const BackLayer& layer : m_backLayers) std::ranges::copy(layer.pieces, std::back_inserter(layout.pieces));
    std::ranges::copy(m_faces, std::back_inserter(layout.pieces));
    MeasureFromMiddle(layout, widths);
    for (const TextLayout::Piece& face : std::span(layout.pieces).last(m_faces.size()))
        layout.faceReach = std::max({layout.faceReach, face.place.max.y, -face.place.min.y});
    return layout;
}

// Returns the width of the line.
int Typesetter::DrawLine(Text line, int number)
{
    TTF_Font* mainFont = m_plain.First();
    const int top = static_cast<int>(number * TTF_FontHeight(mainFont) * m_style.lineSpacing);
    const int baseline = top + TTF_FontAscent(mainFont);
    int width = 0;
    for (const Run& run : RunsOf(line))
    {
        // Tall glyphs are aligned with Latin ones by their middle, not by their baseline.
        const int lower = HasTallGlyphs(run.font) ? static_cast<int>(std::lround(m_size * 0.07f)) : 0;
        std::optional<LetterMask> glyphs;
        const auto add = [&](std::vector<TextLayout::Piece>& pieces, const Effect& effect, int down, Color color) {
            const Picture& picture = Rasterize(run.font, m_size, run.text, effect, glyphs);
            const Vec2 corner(width, baseline + lower + down - TTF_FontAscent(run.font));
            const Rect place{corner + picture.box.min, corner + picture.box.max};
            if (picture.place.texture)
                pieces.push_back({picture.place.texture, picture.place.uv, place, color, number});
            return picture.advance;
        };
        for (BackLayer& layer : m_backLayers) add(layer.pieces, layer.effect, layer.down, layer.color);
        width += add(m_faces, m_faceEffect, 0, run.color);
    }
    return width;
}

// Aligns the lines, and converts from screen pixels to design pixels around the centre.
void Typesetter::MeasureFromMiddle(TextLayout& layout, const std::vector<int>& widths) const
{
    // With an even size the centre lies on a pixel corner, and glyphs stay sharp.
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
        const auto isEnd = [](const Letter& letter) { return letter.code == '\n'; };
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

// A single paragraph that leaves a word or two for its last line is set in shorter lines, if that takes no further one.
std::vector<Text> Typesetter::WithoutLoneEnd(std::vector<Text> lines, Text text)
{
    if (std::ranges::find(text, U'\n', &Letter::code) != text.end()) return lines;
    const auto widthOf = [this](Text line) { return static_cast<float>(WidthOf(line)); };
    std::vector<float> widths(lines.size());
    std::ranges::transform(lines, widths.begin(), widthOf);
    const float widest = std::ranges::max(widths);
    if (widths.back() > widest / 2) return lines;

    const auto endsBeforeWord = [this](Text next) {
        return !next.empty() && m_lineMayEndBetween((&next.front() - 1)->code, next.front().code);
    };
    const float average = std::accumulate(widths.begin(), widths.end(), 0.0f) / static_cast<float>(lines.size());
    for (const LineEnd end : {LineEnd::AtPause, LineEnd::WhenFull})
        for (float width = average * 1.08f; width < widest; width *= 1.12f)
        {
            std::vector<Text> shorter = LinesOf(text, width / m_scale, end);
            if (shorter.size() == lines.size() && std::ranges::all_of(std::span(shorter).subspan(1), endsBeforeWord))
                return shorter;
        }
    return lines;
}

// How many characters of a paragraph go into one line: as many words as fit, and at least one character.
std::size_t Typesetter::LineLength(Text paragraph, float width)
{
    const int room = static_cast<int>(width * m_scale) + 1; // allows for rounding: a text fits its own width
    const auto fits = [&](std::size_t from, std::size_t to) {
        return WidthOf(WithoutLastSpaces(paragraph.subspan(from, to - from))) <= room;
    };
    const auto endOf = [&](std::size_t from, bool (*isEnd)(char32_t, char32_t)) {
        std::size_t end = from + 1;
        while (end < paragraph.size() && !isEnd(paragraph[end - 1].code, paragraph[end].code)) end++;
        return end;
    };

    std::size_t length = 0;
    while (length < paragraph.size())
    {
        const std::size_t wordEnd = endOf(length, m_lineMayEndBetween);
        if (!fits(0, wordEnd))
        {
            if (length > 0 && fits(length, wordEnd)) return length;
            break;
        }
        length = wordEnd;
    }
    // A word that is longer than a line is broken between characters.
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

// Splits a text into runs of one font and one colour.
std::vector<Typesetter::Run> Typesetter::RunsOf(Text text)
{
    std::vector<Run> runs;
    for (const Letter& letter : text)
    {
        const bool follows = !runs.empty() && (Letters::IsSpace(letter.code) || Letters::IsMark(letter.code));
        TTF_Font* font = follows ? runs.back().font : (letter.bold ? m_bold : m_plain).FontFor(letter.code);
        if (runs.empty() || runs.back().font != font || runs.back().color != letter.color)
            runs.push_back({font, letter.color, {}});
        Utf8::Append(runs.back().text, letter.code);
    }
    return runs;
}

// Reads the list of fonts on first use.
bool HasFonts()
{
    if (!cache)
    {
        TTF_Init();
        cache = std::make_unique<Cache>(ReadFamilies());
    }
    return !cache->families.empty();
}
} // namespace

void TextStyle::Resize(float newSize)
{
    if (size > 0)
        for (float* length : {&litEdge, &thickness, &outline, &outlineDrop, &rim, &shadow}) *length *= newSize / size;
    size = newSize;
}

TextLayout Fonts::Layout(std::string_view text, const TextStyle& style, float width, float scale)
{
    if (!HasFonts() || !(scale > 0)) return {.generation = generation};
    return Typesetter(style, scale).Set(text, width);
}

float Fonts::WidthOf(std::string_view line, const TextStyle& style, float scale)
{
    constexpr bool HasMarkup = false;
    if (!HasFonts() || !(scale > 0)) return 0;
    return static_cast<float>(Typesetter(style, scale).WidthOf(Letters::Read(line, style.color, HasMarkup))) / scale;
}

void Fonts::MakeRoom()
{
    if (!cache || cache->pages.Count() <= MaxPages) return;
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
