#include "engine/drawing/Fonts.h"

#include "engine/base/Folders.h"
#include "engine/base/Utf8.h"
#include "engine/drawing/FontFaces.h"
#include "engine/drawing/FontLetters.h"
#include "engine/drawing/LetterPictures.h"
#include "engine/drawing/LineBreaker.h"
#include "engine/drawing/Screen.h"

namespace
{
struct Cache
{
    FontFiles files;
    LetterPictures pictures;
    Vec2 window = Screen::Size(); // in the last frame
    int framesUntilRest = 0;      // 0: the window has kept its size since before the pictures were made

    bool IsOutdated();
};

std::string folder = Folders::Art("/fonts");
std::unique_ptr<Cache> cache;
unsigned generation = 1;

// One of the layers that lie behind the faces.
struct BackLayer
{
    LetterEffect effect;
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
    const LetterEffect outline{style.outline * scale, depth}, silhouette{(style.outline + style.rim) * scale, depth};

    std::vector<BackLayer> layers;
    if (style.shadow > 0) layers.push_back({silhouette, pixels(style.shadow) - lit, style.shadowColor});
    if (style.rim > 0) layers.push_back({silhouette, -lit, style.rimColor});
    if (style.outline > 0) layers.push_back({outline, -lit, style.outlineColor});
    if (thickness > 0) layers.push_back({{.extrusion = thickness}, 0, style.thicknessColor});
    if (lit > 0) layers.push_back({{}, -lit, style.litEdgeColor});
    return layers;
}

// Lays out one text. It works in screen pixels, from the upper left corner of the text.
class Typesetter
{
public:
    using Text = LineBreaker::Text;

    Typesetter(const TextStyle& style, float scale)
        : m_style(style), m_scale(scale), m_size(std::clamp(std::round(style.size) * scale, 1.0f, 1000.0f)),
          m_plain(cache->files, cache->files.Find(style.font), m_size),
          m_bold(cache->files, cache->files.FindBold(style.font), m_size)
    {
        for (const Color& stop : style.gradient) m_faceEffect.gradient.push_back({stop.r, stop.g, stop.b, stop.a});
    }
    TextLayout Set(std::string_view text, float width);
    int WidthOf(Text text) const;

private:
    struct Run
    {
        TTF_Font* font;
        Color color;
        std::string text;
    };

    std::vector<Run> RunsOf(Text text) const;
    int RoomAfter(const Run& run) const;
    int DrawLine(Text line, int number);
    void MeasureFromMiddle(TextLayout& layout, const std::vector<int>& widths) const;

    const TextStyle& m_style;
    const float m_scale;
    const float m_size;
    const FontFace m_plain, m_bold;
    std::vector<BackLayer> m_backLayers;
    LetterEffect m_faceEffect;
    std::vector<TextLayout::Piece> m_faces;
};

TextLayout Typesetter::Set(std::string_view text, float width)
{
    constexpr float ReliefOfDenseLetters = 0.5f; // a full one would fill the narrow gaps between their strokes
    TextLayout layout{.generation = generation};
    if (!m_plain.Main()) return layout;

    const std::vector<Letter> letters = Letters::Read(text, m_style.color, m_style.markup);
    const bool isDense = std::ranges::any_of(letters, Letters::IsDense, &Letter::code);
    m_backLayers = BackLayersOf(m_style, m_scale, isDense ? ReliefOfDenseLetters : 1);

    const LineBreaker breaker(letters, width * m_scale, [this](Text part) { return WidthOf(part); });
    std::vector<int> widths;
    for (const Text line : breaker.Lines()) widths.push_back(DrawLine(line, layout.lines++));
    layout.partOfWordThatFits = breaker.PartOfWordThatFits();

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
    constexpr float TallLower = 0.07f; // of the font's size
    TTF_Font* mainFont = m_plain.Main();
    const int top = static_cast<int>(number * TTF_FontHeight(mainFont) * m_style.lineSpacing);
    const int baseline = top + TTF_FontAscent(mainFont);
    int width = 0;
    for (const Run& run : RunsOf(line))
    {
        // Tall glyphs are aligned with Latin ones by their middle, not by their baseline.
        const int lower = FontFace::HasTallGlyphs(run.font) ? static_cast<int>(std::lround(m_size * TallLower)) : 0;
        LetterPictures::Run letters{run.font, m_size, run.text};
        const auto add = [&](std::vector<TextLayout::Piece>& pieces, const LetterEffect& effect, int down,
                             Color color) {
            const LetterPictures::Picture& picture = cache->pictures.Get(letters, effect);
            const Vec2 corner(width, baseline + lower + down - TTF_FontAscent(run.font));
            const Rect place{corner + picture.box.min, corner + picture.box.max};
            if (picture.place.texture)
                pieces.push_back({picture.place.texture, picture.place.uv, place, color, number});
            return picture.advance;
        };
        for (BackLayer& layer : m_backLayers) add(layer.pieces, layer.effect, layer.down, layer.color);
        width += add(m_faces, m_faceEffect, 0, run.color) + RoomAfter(run);
    }
    return width;
}

// Aligns the lines, and converts from screen pixels to design pixels around the centre.
void Typesetter::MeasureFromMiddle(TextLayout& layout, const std::vector<int>& widths) const
{
    // With an even size the centre lies on a pixel corner, and glyphs stay sharp.
    const auto even = [](float size) { return std::ceil(size / 2) * 2; };
    const float lineHeight = TTF_FontHeight(m_plain.Main());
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

int Typesetter::WidthOf(Text text) const
{
    int width = 0;
    for (const Run& run : RunsOf(text))
    {
        int runWidth = 0;
        TTF_SizeUTF8(run.font, run.text.c_str(), &runWidth, nullptr);
        width += runWidth + RoomAfter(run);
    }
    return width;
}

// The outlines of two words would fill the space between them, and make them one. So it grows by as much as they take.
int Typesetter::RoomAfter(const Run& run) const
{
    return run.text.ends_with(' ') ? static_cast<int>(std::lround(m_style.outline * m_scale)) : 0;
}

// Splits a text into runs of one font and one colour, and outlined ones into words, for their wider spaces. A letter that no font has is
// left out: players' names have such letters.
std::vector<Typesetter::Run> Typesetter::RunsOf(Text text) const
{
    std::vector<Run> runs;
    for (const Letter& letter : text)
    {
        const bool follows = !runs.empty() && (Letters::IsSpace(letter.code) || Letters::IsMark(letter.code));
        TTF_Font* font = follows ? runs.back().font : (letter.bold ? m_bold : m_plain).FontFor(letter.code);
        if (!font) continue;
        const bool isNextWord = m_style.outline > 0 && !follows && !runs.empty() && runs.back().text.ends_with(' ');
        if (runs.empty() || isNextWord || runs.back().font != font || runs.back().color != letter.color)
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
        cache = std::make_unique<Cache>(FontFiles(folder));
    }
    return !cache->files.IsEmpty();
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

bool FontLetters::Have(char32_t code)
{
    constexpr float AnySize = 32;
    if (!HasFonts()) return true;
    return FontFace(cache->files, cache->files.Find(TextStyle{}.font), AnySize).FontFor(code) != nullptr;
}

bool FontLetters::CanShow(std::string_view text)
{
    return !HasFonts() || !Fonts::Layout(text, {}, 0, 1).pieces.empty();
}

// While the window's edge is dragged, all letters would be made anew in each frame. They are once it rests, also at its old size, as
// some were made on the way.
bool Cache::IsOutdated()
{
    constexpr int Pause = 10; // frames; a hand that drags makes shorter ones
    const Vec2 size = Screen::Size();
    if (std::exchange(window, size) != size) framesUntilRest = Pause;
    return framesUntilRest > 0 && framesUntilRest-- == 1;
}

void Fonts::MakeRoom()
{
    if (!cache) return;
    if (cache->IsOutdated())
        Forget();
    else if (cache->pictures.MakeRoom())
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
