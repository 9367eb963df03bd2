#pragma once

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

#include <string>
#include <string_view>
#include <vector>

class Texture;

enum class TextAlign { Left, Center, Right };

// How a text looks, in pixels of the design (the picture may be larger: see `scale` below).
struct TextStyle
{
    std::string font = "Baloo2"; // a family of fonts.json
    float size = 32;             // of the em square
    Color color{0.357f, 0.196f, 0.086f, 1};
    Color outlineColor{0, 0, 0, 1};
    float outline = 0;     // width of the line around each letter
    float outlineDrop = 0; // how far the outline also reaches down, as if the letters were thick
    float lineSpacing = 1; // of the font's own line height
    TextAlign align = TextAlign::Center;
    bool markup = false; // understand <b>, <color=#rrggbb> … </color>

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

// A text that has been broken into lines and drawn once: rectangles to be filled from textures of letters.
struct TextLayout
{
    struct Piece
    {
        const Texture* texture;
        Rect uv;     // 0 to 1
        Rect place;  // design pixels, x to the right, y up, from the middle of the text's own box
        Color color; // outline pieces come before the letters that they surround
        int line = 0;
    };
    std::vector<Piece> pieces;
    Vec2 size; // of the whole text, in design pixels
    int lines = 0;
    unsigned generation = 0; // of Fonts, when it was laid out
};

// Draws letters. Whole lines are shaped at once (so Thai marks and kerning are right) and kept in shared textures.
namespace Fonts
{
// `width` 0: lines end only where the text says so; else they are broken between words, or between signs in Chinese
// and Japanese. `scale`: pixels of the picture for each pixel of the design; letters are drawn in that size, and are
// sharpest when the middle of the text lies on a corner between pixels.
TextLayout Layout(std::string_view text, const TextStyle& style, float width, float scale);

// Once a frame, before any text is drawn: empties the textures of letters when they have grown many.
void MakeRoom();
// Grows when they have been emptied: layouts made before must not be drawn any more, but made anew.
unsigned Generation();

// Where fonts.json lies: for each family the files that are asked for a letter, one after the other. A family
// "…-Heavy" is what <b> changes to.
void SetFolder(std::string folder);
void Forget(); // everything that was drawn or opened, for tests and at the end of the program
} // namespace Fonts
