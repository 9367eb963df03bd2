#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

#include <string>
#include <string_view>
#include <vector>

class Texture;

enum class TextAlign { Left, Center, Right };

// How a text looks; lengths are in design pixels. Its layers, from the back: shadow, rim, outline, thickness, lit edge,
// face. A layer whose length is 0 is left out.
struct TextStyle
{
    std::string font = "Baloo2"; // a family of fonts.json
    float size = 32;             // of the em square
    Color color{0.357f, 0.196f, 0.086f, 1};
    std::vector<Color> gradient; // evenly spaced from the top of the capitals to the baseline; multiplied by `color`

    float litEdge = 0; // a highlight along the upper edges of the face
    Color litEdgeColor;
    float thickness = 0; // the side of the glyphs, seen below the face
    Color thicknessColor{0, 0, 0, 1};
    float outline = 0;     // a line around all of that
    float outlineDrop = 0; // how much wider the outline is at the bottom
    Color outlineColor{0, 0, 0, 1};
    float rim = 0; // a second line, around the outline
    Color rimColor;
    float shadow = 0; // how far below the text its silhouette is repeated
    Color shadowColor{0.23f, 0.11f, 0.04f, 0.35f};

    float lineSpacing = 1; // times the font's own line height
    TextAlign align = TextAlign::Center;
    bool markup = false; // parse <b> and <color=#rrggbb> tags

    // Sets the font size, and scales all layers with it.
    void Resize(float newSize);

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

// A text that has been broken into lines and rasterized: textured rectangles, in drawing order.
struct TextLayout
{
    struct Piece
    {
        const Texture* texture;
        Rect uv;    // 0 to 1
        Rect place; // design pixels from the centre of the text, y up
        Color color;
        int line = 0;
    };
    std::vector<Piece> pieces;
    Vec2 size;           // of all lines, in design pixels, without the layers around the faces
    float faceReach = 0; // how far the faces reach above or below the centre; it differs much between scripts
    int lines = 0;
    float partOfWordThatFits = 1; // less if a word is wider than a line, and is broken
    unsigned generation = 0;      // Fonts::Generation() when it was laid out
};

// Lays out and rasterizes text. Whole runs are shaped at once, so that kerning and Thai marks are right, and are cached
// in shared textures.
namespace Fonts
{
// With `width` 0 lines end only at line feeds; otherwise they wrap between words, in Japanese between phrases, and in
// Chinese between characters. `scale` is screen pixels per design pixel: glyphs are rasterized at that size, and are
// sharpest when the centre of the text lies on a pixel corner.
TextLayout Layout(std::string_view text, const TextStyle& style, float width, float scale);
// The width of one line of plain text, spaces at its end included, in design pixels. Nothing is rasterized.
float WidthOf(std::string_view line, const TextStyle& style, float scale);

// Clears the cache if it has grown too large, or the window was resized and rests again. Call it once a frame, before any text is
// drawn.
void MakeRoom();
// Increases whenever the cache is cleared. Layouts of an older generation point to freed textures and must be redone, best at
// the scale that they are drawn at now.
unsigned Generation();

// The folder of fonts.json, which lists each family's font files in fallback order. <b> switches to the family
// "…-Heavy".
void SetFolder(std::string folder);
void Forget(); // closes all fonts and clears the cache: for tests, and at exit
} // namespace Fonts
